using System.Numerics;
using Game.Content;
using GameEngine;
using SkiaSharp;
using Workbench.Gallery.Skirmish;

namespace Tests.Gallery;

/// <summary>What a player sees when he pulls a stick, found by what the hero adds to the picture.</summary>
public sealed class SkirmishPictureTests : WindowTest
{
    /// <summary>The middles of his body and of his shadow, in pixels from the lower left corner.</summary>
    (Vector2 Body, Vector2 Shadow) Find(Figure figure)
    {
        using var whole = Picture();
        figure.Shadows = ShadowMode.Only;
        using var shadow = Picture();
        (figure.Shadows, figure.Tint) = (ShadowMode.Off, Color.Clear);
        using var nothing = Picture();
        (figure.Shadows, figure.Tint) = (ShadowMode.On, Color.White);
        return (MiddleOfDifference(whole, shadow), MiddleOfDifference(shadow, nothing));
    }

    static Vector2 MiddleOfDifference(SKBitmap one, SKBitmap other) =>
        MiddleOf(one, 100, (x, y) => one.GetPixel(x, y) != other.GetPixel(x, y));

    [Fact]
    public void He_stands_in_the_middle_goes_where_the_stick_is_pulled_and_throws_his_shadow_away_from_the_sun()
    {
        GameWindow.Open("Test", 960, 540);
        new SkirmishPage().Open(Scene);
        var hero = Scenes.FindComponent<Hero>()!;
        foreach (var other in Scenes.AllComponents<Fighter>().Where(f => f != hero).ToArray()) other.Object.Active = false;
        var finger = new ScriptedPointers();
        Pointers.Device = finger;
        ((Element)Scene.Find("Hud")!).Opacity = 0; // it can be touched all the same
        GameLoop.Run(0.5);

        var (body, shadow) = Find((Figure)hero.Object);
        Assert.True(Vector2.Distance(body, new(480, 270)) < 30, $"He stands at {body}.");
        Assert.True(shadow.X > body.X + 8, $"The sun stands to the left, his shadow lies at {shadow}.");

        Scenes.FindComponent<BattleCamera>()!.IsEnabled = false;
        finger.Down((Element)Scene.Find("Walk")!);
        GameLoop.Step();
        finger.Move(new(60, 0));
        GameLoop.Run(0.6);
        var (moved, _) = Find((Figure)hero.Object);
        Assert.True(moved.X > body.X + 60 && MathF.Abs(moved.Y - body.Y) < 15, $"He went from {body} to {moved}.");
    }
}
