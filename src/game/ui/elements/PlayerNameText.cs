using System.Globalization;

namespace Game.Ui;

/// <summary>A name that a player chose: one line, no tags, and cut short with an ellipsis where it is wider than allowed.</summary>
public class PlayerNameText : BodyText
{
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
        var whole = new StringInfo((playerName ?? "").ReplaceLineEndings(" "));
        Text = whole.String;
        for (var length = whole.LengthInTextElements - 1; length > 0 && PreferredWidth > widest; length--)
            Text = whole.SubstringByTextElements(0, length) + "…";
    }
}
