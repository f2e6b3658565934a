/*
 * Holds an edited string with one caret index and shows it through a label that slides inside a
 * mask. TakeKeys turns keys into insertions, removals and caret moves. Every change of the text
 * goes through Write, which limits the length, stores the text, moves the caret and only then
 * publishes. MoveCaret hides the selection and calls Show, which recomputes the scrolling and the
 * caret. FocusChanged brackets an edit: it remembers the text at the start and publishes Ended at
 * the end.
 */
using System.Globalization;
using System.Numerics;
using System.Reactive.Subjects;

namespace GameEngine;

/// <summary>
/// A single-line text input. It takes the focus when clicked and releases it on Enter, Escape or a press elsewhere. Escape restores the
/// text that it had before.
/// </summary>
public class TextField : Element
{
    const float CaretBlink = 0.5f;

    readonly Subject<string> changed = new(), ended = new(), submitted = new();
    readonly Element caret, selection;
    readonly Mask window;
    string text = "", textBefore = "", placeholder = "";
    /// <summary>
    /// Index of the caret in UTF-16 units, from 0 to the length of the text.
    /// </summary>
    int position;
    double typedAt;

    public TextField(string name = "") : base(name)
    {
        TakesEveryPress = true;
        Children.Add(window = new("Window") { Anchor = Anchor.Fill, BlocksTouches = false });
        window.Children.Add(selection = new Image("Selection") { Anchor = Anchor.Left, Color = Color.White.Fade(0.3f), Active = false });
        window.Children.Add(Label = new("Text") { Anchor = Anchor.LeftEdge, IsRich = false, Wraps = false });
        window.Children.Add(caret = new Image("Caret") { Anchor = Anchor.Left, Width = 3, Active = false, HasOwnLayer = true });
        Add(new Blinking());
    }

    /// <summary>Displays the text and defines its font and colour.</summary>
    public Label Label { get; }

    /// <summary>Published after every change, by the player or by code.</summary>
    public IObservable<string> Changed => changed;

    /// <summary>Published when the player has finished editing.</summary>
    public IObservable<string> Ended => ended;

    /// <summary>Published after <see cref="Ended"/> when the Enter key has ended the editing.</summary>
    public IObservable<string> Submitted => submitted;

    public string Text
    {
        get => text;
        set => Write(value ?? "", value?.Length ?? 0);
    }

    /// <summary>Displayed while the text is empty.</summary>
    public string Placeholder { get => placeholder; set { placeholder = value; Show(); } }

    /// <summary>The maximum length, or 0 for no limit.</summary>
    public int MaxLength { get; set; }

    /// <summary>The free space at both ends.</summary>
    public float Padding
    {
        get => window.OffsetMin.X;
        set
        {
            window.OffsetMin = new(value, 0);
            window.OffsetMax = new(-value, 0);
        }
    }

    public bool HasFocus => Interface.Focus == this;

    /// <summary>
    /// The caret's width of 3 plus 1 equals the 4 units that Show keeps free, so at this width the
    /// text fits without scrolling.
    /// </summary>
    public override Vector2 PreferredSize => new(Label.PreferredWidth + 2 * Padding + caret.Width + 1, Height);

    protected internal override bool ListensToTouches => true;

    /// <summary>Takes the focus and selects the whole text, so that typing replaces it.</summary>
    public void SelectAll()
    {
        Interface.Focus = this;
        MoveCaret(text.Length);
        selection.X = Label.X;
        selection.Size = new(WidthTo(text.Length), caret.Height);
        // Comes last because MoveCaret hides the selection.
        selection.Active = true;
    }

    protected override void OnClicked(Touch touch)
    {
        Interface.Focus = this;
        if (!Label.TryToLocal(touch.Position, out var local)) return;
        // Finds the gap between two characters that is nearest to the touch.
        var nearest = 0;
        // On a tie the left gap wins. With gaps at 0, 10 and 20, a touch at 14 gives 1.
        for (var i = 1; i <= text.Length; i++)
            if (MathF.Abs(WidthTo(i) - local.X) < MathF.Abs(WidthTo(nearest) - local.X)) nearest = i;
        MoveCaret(nearest);
    }

    protected override void SizeChanged()
    {
        // Without focus the label stays at 0, whatever the width.
        if (HasFocus) Show();
    }

    internal void FocusChanged()
    {
        // The index stays the same; the call redraws the placeholder, scrolling and caret, which
        // depend on the focus.
        MoveCaret(position);
        StateChanged();
        if (HasFocus) textBefore = text;
        else ended.OnNext(text);
    }

