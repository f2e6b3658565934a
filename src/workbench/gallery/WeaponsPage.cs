/*
 * Sets out the guns and then the other things in a grid, each turning on a plate with its name
 * below. Open places the light and an orthographic camera, then works out the middle of each cell,
 * from which plate, model and name take their places. The models come from Show, which scales and
 * centres them.
 */
using System.Numerics;
using Game.Content;
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery;

public sealed class WeaponsPage : GalleryPage
{
    const int Columns = 8;
    const float Width = 2.4f, Height = 1.78f;

    public override string About => "the thirty guns, and everything else that is found or carried";

    public override bool IsScreen => false;

    public override void Open(Scene scene)
    {
        scene.Add(new SceneObject("light")).Add(new Light { Direction = new(0.4f, -0.7f, 0.6f), FogDistance = 1000 });
        var camera = scene.Add(new SceneObject("camera") { Position = new(0, 0, -20) });
        camera.Add(new Camera { Orthographic = true, Size = 5.4f, Background = Color.Rgb(0x1B2550) });
        var names = scene.Add(new Canvas("names"));

        var props = Props.Guns.Concat(Props.Things).ToList();
        for (var i = 0; i < props.Count; i++)
        {
            // Centres the columns on zero: column 0 lies at -3.5 * 2.4 = -8.4 and column 7 at 8.4.
            // Rows go down by 1.78 from 4.45.
            var middle = new Vector3((i % Columns - (Columns - 1) / 2f) * Width, 4.45f - i / Columns * Height, 0);
            scene.Add(new SceneObject("plate") { Position = middle + new Vector3(0, 0, 3) })
                .Add(new MeshView(plate) { Shadows = ShadowMode.Off });
            scene.Add(Show(props[i], middle + new Vector3(0, 0.12f, 0)));
            // The names lie on the canvas, not in the world, at 100 canvas units to one world
            // unit. The camera's size of 5.4 shows 10.8 units of height, which makes 1080, so size
            // and factor must change together.
            names.Children.Add(new Heading
            {
                Font = Style.TextFont,
                Anchor = Anchor.Center,
                AnchoredPosition = new(middle.X * 100, middle.Y * 100 - 66),
                Size = new(226, 30),
                Text = props[i].Name,
                FontSize = Style.SmallSize,
                MinFontSize = 14,
                Wraps = false,
                Align = Align.Middle,
            });
        }
    }

    /// <summary>
    /// One mesh serves each plate; the 0.1 taken off leaves a gap between neighbours.
    /// </summary>
    static readonly Mesh plate = new MeshBuilder()
        .Pillow(Vector3.Zero, new(Width - 0.1f, Height - 0.1f, 0.1f), Color.Rgb(0x6379B4), 0.4f, corner: 0.95f)
        .Build();

    /// <summary>Fits into its plate whatever its size, and turns a little to and fro.</summary>
    static SceneObject Show(Prop prop, Vector3 place)
    {
        var turner = new SceneObject(prop.Name) { Position = place };
        var mesh = prop.Mesh;
        var size = mesh.Max - mesh.Min;
        // The wider of X and Z counts, because the model turns about the vertical. A gun 1 long
        // and 0.3 high gets min(1.95, 4.17) = 1.95, while a cube of 0.2 would get 6.25 and is held
        // at 2.8 by the next line.
        var scale = Math.Min(1.95f / Math.Max(size.Z, size.X), 1.25f / size.Y);
        scale = Math.Min(scale, 2.8f);
        // The offset puts the middle of the mesh on the turner's origin, so that it turns on the
        // spot.
        var model = new SceneObject("model") { LocalScale = new(scale), LocalPosition = -mesh.Center * scale };
        model.Add(new MeshView(mesh) { Shadows = ShadowMode.Off });
        turner.Children.Add(model);
        var animator = turner.Add(new Animator());
        // Swings 24 degrees to either side of its middle angle, from 66 to 114 for a gun. The sine
        // is zero at both ends of a round, so the loop has no jump.
        animator.Base
            .Add(new("turn", 6, (in Moment m) => turner.Rotation = Directions.Euler(-12, 0)
                * Directions.Yaw(
                    (prop.Hold == HoldPose.Throwable ? 160 : 90) + 24 * MathF.Sin(m.Progress * MathF.Tau)))
            { End = AnimationEnd.Loops })
            .Otherwise("turn");
        return turner;
    }
}
