/*
 * Opens the real window, stages scenes of a match on one MatchPage and saves a picture of each.
 * Each test calls Begin first, which prepares the page and plugs in the scripted mouse and
 * keyboard. Fight, Visit and Open then arrange a scene, let the match run and end in Screenshot,
 * which alone turns drawing on. The pictures are for people; the tests fail when an expected event
 * does not come about.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Content;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Gallery;

/// <summary>Plays the match page with mouse and keys, and leaves screenshots in out/tour. Only their frames are drawn.</summary>
public sealed class MatchTour : WindowTest
{
    const double FewFrames = 0.05;

    readonly ScriptedPointers mouse = new();
    readonly ScriptedKeyboard keys = new();
    /// <summary>
    /// The page keeps the player immortal, so that a long tour isn't cut short; the test that shows
    /// his death turns this off first.
    /// </summary>
    readonly MatchPage page = new() { After = 2, IsImmortal = true };

    /// <summary>
    /// Looked up anew at each use, and found even after his death because ignoreKill is set.
    /// </summary>
    static RenderPlayer Avatar => RenderWorld.GetRenderPlayer(HiveMemory.LocalIdentity, ignoreKill: true)!;

    public override void Dispose()
    {
        page.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Every_class_of_gun_the_knife_the_grenade_and_the_trap_hurt_a_zombie()
    {
        Begin();
        Fight("knife", 1.5f, () => keys.Tap(KeyCode.F));
        // Takes the first gun of each type. Flame guns are left out.
        foreach (var gun in GameMeta.SettingsDef.Items.Where(def => def.IsGun() && !def.IsFlameGun()).DistinctBy(def => def.Type))
        {
            page.Match.Give(gun.Id);
            // Stands at 70% of the gun's reach but at most 9 away: a reach of 10 gives 7, and a
            // reach of 20 gives 9 instead of 14.
            Fight(gun.Type, Math.Min(gun.Distance * 0.7f, 9), () => mouse.Press(MouseButton.Left));
        }
        page.Match.Give(ItemDef.ThrowableDefId, ItemDef.TrapDefId);
        Fight("grenade", 7, () => keys.Tap(KeyCode.G));
        Fight("trap", 1.5f, () => keys.Tap(KeyCode.T));
    }

    [Theory]
    [InlineData("100", true)]
    [InlineData("101", true)]
    [InlineData("102", false)]
    [InlineData("103", false)]
    [InlineData("104", false)]
    public void Every_ability_can_be_used(string ability, bool isWeapon)
    {
        // Has to be set before Begin, which prepares the page.
        page.Ability = ability;
        Begin();
        keys.Tap(KeyCode.Q);
        page.Match.Run(0.6);
        Assert.True(Avatar.IsUseSuperAbility);
        if (isWeapon) Fight($"ability-{ability}", 6, () => mouse.Press(MouseButton.Left), drawnSeconds: 0.4);
        else Screenshot($"ability-{ability}");
    }

    [Fact]
    public void The_player_hides_enters_a_house_opens_boxes_meets_the_border_and_dies()
    {
        Begin();
        var match = page.Match;
        match.FrameSeconds = 1 / 30.0;
        keys.Tap(KeyCode.V);
        match.RunUntil(() => match.World.Sprays!.Count > 0, 5);
        Visit("spray", Avatar.Position + new Vector3(3, 0, 0), 1);
        Visit("bush", NearestVolume(BattleLayers.Bushes), 2);
        Assert.True(Avatar.IsPlayerInBush);
        Visit("house", NearestVolume(BattleLayers.Roofs), 1);
        Assert.True(Avatar.IsUnderRoof);
        Open("chest", DropBoxType.Chest);
        // An air drop comes in its own time during the match, hence the long limit compared with
        // the other waits.
        match.RunUntil(() => match.World.GetDropBoxes().Exists(box => box.Type == DropBoxType.Air), 150);
        Open("air-drop", DropBoxType.Air);
        page.GoTo(MatchPage.Landmark.Border);
        Visit("border", Avatar.Position, 1);
        page.IsImmortal = false;
        match.Kill(HiveMemory.LocalIdentity);
        match.Run(0.7);
        Screenshot("death");
        Assert.NotNull(match.RunToResult(5));
    }

    /// <summary>
    /// Compares places on the ground, with each volume's centre taken into the world and its height
    /// set to 0. MinBy throws if the map has no volume on this layer.
    /// </summary>
    static Vector3 NearestVolume(int layer) => Scenes.AllComponents<Volume>()
        .Where(volume => volume.Object.PhysicsLayer == layer)
        .Select(volume => Vector3.Transform(volume.Center, volume.Object.World) with { Y = 0 })
        .MinBy(place => Vector3.Distance(place, Avatar.Position));

    void Begin()
    {
        GameWindow.Open("Tour", 1280, 720);
        // From here on frames pass undrawn, until Screenshot asks for some.
        GameWindow.IsDrawing = false;
        page.Match.Settings.AiEnabled = false;
        page.Prepare();
        (Pointers.Device, Keyboard.Device) = (mouse, keys);
    }

    void Screenshot(string name, double drawnSeconds = FewFrames)
    {
        // A figure is posed only after a camera has seen it.
        GameWindow.IsDrawing = true;
        GameLoop.Run(drawnSeconds);
        GameWindow.SaveScreenshot(TourPicture("match-" + name));
        // The picture is saved in the course of a frame, so one more has to pass before drawing
        // stops.
        GameLoop.Step();
        GameWindow.IsDrawing = false;
    }

    /// <summary>Puts a zombie that stands still in front of the player, and attacks until it is hurt.</summary>
    void Fight(string name, float distance, System.Action attack, double drawnSeconds = FewFrames)
    {
        // All fights use the first zombie in the list. Its health is set to the maximum each time,
        // so it outlives the hits of earlier fights.
        var match = page.Match;
        var zombie = RenderWorld.GetRenderZombies()[0];
        var record = match.World.GetZombie(zombie.Identity)!;
        zombie.Object.Get<AiRenderZombie>()!.Stop();
        record.Health = short.MaxValue;
        // Tries 12 directions in steps of 30 degrees, from 60 to 390, and takes the first with no
        // wall between the two at a height of 1. First throws if all are blocked.
        var place = Enumerable.Range(0, 12)
            .Select(i => Avatar.Position + Directions.OnGround(60 + i * 30) * distance)
            .First(point => !Physics.CastLine(Avatar.Position + Vector3.UnitY, point + Vector3.UnitY, BattleLayers.WallsMask));
        zombie.InitializeTransform(place, Directions.LookRotation(Avatar.Position - place));
        // Time passes before the place is projected, as the result depends on where the camera is
        // by then.
        match.Run(1.3);
        var onScreen = Camera.Main!.ToScreen(place + Vector3.UnitY);
        mouse.Hover(new Vector2(onScreen.X, onScreen.Y));

        // Read just before the attack, so that only harm from then on counts.
        var before = record.Health;
        attack();
        match.RunUntil(() => record.Health < before, 6);
        Screenshot(name, drawnSeconds);
        // Done after an attack by key too, so that no button is still held when the next fight
        // begins.
        mouse.Release(MouseButton.Left);
    }

    void Visit(string name, Vector3 place, double seconds)
    {
        // Moves the place itself onto walkable ground, so the player may end up somewhat beside
        // the point that was asked for.
        MapNavMesh.PutPointOnNavMesh(ref place);
        Avatar.MoveTo(place);
        page.Match.Run(seconds);
        Screenshot(name);
    }

    void Open(string name, DropBoxType type)
    {
        var box = page.Match.World.GetDropBoxes().First(box => box.Type == type);
        // Stands 2 beside the box rather than on it. The box counts as opened once the world no
        // longer has it.
        Visit(name, box.Position.ToVector3() + new Vector3(2, 0, 0), 2);
        page.Match.RunUntil(() => page.Match.World.GetDropBox(box.Id) == null, 3);
    }
}
