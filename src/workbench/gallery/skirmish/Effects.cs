/*
 * Plays the battle's short effects from a fixed stock. Created builds one emitter for each kind of
 * particle and fills rings of tracers, numbers and ground spots, so Created must run before any
 * effect is asked for. The public methods place and start an emitter, or take the next ring entry
 * and write its data and start time. Update then moves and fades the ring entries by their age,
 * and an entry that has run out stays in place until its turn comes again.
 */
using System.Numerics;
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery.Skirmish;

/// <summary>Flashes, tracers, sparks, blood, smoke and numbers. All of it is made once and used again and again.</summary>
sealed class Effects : Component
{
    /// <summary>
    /// Speed and length are in world units, so a tracer crosses 21 units in 0.2 seconds.
    /// </summary>
    const float TracerSpeed = 105, TracerLength = 3, NumberSeconds = 0.85f, GlimmerSeconds = 0.07f, StainSeconds = 14;

    public static readonly Gradient Hot = new((0, Color.Rgb(0xFFF6C8)), (0.3f, Color.Rgb(0xFFC043)),
        (0.7f, Color.Rgb(0xE5471F).Fade(0.7f)), (1, Color.Rgb(0x5A2018).Fade(0)));

    /// <summary>A ball of fire covers what is behind it: light added to a bright meadow would only be white.</summary>
    static readonly Gradient burning = new((0, Color.Rgb(0xFFF3B0)), (0.25f, Color.Rgb(0xFFC23A)),
        (0.55f, Color.Rgb(0xF0641F).Fade(0.95f)), (0.8f, Color.Rgb(0x8C2F1C).Fade(0.7f)), (1, Color.Rgb(0x3A2A28).Fade(0)));

    /// <summary>
    /// The counts limit what can be seen at once: a forty-first tracer takes the entry of the
    /// first, even if that one is still flying.
    /// </summary>
    readonly Cycle<Tracer> tracers = new(40);
    readonly Cycle<Number> numbers = new(32);
    readonly Cycle<Spot> glimmers = new(10), stains = new(26);
    Particles flash = null!, sparks = null!, dust = null!, blood = null!, ichor = null!, smoke = null!,
        fire = null!, flames = null!, splinters = null!;

    /// <summary>
    /// Length above zero marks a tracer in flight, and zero an idle one. Way has a length of one,
    /// so that distances along the shot can be multiplied with it.
    /// </summary>
    struct Tracer
    {
        public WorldLine Line;
        public Vector3 From, Way;
        public float Length;
        public double Began;
    }

    /// <summary>
    /// An empty text marks an idle entry. About and Sum serve the adding up in Count; About is null
    /// for text that belongs to nobody's loss.
    /// </summary>
    struct Number
    {
        public WorldLabel Label;
        public Fighter? About;
        public Vector3 From;
        public float Size, Sum;
        public double Began;
    }

    /// <summary>
    /// Color is the spot's full strength and stays unchanged while the disc gets the faded one. Its
    /// alpha is zero until the first use, which keeps the spot out of Fade.
    /// </summary>
    struct Spot
    {
        public GroundDisc Disc;
        public Color Color;
        public double Began;
    }

    /// <summary>So many of a kind; the oldest makes way for the next.</summary>
    sealed class Cycle<T>(int count)
    {
        int next;
        public T[] All { get; } = new T[count];
        /// <summary>
        /// Returns a reference into the array, so callers must take it with ref; writes to a copy
        /// would be lost. In a ring of 10, the eleventh call gives entry 0 again.
        /// </summary>
        public ref T Next => ref All[next++ % count];
    }

