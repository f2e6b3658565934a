/*
 * Builds the elements of the crafting panel and of its toggle button, and hands the parts that
 * change to their components. BuildButton and Build both place things left of the inventory bar
 * with the same constants, so a changed gap or side moves both. Within Build, Consumable makes
 * three fixed buttons, while Weapon is passed on as the template from which CraftingLayout clones
 * a row for each weapon formula. What is shown, hidden or written later is up to the components.
 */
using Game.Battle.Core;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element trees of the crafting panel, of its rows, and of the button that opens it.</summary>
public static class CraftingView
{
    /// <summary>
    /// Inner is the width between the paddings, 560 - 2 * 18 = 524. Rows and their texts are
    /// measured from it.
    /// </summary>
    const float Width = 560, Padding = 18, Inner = Width - 2 * Padding, RowHeight = 98, ButtonSide = 86, ButtonGap = 34;

    /// <summary>
    /// Half-transparent ink, shared by weapon rows and consumable buttons to dim what can't be
    /// crafted now.
    /// </summary>
    static readonly PlateLook veil = new() { Top = Style.Ink.Fade(0.5f), Bottom = Style.Ink.Fade(0.5f), Radius = 20 };

    /// <summary>The button hangs to the left of its parent, the inventory bar.</summary>
    public static CraftingLayoutButton BuildButton()
    {
        // Assigned inside the initializer below, so that the tree stays readable and the component
        // can still get these parts.
        Element outline, open, close;
        // The pivot is the middle, so the centre lies at -34 - 43 = -77 and the right edge at -34,
        // one gap away from the bar.
        var button = new Button("Crafting")
        {
            Anchor = Anchor.BottomLeft with { Pivot = new(0.5f) }, AnchoredPosition = new(-ButtonGap - ButtonSide / 2, ButtonSide / 2),
            Size = new(ButtonSide), IsToggle = true,
            Children =
            {
                (outline = HudStyle.Highlight(20, lip: 5)),
                new Plate("Face") { Anchor = Anchor.Fill, Look = Style.Plain with { Lip = 5 } },
                (open = new IconView("anvil", 60, Color.White) { Y = 3 }),
                (close = HudStyle.Cross(40)),
                new KeyCap(GameAction.Crafting) { Y = -8 },
            },
        };
        // Matches SetStateView(false), as the panel starts closed.
        close.Active = false;
        button.Add(new KeyClick(GameAction.Crafting));
        return button.Add(new CraftingLayoutButton { Outline = outline, OpenContainer = open, CloseContainer = close });
    }

    /// <param name="inventoryBar">Takes the resource counts that are always in sight.</param>
    public static CraftingLayout Build(SceneObject inventoryBar)
    {
        // Two pairs are needed because the counts appear in two places: the first pair in the
        // panel's head, the outer pair beside the inventory. CraftingLayout.UpdateResources writes
        // the same numbers to both.
        ResourceCost first = new(true, 32), second = new(false, 32), outerFirst = new(true, 28), outerSecond = new(false, 28);
        // The right edge is at -34 - 86 - 18 = -138. The crafting button begins at -120, which
        // leaves 18 between them.
        inventoryBar.Children.Add(new Plate("Resources")
        {
            Anchor = Anchor.BottomLeft with { Pivot = new(1, 0) }, X = -ButtonGap - ButtonSide - 18, Size = new(116, ButtonSide),
            Look = Style.Inset with { Radius = 18 }, BlocksTouches = false,
            Children = { Stack(outerFirst, outerSecond) },
        });

        Heading title;
        Column weapons;
        var (medkit, grenade, trap) = (Consumable(ItemDef.MedKitDefId), Consumable(ItemDef.ThrowableDefId), Consumable(ItemDef.TrapDefId));
        // Inactive, transparent and open to touches at first; CraftingLayout.Open reverses all
        // three. The pivot at the bottom right lets the panel grow upwards as weapon rows are
        // added.
        var panel = new Column("Crafting panel")
        {
            Anchor = Anchor.Bottom with { Pivot = new(1, 0) }, AnchoredPosition = new(-96, 270), Width = Width, FitHeight = true,
            Padding = Padding, Gap = 16, Opacity = 0, BlocksTouches = false, Active = false, HasOwnLayer = true,
            Children =
            {
                new Panel("Ground") { Anchor = Anchor.Fill, IgnoresLayout = true },
                new Element("Head")
                {
                    Size = new(Inner - 16, 44),
                    Children =
                    {
                        (title = new Heading("Title") { Anchor = Anchor.LeftEdge, Width = 300 }.OneLine(Style.HeadingSize)),
                        new Row { Anchor = Anchor.Right, Gap = 18, FitWidth = true, FitHeight = true, Children = { first, second } },
                    },
                },
                (weapons = new("Weapons") { Width = Inner, FitHeight = true, Gap = 16 }),
                new Row("Consumables")
                {
                    Size = new(Inner, 128), Gap = 16, ShareLength = true, StretchAcross = true,
                    Children = { medkit.Object, grenade.Object, trap.Object },
                },
                new Element("Foot") { Size = new(10, 0) },
            },
        };
        // The labels given here are the ones already placed in the trees above, so writing to them
        // changes what is on screen.
        return panel.Add(new CraftingLayout
        {
            WeaponFrameTemplate = new(Weapon), WeaponsContent = weapons, CraftingTitleText = title,
            Resource1Text = first.Amount, Resource2Text = second.Amount,
            Resource1UiPanelText = outerFirst.Amount, Resource2UiPanelText = outerSecond.Amount,
            MedkitButton = medkit, GrenadeButton = grenade, TrapButton = trap,
        });
    }

