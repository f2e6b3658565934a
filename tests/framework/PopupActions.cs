using Game.Ui;
using GameEngine;

namespace Tests;

/// <summary>What a player sees and does with a popup.</summary>
static class PopupActions
{
    public static string[] Buttons(this PopupBehaviour popup) =>
        [.. popup.Object.GetAllInChildren<PopupButtonBehaviour>(alsoInactive: false).Select(b => b.ButtonText)];

    public static void Press(this PopupBehaviour popup, string button) =>
        ((Element)popup.Object.GetAllInChildren<PopupButtonBehaviour>(alsoInactive: false).First(b =>
            b.ButtonText == button).Object).Click();

    /// <summary>Closes it without a button.</summary>
    public static void Dismiss(this PopupBehaviour popup) => ((Element)popup.Object.Find("Shade")!).Click();
}
