/*
 * Plays the skirmish page through scripted fingers and keys, and checks the hero's state instead
 * of a picture. xunit makes a new instance for each test, so the constructor sets up a fresh scene
 * with the hero alone active. Tests wake the fighters they need, or hurt them while they are
 * inactive. Input and changes of place mostly take effect as frames pass, hence the GameLoop calls
 * between an action and its check.
 */
using System.Numerics;
using Game.Content;
using GameEngine;
using Workbench.Gallery.Skirmish;

namespace Tests.Gallery;

public sealed class SkirmishTests : EngineTest
{
    readonly ScriptedPointers fingers = new();
    readonly ScriptedKeyboard keys = new();
    readonly Hero hero;
    readonly Fighter[] others;

    public SkirmishTests()
    {
        new SkirmishPage().Open(Scene);
        (Pointers.Device, Keyboard.Device) = (fingers, keys);
        hero = Scenes.FindComponent<Hero>()!;
        // Kept as an array because the fighters are switched off next, and the tests still need to
        // reach them.
        others = [.. Scenes.AllComponents<Fighter>().Where(f => f != hero)];
        foreach (var other in others) other.Object.Active = false;
        GameLoop.Step();
    }

    Element Find(string name) => (Element)Scene.Find(name)!;

    /// <summary>
    /// Puts a finger on the stick and drags it in the given direction; a way of length 1 is a pull
    /// by the full reach. The frame in between lets the stick notice the touch before the finger
    /// moves. The finger stays down, and different ids allow two sticks at once.
    /// </summary>
    void Pull(string stick, Vector2 way, int id)
    {
        fingers.Down(Find(stick), id);
        GameLoop.Step();
        fingers.Move(way * Stick.Reach * Interface.PixelsPerUnit, id);
    }

    [Fact]
    public void A_finger_on_a_stick_makes_him_walk_and_another_shoots_a_zombie_dead()
    {
        var start = hero.Object.Position;
        Pull("Walk", new(1, 0), 1);
        GameLoop.Run(1);
        var way = hero.Object.Position - start;
        Assert.True(way.X > 4 && MathF.Abs(way.Z) < 1, $"He went {way}.");
        Assert.Equal(90, hero.Object.Yaw, 3f);
        fingers.Up(1);
        GameLoop.Run(0.2);
        // Measured only after 0.2 seconds, which leaves him time to come to a halt.
        start = hero.Object.Position;
        GameLoop.Run(0.5);
        Assert.Equal(start.X, hero.Object.Position.X, 0.05f);

        // Picks a zombie with less than 500 health at most, so that a few bullets are enough. It
        // is put at -Z, which is where a downward pull of the aiming stick points.
        var zombie = others.OfType<Undead>().First(z => z.Most < 500);
        zombie.Object.Position = hero.Object.Position + new Vector3(0, 0, -7);
        zombie.Object.Active = true;
        var bullets = hero.Bullets;
        Pull("Aim", new(0, -1), 2);
        // Ends at the kill, or after 180 frames, when the next check fails.
        for (var i = 0; i < 180 && zombie.IsAlive; i++) GameLoop.Step();
        Assert.False(zombie.IsAlive);
        Assert.Equal(1, hero.Kills);
        Assert.InRange(bullets - hero.Bullets, 2, 12);
        GameLoop.Run(1);
        Assert.True(((Figure)zombie.Object)[Bone.Head].Position.Y < 0.9f, "It lies there.");
    }

    [Theory]
    [InlineData(5, 0), InlineData(-3, 4), InlineData(0, -5)]
    public void The_mouse_aims_at_the_very_place_it_points_at(float x, float z)
    {
        var way = new Vector3(x, 0, z);
        // Goes from the world to the screen, so the game has to find the way back: for (5, 0) the
        // pointer lies 5 to the right of his chest, and he must turn to that yaw within 2 degrees.
        var seen = Camera.Main!.ToScreen(hero.Chest + way);
        fingers.Down(new Vector2(seen.X, seen.Y), id: 0);
        GameLoop.Run(0.6);
        Assert.Equal(0, Directions.DeltaAngle(hero.Object.Yaw, Directions.YawOf(way)), 2f);
        Assert.True(hero.Bullets < hero.Gun.Magazine);
        // Moving the mouse with no button held must end the fire, so the bullets may not change
        // any more after a short pause.
        fingers.Hover(new Vector2(seen.X, seen.Y));
        GameLoop.Run(0.3);
        var bullets = hero.Bullets;
        GameLoop.Run(0.5);
        Assert.Equal(bullets, hero.Bullets);
    }

    [Fact]
    public void The_mouse_on_a_button_fires_nothing()
    {
        fingers.Down(Find("Reload"), id: 0);
        GameLoop.Run(0.5);
        Assert.Equal(hero.Gun.Magazine, hero.Bullets);
    }