    internal void TakeKeys()
    {
        if (!IsInteractable)
        {
            Interface.Focus = null;
            return;
        }
        if (Keyboard.Typed.Length > 0) Insert(Keyboard.Typed);
        if (Keyboard.IsShortcutTyped("V")) Insert(Keyboard.Clipboard);
        if (Keyboard.IsShortcutTyped("C")) Keyboard.Clipboard = text;
        if (Keyboard.IsShortcutTyped("A")) SelectAll();
        // Leaves an empty text with the caret at 0, so the two single-character cases below do
        // nothing for the same key.
        if (selection.Active && (Keyboard.IsTyped(KeyCode.Backspace) || Keyboard.IsTyped(KeyCode.Delete))) Cut(0, text.Length);
        if (Keyboard.IsTyped(KeyCode.Backspace) && position > 0) Cut(Before(position), position);
        if (Keyboard.IsTyped(KeyCode.Delete) && position < text.Length) Cut(position, After(position));
        if (Keyboard.IsTyped(KeyCode.Left)) MoveCaret(Before(position));
        if (Keyboard.IsTyped(KeyCode.Right)) MoveCaret(After(position));
        if (Keyboard.IsTyped(KeyCode.Home)) MoveCaret(0);
        if (Keyboard.IsTyped(KeyCode.End)) MoveCaret(text.Length);
        foreach (var end in (ReadOnlySpan<KeyCode>)[KeyCode.Enter, KeyCode.Escape])
        {
            if (!Keyboard.IsTyped(end)) continue;
            Keyboard.Consume(end);
            // Restored before the focus is released, so that Ended publishes the old text.
            if (end == KeyCode.Escape) Text = textBefore;
            Interface.Focus = null;
            if (end == KeyCode.Enter) submitted.OnNext(text);
        }
    }

    void Insert(string typed)
    {
        typed = string.Concat(typed.Where(c => !char.IsControl(c)));
        // Removed before the limit is applied, so that its length is free again. This publishes
        // Changed with an empty text before the new text follows.
        if (selection.Active && typed.Length > 0) Cut(0, text.Length);
        // With a limit of 5 and "abcd" present, "xyz" is cut to "x". A negative remainder gives an
        // empty string.
        if (MaxLength > 0) typed = Cut(typed, MaxLength - text.Length);
        if (typed.Length > 0) Write(text.Insert(position, typed), position + typed.Length);
    }

    void Cut(int from, int to) => Write(text.Remove(from, to - from), from);

    void Write(string value, int caretAt)
    {
        if (MaxLength > 0) value = Cut(value, MaxLength);
        var isNew = value != text;
        text = value;
        // Truncation can leave the requested index beyond the end.
        MoveCaret(Math.Min(caretAt, text.Length));
        if (isNew) changed.OnNext(text);
    }

    /// <summary>Truncates a text without splitting a character.</summary>
    static string Cut(string text, int length)
    {
        if (text.Length <= length) return text;
        var end = 0;
        // Keeps the last character boundary within the limit: "ab" and an emoji of two units, cut
        // to 3, give "ab".
        for (var next = 0; next <= length; next += StringInfo.GetNextTextElementLength(text, next)) end = next;
        return text[..end];
    }

    void MoveCaret(int to)
    {
        position = to;
        selection.Active = false;
        typedAt = Clock.RealSeconds;
        Show();
    }

    int Before(int at)
    {
        // Walks from the start because character lengths are read forwards only.
        var last = 0;
        for (var i = 0; i < at; i += StringInfo.GetNextTextElementLength(text, i)) last = i;
        return last;
    }

    int After(int at) => at >= text.Length ? at : at + StringInfo.GetNextTextElementLength(text, at);

    float WidthTo(int at)
    {
        if (at == 0) return 0;
        // With an infinite width TextLayout keeps trailing spaces, so the caret also advances
        // after a typed space.
        using var layout = new TextLayout(text[..at], false, Label.Font, Label.FontSize, float.PositiveInfinity, 1);
        return layout.LastLineWidth;
    }

    void Show()
    {
        var isEmpty = text.Length == 0 && !HasFocus;
        Label.Text = isEmpty ? placeholder : text;
        Label.Opacity = isEmpty ? 0.55f : 1;
        // Scrolls long texts so that the caret stays visible, but no further than to their end.
        var at = WidthTo(position);
        var room = Math.Max(0, window.Width - 4);
        var furthest = Math.Max(-at, room - WidthTo(text.Length));
        // With a room of 100, a text of 150 and the caret at 120, the label moves from 0 to -20,
        // which puts the caret at 100. The outer Min holds short texts at the left edge. A room
        // below 0 would put the lower bound above the upper one, and Clamp would throw.
        Label.X = HasFocus ? Math.Min(0, Math.Clamp(Label.X, furthest, room - at)) : 0;
        caret.X = Label.X + at;
        caret.Height = Label.FontSize * 1.2f;
        ((Image)caret).Color = Label.Color;
        Blink();
    }

    /// <summary>
    /// Counted from the last caret move, so the caret is visible for the first half second after
    /// each key.
    /// </summary>
    void Blink() => caret.Active = HasFocus && (Clock.RealSeconds - typedAt) % (2 * CaretBlink) < CaretBlink;

    sealed class Blinking : Component
    {
        protected override void Update() => ((TextField)Object).Blink();
        protected override void Disabled()
        {
            // A field that is disabled during editing must not keep the focus.
            if (!((TextField)Object).HasFocus) return;
            Interface.Focus = null;
            PressGuard.InterruptTyping();
        }
    }
}
