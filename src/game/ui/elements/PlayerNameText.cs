using System.Globalization;

namespace Game.Ui;

/// <summary>
/// A name that a player chose: one line, no tags, and cut short with an ellipsis where it is wider than allowed. The mark of a
/// computer-run player is never cut.
/// </summary>
public class PlayerNameText : BodyText
{
    /// <summary>Ends the name of everybody who is not a person.</summary>
    public const string BotMark = " [bot]";

    readonly float widest;

    public PlayerNameText(string name, float widest) : base(name)
    {
        this.widest = widest;
        IsRich = Wraps = false;
        FitWidth = FitHeight = true;
    }

    /// <summary>Call it after setting the font and its size.</summary>
    public void Show(string? playerName)
    {
        var whole = Text = (playerName ?? "").ReplaceLineEndings(" ");
        var mark = whole.EndsWith(BotMark, StringComparison.Ordinal) ? BotMark : "";
        var name = new StringInfo(whole[..^mark.Length]);
        for (var length = name.LengthInTextElements - 1; length > 0 && PreferredWidth > widest; length--)
            Text = $"{name.SubstringByTextElements(0, length)}…{mark}";
    }
}
