namespace Game.Util;

/// <summary>Keeps its object drawn above its siblings.</summary>
public sealed class LayoutBehaviour : Component
{
    /// <summary>It also comes forward whenever one of its children appears.</summary>
    public bool IsChilds { get; init; }

    protected override void Created()
    {
        if (!IsChilds) return;
        foreach (var child in Object.Children) child.GetStateListener().Enabled += Object.ToLast;
    }

    protected override void Enabled() => Object.ToLast();
}
