using System.Numerics;
using Game.Content.Maps;
using Game.Battle.Core;

namespace Game.Content.Town;

/// <summary>Who moves about in the town: survivors on their rounds, and the dead outside.</summary>
static class TownLife
{
    /// <summary>The beat of the zombies' blows against the gate.</summary>
    public const float BlowSeconds = 1.7f, BlowLandsAfter = 0.4f;

    /// <summary>People are a little larger than life, so that they read from so far away.</summary>
    const float FigureScale = 1.25f;

    /// <summary>The crowd at the gate: where each stands as seen from there, what it does and how often.</summary>
    static readonly (ZombieType Type, float X, float Z, string Trigger, float Seconds)[] siege =
    [
        (ZombieType.Man, -1.2f, -1.3f, "attack_2", BlowSeconds), (ZombieType.Woman, 1.2f, -1.3f, "attack_2", BlowSeconds),
        (ZombieType.Man, -3.5f, -1.7f, "attack", 1.9f), (ZombieType.Tank, 3.7f, -2, "attack_2", 2.6f),
        (ZombieType.Woman, -2.1f, -3.4f, "attack", 2.3f), (ZombieType.Man, 0.3f, -3.6f, "attack", 2.9f),
        (ZombieType.Woman, 2.4f, -4.3f, "scream", 4.3f), (ZombieType.Man, -4.1f, -4.8f, "scream", 3.7f),
        (ZombieType.Man, -1, -5.8f, "scream", 3.1f), (ZombieType.Man, 4.6f, -5.2f, "attack", 3.3f),
        (ZombieType.Woman, 1.2f, -6.8f, "attack", 4.1f),
    ];

    /// <summary>Glints that come and go in a box around a point.</summary>
    public static Action<SceneObject> Sparkles(Vector3 at, Vector3 extents, Color color) => piece =>
    {
        var emitter = piece.AddChild("Sparkles");
        emitter.LocalPosition = at;
        emitter.Add(new Particles
        {
            Rate = 5, IsLooping = true, PlaysAtOnce = true, Lifetime = (0.5f, 1), Speed = (0, 0.3f), Size = (0.22f, 0.4f), Spread = 180,
            SpawnExtents = extents, Weight = -0.5f, StartColor = color, IsAdditive = true,
        });
    };

    /// <summary>Puffs from a chimney, denser than a battle's, which must not hide anybody.</summary>
    public static Action<SceneObject> Smoke(Vector3 at) => piece =>
    {
        var emitter = piece.AddChild("Smoke");
        emitter.LocalPosition = at;
        emitter.Rotation = Directions.LookRotation(new(0.35f, 1, -0.4f));
        emitter.Add(new Particles
        {
            Rate = 2.6f, IsLooping = true, PlaysAtOnce = true, Lifetime = (2.4f, 3.2f), Speed = (0.9f, 1.2f), Size = (0.45f, 0.7f),
            EndSize = 2.6f, Spread = 10, Edge = 6, StartColor = Color.White.Fade(0.85f),
        });
    };

    /// <summary>Three birds that circle above a point.</summary>
    public static Piece Birds { get; } = Enumerable.Range(0, 3).Aggregate(Piece.Group(), (flock, i) => flock.Alive(
        Ambience.Moving(Bird, default, () => new MotionPlayer(Glide, i * 0.9f))));

    /// <summary>Adds everybody to an object that has the model's space.</summary>
    public static void Populate(SceneObject stage)
    {
        var walker = Place(stage, Players.Create(Outfits.Random(3)), default, 0);
        walker.Add(new Stroll(Paths.Smooth([new(-9.5f, -7), new(-4, -9), new(1, -11.4f), new(6, -9.2f), new(11.5f, -11.4f)], 0.5f), 2));

        var guard = Place(stage, Players.Create(Outfits.Random(11)),
            TownPlan.Tower.AtHeight(Defences.TowerFloor) + new Vector3(0, 0, 0.6f), 140);
        guard.Grip.Children.Add(Props.Guns[12].ToObject());
        guard.Add(new Routine(100, animator => animator.Set("WeaponType", (int)Props.Guns[12].Hold)));

        var smith = Place(stage, Players.Create(Outfits.Random(6)), default, 0);
        smith.Add(new Stroll(Paths.Smooth([new(-9, 5.2f), new(-3, 4.9f), new(2, 4.8f), new(10, 5.2f)], 0.5f), 1.7f));

        Besiege(stage);
    }

