/*
 * Binds the player's friend code to a label and runs a short copy cycle. A change of the code
 * redraws the label and resets the hint. A click puts the code on the clipboard, shows the hint as
 * copied, and returns to the normal hint after CopiedSeconds.
 */
using Game.Backend;
using Game.Menu;

namespace Game.Social;

/// <summary>Shows the player's own friend code, and copies it at a click.</summary>
public sealed class InvateCodeBehaviour : MetaReflectorBehaviour
{
    const float CopiedSeconds = 3;

    public static readonly Color ActiveColor = Color.Rgb(0xFFBE26), NotActiveColor = Color.Rgb(0x999999);

    public required Label CodeText { get; init; }
    public required Label InfoText { get; init; }
    public required Button CopyButton { get; init; }

    protected override void Created()
    {
        Init(p => p.Code, p => p.Code, code =>
        {
            CodeText.Text = $"{GetString("Your code").ToUpper()}: {code}";
            ShowCopied(false);
        });
        CopyButton.Clicked.Listen(this, _ => Copy().Forget());
    }

    async Task Copy()
    {
        MenuSound.Click();
        Keyboard.Clipboard = Player.Code ?? "";
        ShowCopied(true);
        await Wait.Seconds(CopiedSeconds);
        ShowCopied(false);
    }

    void ShowCopied(bool isCopied)
    {
        InfoText.Text = (isCopied ? GetString("Code was copy") : GetString("Tap to copy code")).ToUpper();
        InfoText.Color = isCopied ? ActiveColor : NotActiveColor;
        // While the button is locked, no further click can start a second wait that overlaps the
        // first.
        CopyButton.Interactable = !isCopied;
    }
}