    [Fact]
    public void Keys_press_the_buttons_that_are_to_be_seen()
    {
        keys.Tap(KeyCode.D2);
        Assert.Equal(1, hero.Chosen);
        keys.Tap(KeyCode.G);
        Assert.Equal(Hero.MostGrenades - 1, hero.Grenades);
        keys.Tap(KeyCode.Space);
        Assert.True(hero.RollReady < 1);
        keys.Tap(KeyCode.Tab);
        Assert.True(hero.IsAway);
        GameLoop.Run(1);
        // While he is away the key for the first gun must do nothing, so the second stays chosen.
        // After Tab has brought him back, the same key works.
        keys.Tap(KeyCode.D1);
        Assert.Equal(1, hero.Chosen);
        keys.Tap(KeyCode.Tab);
        GameLoop.Step();
        keys.Tap(KeyCode.D1);
        Assert.Equal(0, hero.Chosen);
    }

    [Fact]
    public void A_fallen_rival_leaves_something_that_he_takes_by_walking_over_it()
    {
        // Throws one grenade first, so that there is room for the one he is to find.
        keys.Tap(KeyCode.G);
        var grenades = hero.Grenades;
        for (var i = 0; i < 12 && hero.Grenades == grenades; i++) // one of four kinds, by chance
        {
            // Goes through four rivals in turn, so from the fifth round on one is used again. If
            // it is still dead, 5 seconds with it active let it come back to life.
            var rival = others.OfType<Soldier>().Where(s => s.Team == Team.Rivals).ElementAt(i % 4);
            rival.Object.Position = hero.Object.Position + new Vector3(0, 0, 5);
            rival.Object.Active = true;
            if (!rival.IsAlive) GameLoop.Run(5);
            rival.Hurt(10_000, Vector3.UnitX, null, null);
            // Switched off again so that it takes no part while the hero fetches the loot.
            rival.Object.Active = false;
            var loot = Scenes.FindComponent<Loot>()!;
            hero.Object.Position = loot.Object.Position;
            GameLoop.Run(0.1);
            // Loot that he can't use stays on the ground, and would be found again in the next
            // round instead of the new one.
            if (loot.Exists()) loot.Object.DestroyNow(); // he has enough of that
        }
        Assert.Equal(grenades + 1, hero.Grenades);
    }

    [Fact]
    public void Flames_taken_twice_leave_the_gun_its_own_bullets()
    {
        // Two rounds of eight kills each fill the charge, and the second takes flames while the
        // first are still burning. Choosing the rifle must then give its own full magazine, not a
        // count kept from the flames.
        foreach (var eight in others.Chunk(8).Take(2))
        {
            foreach (var other in eight)
            {
                other.Object.Active = true;
                other.Hurt(10_000, Vector3.UnitX, hero, null);
                other.Object.Active = false;
            }
            hero.TakeFlames();
            Assert.True(hero.Gun.IsFlame);
            Assert.Equal(0, hero.Charge);
        }
        hero.Choose(0);
        Assert.Equal(Gun.Rifle.Magazine, hero.Bullets);
    }

    [Fact]
    public void The_roof_above_him_fades_and_comes_back_when_he_leaves()
    {
        var roof = Scene.Find("Roof")!.Get<MeshView>()!;
        Assert.Equal(255, roof.Tint.A);
        var outside = hero.Object.Position;
        // Puts him under the roof at once, without walking; half a second is allowed for the fade
        // in either direction.
        hero.Object.Position = roof.Object.Position;
        GameLoop.Run(0.5);
        Assert.Equal(0, roof.Tint.A);
        hero.Object.Position = outside;
        GameLoop.Run(0.5);
        Assert.Equal(255, roof.Tint.A);
    }

    [Fact]
    public void Outside_the_zone_he_dies_and_stands_up_again_inside()
    {
        var zone = Scenes.FindComponent<Zone>()!;
        // Starts 4 beyond the edge of the zone. Armour has to drop first, and up to 3600 frames
        // are allowed for his death.
        hero.Object.Position = Fight.OnGround(zone.Middle + new Vector3(0, 0, zone.Radius + 4));
        GameLoop.Run(2);
        Assert.True(hero.Armour < Hero.MostArmour);
        for (var i = 0; i < 60 * 60 && hero.IsAlive; i++) GameLoop.Step();
        Assert.False(hero.IsAlive);
        GameLoop.Run(3.5);
        Assert.Equal(hero.Most, hero.Health);
        Assert.True(zone.Contains(hero.Object.Position));
    }

    [Fact]
    public void Enough_kills_light_the_flamethrower_and_it_goes_out_again()
    {
        // Before any kill the key must have no effect; after eight kills credited to the hero the
        // same key lights the flames.
        keys.Tap(KeyCode.Q);
        Assert.False(hero.Gun.IsFlame);
        foreach (var zombie in others.OfType<Undead>().Take(8)) zombie.Hurt(10_000, Vector3.UnitX, hero, null);
        Assert.Equal(8, hero.Kills);
        keys.Tap(KeyCode.Q);
        Assert.True(hero.Gun.IsFlame);
        // Waits half a second longer than the flames last, then expects the rifle back with a full
        // magazine.
        GameLoop.Run(Hero.FlameSeconds + 0.5);
        Assert.Same(Gun.Rifle, hero.Gun);
        Assert.Equal(Gun.Rifle.Magazine, hero.Bullets);
    }
}
