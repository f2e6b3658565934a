using System.Numerics;
using Game.Battle.Core;

namespace Game.Tutorial;

/// <summary>The figures of the scripted first battle.</summary>
public sealed class TutorialSettings
{
    public sealed record TutorialZombieArg(byte Id, ZombieType Type, Vector2 Position, float Health = 50, float Speed = 0, float Damage = 0,
        int Resource1 = 2, int Resource2 = 2);

    static readonly Vector2 right = new(14.91156f, 8.606203f), middle = new(12.32f, 12.1f), left = new(8.41f, 14.75f);

    public static TutorialSettings Instance { get; } = new();

    public TutorialZombieArg[] ZombieWave1 { get; } = Wave(firstId: 1);

    public TutorialZombieArg[] ZombieWave2 { get; } = Wave(firstId: 4);

    /// <summary>The formula that the player crafts.</summary>
    public int CraftingWeaponId => 101201;

    public TutorialZombieArg[] ZombieWave3 { get; } =
        [new(7, ZombieType.Tank, new(12.58078f, 13.80692f), Health: 800, Speed: 1.5f, Damage: 1)];

    static TutorialZombieArg[] Wave(byte firstId) =>
        [.. new[] { right, middle, left }.Select((position, i) => new TutorialZombieArg((byte)(firstId + i), ZombieType.Man, position))];
}
