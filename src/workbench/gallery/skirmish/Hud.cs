/*
 * Builds the display over the fight and keeps it up to date. The constructor makes all elements,
 * hands the hero his two sticks, ties buttons to his methods and lets keyboard and mouse act as
 * fingers on the sticks. LateUpdate then reads the fight and the hero each frame and compares many
 * values with those last shown, so that texts are not set anew without need. Falls arrive apart
 * from that, through Fight.Happened, and become a call for a streak and a row of news.
 */
using System.Numerics;
using Game.Content;
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery.Skirmish;

/// <summary>All that lies over the fight, at its edges. It shows what is, and changes only what has changed.</summary>
sealed class Hud : Component
{
    const float NewsSeconds = 7, MapPeriod = 0.1f;

    readonly Fight fight;
    readonly Hero hero;
    readonly MapView map = new();
    readonly Slot[] slots;
    readonly Bar health, armour;
    readonly Heading time, alive, kills, call, callBelow;
    readonly RoundButton roll, flames;
    readonly Stick aim;
    /// <summary>
    /// Four rows serve for all news; the one shown longest ago is used again.
    /// </summary>
    readonly News[] news = [new(), new(), new(), new()];
    readonly Column newsColumn;
    double mapAt, callUntil;
    /// <summary>
    /// What is on display now. No real value is -1, so the first comparison writes every text; for
    /// shownRise it also means that he is not down.
    /// </summary>
    int shownSeconds = -1, shownAlive = -1, shownKills = -1, shownHealth = -1, shownRise = -1;
    bool wasClosing;

    public Hud(Fight fight, Hero hero, Canvas canvas)
    {
        (this.fight, this.hero) = (fight, hero);
        // The order is the numbering: guns from 0 as in Hero.Guns, then grenade and medkit, which
        // must match Hero.GrenadeSlot and Hero.MedkitSlot.
        slots =
        [
            .. Hero.Guns.Select((gun, i) => new Slot(gun.Prop, KeyCode.D1 + i, $"{i + 1}", () => hero.Choose(i))),
            new(Grenade.Prop, KeyCode.G, "G", hero.Throw), new(Props.Find("2000")!, KeyCode.H, "H", hero.TakeMedkit),
        ];
        var bar = new Row("Slots") { Anchor = Anchor.Bottom, Y = 112, Gap = 9, FitWidth = true, FitHeight = true };
        foreach (var slot in slots) bar.Children.Add(slot);
        newsColumn = new("News") { Anchor = Anchor.TopRight, AnchoredPosition = new(-24, -98), Gap = 8, FitWidth = true, FitHeight = true };

        // Creating this array also fills the fields and the hero's Walk and Aim, so the key
        // fingers can be added to the sticks only after it.
        Element[] parts =
        [
            map,
            // The camera never lets him out of the middle, so one finds him also behind trees.
            new Image("Here he is")
            {
                Y = 118,
                Size = new(34, 34),
                Sprite = Pictures.Sign("plain-arrow", Style.Gold),
                BlocksTouches = false,
            },
            Sign("Zone", Anchor.Top, new(0, -20), new(462, 70), "stopwatch", Style.Gold,
                time = new("Text") { FontSize = 31, MinFontSize = 20, Wraps = false }),
            Sign("Alive", Anchor.TopRight, new(-196, -20), new(154, 66), "person", Style.Icon, alive = new("Text") { FontSize = 34 }),
            Sign("Kills", Anchor.TopRight, new(-24, -20), new(154, 66), "skull-crossed-bones", Style.Icon,
                kills = new("Text") { FontSize = 34 }, Style.Red.Shade(0.52f)),
            newsColumn,
            hero.Walk = new("Walk", "move", Color.Rgb(0xAEB9E6), 116) { Anchor = Anchor.BottomLeft, AnchoredPosition = new(88, 78) },
            hero.Aim = aim = new("Aim", "crosshair", Color.Rgb(0xFF6A3D), 138)
            {
                Anchor = Anchor.BottomRight, AnchoredPosition = new(-88, 78),
            },
            roll = Thumb("Roll", "acrobatic", Color.Rgb(0x4A7BE0), 104, KeyCode.Space, "SPACE", new(-236, 384), hero.Roll),
            Thumb("Reload", "reload-gun-barrel", Color.Rgb(0xE6A62E), 98, KeyCode.R, "R", new(-82, 392), hero.Reload),
            Thumb("Knife", "bowie-knife", Color.Rgb(0x34B89A), 98, KeyCode.F, "F", new(-372, 246), hero.Stab),
            flames = Thumb("Flames", "flamethrower", Color.Rgb(0x7C5CFF), 112, KeyCode.Q, "Q", new(-388, 74), hero.TakeFlames),
            bar,
            armour = new("Armour")
            {
                Anchor = Anchor.Bottom, Y = 76, Size = new(540, 18), Color = Color.Rgb(0x57A8FF), Max = Hero.MostArmour,
            },
            health = new("Health") { Anchor = Anchor.Bottom, Y = 26, Size = new(540, 38), Max = hero.Most, FontSize = 28 },
            new IconView("Heart", Pictures.Heart, 62, Color.White) { Anchor = Anchor.Bottom, AnchoredPosition = new(-282, 16) },
            call = new("Call")
            {
                Anchor = Anchor.Top, Y = -150, Size = new(1100, 80), Align = Align.Middle, FontSize = 54,
                Color = Style.Gold, HasOwnLayer = true, Active = false,
            },
            callBelow = new("Below")
            {
                Anchor = Anchor.Top, Y = -222, Size = new(1100, 50), Align = Align.Middle, FontSize = 32,
                HasOwnLayer = true, Active = false,
            },
        ];
        (map.Anchor, map.AnchoredPosition) = (Anchor.TopLeft, new(24, -22));
        foreach (var part in parts) canvas.Children.Add(part);
        foreach (var row in news) newsColumn.Children.Add(row);
        // The first function guards the second: with no key down the vector would be zero and
        // could not be normalized. Normalizing also keeps diagonals from being faster than
        // straight lines.
        hero.Walk.Add(new KeyFinger(static () => Keyboard.Horizontal != 0 || Keyboard.Vertical != 0,
            static () => Vector2.Normalize(new(Keyboard.Horizontal, Keyboard.Vertical)) * Stick.Reach));
        hero.Aim.Add(new KeyFinger(IsMouseHeld, AimByMouse));
        // Comes after the hero's own handler, so Tell sees the streak with this kill in it.
        fight.Happened += Tell;
    }

