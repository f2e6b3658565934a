namespace Game.Ui;

/// <summary>The look of a <see cref="MenuButton"/>: a tab with an icon and a caption.</summary>
public static class MenuButtonView
{
    /// <param name="icon">A shape that takes any colour: a highlight tints it.</param>
    /// <param name="hasLock">Without a lock, a tab that is turned off hides.</param>
    public static MenuButton Build(string name, Sprite icon, float width = 300, bool hasLock = false)
    {
        static Plate Ground(string name, PlateLook look) => new(name) { Anchor = Anchor.Fill, Look = look, Active = false };
        static IconView Sign(string name, Sprite sprite) => new(name, sprite, 56) { Anchor = Anchor.Left, X = 18 };

        var button = new PlateButton(name, Style.Quiet) { Size = new(width, 92) };
        Plate selected = Ground("Selected", Style.Advised), highlight = Ground("Highlight", Style.News);
        highlight.Children.Add(new NewsMark { AnchoredPosition = new(-24, -24), Active = true });
        IconView picture = Sign("Icon", icon), padlock = Sign("Lock", Icons.Get("padlock"));
        var point = new Image("Underline") { Anchor = Anchor.BottomEdge, OffsetMin = new(24, 7), OffsetMax = new(-24, 12), Active = false };
        var caption = new Heading("Title")
        {
            Anchor = Anchor.Fill, OffsetMin = new(84, 0), OffsetMax = new(-34, 0), FontSize = 28, MinFontSize = Style.SmallSize,
        };
        var plain = new Element("Plain");
        padlock.Active = false;
        foreach (var part in (Element[])[plain, highlight, selected, picture, padlock, point, caption]) button.Face.Children.Add(part);
        return button.Add(new MenuButton
        {
            SelectedPanel = selected, SimplePanel = plain, HighlightPanel = highlight, ButtonText = caption, Icon = picture,
            LockIcon = hasLock ? padlock : null, SelectedPoint = point,
        });
    }
}
