namespace Game.Social;

/// <summary>How friends and parties name other players.</summary>
static class SocialTexts
{
    public static string Highlight(string? text) => $"<color=\"#FFBE27\">{text}</color>";

    public static Sprite RankOf(int level) => Content.Pictures.OfRank(level / 4); // PENDING (people)
}