    protected override void Created()
    {
        Object.Scene!.Add(map.Photographer());
        // What the news will show is drawn meanwhile: a portrait takes longer than a frame.
        Sprite[] pictures = [.. Gun.All.Select(g => Pictures.Of(g.Prop)), Pictures.Of(Grenade.Prop), Pictures.Of(Hero.Knife)];
        Task.Run(() => Array.ForEach(pictures, static p => p.Prepare())).Forget();
    }

    static RoundButton Thumb(string name, string icon, Color color, float side, KeyCode key, string keyName, Vector2 place, Action press) =>
        new(name, icon, color, side, key, keyName, press) { Anchor = Anchor.BottomRight, AnchoredPosition = place };

    /// <summary>
    /// Puts the text beside the icon: 62 stay free on the left, 16 on the right. Without a colour
    /// of its own the plate looks like the other panels.
    /// </summary>
    static Plate Sign(string name, Anchor anchor, Vector2 place, Vector2 size, string icon, Color iconColor,
        Heading text, Color? color = null)
    {
        (text.Anchor, text.OffsetMin, text.OffsetMax, text.Align) = (Anchor.Fill, new(62, 0), new(-16, 0), Align.Middle);
        return new(name)
        {
            Anchor = anchor, AnchoredPosition = place, Size = size,
            Look = (color is { } own ? Style.Of(own) : Style.Panel) with { Radius = size.Y / 2, Lip = 4 },
            Children = { new IconView(icon, 46, iconColor) { Anchor = Anchor.Left, X = 16 }, text },
        };
    }

    // ---- the mouse is a finger on the right stick

