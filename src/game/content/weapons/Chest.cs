/*
 * Shows a chest as a node tree: a shell that trembles, with a hinged lid and a glowing treasure
 * below it. The constructor picks a Look for the box type, takes the meshes from a cache or builds
 * them, and gives the Animator a closed and an open state. While "isOpen" holds, the animator runs
 * Open, otherwise Close, and both set the nodes through Pose. The field wasOpen carries over from
 * Open to Close whether the lid has to fall. PartsOf builds fresh meshes for pictures and leaves
 * the cache alone.
 */
using System.Numerics;
using Game.Backend;

namespace Game.Content;

/// <summary>
/// A chest of the menu. Its animator knows the switch "isOpen": it trembles, bursts open and shines; it shuts faster.
/// </summary>
public sealed class Chest : SceneObject
{
    /// <summary>How long it takes to open and to shut.</summary>
    public const float OpenSeconds = 1.4932f, CloseSeconds = 0.3733f;

    /// <summary>When the lid flies up, counted from the start of the opening.</summary>
    public const float BurstSeconds = 0.8f;

    /// <summary>
    /// Shell, Metal and Gem are colours as 0xRRGGBB. IsCrate chooses a flat lid instead of an
    /// arched one, and HasCrown adds a ring of spikes on top.
    /// </summary>
    readonly record struct Look(uint Shell, uint Metal, uint Gem, float Size = 1, bool IsCrate = false, bool HasCrown = false);

    static readonly Dictionary<BoxType, Look> looks = new()
    {
        [BoxType.Common] = new(0x55C46A, 0xD9E6DC, 0xF4F7FB, 0.92f, IsCrate: true),
        [BoxType.Uncommon] = new(0x4AA3F0, 0xD7E6F4, 0xF4F7FB, 0.96f, IsCrate: true),
        [BoxType.Rare] = new(0xA45BEA, 0xF2D78A, 0xFFE36B, 1, IsCrate: true),
        [BoxType.Bronze] = new(0x8A5A36, 0xC98049, 0xE3B07A),
        [BoxType.Silver] = new(0x5A6C86, 0xDCE5EE, 0x63C8FF),
        [BoxType.Gold] = new(0xB5382F, 0xFFC93C, 0xFFF0A0, 1.06f),
        [BoxType.Premium1] = new(0x2F74DC, 0xFFC93C, 0x63F5E4, 1.04f, HasCrown: true),
        [BoxType.Premium2] = new(0x8C3FD0, 0xFFC93C, 0xFF6FC3, 1.08f, HasCrown: true),
        [BoxType.Premium3] = new(0x2A2F3E, 0xFFC93C, 0xFF4D5A, 1.14f, HasCrown: true),
        [BoxType.Special] = new(0xFF7A2B, 0x5A2E6E, 0x63F5E4, 1.06f),
        [BoxType.Fortune1] = new(0x2FA36A, 0xF4F7FB, 0xFFC93C, 0.96f),
        [BoxType.Fortune2] = new(0xE0467C, 0xF4F7FB, 0xFFC93C, 1),
        [BoxType.Fortune3] = new(0x1D3E8C, 0xFFC93C, 0xFF7A2B, 1.06f, HasCrown: true),
    };

    /// <summary>
    /// Chests of one type share their meshes, so these must not be changed after building. Nothing
    /// locks the dictionary, which is why PartsOf, meant for other threads, stays away from it.
    /// </summary>
    static readonly Dictionary<BoxType, (Mesh Body, Mesh Lid)> made = [];

    /// <summary>
    /// The height 0.5 is the top of the box in BuildBody. BuildLid shifts its shapes by the same z,
    /// so body and lid stay aligned if z changes.
    /// </summary>
    static readonly Vector3 hinge = new(0, 0.5f, -0.34f);

    static readonly Mesh treasure = BuildTreasure();

    readonly SceneObject shell = new("shell"), lid = new("lid") { LocalPosition = hinge }, shine = new("shine");
    readonly MeshView glow;
    bool wasOpen;

