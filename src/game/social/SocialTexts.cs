namespace Game.Social;

/// <summary>How friends and parties name other players.</summary>
static class SocialTexts
{
    public static string Highlight(string? text) => $"<color=\"#FFBE27\">{text}</color>";
}
