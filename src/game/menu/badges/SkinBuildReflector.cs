namespace Game.Menu;

/// <summary>Labels the building that leads to the outfit screen.</summary>
public sealed class SkinBuildReflector : Component
{
    public required HubBuildNavigateBubble Bubble { get; init; }

    protected override void Created()
    {
        Bubble.SetText(GetString("Home").ToUpper());
        Bubble.SetState(true);
    }
}
