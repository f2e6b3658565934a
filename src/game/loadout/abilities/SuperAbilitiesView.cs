/*
 * Builds the skills screen from interface elements and hands them to the behaviours that run it.
 * AddTo puts the info panel and an empty grid on a menu screen and registers
 * SuperAbilitiesBehaviour with the navigation. Cell is passed along as a factory, and the
 * behaviour calls it once for each ability and puts the results into the grid. Texts and pictures
 * stay blank here; the behaviours fill them when they get a definition or a cell.
 */
using Game.Content;
using Game.Menu;
using Game.Ui;

namespace Game.Loadout;

/// <summary>The skills screen: the selected ability on the left, and a cell for each ability on the right.</summary>
public static class SuperAbilitiesView
{
    /// <summary>
    /// Width of the info panel, from which its children take their own: the name gets 660 - 70 =
    /// 590. Gap is the space between cells in both directions.
    /// </summary>
    const float InfoWidth = 660, Gap = 30;

    public static void AddTo(MenuFrame menu)
    {
        var info = Info();
        // Three columns take 3 * 366 + 2 * 30 = 1158 in width. Two rows take 2 * 440 + 30 = 910,
        // the height of the info panel, so a third row would stand higher than the panel.
        var cells = new Grid("Abilities")
        {
            Anchor = Anchor.Right, FitWidth = true, FitHeight = true, Columns = 3, Cell = new(366, 440), Gap = new(Gap, Gap),
        };
        var screen = new MenuScreen("SuperAbilities") { Body = { Children = { info.Object, cells } } };
        menu.Texts.SuperAbilitiesTitleText = screen.Title;
        // Asks for the menu pictures of all abilities, as the cells show them side by side.
        menu.PreparePictures(Pictures.Abilities.Values.Select(pictures => pictures.Menu));
        // The same grid is both a child of the screen and the spawn point; cells added to any
        // other element would not appear in it.
        menu.Navigation.SuperAbilities = screen.Add(new SuperAbilitiesBehaviour
        {
            NavigationItem = menu.AddScreen(screen, NavigationItems.SuperAbilities),
            AbilityTemplate = Cell, AbilitySpawnPoint = cells, AbilityInfo = info,
        });
    }

    /// <summary>
    /// Returns the behaviour and not the panel; AddTo reaches the panel through its Object.
    /// </summary>
    static SuperAbilityInfoBehaviour Info()
    {
        // Assigned inside the initializer below, so that the nested elements can be handed to the
        // behaviour without a search by name.
        IconView picture;
        Heading name, equipped;
        BodyText description;
        PlateButton button;
        // The equipped text and the button have the same anchor, offset and size. They share one
        // place, so only one of them can be visible without covering the other.
        var panel = new Panel("Info")
        {
            Anchor = Anchor.Left, Size = new(InfoWidth, 910),
            Children =
            {
                (name = new("Name")
                {
                    Anchor = Anchor.Top, Y = -30, Size = new(InfoWidth - 70, 110), Align = Align.Middle,
                    FontSize = Style.TitleSize, MinFontSize = Style.HeadingSize,
                }),
                new Plate("Stage")
                {
                    Anchor = Anchor.Top, Y = -150, Size = new(InfoWidth - 70, 420), Look = Style.Track with { Radius = 24 },
                    Children = { (picture = new("Picture", null, 380, Color.White)) },
                },
                (description = new("Description")
                {
                    Anchor = Anchor.Bottom, Y = 160, Size = new(InfoWidth - 90, 160), Align = Align.Middle,
                    FontSize = 30, MinFontSize = Style.SmallSize,
                }),
                (equipped = new("Equipped")
                {
                    Anchor = Anchor.Bottom, Y = 40, Size = new(InfoWidth - 90, 100), Align = Align.Middle,
                    FontSize = Style.TitleSize, Color = Style.Green,
                }),
                (button = new("Action", Style.Main) { Anchor = Anchor.Bottom, Y = 40, Size = new(InfoWidth - 90, 100), FontSize = 38 }),
            },
        };
        // Ties the Confirm action to this button, so that the panel can be used without the
        // pointer.
        button.Add(new KeyClick(GameAction.Confirm));
        return panel.Add(new SuperAbilityInfoBehaviour
        {
            NameText = name, DescriptionText = description, AbilityImage = picture, Button = button, EquippedText = equipped,
        });
    }

    /// <summary>
    /// Makes a whole new button at each call. Nothing here is shared between cells, so each keeps
    /// its own status and selection.
    /// </summary>
    static SuperAbilityCellBehaviour Cell()
    {
        IconView picture;
        Heading name, level;
        Element selected, equipped, flash, locked;
        // The radius of 26 returns in the veil, the flash and the selection frame; change all four
        // together, or the corners no longer meet.
        var cell = new PlateButton("Ability", Style.Plain with { Radius = 26 })
        {
            // The order of the children counts if later ones are drawn on top: the veil then dims
            // the picture but not the name, and the selection frame lies over everything. The name
            // has a band 100 high, from 16 to 116 above the lower edge. The flash starts at
            // opacity 0 and is seen only when the cell's behaviour raises it.
            Face =
            {
                Children =
                {
                    (picture = new("Picture", null, 270, Color.White) { Anchor = Anchor.Top, Y = -44 }),
                    (locked = new Plate("Lock")
                    {
                        Anchor = Anchor.Fill, Look = Style.Veil with { Radius = 26 },
                        Children =
                        {
                            new IconView("padlock", 92) { Y = 80 },
                            (level = new("Level") { Y = -6, Size = new(320, 50), Align = Align.Middle, Color = Style.Gold }),
                        },
                    }),
                    (name = new("Name")
                    {
                        Anchor = Anchor.BottomEdge, OffsetMin = new(16, 16), OffsetMax = new(-16, 116), Align = Align.Middle,
                        FontSize = 32, MinFontSize = Style.SmallSize,
                    }),
                    (equipped = new CheckMark("Equipped")),
                    (flash = new Plate("Flash")
                    {
                        Anchor = Anchor.Fill, Look = new() { Top = Color.White, Bottom = Color.White, Radius = 26 }, Opacity = 0,
                    }),
                    (selected = new SelectionFrame(radius: 26)),
                },
            },
        };
        // The lock, the check mark and the frame are handed over as built; UpdateStatus and
        // UpdateSelectPanel switch them on and off.
        return cell.Add(new SuperAbilityCellBehaviour
        {
            Button = cell, AbilityImage = picture, NameText = name, LevelText = level,
            SelectPanel = selected, EquipPanel = equipped, EquipPanelAnimation = flash, LockPanel = locked,
        });
    }
}
