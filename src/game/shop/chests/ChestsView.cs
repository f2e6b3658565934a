/*
 * Builds the home menu's chest row and wires its elements into the behaviours that drive them.
 * AddTo makes the slots first, because ChestsBehaviour takes them as a list, then puts the row
 * into the menu and has SkipPopupView build the popup that locked and unlocking chests open. The
 * layers of a slot start hidden, and ChestBehaviour decides later which one is seen.
 */
using Game.Content;
using Game.Menu;
using Game.Ui;

namespace Game.Shop;

/// <summary>The first view's row of chests: the button that takes the next one, and the slots.</summary>
public static class ChestsView
{
    /// <summary>
    /// With four slots the row needs 160 + 4 × 148 for the buttons and 4 × 12 for the gaps between
    /// them, 800 units in all.
    /// </summary>
    const float SpawnWidth = 160, SlotWidth = 148, Height = 190, Gap = 12;

    public static void AddTo(MenuFrame menu)
    {
        // The order of this array matters: ChestsBehaviour matches a chest's position to the index
        // from zero, so the button named "Chest 1" shows position 0.
        ChestBehaviour[] slots = [.. Enumerable.Range(1, SpawnBoxButtonBehaviour.MaxBoxes).Select(Slot)];
        var row = new Row("Chest row") { Anchor = Anchor.Fill, Gap = Gap, Children = { SpawnButton() } };
        foreach (var slot in slots) row.Children.Add(slot.Object);
        row.Add(new ChestsBehaviour { Chests = slots });
        menu.Home.Chests.Children.Add(row);
        SkipPopupView.AddTo(menu);
    }

    /// <summary>
    /// The parts are assigned to locals inside the initializer, so that the same instances can be
    /// handed to the behaviour afterwards. The "Take" plate and the progress bar share the bottom
    /// of the button, and ShowPoints shows one of them at a time.
    /// </summary>
    static PlateButton SpawnButton()
    {
        IconView picture;
        Element canTake, mark;
        Bar bar;
        Heading points;
        var button = new PlateButton("Next chest", Style.Quiet)
        {
            Size = new(SpawnWidth, Height),
            Face =
            {
                Children =
                {
                    (picture = new("Picture", null, 120, Color.White) { Y = 26 }),
                    (canTake = new Plate("Take")
                    {
                        Anchor = Anchor.Bottom, Y = 14, Size = new(SpawnWidth - 16, 46),
                        Look = Style.Advised with { Radius = 16, Lip = 0 },
                    }),
                    (bar = new("Progress")
                    {
                        Anchor = Anchor.Bottom, AnchoredPosition = new(10, 20), Size = new(SpawnWidth - 44, 34), Color = Style.Plain.Top,
                        Children = { new IconView("Sign", Pictures.ChestPoint, 44, Color.White) { Anchor = Anchor.Left, X = -24 } },
                    }),
                    (points = Line("Points", Anchor.Bottom, 17, SpawnWidth - 22)),
                },
            },
            Children = { (mark = new NewsMark()) },
        };
        button.Add(new SpawnBoxButtonBehaviour
        {
            CreateBoxButton = button, NextChestImage = picture, CountVictoryPointsText = points, CanTakeObject = canTake,
            CannotTakeBar = bar, SpawnerObject = mark, Animation = BounceWithBlinkAnimation.Build(button, radius: 22),
        });
        return button;
    }

    /// <summary>
    /// Makes one slot with a layer for each state. The picture stands beside the layers and not
    /// inside one, since locked, unlocking and ready chests all show it.
    /// </summary>
    static ChestBehaviour Slot(int number)
    {
        var picture = new IconView("Picture", null, 112, Color.White) { Y = 2 };
        var lockedTime = Line("Unlock time", Anchor.Top, -4);
        var timer = TimerBehaviour.Build(Style.SmallSize);
        timer.View.Anchor = Anchor.Top;
        timer.View.Y = -8;
        var empty = State("Empty", new IconView("Shape", Icons.Get("chest"), 96, Style.Dim));
        var locked = State("Locked", lockedTime, Action(GetString("Unlock")));
        var waiting = State("Unlocking", timer.View, Action(GetString("Open")));
        var ready = State("Ready", new Image("Rays") { Size = new(SlotWidth - 6), Sprite = Sunburst.White },
            Line("State", Anchor.Top, -4, text: GetString("Ready")), Action(GetString("Claim")));
        empty.Opacity = 0.5f;

        var button = new PlateButton($"Chest {number}")
        {
            Size = new(SlotWidth, Height), Face = { Children = { empty, locked, waiting, ready, picture } },
        };
        return button.Add(new ChestBehaviour
        {
            OpenButton = button, ChestImage = picture, EmptyImage = empty, CanOpenObject = locked, WaitingObject = waiting,
            UnlockObject = ready, CanOpenTime = lockedTime, WaitTimer = timer, Animation = BounceWithBlinkAnimation.Build(button, 22),
        });

        static Heading Action(string text) => Line("Action", Anchor.Bottom, 6, text: text);
    }

    /// <summary>
    /// Starts inactive, so nothing of a layer is seen until ChestBehaviour.Show picks it.
    /// </summary>
    static Element State(string name, params Element[] parts)
    {
        var state = new Element(name) { Anchor = Anchor.Fill, Active = false };
        foreach (var part in parts) state.Children.Add(part);
        return state;
    }

    /// <summary>
    /// The default width leaves 3 units on each side of a slot, 148 - 6 = 142. Only the text given
    /// here is put in capitals; whoever sets it later must do that itself, as ShowPoints does.
    /// </summary>
    static Heading Line(string name, Anchor anchor, float y, float width = SlotWidth - 6, string text = "") => new(name)
    {
        Anchor = anchor, Y = y, Size = new(width, 42), Align = Align.Middle, MinFontSize = Style.SmallSize, FontSize = 24, Wraps = false,
        Text = text.ToUpper(),
    };
}
