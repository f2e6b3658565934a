/*
 * Links the numbers under which counters are stored to the names under which they are sent.
 * Reflection over the public constants builds the table once, so a new constant joins both lookups
 * without further code. AsString turns a number into its name, and InsertZeroKeys completes a list
 * so that each counter appears in it. Renaming or moving a constant therefore changes the output,
 * not just the source.
 */
using System.Reflection;

namespace Game.Battle.Core;

/// <summary>
/// The counters of a match. Their names are sent to the backend as spelled here, with the first letter in lower case, in
/// this order.
/// </summary>
public static class Keys
{
    /// <summary>
    /// Numbers need to be unique, since AsString takes the first match, but not consecutive or
    /// sorted. The position in the source sets the order of output: AssembleThrowable (801) comes
    /// before AssembleWeapon (51).
    /// </summary>
    public const int Damage = 1;
    public const int Take = 2;
    public const int Assemble = 3;
    public const int Distance = 4;
    public const int Position = 5;
    public const int Resource1 = 6;
    public const int Resource2 = 7;
    public const int Kill = 8;
    public const int AssembleItems = 49;
    public const int AssembleConsumable = 50;
    public const int AssembleThrowable = 801;
    public const int AssembleTrap = 802;
    public const int AssembleWeapon = 51;
    public const int AssembleResourceCount = 52;
    public const int TakeItems = 53;
    public const int TakeWeapon = 54;
    public const int TakeResource1 = 55;
    public const int TakeArmor = 56;
    public const int TakeThrowable = 57;
    public const int TakeResource2 = 64;
    public const int TakeTrap = 65;
    public const int TakeConsumable = 66;
    public const int DealDamage = 67;
    public const int DealDamageMelee = 68;
    public const int DealDamagePistol = 69;
    public const int DealDamageAutorifle = 70;
    public const int DealDamageShotgun = 71;
    public const int DealDamageSmg = 72;
    public const int DealDamageMachinegun = 73;
    public const int DealDamageSniper = 80;
    public const int DealDamageThrowable = 1281;
    public const int DealDamageTrap = 1282;
    public const int DealDamageAutoFire = 1283;
    public const int DealDamageNonAutoFire = 1284;
    public const int DealZoneDamage = 1285;
    public const int KillPlayers = 81;
    /// <summary>
    /// The spelling is part of the output: normalized, it is sent as killPlayersKinfe.
    /// </summary>
    public const int KillPlayersKinfe = 82;
    public const int KillPlayersPistol = 83;
    public const int KillPlayersAutorifle = 84;
    public const int KillPlayersShotgun = 85;
    public const int KillPlayersSmg = 86;
    public const int KillPlayersMachinegun = 87;
    public const int KillPlayersSniper = 88;
    public const int KillPlayersThrowable = 1409;
    public const int KillPlayersTrap = 1410;
    public const int ApplyConsumable = 89;
    public const int ApplyThrowable = 96;
    public const int ApplyTrap = 97;
    public const int WalkDistance = 99;
    public const int FinishFirst = 100;
    public const int FinishSecond = 101;
    public const int FinishThird = 102;
    public const int HiveActorAiTypeId = 103;
    public const int GameMode = 104;

    /// <summary>
    /// Public static fields here must be int constants, because GetRawConstantValue and the cast
    /// throw for others. This table is private, so it does not list itself.
    /// </summary>
    static readonly (string name, int value)[] all =
        [
            .. typeof(Keys)
                .GetFields(BindingFlags.Public | BindingFlags.Static)
                .Select(field => (field.Name, (int)field.GetRawConstantValue()!)),
        ];

    /// <summary>Empty for an unknown number.</summary>
    public static string AsString(int key, bool normalize) => Name(Array.Find(all, entry => entry.value == key).name ?? "", normalize);

    /// <summary>The given entries, followed by a zero for every counter that is missing.</summary>
    public static List<TrackerValue> InsertZeroKeys(List<TrackerValue> values, bool normalize)
    {
        // Compares names, not numbers, so the given entries must be named with the same normalize
        // setting. If the list holds "damage" and normalize is false, "Damage" is missing and gets
        // added with zero.
        var counted = values.Select(value => value.Key).ToHashSet();
        return
        [
            .. values,
            .. all.Select(entry => Name(entry.name, normalize))
                .Where(name => !counted.Contains(name))
                .Select(name => new TrackerValue(name, 0)),
        ];
    }

    /// <summary>
    /// The length check lets the empty name of an unknown number pass, where name[0] would throw.
    /// Otherwise only the first letter changes: DealDamage becomes dealDamage.
    /// </summary>
    static string Name(string name, bool normalize) => normalize && name.Length > 0 ? char.ToLowerInvariant(name[0]) + name[1..] : name;
}
