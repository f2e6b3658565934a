using System.Numerics;
using Game.Battle.Core;

namespace Game.Tutorial;

/// <summary>The constants of the scripted first battle. Integer durations are milliseconds.</summary>
public sealed class TutorialSettings
{
    public sealed record TutorialZombieArg(byte Id, ZombieType Type, Vector2 Position, float Health = 50, float Speed = 0, float Damage = 0,
        int Resource1 = 2, int Resource2 = 2);

    /// <summary>One part of the opening camera flight, with a constant acceleration.</summary>
    /// <param name="distancePart">Its share of the whole flight.</param>
    /// <param name="startSpeed">In hundredths of a map unit per tick, like <paramref name="endSpeed"/>.</param>
    public sealed class MoveCameraInfo(float distancePart, float startSpeed, float endSpeed)
    {
        const float UnitsPerHundredth = 0.01f;

        /// <summary>Map units per tick.</summary>
        public float StartSpeed { get; } = startSpeed * UnitsPerHundredth;

        public Vector3 Distance { get; private set; }

        public float Acceleration { get; private set; }

        public void Initialize(Vector3 totalDistance)
        {
            var end = endSpeed * UnitsPerHundredth;
            Distance = totalDistance * distancePart;
            Acceleration = (end * end - StartSpeed * StartSpeed) / (2 * Distance.Length());
        }
    }

    /// <summary>The gun in the instructor's hands, as an index into the item definitions.</summary>
    public const int EnemyGunDefIndex = 20;

    /// <summary>The gun that lies in the lane.</summary>
    public const string GunDefId = "1104";

    static readonly Vector2 right = new(14.91156f, 8.606203f), middle = new(12.32f, 12.1f), left = new(8.41f, 14.75f);

    public static TutorialSettings Instance { get; } = new();

    public int StartDelay => 1000;

    public MoveCameraInfo[] CameraSpeed { get; } = [new(0.25f, 0, 35), new(0.5f, 35, 35), new(0.25f, 35, 0)];

    public Vector3 CameraStartPoint => new(10, 0, 12);

    /// <summary>Where the instructor stands: on the tower.</summary>
    public Vector3 EnemyPostion => new(17.05f, 3.02f, 13.55f);

    public int EndStep0Delay => 1000;
    public int HoldDeviceTutorialTime => 3000;
    public int EndStep1Delay => 1000;
    public int Hint1Time => 3000;
    public int JoystickBlinkCount => 5;
    public int JoystickBlinkDelay => 300;
    public int Phase4StartDelay => 1000;

    /// <summary>Between the first two waves.</summary>
    public int Phase4ZombieDelay => 3000;

    /// <summary>Seconds in which a zombie fades in.</summary>
    public float ZombieAppearanceTime => 2;

    public TutorialZombieArg[] ZombieWave1 { get; } = Wave(firstId: 1);

    public TutorialZombieArg[] ZombieWave2 { get; } = Wave(firstId: 4);

    /// <summary>The formula that the player crafts.</summary>
    public int CraftingWeaponId => 101201;

    public TutorialZombieArg[] ZombieWave3 { get; } =
        [new(7, ZombieType.Tank, new(12.58078f, 13.80692f), Health: 800, Speed: 1.5f, Damage: 1)];

    public int BossHintDelay => 4000;
    public int EndHint => 5000;
    public int EndDelay => 4000;

    static TutorialZombieArg[] Wave(byte firstId) =>
        [.. new[] { right, middle, left }.Select((position, i) => new TutorialZombieArg((byte)(firstId + i), ZombieType.Man, position))];
}
