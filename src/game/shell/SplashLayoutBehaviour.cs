namespace Game.Shell;

/// <summary>The caption of the loading screen.</summary>
public sealed class SplashLayoutBehaviour(Label loadingText) : Component
{
    protected override void Started() => loadingText.Text = GetString("Loading") + "...";
}
