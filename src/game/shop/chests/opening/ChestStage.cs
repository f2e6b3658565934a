using System.Numerics;
using Game.Content;
using Game.Ui;

namespace Game.Shop;

/// <summary>
/// The dark place where a chest is opened, far below the rest of the menu's world. In the plane of the chest, one unit of the world is
/// <see cref="CanvasUnits"/> units of the canvas in every window.
/// </summary>
public sealed class ChestStage : SceneObject
{
    const float CanvasUnits = 360, Distance = 7, MoveSeconds = 0.45f, RaysDegreesPerSecond = 9, SwayDegrees = 5;

    static readonly Color night = Color.Rgb(0x080B1F), dusk = Color.Rgb(0x2B3C8F), shine = Color.Rgb(0xFFD873);
    static readonly Color fire = Color.Rgb(0xE8641E);

    static readonly Mesh pedestal = new MeshBuilder()
        .Cone(new(0, -0.26f, 0), 1.02f, 0.96f, 0.16f, 28, Color.Rgb(0x27336B), Color.Rgb(0x34448A))
        .Cone(new(0, -0.1f, 0), 0.88f, 0.84f, 0.1f, 28, Color.Rgb(0xF0A428), Color.Rgb(0x4658A8))
        .Build();

    readonly SceneObject mouth;
    readonly SceneObject stand = new("Stand"), turntable = new("Turntable"), light = new("Light") { LocalPosition = new(0, 0, 2) };
    readonly Halo glow = new() { Radius = 2.6f }, flash = new() { Radius = 6, SortingOrder = 3 };
    readonly WorldSprite rays = new() { Sprite = Sunburst.White, FacesCamera = false, Height = 5.4f, Resolution = 512 };
    readonly Particles burst = Sparks(), embers = Sparks(), cardSparks = Sparks();
    Tween? move, tint;
    float yaw;

    public ChestStage() : base("Chest stage")
    {
        LocalPosition = new(0, -400, 0);
        Camera = new() { Background = night, Far = 30, ShadowReach = 0, Order = 10, FavorsSpeed = true };
        AddChild("Camera", Camera).LocalPosition = new(0, 0, -Distance);
        Children.Add(stand);
        Children.Add(light);
        light.Add(glow);
        light.AddChild("Rays", rays);
        light.AddChild("Card sparks", cardSparks);
        stand.Children.Add(turntable);
        turntable.Add(new MeshView(pedestal));
        cardSparks.Speed = (5, 10);
        cardSparks.Spread = 180;
        cardSparks.Size = (0.08f, 0.2f);
        cardSparks.Weight = 1.5f;
        burst.Burst = 70;
        burst.Speed = (3, 7.5f);
        burst.Spread = 62;
        burst.Weight = 5;
        embers.Rate = 14;
        embers.IsLooping = true;
        embers.Speed = (0.5f, 1.2f);
        embers.SpawnExtents = new(0.3f, 0.2f, 0);
        mouth = stand.AddChild("Mouth", burst, embers, flash);
        mouth.LocalPosition = new(0, 0.7f, 0);
        mouth.LocalRotation = Directions.Euler(-90, 0);
        Add(new Motion(this));
    }

    public Camera Camera { get; }

    /// <summary>Where the chest's opening is now, in canvas units from the middle of the window.</summary>
    public Vector2 MouthOnCanvas => (mouth.Position - Position).AsVector2() * CanvasUnits;

    /// <summary>Drops a closed chest into the middle of the dark.</summary>
    public void Present(Chest chest)
    {
        turntable.Children.Add(chest);
        foreach (var part in chest.GetAllInChildren<MeshView>()) part.Outline = Style.Ink;
        Darken();
        move?.Kill();
        Pose(new(0, -0.4f), scale: 1.2f, yaw: 200);
        light.LocalPosition = light.LocalPosition with { Y = 0 };
        Tween.Run(chest, 0.5f, t => chest.LocalPosition = new(0, 2 * MathF.Abs(1 - t), 0), Curves.OutBack);
    }

    public void Darken()
    {
        tint?.Kill();
        glow.Color = dusk;
        glow.IsEnabled = true;
        rays.IsEnabled = false;
        flash.IsEnabled = false;
        embers.Clear();
        embers.Stop();
    }

