namespace Game.Menu;

/// <summary>A town building that answers a click.</summary>
public interface IHubBuildClickable
{
    void OnClick();
}
