/*
 * Lays out the character creation screen and connects its controls to a
 * CharacterCreationBehaviour, which does all the work afterwards. Build makes the wardrobe's tabs,
 * list and button, then the name panel and the mannequin's stage, and finally registers the screen
 * with the menu. The town behind them is only created when the screen is first shown. Positions
 * are worked out from the shared constants, so changing one moves its neighbours too.
 */
using Game.Content.Town;
using Game.Loadout;
using Game.Menu;
using Game.Ui;
using static Game.Tutorial.OnboardView;

namespace Game.Tutorial;

/// <summary>Character creation: the mannequin with its name before the town on the left, the wardrobe on the right.</summary>
public static class CharacterCreationView
{
    /// <summary>
    /// Shared by the tabs, the list and the create button, so that the list fills exactly what the
    /// other two leave.
    /// </summary>
    const float Padding = 26, TabsHeight = 120, CreateHeight = 124;
    /// <summary>
    /// The name panel has the same height as the create button and the same Padding + 6 in its
    /// distance from the bottom.
    /// </summary>
    const float NameWidth = 860, NameHeight = 124, NameButtonWidth = 230;

    public static CharacterCreationBehaviour Build(MenuFrame menu)
    {
        // The order matters: the first of these filters is the tab that CreationProcess opens.
        var filters = CustomizationView.ClothesTabs();
        // The list begins 124 + 52 = 176 units above the bottom, 20 above the create button's top
        // at 156, and ends 18 below the tabs. Its sides are inset by 16, and the grid's own
        // padding of 10 brings the cells to 26, in line with both.
        var list = new ScrollView("Skins")
        {
            Anchor = Anchor.Fill, OffsetMin = new(Padding - 10, CreateHeight + 2 * Padding),
            OffsetMax = new(10 - Padding, -TabsHeight - Padding - 18),
            Content = new Grid("Cells") { FitHeight = true, Columns = 4, Cell = new(210, 188), Gap = new(16, 20), Padding = 10 },
        };
        var create = new PlateButton("Create", Style.Main)
        {
            Anchor = Anchor.BottomEdge, OffsetMin = new(Padding, Padding + 6), OffsetMax = new(-Padding, Padding + 6 + CreateHeight),
            FontSize = Style.HugeSize,
        };
        // Lets the Confirm action press the button as well.
        create.Add(new KeyClick(GameAction.Confirm));

        // 860 - 230 - 66 = 564, where 66 is three gaps of 22: before the field, between field and
        // button, and after the button.
        const float nameRoom = NameWidth - NameButtonWidth - 66;
        // Starts 22 further in than the field and is 22 narrower, so both end at 586 and the
        // button begins at 608.
        var name = new PlayerNameText("UserName", nameRoom - 22)
        {
            Anchor = Anchor.Left, X = 44, Font = Style.TitleFont, FontSize = 44, Color = Style.Gold, Outline = Style.Ink,
        };
        // Shares its place with the name and starts inactive. ShowEditor swaps the two.
        var field = new InputBox("NameField")
        {
            Anchor = Anchor.Left, X = 22, Size = new(nameRoom, 80), MaxLength = 32, Placeholder = GetString("Enter name"), Active = false,
            Label = { Font = Style.TitleFont, FontSize = 44 },
        };
        // Both buttons lie in the same spot, and only one is active at a time: edit beside the
        // shown name, save beside the field.
        PlateButton edit = NameButton("EditName", Style.Plain, "pencil"), save = NameButton("SaveName", Style.Advised, "check-mark");
        save.Active = false;

        var title = new Heading("Title")
        {
            Anchor = Anchor.TopEdge, OffsetMin = new(Style.ScreenMargin, -130), OffsetMax = new(-Style.ScreenMargin, -30),
            Align = Align.Middle, FontSize = 66, MinFontSize = Style.HeadingSize, Wraps = false,
        };
        // The heading gets no text here and is handed to the menu's texts instead.
        menu.Texts.CharacterCreationTitleText = title;
        // The name panel comes after the mannequin in the list, so it is drawn over it.
        var stage = new Element("Stage")
        {
            X = FigureX, Size = new(944, 1080),
            Children =
            {
                // A close-up ends behind the name's panel.
                new ManikinView(menu, ManikinStates.Customize)
                {
                    Anchor = Anchor.Fill, OffsetMin = new(0, 110), OffsetMax = new(0, -100), HasSprayBoard = false,
                },
                title,
                new Panel("NamePanel")
                {
                    Anchor = Anchor.Bottom, Y = Style.ScreenMargin + Padding + 6, Size = new(NameWidth, NameHeight),
                    Children = { name, field, edit, save },
                },
            },
        };
        var wardrobe = new Panel("Wardrobe")
        {
            X = PanelX, Size = new(PanelWidth, PanelHeight), Children = { Tabs(filters), list, create },
        };
        var screen = new Element("CharacterCreation") { Anchor = Anchor.Fill, Children = { stage, wardrobe } };
        // Spares the menu the large town picture until a player really reaches this screen.
        screen.WhenFirstShown(() =>
        {
            var town = new CoverImage("Town", TownPictures.SoftFocus, Style.Ground[1]);
            var rays = Sunburst.Of(Style.Highlight.Top.Fade(0.65f));
            // Uses the stage's FigureX, which centres the rays behind the mannequin.
            town.Children.Add(new Image("Rays") { Sprite = rays, AnchoredPosition = new(FigureX, 60), Size = new(1300) });
            screen.Children.Add(town);
            // Adding put the town last, over the controls. Moving it to the front of the list
            // draws it behind them.
            town.ToFirst();
        });
        // The behaviour gets the very elements placed above, and AddScreen supplies the navigation
        // item that it opens and closes.
        return screen.Add(new CharacterCreationBehaviour
        {
            NavigationItem = AddScreen(menu, screen), CellTemplate = new(CustomizationView.Cell), SpawnPoint = list,
            FilterButtons = filters, UserNameInputField = field, UserNameText = name, EditNameButton = edit, SaveNameButton = save,
            EndButton = create,
        });
    }

    /// <summary>
    /// Puts the filters' own elements in a strip 120 units high, from 26 to 146 below the panel's
    /// top, where they share the width.
    /// </summary>
    static Row Tabs(CustomizationFilterBehaviour[] filters)
    {
        var tabs = new Row("Parts")
        {
            Anchor = Anchor.TopEdge, OffsetMin = new(Padding, -TabsHeight - Padding), OffsetMax = new(-Padding, -Padding),
            Gap = 16, ShareLength = true, StretchAcross = true,
        };
        foreach (var filter in filters) tabs.Children.Add(filter.Object);
        return tabs;
    }

    /// <summary>
    /// The button keeps 22 units from the panel's right edge, one of the three gaps counted in
    /// nameRoom.
    /// </summary>
    static PlateButton NameButton(string name, PlateLook look, string icon) => new(name, look)
    {
        Anchor = Anchor.Right, AnchoredPosition = new(-22, 3), Size = new(NameButtonWidth, 72), FontSize = 30, IconSide = 36, Icon = icon,
    };
}