    static Column Stack(ResourceCost first, ResourceCost second) => new("Resources")
    {
        Anchor = Anchor.Fill, Padding = 10, Align = Align.Middle, Across = Align.Start, Children = { first, second },
    };

    /// <summary>
    /// The remaining count and the fixed "x0" both come from here and share one corner, so only one
    /// of them may be active at a time.
    /// </summary>
    static Heading Count(string name, string text) => new(name)
    {
        Anchor = Anchor.TopRight, AnchoredPosition = new(-10, -6), Size = new(80, 30), Align = Align.End, FontSize = 24, Text = text,
    };

    static Element Weapon()
    {
        // The texts are 524 - 106 - 112 = 306 wide and end at 412, just before the cost column,
        // which begins at 524 - 106 = 418.
        const float textX = 106, textWidth = Inner - textX - 112;
        var row = new PlateButton("Formula", Style.Plain with { Gloss = 0 }) { Size = new(Inner, RowHeight) };
        var face = row.Face;
        var card = new FormulaCard
        {
            RarityLayout = face.Put(new Image("Rarity") { Size = new(84) }, 8, 0),
            ItemImage = face.Put(new IconView("Picture", null, 84, Color.White), 8, 0),
            ItemNameText = face.Put(new Heading("Name") { Size = new(textWidth, 34) }.OneLine(28), textX, 27),
            ItemClassText = face.Put(new BodyText("Class") { Size = new(textWidth, 28) }.OneLine(), textX, -2),
            LevelText = face.Put(new BodyText("Level") { Size = new(170, 28), Color = Style.Gold }.OneLine(), textX, -28),
            BulletCountText = face.Put(new BodyText("Bullets") { Size = new(70, 28) }.OneLine(), textX + 208, -28),
        };
        face.Put(new IconView("bullets", 26), textX + 178, -28);
        var overlay = new Plate("Unavailable") { Anchor = Anchor.Fill, Look = veil };
        ResourceCost first = new(true, 28), second = new(false, 28);
        // Added after the card's parts and before the cost, so the veil dims the picture and texts
        // but leaves the prices readable.
        face.Children.Add(overlay);
        face.Put(new Element("Cost") { Size = new(106, RowHeight), Children = { Stack(first, second) } }, Inner - 106, 0);
        // The row is its own button: a click anywhere on it asks for the crafting.
        row.Add(new WeaponAssembleButton
        {
            ActionButton = row, Card = card, Resource1 = first, Resource2 = second, DisableOverlay = overlay,
        });
        return row;
    }

    static ConsumableAssembleButton Consumable(string rootItemDefId)
    {
        var button = new PlateButton(rootItemDefId, Style.Plain with { Gloss = 0 });
        ResourceCost first = new(true, 24), second = new(false, 24);
        Element notEnough, resources, disabled;
        Heading count;
        // The order matters: the veil follows the picture, and the counts and the cost follow the
        // veil, so they stay clear. The assignments keep hold of the parts that the component
        // switches.
        Element[] parts =
        [
            new IconView("Picture", AssetsStorage.GetIconByDefId(rootItemDefId), 78, Color.White) { Anchor = Anchor.Top, Y = -6 },
            notEnough = new Plate("Not enough") { Anchor = Anchor.Fill, Look = veil, Active = false },
            count = Count("Count", ""),
            disabled = Count("None left", "x0"),
            resources = new Row("Cost") { Anchor = Anchor.Bottom, Y = 8, Size = new(0, 32), Gap = 12, FitWidth = true },
        ];
        resources.Children.Add(first);
        resources.Children.Add(second);
        foreach (var part in parts) button.Face.Children.Add(part);
        // The count label has two roles: it carries the number as CountText and is hidden as
        // EnableObject once none are left, when "x0" takes its place.
        return button.Add(new ConsumableAssembleButton
        {
            ConsumableType = rootItemDefId, Button = button, Resource1 = first, Resource2 = second, CountText = count,
            EnableObject = count, DisableObject = disabled, NotEnoughObject = notEnough, ResourcesObject = resources,
        });
    }
}
