/*
 * Draws a canvas into an offscreen surface and reads single pixels back, to check both what is
 * seen and how little is redrawn. Draw steps the game, clears the surface and lets the renderer
 * paint; At then reads a colour at a place given in canvas units. The renderer keeps pictures of
 * parts of the canvas between frames, so many tests draw several frames first to let an element
 * gain or lose a picture of its own. The renderer and the surface belong to the test and are
 * released in Dispose.
 */
using GameEngine;
using SkiaSharp;

namespace Tests.Engine;

public sealed class DrawingTests : EngineTest
{
    const int Width = 960, Height = 540; // half a pixel per unit

    readonly Canvas canvas;
    readonly InterfaceRenderer renderer = new();
    readonly SKSurface surface = SKSurface.Create(new SKImageInfo(Width, Height));

    public DrawingTests()
    {
        Screen.Resize(Width, Height);
        canvas = Scene.Add(new Canvas());
    }

    public override void Dispose()
    {
        renderer.Dispose();
        surface.Dispose();
        base.Dispose();
    }

    void Draw()
    {
        GameLoop.Step();
        surface.Canvas.Clear(SKColors.Black);
        renderer.Draw(surface.Canvas, Width, Height);
    }

    /// <summary>The colour at a point of the canvas, in units from its middle.</summary>
    Color At(float x, float y)
    {
        using var pixels = surface.PeekPixels();
        // Two units make one pixel, and y is turned round because rows of pixels count downwards.
        // So (100, 100) is read at pixel 530, 220.
        var c = pixels.GetPixelColor((int)(Width / 2 + x / 2), (int)(Height / 2 - y / 2));
        return new(c.Red, c.Green, c.Blue);
    }

    static Image Square(Color color, float x = 0, float side = 100) => new() { Color = color, Size = new(side, side), X = x };

    static readonly Color red = new(255, 0, 0), green = new(0, 255, 0), blue = new(0, 0, 255);

    [Fact]
    public void What_is_scaled_to_nothing_does_not_enlarge_the_layer()
    {
        var layered = new Sprite(10, 10, (onto, paint) =>
        {
            onto.SaveLayer();
            onto.DrawRect(0, 0, 10, 10, paint);
            onto.Restore();
        });
        canvas.Children.Add(Square(green));
        canvas.Children.Add(new Element { Scale = 0, Children = { new Image { Size = new(100), Sprite = layered } } });
        Draw();

        Assert.Equal(green, At(0, 0));
        // The sprite opens a layer without bounds, so at scale 0 its extent could be taken for
        // something huge. No kept image may be wider than the surface.
        Assert.All(canvas.KeptPicture!.Pieces, piece => Assert.InRange(piece.Image?.Width ?? 0, 0, Width));
    }

    [Fact]
    public void Later_siblings_lie_on_top_also_when_what_is_between_moves()
    {
        var (bottom, middle, top) = (Square(red, side: 300), Square(green, side: 200), Square(blue));
        foreach (var square in new[] { bottom, middle, top }) canvas.Children.Add(square);

        for (var i = 0; i < 10; i++)
        {
            middle.X = i; // it soon has a picture of its own
            Draw();
            // The half sides are 150, 100 and 50, so the three points show one square each. The
            // middle one moves by at most 9, and its left edge at -91 still covers -80.
            Assert.Equal((red, green, blue), (At(-140, 0), At(-80, 0), At(0, 0)));
        }
        bottom.ToLast();
        Draw();
        Assert.Equal(red, At(0, 0));
        // Lift outranks the order of siblings: the bottom square is now the last child and still
        // gets covered.
        top.Lift = 1;
        Draw();
        Assert.Equal(blue, At(0, 0));
    }

    [Fact]
    public void What_is_destroyed_or_moved_up_in_a_plain_object_shows_so()
    {
        var (bottom, top) = (Square(red), Square(blue));
        // The parent is a plain SceneObject and no Element, so changes to its children must reach
        // the canvas through it.
        canvas.Children.Add(new SceneObject { Children = { bottom, top } });
        Draw();
        Assert.Equal(blue, At(0, 0));
        bottom.ToLast();
        Draw();
        Assert.Equal(red, At(0, 0));
        bottom.Destroy();
        Draw();
        Assert.Equal(blue, At(0, 0));
    }

    [Fact]
    public void Only_what_changed_is_drawn_again()
    {
        for (var i = 0; i < 20; i++) canvas.Children.Add(Square(red, i * 20));
        var knob = Square(green);
        canvas.Children.Add(knob);
        for (var i = 0; i < 5; i++)
        {
            knob.X += 3;
            Draw();
        }

        // Five frames of movement have given the knob its own picture by now. From here on, moving
        // and fading may only place that picture anew, while a new colour costs exactly one
        // drawing.
        var before = renderer.PicturesDrawn;
        for (var i = 0; i < 30; i++)
        {
            knob.X += 3;
            knob.Opacity -= 0.01f;
            Draw();
        }
        Assert.Equal(before, renderer.PicturesDrawn);

        knob.Color = blue;
        Draw();
        Assert.Equal(before + 1, renderer.PicturesDrawn);
        // The knob's opacity is down to 0.7, so blue is about 178 over the red squares.
        Assert.True(At(knob.X, 0).B > 100);
    }