    /// <summary>A crowd before the gate: the first row beats on it, those behind push and scream, and more come up the road.</summary>
    static void Besiege(SceneObject stage)
    {
        foreach (var (seed, (type, x, z, trigger, seconds)) in siege.Index())
        {
            var place = TownPlan.Gate + new Vector2(x, z);
            // Those who scream turn to the rest, and show their faces.
            var facing = trigger == "scream" ? 180 - 9 * x : GroundPose.YawOf(new(-0.5f * x, 0.6f - z));
            var zombie = Place(stage, Zombies.Create(type, seed), Hillside.At(place.X, place.Y), facing);
            zombie.Add(new Routine(seconds, animator => animator.Fire(trigger)));
        }
        foreach (var (type, start) in new[] { (ZombieType.Woman, -4f), (ZombieType.Man, 5f) })
        {
            var straggler = Place(stage, Zombies.Create(type, 5), default, 0);
            var road = Paths.Smooth([new(start, -26), new(start / 2 + 1, -24), new(start / 2, -22.6f)], 0.5f);
            straggler.Add(new Stroll(road, 0.7f, isZombie: true));
        }
    }

    static void Bird(MeshBuilder b) => b.Glowing(0.8f, _ => b
        .Triangle(new(0, 0, 0.25f), new(0.75f, 0.3f, -0.2f), new(0, 0, -0.2f), Color.White)
        .Triangle(new(0, 0, 0.25f), new(0, 0, -0.2f), new(-0.75f, 0.3f, -0.2f), Color.White)
        .Blob(default, new(0.1f, 0.08f, 0.36f), TownKit.Chalk, rings: 2, sides: 4));

    static (Vector3, Quaternion) Glide(float seconds) => (
        Directions.OnGround(seconds * 26) * 5 + new Vector3(0, 7 + 0.5f * MathF.Sin(seconds * 1.3f), 0),
        Directions.Euler(0, seconds * 26 + 90, 14 * MathF.Sin(seconds * 4)));

    static Figure Place(SceneObject stage, Figure figure, Vector3 position, float yaw)
    {
        figure.LocalPosition = position;
        figure.LocalRotation = Directions.Yaw(yaw);
        figure.LocalScale = new(FigureScale);
        // The disc of a battle lies on the world's ground, which is not the town's.
        figure.Tree().FirstOrDefault(part => part.Name == Zombies.ShadowName)?.DestroyNow();
        figure.Outline = Color.Clear;
        figure.AddChild("Shadow").Add(new MeshView(new MeshBuilder().Disc(new(0.15f, 0.08f, 0.1f), 0.5f, 12, Color.Rgb(0x10283C)).Build())
        {
            Tint = Color.White.Fade(0.35f), Glow = 1,
        });
        stage.Children.Add(figure);
        return figure;
    }

    /// <summary>Acts on a figure's animator when it appears, and on every beat of the clock.</summary>
    sealed class Routine(float seconds, Action<Animator> act) : Component
    {
        int beat;

        protected override void Enabled() => beat = -1;

        protected override void Update()
        {
            if (beat == (beat = (int)(Clock.Time / seconds))) return;
            act(((Figure)Object).Animator);
        }
    }

    /// <summary>Walks a figure up and down a line, with a rest at each end.</summary>
    sealed class Stroll(Vector2[] line, float speed, bool isZombie = false) : Component
    {
        const float RestSeconds = 3;

        readonly float walkSeconds = Vector2.Distance(line[0], line[1]) * (line.Length - 1) / speed;
        bool? wasWalking;

        protected override void Enabled() => wasWalking = null;

        protected override void Update()
        {
            var legs = (Clock.Time + walkSeconds / 3) / (walkSeconds + RestSeconds);
            var share = legs % 1 * (walkSeconds + RestSeconds) / walkSeconds;
            var (isWalking, isReturning) = (share < 1, (int)legs % 2 == 1);
            var along = Math.Clamp(isReturning ? 1 - share : share, 0, 0.999f) * (line.Length - 1);
            Vector2 from = line[(int)along], to = line[(int)along + 1], at = Vector2.Lerp(from, to, along % 1);
            var heading = Directions.Yaw(isWalking ? GroundPose.YawOf(isReturning ? from - to : to - from) : 180);
            Object.LocalPosition = Hillside.At(at.X, at.Y);
            Object.LocalRotation = Quaternion.Slerp(Object.LocalRotation, heading, MathF.Min(6 * Clock.Delta, 1));
            if (wasWalking != isWalking) Animate(((Figure)Object).Animator, isWalking);
            wasWalking = isWalking;
        }

        void Animate(Animator animator, bool isWalking)
        {
            if (isZombie) animator.Fire(isWalking ? "walk" : "scream");
            else
            {
                animator.Set("IsRun", isWalking);
                animator.Set("RunMultiplier", 0.6f);
            }
        }
    }
}