    protected override void Created()
    {
        // Gives the component a child object of its own, so that it can be moved and turned
        // without the others.
        T Put<T>(T component) where T : Component
        {
            var o = new SceneObject(typeof(T).Name);
            o.Add(component);
            Object.Children.Add(o);
            return component;
        }
        flash = Put(new Particles
        {
            Burst = 9, Lifetime = (0.04f, 0.1f), Speed = (6, 15), Size = (0.16f, 0.34f), Spread = 24,
            Streak = 0.05f, Edge = 1.5f, IsAdditive = true, ColorOverLife = Hot,
        });
        sparks = Put(new Particles
        {
            Burst = 9, Lifetime = (0.15f, 0.4f), Speed = (3, 8), Size = (0.05f, 0.1f), Spread = 60,
            Weight = 16, Streak = 0.045f, IsAdditive = true, ColorOverLife = Hot,
        });
        dust = Put(new Particles
        {
            Burst = 4, Lifetime = (0.35f, 0.7f), Speed = (0.6f, 1.8f), Size = (0.2f, 0.4f), EndSize = 2.2f,
            Spread = 55, Drag = 3, Edge = 1.4f, StartColor = new(214, 196, 160, 130),
        });
        blood = Put(new Particles
        {
            Burst = 10, Lifetime = (0.3f, 0.65f), Speed = (2, 6), Size = (0.09f, 0.2f), Spread = 38,
            Weight = 15, Edge = 6, StartColor = Color.Rgb(0xD22F45),
        });
        ichor = Put(new Particles
        {
            Burst = 10, Lifetime = (0.3f, 0.65f), Speed = (2, 6), Size = (0.09f, 0.2f), Spread = 38,
            Weight = 15, Edge = 6, StartColor = Color.Rgb(0x9BD445),
        });
        smoke = Put(new Particles
        {
            Burst = 22, Lifetime = (0.9f, 2), Speed = (1.5f, 5), Size = (0.9f, 1.7f), EndSize = 2,
            Spread = 90, Drag = 2.6f, Weight = -0.8f, Edge = 1.3f, StartColor = new(86, 84, 88, 170),
        });
        fire = Put(new Particles
        {
            Burst = 26, Lifetime = (0.2f, 0.55f), Speed = (4, 16), Size = (0.6f, 1.5f), Spread = 95,
            Drag = 5, Edge = 1.6f, ColorOverLife = burning,
        });
        // The one emitter that streams instead of bursting: 150 a second for 0.12 seconds make
        // about 18 puffs.
        flames = Put(new Particles
        {
            Rate = 150, Duration = 0.12f, Lifetime = (0.3f, 0.55f), Speed = (11, 16), Size = (0.4f, 0.7f),
            EndSize = 2.4f, Spread = 12, Drag = 1.2f, Edge = 1.6f, ColorOverLife = burning,
        });
        splinters = Put(new Particles
        {
            Burst = 22, Lifetime = (0.6f, 1.2f), Speed = (6, 13), Size = (0.12f, 0.28f), Spread = 60,
            Weight = 20, Edge = 8, StartColor = Color.Rgb(0x6B5540),
        });
        // The entries are structs, so the loops go through a span by ref to set the field in the
        // array itself.
        foreach (ref var tracer in tracers.All.AsSpan())
            tracer.Line = Put(new WorldLine
            {
                Width = 0.075f, Halo = 0.28f, IsAdditive = true, StartColor = Color.Rgb(0xFFB43C).Fade(0), EndColor = Color.Rgb(0xFFF0B8),
            });
        foreach (ref var number in numbers.All.AsSpan()) number.Label = Put(new WorldLabel { Font = Style.TitleFont, SortingOrder = 5 });
        foreach (ref var glimmer in glimmers.All.AsSpan())
            glimmer.Disc = Put(new GroundDisc { Color = Color.Clear, IsSoft = true, IsAdditive = true, Radius = 1.7f });
        foreach (ref var stain in stains.All.AsSpan())
            stain.Disc = Put(new GroundDisc { Color = Color.Clear, Height = 0.07f, IsSoft = true, SortingOrder = -5 });
    }

    static void Throw(Particles what, Vector3 at, Vector3 way)
    {
        (what.Object.Position, what.Object.Rotation) = (at, Directions.LookRotation(way));
        // Comes after the placing, so that the burst leaves from the new spot in the new
        // direction.
        what.Play();
    }