    /// <summary>Lets the light behind the shaking chest grow, from 0 to 1.</summary>
    public void Charge(float share) => glow.Color = Color.Lerp(dusk, fire, share * share);

    public void Burst()
    {
        burst.Play();
        embers.Play();
        // The rays replace the glow: each of them covers most of the window.
        glow.IsEnabled = false;
        rays.IsEnabled = true;
        flash.IsEnabled = true;
        rays.Tint = Color.White;
        Tween.Run(this, 0.45f, t => Camera.Object.LocalPosition = new(0.04f * t, 0.1f * t, -Distance), Curves.Punch(7));
        Tween.Run(this, 0.5f, t => flash.Color = Color.Lerp(shine, fire, t).Fade(1 - t)).Then(() => flash.IsEnabled = false);
        Shine(shine);
    }

    /// <summary>Lets the chest recoil from a card that it throws out.</summary>
    public void Recoil() => Tween.Run(this, 0.4f, t => turntable.LocalScale = new(1 - 0.08f * t, 1 + 0.16f * t, 1), Curves.Punch(3));

    /// <summary>Greets a card that has turned: the rays take its colour, and so many sparks fly out from behind it.</summary>
    public void Celebrate(Color color, int sparks)
    {
        cardSparks.StartColor = Color.Lerp(color, Color.White, 0.3f);
        cardSparks.Burst = sparks;
        cardSparks.Play();
        rays.Tint = Color.Lerp(color, Color.White, 0.7f);
        Shine(color);
    }

    void Shine(Color color)
    {
        tint?.Kill();
        tint = Tween.To(this, () => rays.Tint, value => rays.Tint = value, color.Fade(0.85f), Style.AppearSeconds);
    }

    /// <summary>Moves the chest to the left, to make room for a card in the middle.</summary>
    public void StepAside() => MoveTo(new(-1.6f, -0.5f), scale: 0.76f, yaw: 158, lightY: 0.1f);

    /// <summary>Moves the chest above the summary.</summary>
    public void StepBack()
    {
        MoveTo(new(0, 0.67f), scale: 0.47f, yaw: 195, lightY: 0.9f);
        Shine(shine);
    }

    void MoveTo(Vector2 place, float scale, float yaw, float lightY)
    {
        move?.Kill();
        var (from, fromScale, fromYaw, lamp) = (stand.LocalPosition, stand.LocalScale.X, this.yaw, light.LocalPosition);
        move = Tween.Run(this, MoveSeconds, t =>
        {
            Pose(Vector2.Lerp(new(from.X, from.Y), place, t), float.Lerp(fromScale, scale, t), float.Lerp(fromYaw, yaw, t));
            light.LocalPosition = lamp with { Y = float.Lerp(lamp.Y, lightY, t) };
        }, Curves.OutCubic);
    }

    /// <summary>The camera looks straight ahead, so the stand leans towards it to show its top.</summary>
    void Pose(Vector2 place, float scale, float yaw)
    {
        this.yaw = yaw;
        stand.LocalPosition = new(place, 0);
        stand.LocalScale = new(scale);
        stand.LocalRotation = Directions.Euler(-16 - place.Y * 8, 0) * Directions.Yaw(yaw);
    }

    static Particles Sparks() => new()
    {
        StartColor = shine, Lifetime = (0.8f, 1.6f), Size = (0.04f, 0.1f), Drag = 0.8f, IsAdditive = true, SortingOrder = 2,
    };

    sealed class Motion(ChestStage stage) : Component
    {
        protected override void Update()
        {
            var halfHeight = Screen.Height / Interface.PixelsPerUnit / CanvasUnits / 2;
            stage.Camera.FieldOfView = float.RadiansToDegrees(2 * MathF.Atan(halfHeight / Distance));
            stage.rays.Object.LocalRotation = Directions.Euler(0, 0, (float)(Clock.Seconds * RaysDegreesPerSecond % 360));
            stage.turntable.LocalRotation = Directions.Yaw(SwayDegrees * (float)Math.Sin(Clock.Seconds));
        }
    }
}
