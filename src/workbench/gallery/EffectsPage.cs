/*
 * Sets out the engine's visual effects in one outdoor scene, for comparison side by side. Open
 * builds the land, light and camera, then Figures fills the back row with ways to show a figure,
 * Sparks the middle row with particles, and Lines the front with lines, discs, sprites and a
 * thrown ball. At and Say create the objects and captions they share. Repeating timers and the
 * Thrown component keep the short-lived effects visible.
 */
using System.Numerics;
using Game.Battle.Render;
using Game.Content;
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>All that is drawn besides solids, and the ways in which solids can be shown.</summary>
public sealed class EffectsPage : GalleryPage
{
    public override string About => "sparks, flames, lines, rings, texts in the world; figures that crumble, fade and glow";

    public override bool IsScreen => false;

    /// <summary>
    /// Chosen against the timers in Sparks: at 1.62 the bursts repeated every 0.75 seconds are 0.12
    /// old, and the muzzle flash, repeated every 0.16, is 0.02 old, so they are still in view.
    /// </summary>
    public override double SecondsBeforeScreenshot => 1.62;

    public override void Open(Scene scene)
    {
        var land = new Landscape(Palette.Summer, 3);
        land.Spot(Vector2.Zero, new(9, 5), Palette.Summer.Road);
        // The trees begin at z = 10, behind the figures at z = 5, and so do not hide them.
        land.Scatter(60, new(-30, 10), new(30, 40), 1.5f, p => land.Tree(p, Plants.Oak));
        land.Scatter(90, new(-14, -8), new(14, 12), 0.3f, p => land.Strew(p, b => b.GrassTuft(land.Colors, land.Random)));
        land.Scatter(30, new(-14, -8), new(14, 12), 0.3f, p => land.Strew(p, b => b.Flowers(land.Colors, land.Random)));
        land.Meadow(new(-60, -20), new(60, 70));
        var ground = scene.Add(new SceneObject("Land"));
        land.Show(ground);
        scene.Add(new SceneObject("Sun")).Add(new Light());
        var camera = scene.Add(new SceneObject("Camera") { Position = new(0, 9, -13), Rotation = Directions.Euler(33, 0) });
        camera.Add(new Camera { FieldOfView = 42 });

        Figures(scene);
        Sparks(scene);
        Lines(scene);
    }

    static SceneObject At(Scene scene, float x, float y, float z) => scene.Add(new SceneObject { Position = new(x, y, z) });

    static void Say(Scene scene, string text, float x, float y, float z) =>
        At(scene, x, y, z).Add(new WorldLabel { Font = Style.TitleFont, Text = text, FontSize = 0.42f });

    static void Figures(Scene scene)
    {
        // Eight columns 2.8 apart, from -9.8 to 9.8, symmetrical about the camera. The figure
        // joins the scene before show changes it.
        void Put(int i, string name, Action<Figure> show)
        {
            var figure = Players.Create(Outfits.Random(i + 40));
            (figure.Position, figure.Yaw) = (new(-9.8f + i * 2.8f, 0, 5), 180);
            scene.Add(figure);
            show(figure);
            Say(scene, name, figure.Position.X, 2.4f, 5);
        }
        Put(0, "plain", _ => { });
        Put(1, "tinted", f => f.Tint = Color.Rgb(0xFF8070));
        Put(2, "see-through", f => f.Tint = Color.White.Fade(0.45f));
        Put(3, "crumbling", f => f.Dissolve = 0.45f);
        Put(4, "struck", f => f.Glow = 0.8f);
        Put(5, "shadow only", f => f.Shadows = ShadowMode.Only);
        Put(6, "no shadow", f => f.Shadows = ShadowMode.Off);
        // The disc takes the place of the real shadow, which is why that is switched off first.
        Put(7, "dark disc", f => { f.Shadows = ShadowMode.Off; f.Add(new GroundDisc { Radius = 0.62f, IsSoft = true }); });
    }

    static void Sparks(Scene scene)
    {
        // Uses the column spacing of the figures, so the two rows line up. The pitch turns the
        // direction of the particles; the muzzle flash passes 0 in place of the upright default.
        Particles Put(int i, string name, Particles particles, float pitch = -90)
        {
            var o = At(scene, -9.8f + i * 2.8f, 0.6f, 1.6f);
            o.Rotation = Directions.Euler(pitch, 90);
            Say(scene, name, o.Position.X, 0.5f, 0.2f);
            return o.Add(particles);
        }
        var hot = EffectColors.Sparks;
        Put(0, "flame", new()
        {
            Rate = 60, IsLooping = true, PlaysAtOnce = true, Lifetime = (0.35f, 0.7f), Speed = (2, 3.2f),
            Size = (0.4f, 0.6f), Spread = 12, Edge = 1.4f, IsAdditive = true, ColorOverLife = hot,
        });
        Put(1, "smoke", new()
        {
            Rate = 9, IsLooping = true, PlaysAtOnce = true, Lifetime = (1.2f, 2), Speed = (0.8f, 1.2f),
            Size = (0.4f, 0.6f), EndSize = 2.4f, Spread = 14, Edge = 1.3f, StartColor = new(90, 92, 96, 150),
        });
        // The three bursts neither loop nor play at once; they wait for the timers below to call
        // Play.
        var hit = Put(2, "hit", new()
        {
            Burst = 26, Lifetime = (0.3f, 0.7f), Speed = (3, 6), Size = (0.06f, 0.12f), Spread = 60,
            Weight = 14, Streak = 0.05f, IsAdditive = true, ColorOverLife = hot,
        });
        var blood = Put(3, "blood", new()
        {
            Burst = 30, Lifetime = (0.5f, 0.9f), Speed = (2, 4.5f), Size = (0.1f, 0.24f), Spread = 35,
            Weight = 12, Edge = 6, StartColor = Color.Rgb(0xC4213A),
        });
        var flash = Put(4, "muzzle flash",
            new()
            {
                Burst = 12, Lifetime = (0.05f, 0.12f), Speed = (6, 14), Size = (0.14f, 0.3f), Spread = 28,
                Streak = 0.06f, Edge = 1.5f, IsAdditive = true, ColorOverLife = hot,
            }, 0);
        // The flash lives 0.12 seconds at the longest, so one burst is over before the next at
        // 0.16. Blood can last 0.9 and overlaps with its successor.
        foreach (var particles in new[] { hit, blood, flash })
            Timers.Every(TimeSpan.FromSeconds(particles == flash ? 0.16 : 0.75), particles.Play).EndWith(particles);

        var leaves = Put(5, "leaves", new()
        {
            Rate = 12, IsLooping = true, PlaysAtOnce = true, Lifetime = (1.5f, 2.5f), Speed = (0.3f, 1), Size = (0.12f, 0.2f),
            EndSize = 1, Spread = 180, Weight = 0.8f, Edge = 8, SpawnExtents = new(1, 1, 1), StartColor = Color.Rgb(0xE08A2E),
        });
        // Raised to 2.2 after Put has set the caption, so the leaves have room to drift down while
        // their name stays in line with the others.
        leaves.Object.Position += new Vector3(0, 1.6f, 0);
    }