    public Chest(BoxType type) : base($"chest {type}")
    {
        // A type without an entry gets the bronze look, but its meshes are still cached under its
        // own type.
        var look = looks.GetValueOrDefault(type, looks[BoxType.Bronze]);
        if (!made.TryGetValue(type, out var meshes)) meshes = made[type] = (BuildBody(look), BuildLid(look));
        LocalScale = new(look.Size);
        Children.Add(shell);
        shell.Children.Add(lid);
        shell.Children.Add(shine);
        shell.Add(new MeshView(meshes.Body));
        lid.Add(new MeshView(meshes.Lid));
        glow = shine.Add(new MeshView(treasure) { Shadows = ShadowMode.Off });
        Animator = Add(new Animator());
        Animator.Base
            .Add(new("closed", CloseSeconds, Close))
            .Add(new("open", OpenSeconds, Open))
            .While(a => a.Is("isOpen"), "open", 0)
            .Otherwise("closed", 0);
    }

    public Animator Animator { get; }

    /// <summary>The parts of a closed chest, for pictures; on any thread.</summary>
    internal static (Mesh Mesh, Matrix4x4 Place)[] PartsOf(BoxType type)
    {
        var look = looks.GetValueOrDefault(type, looks[BoxType.Bronze]);
        return [(BuildBody(look), Matrix4x4.Identity), (BuildLid(look), Matrix4x4.CreateTranslation(hinge))];
    }

    /// <summary>
    /// Trembling grows over 0.75 seconds and stops dead at 0.8, when the lid starts its 0.65 second
    /// swing to 112. At 0.4 seconds tremble is about 0.53, so the tilt stays within 2.7 and the lid
    /// is shut. The elastic curve overshoots 112 before it settles, and ends at 1.45, just inside
    /// OpenSeconds.
    /// </summary>
    void Open(in Moment m)
    {
        var tremble = Math.Clamp(m.Time / 0.75f, 0, 1) * (m.Time < BurstSeconds ? 1 : 0);
        var burst = Curves.OutElastic(Math.Clamp((m.Time - BurstSeconds) / 0.65f, 0, 1));
        // Stays false through the trembling, so a chest told to shut before the burst does not
        // drop a lid that was never up.
        wasOpen = burst > 0;
        Pose(MathF.Sin(m.Time * 46) * 5 * tremble, 0.07f * MathF.Abs(MathF.Sin(m.Time * 13)) * tremble, 112 * burst);
    }

    void Close(in Moment m)
    {
        // A new chest starts in this state too, and without the check it would play a closing at
        // first. Halfway through, OutQuad gives 0.75 and the lid stands at 28.
        Pose(0, 0, wasOpen ? 112 * (1 - Curves.OutQuad(m.Progress)) : 0);
        // Cleared after the pose, so the last frame still comes from the curve and later ones keep
        // the lid at 0.
        if (m.Progress >= 1) wasOpen = false;
    }

    void Pose(float tilt, float hop, float open)
    {
        shell.LocalRotation = Directions.Euler(0, tilt * 0.4f, tilt);
        shell.LocalPosition = new(0, hop, 0);
        lid.LocalRotation = Directions.Euler(-open, 0);
        // The treasure is drawn once the lid is more than 4 open, so its glow cannot show through
        // a shut or trembling chest.
        glow.IsEnabled = open > 4;
    }

    static Color C(uint hex) => Color.Rgb(hex);

    static Mesh BuildBody(Look look)
    {
        Color shell = C(look.Shell), metal = C(look.Metal);
        var m = new MeshBuilder();
        m.Box(new(0, 0.27f, 0), new(1.02f, 0.46f, 0.68f), shell, 1.05f, C(0x2A1E28));
        for (var i = 1; i < 3; i++) m.Box(new(0, 0.04f + i * 0.155f, 0), new(1.045f, 0.018f, 0.7f), shell.Shade(0.7f));
        // BuildLid puts its metal straps at the same x, so they run on from body to lid.
        foreach (var x in new[] { -0.47f, 0.47f }) m.Box(new(x, 0.26f, 0), new(0.15f, 0.52f, 0.76f), metal);
        m.Box(new(0, 0.03f, 0), new(1.12f, 0.08f, 0.78f), metal.Shade(0.9f))
            .Box(new(0, 0.475f, 0.345f), new(1.04f, 0.06f, 0.06f), metal)
            .Box(new(0, 0.475f, -0.345f), new(1.04f, 0.06f, 0.06f), metal);
        return m.Build();
    }

