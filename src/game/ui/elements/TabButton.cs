/*
 * A toggle whose visible parts sit on a face plate, while the badge is a child of the tab itself.
 * ShowValue turns the on/off value into the face's look and height, and StateChanged passes touch
 * feedback to the same face. Since only the face is tweened, the tab's own position stays as its
 * parent set it.
 */
namespace Game.Ui;

/// <summary>A tab of a tab bar. The selected one is raised and highlighted.</summary>
public class TabButton : Toggle
{
    const float Raised = 8;

    readonly Heading caption;

    public TabButton(string name, Sprite? icon, string text, ToggleGroup group) : base(name)
    {
        Size = new(222, 92);
        TakesEveryPress = true;
        Children.Add(Face = new("Face") { Anchor = Anchor.Fill, Look = Style.Quiet });
        if (icon != null) Face.Children.Add(new IconView("Icon", icon, 62, Color.White) { Anchor = Anchor.Left, X = 12 });
        // With an icon the text starts at 76, which is 2 past the icon's right edge at 12 + 62;
        // without one it starts at 12.
        Face.Children.Add(caption = new("Caption")
        {
            Anchor = Anchor.Fill, OffsetMin = new(icon == null ? 12 : 76, 0), OffsetMax = new(-10, 0),
            Align = Align.Middle, Text = text, FontSize = 24, MinFontSize = Style.SmallSize, Wraps = false,
        });
        Children.Add(Badge = new());
        Group = group;
        // ShowValue does nothing to the face while the caption is null, so it is called again once
        // the parts exist.
        ShowValue();
    }

    public Plate Face { get; }

    public Badge Badge { get; }

    public string Text { get => caption.Text; set => caption.Text = value; }

    protected override void ShowValue()
    {
        base.ShowValue();
        if (caption == null) return;
        Face.Look = IsOn ? Style.Advised : Style.Quiet;
        Tween.To(Face, () => Face.Y, y => Face.Y = y, IsOn ? Raised : 0, Style.PressSeconds, Curves.OutBack);
    }

    protected override void StateChanged()
    {
        Style.ShowUsable(this);
        Style.ShowTouch(this, Face);
    }
}
