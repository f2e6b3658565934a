namespace Game.Ui;

/// <summary>A small picture of the key that triggers an action. By default it hangs from the lower edge of its parent.</summary>
public sealed class KeyCap : Plate
{
    static readonly PlateLook dark = new()
    {
        Top = Style.Inset.Top, Bottom = Style.Ink, Edge = Color.White.Fade(0.5f), Outline = Style.Ink, OutlineWidth = 2,
        Radius = 9, Lip = 2,
    };

    static readonly PlateLook gold = dark with { Top = Style.Advised.Top, Bottom = Style.Advised.Bottom };

    readonly BodyText caption;
    readonly PlateLook lit = gold;
    readonly Color litText = Style.Ink;

    public KeyCap(GameAction action, float side = 32) : base("Key")
    {
        Anchor = Anchor.Bottom with { Pivot = new(0.5f) };
        Look = dark;
        BlocksTouches = false;
        Children.Add(caption = new("Name")
        {
            Text = KeyBindings.NameOf(action), FontSize = Math.Max(Style.SmallSize, side * 0.55f), FitWidth = true, FitHeight = true,
        });
        Size = new(Math.Max(side, caption.PreferredWidth + (caption.Text.Length > 1 ? 18 : 0)), side);
    }

    /// <summary>The cap's colour while it is held down, in place of gold.</summary>
    public Color LitColor
    {
        init
        {
            lit = dark with { Top = Color.Lerp(value, Color.White, 0.35f), Bottom = value, Edge = Color.White };
            litText = Style.Text;
        }
    }

    /// <summary>Shows the key as held down.</summary>
    public bool IsLit
    {
        set
        {
            Look = value ? lit : dark;
            caption.Color = value ? litText : Style.Text;
        }
    }
}
