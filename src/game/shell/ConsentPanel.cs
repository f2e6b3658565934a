/*
 * Builds the consent window, still inactive, and hands its texts and buttons to a
 * GdprPanelBehaviour on the same element. The title, the description and the buttons get no
 * wording here.
 */
using Game.Ui;

namespace Game.Shell;

/// <summary>The element tree of the privacy consent screen, which hides everything else until it is answered.</summary>
public static class ConsentPanel
{
    const float Width = 1180, Padding = 48;

    public static Element Build()
    {
        // These are assigned inside the tree's initializer, so the objects shown in the tree are
        // the same ones that the behaviour gets.
        Heading title;
        BodyText description;
        PlateButton accept, decline;
        // The ground panel ignores the layout, so it fills the window without taking a place in
        // the column, and as first child it stays behind the rest. The padding leaves 1180 - 96 =
        // 1084 for the title.
        var panel = new Element("Consent")
        {
            Anchor = Anchor.Fill, Active = false,
            Children =
            {
                new Backdrop(),
                new Column("Window")
                {
                    Width = Width, FitHeight = true, Padding = Padding, Gap = 30,
                    Children =
                    {
                        new Panel("Ground") { Anchor = Anchor.Fill, IgnoresLayout = true },
                        new IconView("checked-shield", 190, Style.Gold),
                        (title = new("Title") { Width = Width - 2 * Padding, FitHeight = true, Align = Align.Middle, FontSize = 54 }),
                        (description = new("Description")
                        {
                            Width = Width - 2 * Padding - 80, FitHeight = true, Align = Align.Middle, FontSize = 30, LineSpacing = 1.1f,
                        }),
                        new Element("Gap") { Size = new(10, 4) },
                        new Row("Buttons")
                        {
                            Size = new(Width - 2 * Padding - 40, 104), Gap = 30, ShareLength = true, StretchAcross = true,
                            Children = { (decline = new("Policy")), (accept = new("Accept", Style.Main) { FontSize = 40 }) },
                        },
                    },
                },
            },
        };
        // Enter is tied to the accept button alone; the other choice gets no key here.
        accept.Add(new KeyFinger(() => Keyboard.IsPressed(KeyCode.Enter)));
        panel.Add(new GdprPanelBehaviour(title, description, accept, decline));
        return panel;
    }
}