    /// <summary>A glowing heap of coins, laid out along a spiral so that they cover it evenly.</summary>
    static Mesh BuildTreasure()
    {
        const int coins = 30;
        const float goldenAngle = 2.4f;
        var m = new MeshBuilder { Glow = 0.45f }.Box(new(0, 0.54f, 0), new(0.8f, 0.1f, 0.62f), C(0xE88A14), 0.55f);
        for (var i = 0; i < coins; i++)
        {
            // The square root gives every coin an equal share of the area; without it they would
            // crowd the middle. Coin 0 has a reach of 0.13 and coin 29 of 0.99, and the height
            // falls from about 0.68 to 0.53 on the way out.
            var (reach, angle) = (MathF.Sqrt((i + 0.5f) / coins), i * goldenAngle);
            var place = new Vector3(0.34f * reach * MathF.Sin(angle), 0.68f - 0.15f * reach * reach, 0.25f * reach * MathF.Cos(angle));
            var face = C(i % 3 == 0 ? 0xFFF3B0u : 0xFFD24Au);
            // Turn and tilt come from remainders, not from dice, so the heap looks scattered yet
            // is the same on each build. Coin 7 gets a turn of -34 and a pitch of 21.
            m.Within(place, i * 53 % 90 - 45, b => b.Cone(default, 0.075f, 0.075f, 0.028f, 8, C(0xE88A14), face), pitch: 10 + i * 17 % 36);
        }
        return m.Build();
    }

    /// <summary>The side of half a barrel.</summary>
    static Vector2[] Arch(float size) =>
        [
            .. Enumerable.Range(0, 7)
                .Select(i => new Vector2(-MathF.Cos(i * MathF.PI / 6) * 0.36f, MathF.Sin(i * MathF.PI / 6) * 0.3f) * size),
        ];

    /// <summary>Its joint is the hinge at the back.</summary>
    static Mesh BuildLid(Look look)
    {
        Color shell = C(look.Shell), metal = C(look.Metal), gem = C(look.Gem);
        // Moves the shapes forward by 0.34, so they can be written around the chest's middle while
        // the mesh's origin lies on the hinge, about which Pose turns the lid.
        var m = new MeshBuilder { At = Matrix4x4.CreateTranslation(0, 0, -hinge.Z) };
        if (look.IsCrate)
        {
            m.Box(new(0, 0.07f, 0), new(1.07f, 0.14f, 0.72f), shell.Shade(1.08f), 0.94f);
            foreach (var x in new[] { -0.47f, 0.47f }) m.Box(new(x, 0.08f, 0), new(0.15f, 0.18f, 0.78f), metal);
        }
        else
        {
            m.Profile(Arch(1), 1.05f, shell.Shade(0.85f), shell.Shade(1.08f));
            // The straps use the same arch at 1.08 of its size, so they stand out from the wood
            // all along the curve.
            foreach (var x in new[] { -0.47f, 0.47f }) m.Within(new(x, 0.006f, 0), 0, b => b.Profile(Arch(1.08f), 0.15f, metal));
        }
        // The inside, which faces the player when it is open: a dark lining in a frame.
        m.Box(new(0, -0.006f, 0), new(0.8f, 0.012f, 0.64f), shell.Shade(0.5f));
        foreach (var x in new[] { -0.47f, 0.47f }) m.Box(new(x, -0.01f, 0), new(0.15f, 0.06f, 0.76f), metal);
        foreach (var z in new[] { -0.34f, 0.34f }) m.Box(new(0, -0.005f, z), new(0.8f, 0.06f, 0.07f), metal);
        foreach (var x in new[] { -0.2f, 0, 0.2f }) m.Box(new(x, -0.012f, 0), new(0.016f, 0.012f, 0.6f), shell.Shade(0.36f));
        m.Pillow(new(0, 0, 0.385f), new(0.24f, 0.26f, 0.08f), metal.Shade(1.06f), 0.25f);
        m.Glow = 0.55f;
        m.Pillow(new(0, 0.01f, 0.43f), new(0.12f, 0.13f, 0.05f), gem, 0.4f);
        // Glow applies to what is added afterwards, so it must be reset before the crown, which
        // would shine like the gem.
        m.Glow = 0;
        if (!look.HasCrown) return m.Build();
        m.Loft([new(0.27f, 0.17f, 0.14f), new(0.34f, 0.18f, 0.15f)], metal.Shade(1.1f), 0.5f);
        // Six spikes, one at each 60, stand in a ring because every one is offset by 0.14 before
        // the turn.
        for (var i = 0; i < 6; i++)
            m.Within(Vector3.Zero, i * 60, b => b.Cone(new(0, 0.33f, 0.14f), 0.05f, 0, 0.11f, 4, metal.Shade(1.12f)));
        return m.Build();
    }
}
