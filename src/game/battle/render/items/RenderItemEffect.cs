namespace Game.Battle.Render;

/// <summary>The looping effect that draws the eye to a pickup. It starts over whenever it is enabled.</summary>
public sealed class RenderItemEffect(params SceneObject[] particles) : Component
{
    public const string LoopState = "loop";

    Animator? animator;

    protected override void Created() => animator = Object.Get<Animator>();

    protected override void Enabled()
    {
        animator?.Play(LoopState);
        foreach (var system in particles) system.Active = true;
    }

    protected override void Disabled()
    {
        foreach (var system in particles) system.Active = false;
    }
}
