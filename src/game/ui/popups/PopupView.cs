/*
 * Builds the popup's elements once per clone and wires them to PopupBehaviour, which drives them
 * afterwards. SharedUiPresenterBehaviour clones Template when it has no inactive popup left to
 * reuse. Appear is separate from building, because a reused popup needs its entrance animation
 * again.
 */
namespace Game.Ui;

/// <summary>The element tree of a popup: a panel that fits its texts, over a dimmed background.</summary>
static class PopupView
{
    /// <summary>
    /// 1016 + 2 * 44 = 1104, so the space inside the padding is exactly the widest button row. The
    /// title gets 120 less, 896.
    /// </summary>
    const float Width = PopupButtonsBehaviour.MaxContainerWidth + 2 * Padding, Padding = 44;

    public static Template<Element> Template { get; } = new(Build);

    static Element Build()
    {
        Heading title;
        BodyText body, description;
        Element spinner, row;
        // Starts as null because the shade's click handler captures it before the close button is
        // created further down; the handler reads the variable only when tapped.
        Element? close = null;
        var popup = new Element("Popup")
        {
            Anchor = Anchor.Fill, Active = false,
            Children =
            {
                new Image("Shade") { Anchor = Anchor.Fill, Color = Style.Shade, HasOwnLayer = true, OnClick = () => close?.Click() },
                new Column("Window")
                {
                    Width = Width, FitHeight = true, Padding = Padding, Gap = 26, HasOwnLayer = true,
                    Children =
                    {
                        new Panel("Ground") { Anchor = Anchor.Fill, IgnoresLayout = true },
                        (title = new("Title")
                        {
                            Width = Width - 2 * Padding - 120, FitHeight = true, Align = Align.Middle, FontSize = Style.TitleSize,
                        }),
                        (body = new("Body") { Width = Width - 2 * Padding, FitHeight = true, Align = Align.Middle, FontSize = 32 }),
                        (description = new("Description")
                        {
                            Width = Width - 2 * Padding, FitHeight = true, Align = Align.Middle, Color = Style.Dim,
                        }),
                        (spinner = new Spinner("Spinner") { Size = new(72, 72), Active = false }),
                        new Element("Gap") { Size = new(10, 2) },
                        (row = new Row("Buttons") { Height = 96, Gap = 28, ShareLength = true, StretchAcross = true }),
                        (close = new IconButton("cancel", 70, Style.Danger)
                        {
                            Anchor = Anchor.TopRight with { Pivot = new(0.5f, 0.5f) }, AnchoredPosition = new(-16, -16),
                            IgnoresLayout = true, Active = false,
                        }),
                    },
                },
            },
        };
        close.Add(new KeyFinger(KeyCode.Escape));
        // Has to follow the initializer, which assigns the elements passed here. The row's own
        // behaviour is created first and handed on, and its constructor already sets the row to
        // full width.
        popup.Add(new PopupBehaviour(row.Add(new PopupButtonsBehaviour(row)), spinner, close, title, body, description));
        return popup;
    }

    public static void Appear(Element popup)
    {
        // Depends on the name given in Build: if the two differ, the method returns early and the
        // popup opens without animation.
        if (popup.Find("Window") is not Element window) return;
        popup.Opacity = 0; // it may open after this frame's tweens have run
        Tween.Run(popup, 0.12f, t => popup.Opacity = t, Curves.Linear);
        // Scale runs from 0.9 at t = 0 to 1 at t = 1. OutBack overshoots its end, so the window
        // grows slightly past full size before it settles.
        Tween.Run(window, Style.AppearSeconds, t => window.Scale = 0.9f + 0.1f * t, Curves.OutBack);
    }
}
