/*
 * Shows a results screen made of flat plates and live pictures of 3D models. The first Toggle
 * builds everything, inactive, and later ones only switch it. The models stand on a stage far
 * below the village, on a layer of their own, and two cameras there draw them into textures that
 * the plates display. Build must create the canvas and the stage before People, Weapon and
 * Figures, which fill them and leave gunView, gunName and values for Toggle to refresh.
 */
using System.Numerics;
using Game.Backend;
using Game.Content;
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery.Skirmish;

/// <summary>How it went so far: the hero and his friends on their steps, his gun, and the figures. Tab opens and closes it.</summary>
sealed class ResultPlate(Fight fight) : Component
{
    /// <summary>The render layer of what stands between its plates.</summary>
    public const int Layer = 5;

    const float Width = 1560, Height = 800;

    /// <summary>
    /// Far enough down that the map camera, which sees to -10, cannot reach it.
    /// </summary>
    static readonly Vector3 stage = new(0, -60, 0);

    readonly RenderTexture people = new(890, 480), gun = new(460, 280);
    /// <summary>
    /// Filled by Row while building; each text is paired with the function that reads its present
    /// value.
    /// </summary>
    readonly List<(Heading Text, Func<string> Value)> values = [];
    Canvas? canvas;
    SceneObject? models;
    MeshView? gunView;
    Heading? gunName;
    Element? plate;

    /// <summary>
    /// Also false before the first opening, when there is no canvas yet.
    /// </summary>
    public bool IsOpen => canvas?.Active == true;

    protected override void Update()
    {
        // Escape is asked for only while the plate is open, so otherwise this component leaves
        // that key alone.
        if (Keyboard.Use(KeyCode.Tab) || IsOpen && Keyboard.Use(KeyCode.Escape)) Toggle();
    }

    public void Toggle()
    {
        if (canvas == null) Build();
        // Build leaves the canvas inactive, so the first call opens it too.
        var opens = !canvas!.Active;
        // These three change together: the plates, the models behind them, and the hero being away
        // while they are seen.
        canvas.Active = models!.Active = fight.Hero.IsAway = opens;
        if (!opens) return;
        // Read anew at each opening, as he may have changed guns since. The figures below are also
        // read just once per opening and stand still while the plate is open.
        gunView!.Mesh = fight.Hero.Gun.Prop.Mesh;
        gunView.Object.LocalPosition = -gunView.Mesh.Center; // it turns about its middle, not about the hand
        gunName!.Text = fight.Hero.Gun.Prop.Name;
        foreach (var (text, value) in values) text.Text = value();
        // Each figure starts the animation that bears its own name. The steps are also children of
        // the stage, but are not Figures and are passed over.
        foreach (var figure in models.Children.OfType<Figure>()) figure.Animator.Play(figure.Name);
        Style.Appear(plate!);
        fight.Noises.Play(Sounds.PageIn, fight.Hero.Object.Position);
    }

