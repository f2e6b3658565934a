/*
 * Rewrites the labels whenever the component is enabled, using one of two fixed sets of texts
 * chosen by IsCrafting. Each text is looked up by GetString first and then upper-cased by Write.
 */
namespace Game.Shell;

/// <summary>Fills in the texts of a loading-screen tip.</summary>
public sealed class TutorialBehaviour : Component
{
    public required bool IsCrafting { get; init; }
    public required Label TitleText { get; init; }
    public required Label NoticeText { get; init; }
    public required Label TopText { get; init; }
    public required Label RightText { get; init; }
    public required Label BottomText { get; init; }
    public required Label LeftText { get; init; }

    protected override void Enabled()
    {
        if (IsCrafting)
        {
            Write(TitleText, GetString("It's simple!"));
            Write(NoticeText, GetString("4 steps to win!"));
            Write(TopText, GetString("Collect resources"));
            Write(RightText, GetString("CRAFT WEAPONS"));
            Write(BottomText, GetString("Move into zone and defeat enemies"));
            Write(LeftText, GetString("Become Drovik"));
        }
        else
        {
            // This set has no line for TopText, so that label keeps the text it already had.
            Write(TitleText, GetString("Controls"));
            Write(NoticeText, GetString("Keep white line close to opponent to maximize damage"));
            Write(RightText, GetString("Aim"));
            Write(BottomText, GetString("Swap weapons"));
            Write(LeftText, GetString("Move"));
        }
    }

    /// <summary>
    /// Upper-cases after the lookup, so the strings passed to GetString keep the exact case of
    /// their keys.
    /// </summary>
    static void Write(Label label, string text) => label.Text = text.ToUpper();
}
