/*
 * Fills a stand of five steps with animated figures. Open builds the light, the stand and the
 * camera, then calls Row once for each step; Row works out the places and hands each to a
 * callback, which creates a player through Person or a zombie. The front step shows motions, the
 * next one zombies, and the other three pieces of clothing. The stand and Row use the same step
 * constants, which keeps feet on the ground.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Content;
using GameEngine;

namespace Workbench.Gallery;

public sealed class FiguresPage : GalleryPage
{
    const float StepHeight = 1.7f, StepDepth = 2.2f, StepWidth = 26;

    public override string About => "everybody, in everything there is to wear, moving in every way there is";

    public override bool IsScreen => false;

    /// <summary>
    /// Longer than the repeats of 0.9 to 1.6 seconds below, and shorter than the 2 seconds between
    /// deaths.
    /// </summary>
    public override double SecondsBeforeScreenshot => 1.9;

    public override void Open(Scene scene)
    {
        scene.Add(new SceneObject("light")).Add(new Light());
        var stand = new MeshBuilder().Box(new(0, -0.7f, 0), new(120, 1, 120), Color.Rgb(0x86B04A));
        // Each box reaches from -1 up to row * StepHeight, with its front edge at row * StepDepth.
        // For row 2 the top is 3.4 and the edge 4.4, and Row puts the figures at 5.4, one unit
        // behind the edge.
        for (var row = 0; row < 5; row++)
            stand.Box(new(0, row * StepHeight / 2 - 0.5f, row * StepDepth + 8), new(StepWidth, row * StepHeight + 1, 16),
                Color.Rgb(row % 2 == 0 ? 0xB9A888u : 0xA99878u));
        scene.Add(new SceneObject("stand")).Add(new MeshView(stand.Build()) { IsStatic = true });
        var camera = scene.Add(new SceneObject("camera") { Position = new(0, 10.5f, -27), Rotation = Directions.Euler(12, 0) });
        camera.Add(new Camera { FieldOfView = 28 });

        // Hold goes to the animator as "WeaponType" and also selects what lies in the hand. Steer
        // is called once, so a motion that must repeat sets up its own timer.
        var motions = new (string Name, int Hold, Action<Animator> Steer)[]
        {
            ("runs", 0, a => a.Set("IsRun", true)),
            ("runs with a rifle", 4, a => a.Set("IsRun", true)),
            ("aims ahead", 1, a => Aim(a, 0, 1)), ("aims back", 2, a => Aim(a, 0, -1)),
            ("aims left", 3, a => Aim(a, -1, 0)), ("aims right", 4, a => Aim(a, 1, 0)),
            ("sniper", 5, a => Aim(a, 0, 0)), ("machine gun", 6, a => Aim(a, 0, 0)), ("grenade gun", 8, a => Aim(a, 0, 0)),
            ("flame gun", 9, a => Aim(a, 0, 0)),
            ("strikes", 0, a => Again(a, 0.9, "Shoot")), ("aims a throw", 7, a => a.Fire("AimGrenade")),
            ("throws", 7, a => Again(a, 1.2, "ThrowGrenade")),
            ("rolls", 4, a => Again(a, 1.3, "Flip")), ("heals", 0, a => a.Fire("HealStart")), ("kneels", 0, a => a.Fire("TrapStart")),
            ("dies", 0, a => Timers.Every(TimeSpan.FromSeconds(2), () => a.Play("death")).EndWith(a)),
            ("wins", 0, a => a.Play("victory")), ("waves", 0, a => a.Play("wave")), ("sits", 0, a => a.Play("sit")),
        };
        Row(0, motions.Length,
            (i, place) => Person(scene, Outfits.Random(i * 7 + 3) with { Suit = null }, place, 205, motions[i].Hold, motions[i].Steer));

        string[] zombieMotions = ["idle", "walk", "run", "attack", "attack_2", "scream"];
        // Three zombie types for each of six motions make 18. For i = 10 the type is 10 % 3 + 1 =
        // 2 and the motion 10 / 3 = 3, "attack". The first nine idle, walk or run, and their
        // repeat of 1000 seconds hardly ever comes.
        Row(1, 18, (i, place) =>
        {
            var zombie = Zombies.Create((ZombieType)(i % 3 + 1), i);
            zombie.Position = place;
            zombie.Yaw = 195;
            scene.Add(zombie);
            Again(zombie.Animator, i < 9 ? 1000 : 1.6, zombieMotions[i / 3]);
            // Starts the motion at once, whatever the timer's period.
            zombie.Animator.Fire(zombieMotions[i / 3]);
        });
        Row(2, 15, (i, place) => Person(scene,
            new(Piece(OutfitSlot.Head, i), i % 3 == 1 ? Piece(OutfitSlot.Face, i / 2) : null,
                Piece(OutfitSlot.Body, i), Piece(OutfitSlot.Legs, i)), place, 180));
        // Suits are indexed directly here, without the wrapping of Piece, so this step needs at
        // least 11 of them.
        Row(3, 11, (i, place) => Person(scene,
            new(Piece(OutfitSlot.Head, i + 2), Suit: Piece(OutfitSlot.Suit, i),
                SuitShowsHead: Outfits.Of(OutfitSlot.Suit)[i].SkinName.EndsWith("True")), place, 180));
        // Turned to 25 instead of 180, away from the camera, so the backpacks can be seen.
        Row(4, 11, (i, place) => Person(scene,
            new(Piece(OutfitSlot.Head, i + 5), null, Piece(OutfitSlot.Body, i + 4), Piece(OutfitSlot.Legs, i + 7),
                Piece(OutfitSlot.Backpack, i)), place, 25));
    }

    /// <summary>
    /// Wraps around, so any index from 0 up works on a short list; an empty list would divide by
    /// zero.
    /// </summary>
    static string Piece(OutfitSlot slot, int index) => Outfits.Of(slot)[index % Outfits.Of(slot).Count].Name;

    /// <summary>
    /// Centres the figures on x = 0 and moves them closer when they are many: 11 stand 2.2 apart,
    /// 20 stand 25 / 20 = 1.25 apart, from -11.875 to 11.875.
    /// </summary>
    static void Row(int row, int count, Action<int, Vector3> put)
    {
        var pitch = Math.Min(2.2f, (StepWidth - 1) / count);
        for (var i = 0; i < count; i++) put(i, new((i - (count - 1) / 2f) * pitch, row * StepHeight, row * StepDepth + 1));
    }

    static void Person(Scene scene, Outfit outfit, Vector3 place, float yaw, int hold = 0, Action<Animator>? steer = null)
    {
        var figure = Players.Create(outfit);
        figure.Position = place;
        figure.Yaw = yaw;
        scene.Add(figure);
        figure.Animator.Set("WeaponType", hold);
        // Pose 0 gives a knife, and only to a figure that is steered; the clothing rows pass no
        // steer and stay empty-handed.
        var held = Props.Guns
            .Concat(Props.Things)
            .Where(p => p.Hold == (HoldPose)hold && (hold > 0 || p.Name == "Knife" && steer != null))
            .ToList();
        // The place chooses among the matching things, so the choice varies along the row but not
        // between runs. Adding 100 keeps the index positive: x = -11.875 gives 16.
        if (held.Count > 0) figure.Grip.Children.Add(held[(int)(place.X * 7 + 100) % held.Count].ToObject());
        steer?.Invoke(figure.Animator);
    }

    static void Aim(Animator a, float x, float y)
    {
        a.Set("IsAim", true);
        a.Set("AxisX", x);
        a.Set("AxisY", y);
    }

    static void Again(Animator a, double seconds, string trigger) =>
        Timers.Every(TimeSpan.FromSeconds(seconds), () => a.Fire(trigger)).EndWith(a);
}