    void Build()
    {
        var hero = fight.Hero;
        Object.Scene!.Add(canvas = new("Results") { Order = 10, Active = false });
        Object.Scene.Add(models = new("Stage") { Position = stage, Active = false });
        canvas.Children.Add(new Image("Shade") { Anchor = Anchor.Fill, Color = Style.Shade });
        plate = new Panel("Plate") { Anchor = Anchor.Center, Size = new(Width, Height) };
        canvas.Children.Add(plate);
        plate.Children.Add(new Heading("Title")
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(48, -28), Size = new(800, 76),
            Text = "THE VILLAGE STANDS", FontSize = Style.HugeSize, Color = Style.Gold,
        });
        plate.Children.Add(new BodyText("Hint")
        {
            Anchor = Anchor.TopRight, AnchoredPosition = new(-48, -44), Size = new(420, 44), Align = Align.End,
            Text = "The fight goes on: Tab", Color = Style.Dim,
        });
        People(plate);
        Weapon(plate);
        Figures(plate, hero);
    }

    // Steps behind, the people before them, their names before both.
    void People(Element plate)
    {
        (string Name, RarityToken Color, float Height, int Outfit, string Pose)[] places =
        [
            ("Mira", RarityToken.Uncommon, 280, 21, "wave"),
            ("You", RarityToken.Legendary, 330, SkirmishPage.HeroOutfit, "victory"),
            ("Otto", RarityToken.Common, 280, 22, "victory"),
        ];
        // The three steps take 3 * 290 + 2 * 14 = 898 units and end at 946. The gun's plate begins
        // at 1560 - 48 - 520 = 992, so widening the steps by more than 46 in all makes them meet.
        const float left = 48, width = 290, gap = 14, foot = 48, around = 50;
        for (var i = 0; i < places.Length; i++)
            plate.Children.Add(new Plate($"Step {i}")
            {
                Anchor = Anchor.BottomLeft,
                AnchoredPosition = new(left + i * (width + gap), foot),
                Size = new(width, places[i].Height + 250),
                Look = Style.Of(places[i].Color),
            });
        // One picture spans all three steps and 50 more on either side. Its shape, 998 by 540, is
        // close to that of the texture, 890 by 480; change both together.
        plate.Children.Add(new CameraView("People")
        {
            Anchor = Anchor.BottomLeft,
            AnchoredPosition = new(left - around, foot + 78),
            Size = new(3 * width + 2 * gap + 2 * around, 540),
            Texture = people,
        });
        for (var i = 0; i < places.Length; i++)
        {
            var (name, _, height, outfit, pose) = places[i];
            plate.Children.Add(new Plate(name)
            {
                Anchor = Anchor.BottomLeft, AnchoredPosition = new(left + i * (width + gap) + 20, foot + 22),
                Size = new(width - 40, 66), Look = Style.Inset,
                Children = { new Heading { Anchor = Anchor.Fill, Align = Align.Middle, Text = name } },
            });
            // The spacing of 1.43 puts each figure over its step. At distance 9 a view of 16
            // degrees is about 4.69 wide, shown over 998 units, so the 304 units from step to step
            // are 1.43 in the world. Changes to the widths, the camera or the texture's shape need
            // a new number here.
            var figure = Players.Create(Outfits.Random(outfit), pose);
            (figure.LocalPosition, figure.Yaw, figure.Layer) = (new((i - 1) * 1.43f, 0, 0), 180 + (i - 1) * 12, Layer);
            models!.Children.Add(figure);
            var step = new SceneObject("Step") { LocalPosition = figure.LocalPosition - new Vector3(0, 0.1f, 0) };
            step.Add(new MeshView(new MeshBuilder()
                .Cone(default, 0.6f, 0.56f, 0.1f, 14, Style.Of(places[i].Color).Top, Color.White)
                .Build())
            { Layer = Layer });
            models.Children.Add(step);
        }
        var camera = new SceneObject("Camera of people") { LocalPosition = new(0, 1.72f, -9), LocalRotation = Directions.Euler(4, 0) };
        // It draws this layer alone on a clear background, so the coloured steps show behind the
        // people.
        camera.Add(new Camera { Target = people, Layers = 1u << Layer, FieldOfView = 16, Background = Color.Clear });
        models!.Children.Add(camera);
    }

    void Weapon(Element plate)
    {
        plate.Children.Add(new Plate("Gun")
        {
            Anchor = Anchor.TopRight, AnchoredPosition = new(-48, -124), Size = new(520, 330), Look = Style.Of(RarityToken.Rare),
            Children =
            {
                new CameraView("Picture") { Anchor = Anchor.Fill, Margin = 8, Texture = gun },
                (gunName = new("Name") { Anchor = Anchor.BottomEdge, Y = 14, Height = 46, Align = Align.Middle, FontSize = 36 }),
            },
        });
        // Both cameras draw the same layer, so the gun stands 20 aside to keep out of the people's
        // picture.
        var thing = new SceneObject("Gun") { LocalPosition = new(20, 0, 0) };
        // Two objects, one in the other: the outer one spins, while the inner one carries the
        // offset that Toggle sets to centre the mesh.
        var body = new SceneObject("Body");
        body.Add(gunView = new() { Layer = Layer });
        thing.Children.Add(body);
        thing.Add(new Spin { DegreesPerSecond = 50, Axis = Vector3.UnitY });
        models!.Children.Add(thing);
        var camera = new SceneObject("Camera of the gun")
        {
            LocalPosition = new(20, 0.42f, -2.5f), LocalRotation = Directions.Euler(11, 0),
        };
        camera.Add(new Camera { Target = gun, Layers = 1u << Layer, FieldOfView = 21, Background = Color.Clear });
        models.Children.Add(camera);
    }

    void Figures(Element plate, Hero hero)
    {
        // Three rows take 3 * 62 + 2 * 12 = 210 units and, from 48, reach up to 258. The gun's
        // plate ends at 800 - 124 - 330 = 346, which leaves room for one more row.
        var rows = new Column("Figures")
        {
            Anchor = Anchor.BottomRight, AnchoredPosition = new(-48, 48), Width = 520, Gap = 12, StretchAcross = true, FitHeight = true,
        };
        void Row(string icon, string name, Func<string> value)
        {
            var text = new Heading("Value") { Anchor = Anchor.RightEdge, X = -22, Width = 160, Align = Align.End, Color = Style.Gold };
            values.Add((text, value));
            rows.Children.Add(new Plate(name)
            {
                Height = 62, Look = Style.Inset,
                Children =
                {
                    new IconView(icon, 44) { Anchor = Anchor.Left, X = 18 },
                    new BodyText { Anchor = Anchor.Fill, OffsetMin = new(78, 0), Text = name },
                    text,
                },
            });
        }
        // Functions rather than texts, because the rows are built once but read at every opening.
        Row("skull-crossed-bones", "Enemies fallen", () => $"{hero.Kills}");
        Row("lightning-trio", "Best series", () => $"{hero.BestStreak}");
        Row("tombstone", "Times fallen", () => $"{hero.Deaths}");
        plate.Children.Add(rows);
    }
}