    /// <summary>It went down where nothing of the interface is.</summary>
    static bool IsMouseHeld()
    {
        // A touch with a target belongs to a button or stick, and one that has ended no longer
        // holds anything; neither may make him aim.
        for (var i = 0; i < Pointers.Touches.Count; i++)
            if (Pointers.Touches[i] is { Id: 0, Target: null, Phase: not (TouchPhase.Ended or TouchPhase.Cancelled) }) return true;
        return false;
    }

    Vector2 AimByMouse()
    {
        // The ray is cut at the height of his chest, not at the ground, since with a slanted
        // camera the two places differ and he would aim beside the cursor.
        if (Pointers.Mouse is not { } mouse || Camera.Main?.RayThrough(mouse).AtHeight(hero.Chest.Y) is not { } place) return default;
        var way = new Vector2(place.X - hero.Object.Position.X, place.Z - hero.Object.Position.Z);
        // Closer than 0.1 there is no usable direction, so the stick points straight up rather
        // than normalizing next to nothing.
        return way.LengthSquared() < 0.01f ? new(0, Stick.Reach) : Vector2.Normalize(way) * Stick.Reach;
    }

    // ---- what it shows

    protected override void LateUpdate()
    {
        // The map is refreshed at most ten times a second; mapAt starts at zero, so the first
        // frame draws it at once.
        if (Clock.Seconds >= mapAt)
        {
            mapAt = Clock.Seconds + MapPeriod;
            map.Show(fight.Zone, hero.Object.Position);
        }
        ShowZone();
        // Counts the hero, his friends and the rivals, but not the Dead team.
        var living = 0;
        foreach (var fighter in fight.Fighters)
            if (fighter.Team != Team.Dead && fighter.IsAlive) living++;
        Show(alive, ref shownAlive, living);
        // The first call writes the 0 and returns true as well; the second condition keeps that
        // from popping.
        if (Show(kills, ref shownKills, hero.Kills) && hero.Kills > 0) Style.Pop(kills);
        // Rounded up, so 0.3 still reads 1 and 0 appears only when he has fallen. Bar and colour
        // follow this whole number and rest while it stays the same.
        var left = (int)MathF.Ceiling(hero.Health);
        if (shownHealth != left)
        {
            health.Text = (shownHealth = left).ToString();
            health.Value = hero.Health;
            health.Color = hero.Health < hero.Most * 0.35f ? Style.Red : Style.Green;
        }
        armour.Value = MathF.Round(hero.Armour);
        for (var i = 0; i < Hero.Guns.Length; i++)
        {
            slots[i].IsChosen = i == hero.Chosen;
            slots[i].Count = hero.BulletsOf(i);
        }
        slots[Hero.GrenadeSlot].Count = hero.Grenades;
        slots[Hero.MedkitSlot].Count = hero.Medkits;
        // Rounded to fortieths, so small changes leave the value alone: 0.512 becomes 20 / 40 =
        // 0.5.
        aim.Progress = MathF.Round(hero.Loaded * 40) / 40;
        roll.Ready = hero.RollReady;
        flames.Ready = hero.Charge;
        ShowCall();
        foreach (var row in news) row.EndIfOld();
    }

    static bool Show(Heading text, ref int shown, int value)
    {
        if (shown == value) return false;
        text.Text = (shown = value).ToString();
        return true;
    }

    void ShowZone()
    {
        var (seconds, closes) = (fight.Zone.SecondsLeft, fight.Zone.IsClosing);
        if (seconds == shownSeconds && closes == wasClosing) return;
        // Sounds once, at the change from waiting to closing. It has to stand before wasClosing is
        // overwritten.
        if (closes && !wasClosing) fight.Noises.Play(Sounds.ZoneWarning, hero.Object.Position, 0.8f);
        (shownSeconds, wasClosing) = (seconds, closes);
        // Minutes and two digits of seconds: 65 becomes 1:05. Whether it shrinks or opens is told
        // by comparing the next radius with the present one.
        time.Text =
            $"{(closes ? "ZONE MOVES FOR" : fight.Zone.Next.Radius < fight.Zone.Radius ? "ZONE SHRINKS IN" : "ZONE OPENS IN")} {seconds / 60}:{seconds % 60:00}";
        time.Color = closes ? Style.Red : Style.Text;
    }

