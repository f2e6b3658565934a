/*
 * Builds the inventory bar: a row for the weapon slots on the left, then the trap and medkit
 * buttons at the right, with the crafting button added beside them. The quick buttons are built at
 * once, while weapon slots are only given as a template, which InventoryLayout.Construct clones
 * into the row. Sprites stay empty here; the button behaviours fill in pictures, colours and
 * counters when they get a slot and an item.
 */
using Game.Ui;
using SkiaSharp;

namespace Game.Battle.Hud;

/// <summary>The element trees of the inventory bar at the bottom of the screen, and of its buttons.</summary>
public static class InventoryView
{
    /// <summary>
    /// Comes to 3 * 120 + 2 * 22 + 2 * (86 + 16) + 10 = 618. The weapons take 404 from the left and
    /// the quick buttons 188 from the right, so 26 stays free between them.
    /// </summary>
    public const float Width = 3 * SlotWidth + 2 * SlotGap + 2 * (QuickSide + QuickGap) + 10;

    const float SlotWidth = 120, SlotHeight = 100, SlotGap = 22, QuickSide = 86, QuickGap = 16, Radius = 18;

    static readonly PlateLook ground = Style.Inset with { Radius = Radius, Edge = Color.Clear };

    // These three are white, so that a tint gives them any colour.
    static readonly Sprite outline = new(SlotWidth, SlotHeight, static (canvas, paint) =>
    {
        // The stroke settings go on a copy, so the paint passed in keeps its own style for
        // whatever is drawn next.
        using var line = paint.Clone();
        line.Style = SKPaintStyle.Stroke;
        line.StrokeWidth = 4;
        // The inset of 2 is half the stroke width, so the whole line stays inside the sprite, and
        // its outer edge keeps the radius of 18.
        canvas.FillRound(new(2, 2, SlotWidth - 2, SlotHeight - 2), Radius - 2, line);
    });

    static readonly Sprite glow = new(SlotWidth, SlotHeight, static (canvas, paint) =>
    {
        // Only the red, green and blue of the tint are taken; the two fades below set the opacity,
        // from 0.2 at one edge to 0.9 at the other.
        var tint = new Color(paint.Color.Red, paint.Color.Green, paint.Color.Blue);
        using var fill = Painting.Paint(tint.Fade(0.2f), tint.Fade(0.9f), 0, SlotHeight);
        canvas.FillRound(new(0, 0, SlotWidth, SlotHeight), Radius, fill);
    });

    static readonly Sprite tag = new(34, 28, static (canvas, paint) => canvas.FillRound(new(0, 0, 34, 28), 11, paint));

    public static InventoryLayout Build()
    {
        Row weapons;
        // The offset is -86 - 16 = -102, so the trap spans -188 to -102 from the right edge and
        // the medkit -86 to 0.
        var trap = QuickButton("Trap", GameAction.Trap, -QuickSide - QuickGap);
        var heal = QuickButton("Medkit", GameAction.Medkit, 0);
        var crafting = CraftingView.BuildButton();
        var bar = new Element("Inventory")
        {
            Anchor = Anchor.Bottom, Y = 42, Size = new(Width, SlotHeight),
            Children =
            {
                (weapons = new("Weapons") { Anchor = Anchor.BottomLeft, Gap = SlotGap, FitWidth = true, FitHeight = true }),
                trap.Object, heal.Object, crafting.Object,
            },
        };
        return bar.Add(new InventoryLayout
        {
            SlotItemButtonTemplate = new(SlotButton), WeaponsContainer = weapons,
            TrapButton = trap, HealButton = heal, CraftingLayoutButton = crafting,
        });
    }

    static Element SlotButton()
    {
        // The root's pivot is at its bottom centre, and Y = -50 puts that on the slot's lower
        // edge. When SlotItemButton scales it by 1.2, it grows 20 upwards and 12 to each side,
        // which fits in the gap of 22. The button around it keeps its size, so the row does not
        // shift.
        Plate root;
        Image rarity, frame, level, placeholder, icon;
        Label levelText, counter;
        var button = new Button("Slot")
        {
            Size = new(SlotWidth, SlotHeight),
            Children =
            {
                (root = new("Root")
                {
                    Size = new(SlotWidth, SlotHeight), Pivot = new(0.5f, 0), Y = -SlotHeight / 2, Look = ground,
                    Children =
                    {
                        (rarity = new("Rarity") { Anchor = Anchor.Fill, Sprite = glow }),
                        (frame = new("Outline") { Anchor = Anchor.Fill, Sprite = outline }),
                        (placeholder = Placeholder(SlotHeight * 0.8f)),
                        (icon = new IconView("Picture", null, SlotHeight * 0.92f, Color.White) { Y = 3 }),
                        (level = new("Level") { Anchor = Anchor.TopLeft, AnchoredPosition = new(7, -7), Size = new(34, 28), Sprite = tag }),
                        (counter = Counter()),
                    },
                }),
            },
        };
        // The number is a child of the level tag, so switching LevelImage off hides both.
        level.Children.Add(levelText = new BodyText("Number")
        {
            Anchor = Anchor.Fill, Align = Align.Middle, FontSize = Style.SmallSize, Color = Style.Ink, Wraps = false,
        });
        button.Add(new SlotItemButton
        {
            Button = button, Root = root, RarityImage = rarity, OutlineImage = frame, TypeIcon = placeholder, IconImage = icon,
            LevelImage = level, LevelText = levelText, NoticeText = counter,
        });
        return button;
    }

    static QuickItemButton QuickButton(string name, GameAction key, float x)
    {
        Image placeholder, icon;
        Label counter;
        // The pivot is the centre, so the position is moved by half a side to make x the offset of
        // the button's right edge.
        var button = new Button(name)
        {
            Anchor = Anchor.BottomRight with { Pivot = new(0.5f) }, AnchoredPosition = new(x - QuickSide / 2, QuickSide / 2),
            Size = new(QuickSide),
            Children =
            {
                new Plate("Face") { Anchor = Anchor.Fill, Look = Style.Inset with { Radius = Radius } },
                (placeholder = Placeholder(QuickSide * 0.7f)),
                (icon = new IconView("Picture", null, QuickSide * 0.8f, Color.White) { Y = 4 }),
                (counter = Counter()),
                new KeyCap(key) { Y = -8 },
            },
        };
        return button.Add(new QuickItemButton { Button = button, TypeIcon = placeholder, IconImage = icon, NoticeText = counter });
    }

    /// <summary>
    /// Has no sprite yet; ItemButton.Construct sets the icon once the slot is known.
    /// </summary>
    static IconView Placeholder(float side) => new("Placeholder", null, side, Color.White) { Opacity = 0.45f, Y = 3 };

    static Heading Counter() => new("Counter")
    {
        Anchor = Anchor.BottomRight, AnchoredPosition = new(-7, 6), Size = new(90, 32), Align = Align.End, FontSize = 26, Wraps = false,
    };
}