    static void Lines(Scene scene)
    {
        // The zone's edge, as long a line as there is.
        Span<Vector3> circle = stackalloc Vector3[201];
        // 200 steps of 1.8 degrees make 360, so the last of the 201 points meets the first and
        // closes the circle, 17 in radius around z = 2.
        for (var i = 0; i < circle.Length; i++) circle[i] = Directions.OnGround(i * 1.8f) * 17 + new Vector3(0, 0.4f, 2);
        var zone = At(scene, 0, 0, 0).Add(new WorldLine { Width = 0.14f, Halo = 0.9f });
        zone.SetColor(Color.Rgb(0xFF4D5A));
        zone.SetPoints(circle);

        // A flat sector from -20 to 20 degrees in steps of 2, between the radii 0.6 and 5, turned
        // by 60 degrees as a whole.
        var cone = At(scene, 3, 0.1f, -3).Add(new DynamicMesh());
        cone.Object.Yaw = 60;
        var vertices = new List<Vector3>();
        var triangles = new List<int>();
        for (var i = 0; i <= 20; i++)
        {
            // Step i puts its inner point at index 2i and its outer one at 2i + 1; the triangles
            // below rely on this order.
            vertices.AddRange([Directions.OnGround(i * 2 - 20) * 0.6f, Directions.OnGround(i * 2 - 20) * 5]);
            // Two triangles join a step to the one before, so the first adds none. Step 1 gives 1,
            // 2, 0 and 1, 3, 2, with the same winding for both.
            if (i > 0) triangles.AddRange([i * 2 - 1, i * 2, i * 2 - 2, i * 2 - 1, i * 2 + 1, i * 2]);
        }
        cone.SetShape([.. vertices], [.. triangles]);

        At(scene, -1.5f, 0, -2.6f).Add(new GroundDisc { Radius = 1.2f, Hole = 0.8f, Fill = 0.7f, Color = Color.Rgb(0xFFD24A) });
        At(scene, -1.5f, 0, -2.6f).Add(new GroundDisc { Radius = 0.9f, Color = Color.Rgb(0xFF4D5A).Fade(0.35f) });

        // Mesh, trail and motion sit on one object, since Thrown looks for the Trail beside it and
        // expects to find one.
        var ball = At(scene, 0, 0, 0);
        ball.Add(new MeshView(new MeshBuilder().Blob(default, new(0.22f), Color.Rgb(0x5E7A48)).Build()));
        ball.Add(new Trail { Color = Color.Rgb(0xFFE9AE), Width = 0.3f, Duration = 0.5f, IsAdditive = true });
        ball.Add(new Thrown());

        At(scene, -5.4f, 0.9f, -2.6f).Add(new WorldSprite { Sprite = Icons.Get("crosshair"), Tint = Color.Rgb(0xFFD24A), Height = 1.4f });
        At(scene, -3.6f, 0.6f, -4.6f).Add(new WorldLabel { Font = Style.TitleFont, Text = "<color=#FFD24A>-128</color>", FontSize = 0.8f });
        var spray = At(scene, -7.4f, 0.05f, -2.6f);
        // Pitched by 90 degrees and kept from facing the camera, the sprite lies flat like paint,
        // 0.05 above the ground.
        spray.Rotation = Directions.Euler(90, 0);
        spray.Add(new WorldSprite
        {
            Sprite = Icons.Get("skull-crossed-bones"), Tint = Color.Rgb(0x141A33), Height = 1.6f, FacesCamera = false,
        });
    }

    /// <summary>
    /// Moves its object along an arc from x = 4 to x = 9 again and again, with its position as the
    /// sole memory between frames.
    /// </summary>
    sealed class Thrown : Component
    {
        protected override void Update()
        {
            // Runs from 0 to just below 1 in 1.25 seconds of the clock, then starts again.
            var t = (float)(Clock.Seconds * 0.8 % 1);
            // A new x behind the current one means that the throw has restarted. The trail is
            // cleared before the jump, or it would draw a streak back to the start.
            if (4 + t * 5 < Object.Position.X) Object.Get<Trail>()!.Clear();
            // The height is 0.3 at both ends and peaks halfway: 0.3 + 10 * 0.5 * 0.5 = 2.8.
            Object.Position = new(4 + t * 5, 0.3f + 10 * t * (1 - t), -1.5f);
        }
    }
}
