namespace Game.Menu;

/// <summary>The badge above a building that leads to a screen: an icon, a text or both.</summary>
public sealed class HubBuildNavigateBubble : HubBuildBubble
{
    public required Image Image { get; init; }
    public required Label Text { get; init; }

    public void SetSprite(Sprite? sprite)
    {
        Image.Sprite = sprite;
        Image.Active = sprite != null;
    }

    public void SetText(string text)
    {
        Text.Text = text.ToUpper();
        Text.Active = text.Length > 0;
    }

    public void SetState(bool isActive)
    {
        if (!isActive) HidePanel();
        else if (!IsShown) ShowPanel();
    }
}