    // ---- shots

    public void Muzzle(Vector3 at, Vector3 way)
    {
        Throw(flash, at, way);
        // The glow lies a little ahead of the muzzle; Light drops it to the ground.
        Light(at + way * 0.8f, new(255, 176, 80, 42));
    }

    public void Flame(Vector3 at, Vector3 way)
    {
        Throw(flames, at, way);
        Light(at + way * 4, new(255, 120, 40, 46));
    }

    /// <summary>
    /// Notes place, colour and time; the disc itself is coloured by Fade in Update.
    /// </summary>
    void Light(Vector3 at, Color color)
    {
        ref var glimmer = ref glimmers.Next;
        glimmer.Disc.Object.Position = at with { Y = 0.05f };
        (glimmer.Color, glimmer.Began) = (color, Clock.Seconds);
    }

    public void Trace(Vector3 from, Vector3 to)
    {
        ref var tracer = ref tracers.Next;
        // The division that follows uses at least 0.01, so a shot of no length does not divide by
        // zero. Its Length stays 0 and the tracer is never drawn.
        tracer.Length = Vector3.Distance(from, to);
        (tracer.From, tracer.Way, tracer.Began) = (from, (to - from) / MathF.Max(tracer.Length, 0.01f), Clock.Seconds);
    }

    public void Strike(Vector3 at, Vector3 normal)
    {
        Throw(sparks, at, normal);
        Throw(dust, at, normal);
    }

    /// <summary>
    /// The added height tilts the spray upwards: a way of (1, 0, 0) becomes about (0.86, 0.51, 0).
    /// For isDead the green emitter is used in place of the red one.
    /// </summary>
    public void Wound(Vector3 at, Vector3 way, bool isDead) =>
        Throw(isDead ? ichor : blood, at, Vector3.Normalize(way + new Vector3(0, 0.6f, 0)));

    /// <summary>
    /// The random radius keeps stains from looking alike.
    /// </summary>
    public void Stain(Vector3 at, bool isDead) =>
        Stain(at, isDead ? new(70, 104, 26, 190) : new(122, 18, 34, 190), Chance.Float(0.6f, 0.95f));

    void Stain(Vector3 at, Color color, float radius)
    {
        // Blood and scorch marks share this ring of 26, so many new ones can push an old one out
        // before its 14 seconds are over.
        ref var stain = ref stains.Next;
        stain.Disc.Object.Position = at with { Y = 0 };
        stain.Disc.Radius = radius;
        (stain.Color, stain.Began) = (color, Clock.Seconds);
    }

    public void Blast(Vector3 at)
    {
        Throw(smoke, at + new Vector3(0, 0.4f, 0), Vector3.UnitY);
        Throw(fire, at + new Vector3(0, 0.5f, 0), Vector3.UnitY);
        Throw(splinters, at, Vector3.UnitY);
        Light(at, new(255, 150, 70, 110));
        // The scorch mark is more than twice as wide as the largest blood stain, 2.3 against 0.95.
        Stain(at, new(40, 34, 30, 200), 2.3f);
    }

    public void Say(Vector3 at, string text, Color color, float size) => Say(ref numbers.Next, at, text, color, size);

    /// <summary>
    /// Clears About, so that a reused entry no longer counts for its former victim. Setting the
    /// colour also brings back the alpha that Update had faded away.
    /// </summary>
    static void Say(ref Number number, Vector3 at, string text, Color color, float size)
    {
        (number.Label.Text, number.Size, number.Began, number.About) = (text, size, Clock.Seconds, null);
        number.Label.Color = color;
        // The sideways shift of up to 0.35 keeps numbers at the same place from covering one
        // another.
        number.From = at + new Vector3(Chance.Float(-0.35f, 0.35f), 0, 0);
    }

