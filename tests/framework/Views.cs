using System.Numerics;
using Game.Ui;
using GameEngine;

namespace Tests;

/// <summary>What a player sees of the interface and does with it. Input goes through scripted devices, and time is stepped.</summary>
static class Views
{
    public static readonly string[] Languages = ["en", "ru", "id", "fr", "pt", "es", "th"];

    /// <summary>Window sizes of 4:3, 16:9 and 21:9.</summary>
    public static readonly (int Width, int Height)[] WindowShapes = [(1024, 768), (1280, 720), (2520, 1080)];

    /// <summary>The scripted pointers; the first use plugs them in.</summary>
    public static ScriptedPointers Pointer => (ScriptedPointers)(Pointers.Device = Pointers.Device as ScriptedPointers ?? new());

    /// <summary>The scripted keyboard; the first use plugs it in.</summary>
    public static ScriptedKeyboard Keys => (ScriptedKeyboard)(Keyboard.Device = Keyboard.Device as ScriptedKeyboard ?? new());

    /// <summary>The texts that can be seen, in drawing order.</summary>
    public static string[] Texts => [.. Shown<Label>().Where(label => label.Text.Length > 0 && OpacityOf(label) > 0).Select(l => l.Text)];

    /// <summary>The active elements of a kind on all canvases that cover the window, in drawing order.</summary>
    public static IEnumerable<T> Shown<T>() where T : Element =>
        Interface.Canvases.Where(canvas => !canvas.IsInWorld).SelectMany(canvas => canvas.Tree(alsoInactive: false)).OfType<T>();

    /// <summary>The topmost active button with this text or name; else such a label or element; else null.</summary>
    public static Element? TryFind(string textOrName) =>
        Shown<Button>().LastOrDefault(button => button.Label?.Text == textOrName || button.Name == textOrName)
        ?? Shown<Element>().LastOrDefault(element => (element as Label)?.Text == textOrName || element.Name == textOrName);

    /// <inheritdoc cref="TryFind"/>
    public static Element Find(string textOrName) =>
        TryFind(textOrName) ?? throw new InvalidOperationException($"\"{textOrName}\" is not among: {string.Join(" | ", Texts)}");

    /// <summary>The text of the active label with this name.</summary>
    public static string TextOf(string name) => Shown<Label>().Last(label => label.Name == name).Text;

    /// <summary>The opacity with which an element is drawn; 0 while it is hidden.</summary>
    public static float OpacityOf(Element element) =>
        element.ActiveInTree ? element.Opacity * (element.ParentElement is { } parent ? OpacityOf(parent) : 1) : 0;

    /// <summary>
    /// Taps the middle of an element as soon as a press counts there, as a player does who looks first. Fails when something else would
    /// take the tap.
    /// </summary>
    public static void Tap(Element element)
    {
        GameLoop.Step(); // lays out what has just appeared
        Assert.True(element.IsReachable, $"A tap on {element} goes to {Interface.ElementAt(element.ToScreen(element.Center))}.");
        Look(element);
        Pointer.Tap(element);
    }

    /// <summary>Lets frames pass until a press on the element counts.</summary>
    public static void Look(Element element)
    {
        for (var i = 0; i < 60 && !PressGuard.Accepts(element, element.ToScreen(element.Center)); i++) GameLoop.Step();
    }

    /// <inheritdoc cref="Tap(Element)"/>
    public static void Tap(string textOrName) => Tap(Find(textOrName));

    /// <summary>
    /// Fails for every shown text that is too small to read, or leaves its box or the window. A mask or a list may hide a text on purpose.
    /// </summary>
    public static void AssertTextsFit(string where = "")
    {
        GameLoop.Step(0);
        string[] faults =
        [
            .. Shown<Label>()
                .Where(label => label.Text.Length > 0 && OpacityOf(label) > 0)
                .Select(label => FaultOf(label) is { } fault ? $"\"{label.Text}\" {fault}" : null)
                .OfType<string>(),
        ];
        Assert.True(faults.Length == 0, $"{where} {Screen.Width}x{Screen.Height}: {string.Join("; ", faults)}");
    }

    public static bool IsTooSmall(Label label) =>
        label.Text.Length > 0 && OpacityOf(label) > 0 && ShownSize(label) < Style.SmallSize - 0.5f;

    static float ShownSize(Label label) =>
        label.ShownFontSize * Vector2.Distance(label.ToScreen(default), label.ToScreen(Vector2.UnitY)) / Interface.PixelsPerUnit;

    static string? FaultOf(Label label)
    {
        if (!label.TextFits) return $"needs {label.ShownWidth:0}x{label.PreferredHeight:0} and has {label.Width:0}x{label.Height:0}";
        if (IsTooSmall(label)) return $"is only {ShownSize(label):0} units high";
        var (low, high) = (label.ToScreen(label.Corner), label.ToScreen(label.Corner + label.Size));
        var isInWindow = low.X >= -1 && high.X <= Screen.Width + 1 && low.Y >= -1 && high.Y <= Screen.Height + 1;
        return isInWindow || IsClipped(label) ? null : "leaves the window";
    }

    static bool IsClipped(Element element) => element.ParentElement is { } parent && (parent.ClipsChildren || IsClipped(parent));
}
