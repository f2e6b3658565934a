/*
 * Renders particles and labels over a white slab and compares pictures of the same scene before
 * and after one property changes. The constructor puts the top of the slab at y = 0 and aims the
 * camera at about the origin, since 12 up and 10 back is a slant of about 50 degrees. The
 * background is as white as the slab, so hiding the ground changes no colour by itself.
 */
using Game.Ui;
using GameEngine;
using SkiaSharp;

namespace Tests.Engine;

/// <summary>Transparent things just above a white ground, seen from above at a slant.</summary>
public class PaintedComponentTests : WindowTest
{
    readonly SceneObject root = new("Root");
    readonly SceneObject ground;

    public PaintedComponentTests()
    {
        Scene.Add(root);
        var slab = new MeshBuilder { Glow = 1 }.Box(new(0, -1, 0), new(60, 2, 60), Color.White).Build();
        ground = root.AddChild("Ground", new MeshView(slab));
        var camera = root.AddChild("Camera", new Camera { Background = Color.White, FieldOfView = 30 });
        (camera.Position, camera.Rotation) = (new(0, 12, -10), Directions.Euler(50, 0));
        GameWindow.Open("Test", 1280, 720);
    }

    [Fact]
    public void A_particle_that_clears_the_ground_looks_as_it_would_without_one()
    {
        var flash = new Particles
        {
            Burst = 1, Lifetime = (60, 60), Speed = (0, 0), Size = (4, 4), EndSize = 1, StartColor = new(255, 0, 0),
        };
        root.AddChild("Flash", flash).Position = new(0, 0.3f, 0);
        flash.Play();
        ground.Active = false;
        var whole = Count(IsRed);
        ground.Active = true;
        // At only 0.3 above the ground a flash 4 units wide dips into it, and at least a fifth is
        // cut off.
        Assert.InRange(Count(IsRed), 1, whole * 0.8);

        flash.ClearsGround = true;
        Assert.Equal(whole, Count(IsRed), whole * 0.02);
    }

    [Theory]
    [InlineData("7")]
    [InlineData("1280!")]
    [InlineData("MISS")]
    public void A_label_looks_the_same_with_a_glyph_atlas(string text)
    {
        var label = new WorldLabel { Text = text, Font = Style.TitleFont, Color = new(255, 0, 0), FontSize = 2, IsOnTop = true };
        root.AddChild("Label", label);
        using var plain = Picture();
        label.Glyphs = new(Style.TitleFont, "0123456789!");
        using var composed = Picture();

        // Both pictures have the same size, so pixels pair up by place. MISS has no letter in the
        // atlas and must still be drawn.
        var differing = plain.Pixels.Zip(composed.Pixels).Count(pair => IsRed(pair.First) != IsRed(pair.Second));
        Assert.True(differing < plain.Pixels.Count(IsRed) / 4, $"{differing} pixels differ");
    }

    static bool IsRed(SKColor color) => color is { Red: > 180, Green: < 100 };

    static int Count(Func<SKColor, bool> isOfKind)
    {
        using var picture = Picture();
        return picture.Pixels.Count(isOfKind);
    }
}