    /// <summary>Shows what somebody lost. The pellets of one shot are counted together: true for the first.</summary>
    public bool Count(Fighter victim, float damage, bool isLucky)
    {
        foreach (ref var number in numbers.All.AsSpan())
        {
            // Pellets belong together when they hit the same victim at exactly the same clock
            // reading. Comparing the doubles for equality works because Began is a stored copy of
            // that reading.
            if (number.About != victim || number.Began != Clock.Seconds) continue;
            // The sum is kept unrounded and only the text is rounded: 10.4 twice shows 21, not 20.
            number.Label.Text = $"{number.Sum += damage:F0}";
            // A counted-up number is larger than a plain one at 0.52. Its colour stays that of the
            // first pellet, lucky or not.
            number.Size = 0.7f;
            return false;
        }
        ref var next = ref numbers.Next;
        // Say sets About to null, so victim and sum must be written after it, or the next pellet
        // would not find this entry.
        Say(ref next, victim.Chest + new Vector3(0, 0.6f, 0), $"{damage:F0}", isLucky ? Color.Rgb(0xFFD24A) : Color.White,
            isLucky ? 0.78f : 0.52f);
        (next.About, next.Sum) = (victim, damage);
        return true;
    }

    // ---- time

    protected override void Update()
    {
        var now = Clock.Seconds;
        foreach (ref var t in tracers.All.AsSpan())
        {
            if (t.Length <= 0) continue;
            // The head starts half a tracer ahead. For a shot of 21 units, after 0.1 seconds it is
            // at 10.5 + 1.5 = 12 and the tail at 9.
            var head = (float)(now - t.Began) * TracerSpeed + TracerLength / 2;
            // The tracer ends when its tail has passed the target, so the line shrinks into the
            // hit instead of vanishing there. The clamps below keep both ends on the shot's path.
            if (head - TracerLength > t.Length)
            {
                t.Length = 0;
                // Without points the line is empty; this is needed because an idle tracer is
                // skipped from the next frame on.
                t.Line.SetPoints();
            }
            else t.Line.SetPoints(t.From + t.Way * Math.Clamp(head - TracerLength, 0, t.Length), t.From + t.Way * Math.Min(head, t.Length));
        }
        foreach (ref var n in numbers.All.AsSpan())
        {
            if (n.Label.Text.Length == 0) continue;
            // The part of the number's life that has gone by, from 0 to 1.
            var share = (float)(now - n.Began) / NumberSeconds;
            if (share >= 1)
            {
                n.Label.Text = "";
                continue;
            }
            // Rises by 1.3 units in all, fast at first and slower towards the end.
            n.Label.Object.Position = n.From + new Vector3(0, 1.3f * Curves.OutCubic(share), 0);
            // Pops up and settles: the factor starts at 0.6, reaches 1.2 at a share of 0.2, and is
            // back to 1 at 0.4.
            n.Label.FontSize = n.Size
                * (share < 0.2f ? 0.6f + 0.6f * Curves.OutBack(share * 5) : 1.2f - 0.2f * Math.Min(1, (share - 0.2f) * 5));
            // Full until two thirds of the life are over, then falling to nothing; a share of 0.9
            // gives an alpha of about 76.
            n.Label.Color = n.Label.Color with { A = (byte)(255 * Math.Clamp((1 - share) * 3, 0, 1)) };
        }
        Fade(glimmers, GlimmerSeconds);
        Fade(stains, StainSeconds);
    }

    static void Fade(Cycle<Spot> spots, float seconds)
    {
        // Works from the stored colour and the age, so the fading does not build up from frame to
        // frame. The square root holds the colour longer and drops it late: a stain of 7 seconds,
        // half its life, still has about 0.71 of its strength. Past its time the clamp leaves it
        // at zero.
        foreach (ref var s in spots.All.AsSpan())
            if (s.Color.A > 0) s.Disc.Color = s.Color.Fade(MathF.Sqrt(Math.Clamp(1 - (float)(Clock.Seconds - s.Began) / seconds, 0, 1)));
    }
}
