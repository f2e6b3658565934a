using System.Numerics;
using Game.Ui;
using GameEngine;

namespace Tests;

/// <summary>What a player sees and does with a popup. Like <see cref="Views.Tap(Element)"/>, a tap fails if it is covered.</summary>
static class PopupActions
{
    public static string[] Buttons(this PopupBehaviour popup) => [.. ButtonsOf(popup).Select(button => button.ButtonText)];

    public static void Press(this PopupBehaviour popup, string text) =>
        Views.Tap((Element)ButtonsOf(popup).First(button => button.ButtonText == text).Object);

    /// <summary>Taps beside the popup, in a corner of the window.</summary>
    public static void Dismiss(this PopupBehaviour popup)
    {
        GameLoop.Step();
        var shade = (Element)popup.Object.Find("Shade")!;
        Assert.Same(shade, Interface.ElementAt(Vector2.One));
        Views.Look(shade);
        Views.Pointer.Tap(Vector2.One);
    }

    static IEnumerable<PopupButtonBehaviour> ButtonsOf(PopupBehaviour popup) =>
        popup.Object.GetAllInChildren<PopupButtonBehaviour>(alsoInactive: false);
}
