/*
 * Plays one skirmish from its start to the results screen with scripted fingers and keys, taking a
 * picture after each stage. The single test is one long sequence: every step inherits the
 * position, held keys, gun and elapsed time left by the steps before it. Game time moves on in
 * GameLoop calls of a fixed frame length, so changing one duration shifts all that follows.
 */
using System.Numerics;
using GameEngine;
using Workbench.Gallery.Skirmish;

namespace Tests.Gallery;

/// <summary>Plays the skirmish in its window, frame by frame, and takes pictures on the way: see out/tour.</summary>
public sealed class SkirmishTour : WindowTest
{
    const double Frame = 1 / 30.0;

    readonly ScriptedPointers fingers = new();
    readonly ScriptedKeyboard keys = new();

    /// <summary>
    /// The frame is stepped between the screenshot call and the return to fast rendering, so each
    /// picture also moves the game on by 1/30 s.
    /// </summary>
    static void Picture(string name)
    {
        Display.Rendering = RenderSettings.Full;
        GameWindow.SaveScreenshot(TourPicture("skirmish-" + name));
        GameLoop.Step(Frame);
        Display.Rendering = RenderSettings.Fast;
    }

    Element Find(string name) => (Element)Scene.Find(name)!;

    [Fact]
    public void He_fights_throws_rolls_burns_falls_rises_and_looks_at_the_results()
    {
        GameWindow.Open("Tour", 1280, 720);
        Display.Rendering = RenderSettings.Fast;
        new SkirmishPage().Open(Scene);
        (Pointers.Device, Keyboard.Device) = (fingers, keys);
        var hero = Scenes.FindComponent<Hero>()!;
        GameLoop.Run(1.2, Frame);
        Picture("1-begins");
        fingers.Down(Find("Aim")); // in the middle of the stick he finds his own targets
        GameLoop.Run(1.6, Frame);
        Picture("2-fires");
        keys.Press(KeyCode.W, KeyCode.D);
        GameLoop.Run(1, Frame);
        keys.Tap(KeyCode.G);
        GameLoop.Run(1.27, Frame);
        Picture("3-grenade");
        keys.Tap(KeyCode.D2);
        GameLoop.Run(2.5, Frame);
        keys.Release(KeyCode.W, KeyCode.D);
        Picture("4-shotgun");
        keys.Press(KeyCode.A);
        keys.Tap(KeyCode.Space);
        GameLoop.Run(0.35, Frame);
        Picture("5-rolls");
        GameLoop.Run(3, Frame);
        keys.Release(KeyCode.A);
        keys.Tap(KeyCode.D3);
        GameLoop.Run(12, Frame);
        Picture("6-machine-gun");
        hero.Object.Position = new(0.4f, 0, -0.6f);
        // ToArray fixes the list before the first one is moved. They land in a fan around the
        // hero: number 0 at -60 degrees and distance 5, number 1 at -35 and 6, number 2 at -10 and
        // 7, number 3 at 15 and 5 again.
        foreach (var (zombie, i) in Scenes.AllComponents<Undead>().Where(z => z.IsAlive).Select((z, i) => (z, i)).ToArray())
            zombie.Object.Position = Fight.OnGround(hero.Object.Position + Directions.OnGround(i * 25 - 60) * (5 + i % 3));
        keys.Tap(KeyCode.Q);
        GameLoop.Run(0.7, Frame);
        Assert.True(hero.Gun.IsFlame);
        Picture("7-flames");
        GameLoop.Run(8, Frame);
        // This finger has been down on the aim stick since the second picture, so he could fire
        // through all the stages between.
        fingers.Up();
        Assert.True(hero.Kills > 3, $"{hero.Kills} enemies fell.");
        hero.Object.Position = new(-12.5f, 0, 11);
        GameLoop.Run(0.8, Frame);
        Picture("8-in-the-house");
        hero.Hurt(10_000, Vector3.UnitX, null, null);
        GameLoop.Run(1.2, Frame);
        Picture("9-fallen");
        GameLoop.Run(4, Frame);
        // Nothing is pressed after the fatal hit: he must be up again by himself within about 5.2
        // s.
        Assert.True(hero.IsAlive);
        keys.Tap(KeyCode.Tab);
        GameLoop.Run(1.5, Frame);
        Picture("10-results");
    }
}
