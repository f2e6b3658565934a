namespace Game.Ui;

/// <summary>The standard button: a plate that sinks when pressed, with a text, an icon or both.</summary>
public class PlateButton : Button
{
    readonly Row content;
    readonly Heading caption;
    IconView? icon;
    Tween? answer;
    float pressed;

    public PlateButton(string name = "", PlateLook? look = null) : base(name)
    {
        Size = new(276, 72);
        Children.Add(Face = new("Face") { Anchor = Anchor.Fill, Look = look ?? Style.Plain });
        Face.Children.Add(content = new("Content") { Anchor = Anchor.Fill, Padding = 12, Gap = 10, Align = Align.Middle });
        content.Children.Add(caption = new("Caption")
        {
            Align = Align.Middle, FontSize = Style.ButtonSize, FitWidth = true, FitHeight = true, MinFontSize = Style.SmallSize,
            Wraps = false,
        });
        caption.Active = false;
    }

    public Plate Face { get; }

    public PlateLook Look { get => Face.Look; set => Face.Look = value; }

    public string Text
    {
        get => caption.Text;
        set
        {
            if (WithoutNumbers(caption.Text) != WithoutNumbers(value)) Renew();
            caption.Text = value;
            caption.Active = value.Length > 0;
        }
    }

    public float FontSize { get => caption.FontSize; set => caption.FontSize = value; }

    /// <summary>The name of a shape that stands before the text.</summary>
    public string Icon { set => SetIcon(new(value, IconSide)); }

    /// <summary>A picture in its own colours before the text, such as a price's currency. Null removes it.</summary>
    public Sprite? Picture { set => SetIcon(value == null ? null : new("Picture", value, IconSide, Color.White)); }

    public float IconSide
    {
        get;
        set
        {
            field = value;
            if (icon != null) icon.Size = new(value, value);
        }
    } = 48;

    /// <summary>The caption, for a component that writes it as a plain label.</summary>
    public Label ShowCaption()
    {
        caption.Active = true;
        return caption;
    }

    protected override void SizeChanged()
    {
        if (caption == null) return;
        // A long translation takes a second line where there is room for one, and gets smaller before it leaves the plate.
        caption.MaxWidth = Width - 28 - (icon != null ? IconSide + content.Gap : 0);
        caption.Wraps = Height >= 2.5f * FontSize;
    }

    protected override void StateChanged()
    {
        Style.ShowUsable(this);
        answer?.Kill();
        if (IsPressed && IsInteractable) Show(1);
        else if (pressed > 0) answer = Tween.To(this, () => pressed, Show, 0, Style.PressSeconds, Curves.OutBack);
        else Show(0);
    }

    /// <summary>A countdown or a price may change under the pointer, another word is another action.</summary>
    static string WithoutNumbers(string text) => string.Concat(text.Where(c => !char.IsDigit(c)));

    void SetIcon(IconView? view)
    {
        icon?.DestroyNow();
        icon = view;
        icon?.SetParent(content);
        icon?.ToFirst();
        SizeChanged();
    }

    void Show(float value)
    {
        pressed = value;
        Face.Sunk = Math.Clamp(value, 0, 1);
        Face.Light = 1 + (Style.PressLight - 1) * value + (IsHovered && !IsPressed ? Style.HoverLight - 1 : 0);
        Face.Scale = 1 + (Style.PressScale - 1) * value;
    }
}