    [Fact]
    public void An_unchanged_canvas_takes_no_memory()
    {
        var text = new Label { Text = "Привет <color=#FF0000>42</color>", X = 200 };
        var moved = Square(green, -200);
        canvas.Children.Add(new Mask { Size = new(800, 300), Radius = 20, Children = { Square(red), text, moved } });
        // Moving one square settles which pictures are kept, and the caches fill before the count
        // starts. The measured frames leave out Clear, so that the step and the renderer alone are
        // counted.
        for (var i = 0; i < 10; i++)
        {
            moved.X++;
            Draw();
        }
        Draw();

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
        {
            GameLoop.Step();
            renderer.Draw(surface.Canvas, Width, Height);
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void Masks_and_groups_hold_for_all_below_them()
    {
        var inner = Square(red, side: 400);
        Mask mask = new() { Size = new(200, 200), Children = { inner } };
        Element group = new() { Opacity = 0.5f, Children = { mask } };
        canvas.Children.Add(group);
        Draw();
        Assert.Equal(Color.Black, At(150, 0));
        // Half of 255 over black is 127.5, with some room for rounding.
        Assert.InRange(At(0, 0).R, 126, 129);

        for (var i = 0; i < 5; i++) // the same when the content has a picture of its own
        {
            inner.Y++;
            Draw();
        }
        Assert.Equal(Color.Black, At(150, 0));
        Assert.InRange(At(0, 0).R, 126, 129);

        mask.IsOn = false;
        group.Opacity = 1;
        Draw();
        Assert.Equal(red, At(150, 0));
    }

    [Fact]
    public void What_pops_up_is_drawn_sharp_once_it_rests()
    {
        var square = Square(red, side: 200);
        canvas.Children.Add(square);
        square.Scale = 0;
        Draw();
        Assert.Equal(Color.Black, At(0, 0));
        for (var i = 1; i <= 10; i++)
        {
            square.Scale = i / 10f;
            Draw();
        }
        // These further frames, without any change of scale, give the renderer the chance to
        // replace the picture made during the growth. The edge is at 100 units, so an enlarged
        // small picture would smear over the points at 97 and 103.
        Draw();
        Draw();
        Assert.Equal((red, Color.Black), (At(97, 0), At(103, 0)));
    }

    [Fact]
    public void Images_fill_from_the_top_with_the_clock()
    {
        var image = Square(red, side: 200);
        image.FillKind = ImageFill.Radial;
        image.Fill = 0.25f;
        canvas.Children.Add(image);
        Draw();
        // A quarter, starting at the top and going clockwise, is the upper right one.
        Assert.Equal((red, Color.Black, Color.Black, Color.Black), (At(50, 50), At(50, -50), At(-50, -50), At(-50, 50)));
    }

    [Fact]
    public void A_canvas_in_the_world_is_seen_and_touched_through_its_camera()
    {
        var camera = new Camera();
        Scene.Add(new SceneObject { Position = new(0, 0, -10) }).Add(camera);
        // The sign is 100 units at a scale of 0.02, thus 2 units wide in the world, with its
        // middle at (2, 1, 0) because of the pivot.
        var sign = Scene.Add(new Canvas
        {
            IsInWorld = true, Size = new(100, 100), Pivot = new(0.5f, 0.5f), Camera = camera,
            Position = new(2, 1, 0), LocalScale = new(0.02f),
        });
        var button = new Button { Size = new(100, 100), Children = { Square(red) } };
        sign.Children.Add(button);
        GameLoop.Step();
        Draw();

        var seen = camera.ToScreen(new(2, 1, 0));
        var place = button.ToScreen(button.Center);
        Assert.Equal(seen.X, place.X, 0.1f);
        Assert.Equal(seen.Y, place.Y, 0.1f);
        // This undoes the halving in At, which wants units from the middle and not pixels.
        Assert.Equal(red, At((place.X - Width / 2) * 2, (place.Y - Height / 2) * 2));
        // The topmost element may be the image inside the button, so descent is asked for and not
        // identity.
        Assert.Equal(button, Interface.ElementAt(place) is { } top && top.IsDescendantOf(button) ? button : null);
        Assert.Null(Interface.ElementAt(new(place.X + 60, place.Y)));
    }

    [Fact]
    public void An_element_that_gets_its_own_layer_again_does_not_show_the_old_one()
    {
        var (square, neighbour) = (Square(green), Square(green, x: 300));
        canvas.Children.Add(square);
        canvas.Children.Add(neighbour);
        Draw();
        // The colour differs from frame to frame, so a picture left over from an earlier one would
        // show in the last check as the wrong colour.
        foreach (var color in new[] { blue, green, red })
        {
            square.Color = color;
            Draw();
        }
        GameLoop.Run(4);
        neighbour.Color = blue; // the square has rested, so it joins the canvas's layer again
        Draw();
        square.Color = green;
        Draw();
        square.Color = blue;
        Draw();
        Assert.Equal(blue, At(0, 0));
    }
}