    void ShowCall()
    {
        if (!hero.IsAlive)
        {
            // Rounded up, so 2.4 seconds read as 3 and the countdown doesn't show 0 while he still
            // has to wait.
            var seconds = (int)Math.Ceiling(hero.SecondsToRise);
            if (seconds == shownRise) return;
            // Below zero just in the first frame after the fall, so the call comes once. Its 4
            // seconds outlast the 3 he lies there.
            if (shownRise < 0) Call("YOU FELL", Style.Red, 4);
            shownRise = seconds;
            callBelow.Text = $"up again in {seconds}";
            callBelow.Active = true;
            return;
        }
        // Runs once when he is up again. Setting callUntil to zero lets the next line take the
        // call away at once.
        if (shownRise >= 0) (shownRise, callUntil, callBelow.Active) = (-1, 0, false);
        if (call.Active && Clock.Seconds >= callUntil) call.Active = false;
    }

    void Call(string text, Color color, float seconds)
    {
        (call.Text, call.Color, call.Active, callUntil) = (text, color, true, Clock.Seconds + seconds);
        Style.Pop(call, 0.25f);
    }

    void Tell(Fall fall)
    {
        if (fall.By == hero && hero.Streak > 1)
            Call(hero.Streak switch { 2 => "DOUBLE KILL", 3 => "TRIPLE KILL", 4 => "RAMPAGE", _ => $"UNSTOPPABLE {hero.Streak}" },
                Style.Gold, 1.6f);
        // Leaves out the Dead unless the hero felled them. This comes after the call, so a streak
        // is announced in either case.
        if (fall.Who.Team == Team.Dead && fall.By != hero) return;
        // Unused rows carry -100 and are therefore taken before any that has shown something.
        // ToLast then moves the new entry to the end of the column.
        var oldest = news[0];
        foreach (var row in news)
            if (row.Since < oldest.Since) oldest = row;
        oldest.Show(fall);
        oldest.ToLast();
    }

    /// <summary>Who fell by whose hand, and what was in it.</summary>
    sealed class News : Plate
    {
        readonly BodyText by, who;
        readonly IconView with;

        public News() : base("News")
        {
            Look = new() { Top = new(20, 26, 51, 150), Bottom = new(20, 26, 51, 150), Radius = 12 };
            Size = new(326, 42);
            BlocksTouches = false;
            Children.Add(by = new("By") { Anchor = Anchor.LeftEdge, X = 14, Width = 120, FontSize = 24, Wraps = false });
            Children.Add(with = new("With", null, 42, Color.White));
            Children.Add(
                who = new("Who") { Anchor = Anchor.RightEdge, X = -14, Width = 120, FontSize = 24, Align = Align.End, Wraps = false });
            Active = false;
        }

        public double Since { get; private set; } = -100;

        public void Show(Fall fall)
        {
            // Hero has to come before the Friends arm, as he is of that team and would get its
            // colour. Nobody, which means the zone, ends in the last arm together with the Dead.
            static Color Of(Fighter? fighter) => fighter switch
            {
                Hero => Style.Gold,
                { Team: Team.Friends } => Color.Rgb(0x9CCBFF),
                { Team: Team.Rivals } => Color.Rgb(0xFFA0A0),
                _ => Color.Rgb(0xBEE68A),
            };
            (by.Text, by.Color) = (fall.By?.Name ?? "Zone", Of(fall.By));
            (who.Text, who.Color) = (fall.Who.Name, Of(fall.Who));
            // A fall without a weapon, as by the zone, gets the general picture.
            with.Sprite = fall.With != null ? Pictures.Of(fall.With) : Pictures.Kill;
            Since = Clock.Seconds;
            Active = true;
        }

        public void EndIfOld()
        {
            if (Active && Clock.Seconds - Since > NewsSeconds) Active = false;
        }
    }
}
