/*
 * Turns item ids, type ids and frame ids into translated names through three dictionaries held in
 * one lazily built table object. A look-up goes through Texts, which builds the tables if there
 * are none, and ends in the shared Find. The texts are translated while the tables are built, so
 * they keep that language until GameLoop.ResetParts drops them and the next look-up builds them
 * anew.
 */
using Game.Content;

namespace Game.Ui;

/// <summary>The display names of items and item types, in the language that was set at the first look-up.</summary>
public static class ItemsNamesStorage
{
    static Tables? tables;

    static ItemsNamesStorage() => GameLoop.ResetParts += () => tables = null;

    static Tables Texts => tables ??= new();

    /// <summary>By root id; empty for what has no name.</summary>
    public static string GetItemName(string? rootId) => Find(Texts.ItemsNames, rootId);

    public static string GetTypeName(string? typeId) => Find(Texts.TypesNames, typeId);

    /// <summary>The type that grows out of a frame.</summary>
    public static string GetTypeNameFrame(string? frameId) => Find(Texts.FrameTypesNames, frameId);

    /// <summary>
    /// The null check comes first because a dictionary throws on a null key, whereas an unknown id
    /// merely gives the empty default.
    /// </summary>
    static string Find(Dictionary<string, string> names, string? id) => id == null ? "" : names.GetValueOrDefault(id, "");

    sealed class Tables
    {
        public readonly Dictionary<string, string> ItemsNames = new()
        {
            ["2000"] = GetString("Medkit"), ["3000"] = GetString("Grenade"), ["4000"] = GetString("Trap"),
            ["1101"] = GetString("Pistol Frame"), ["1102"] = GetString("Assault Frame"), ["1103"] = GetString("Sniper Frame"),
            ["1104"] = GetString("Shotgun Frame"), ["1105"] = GetString("Machine Gun Frame"), ["1106"] = GetString("SMG Frame"),
            ["104001"] = GetString("Flamethrower"), ["105001"] = GetString("Grenade Launcher"), ["1100"] = GetString("Knife"),
        };

        public readonly Dictionary<string, string> TypesNames = new()
        {
            ["pistol"] = GetString("Pistol"), ["shotgun"] = GetString("Shotgun"), ["smg"] = GetString("SMG"),
            ["assault"] = GetString("Assault"), ["sniper"] = GetString("Sniper"), ["machine-gun"] = GetString("Machine Gun"),
            ["medkit"] = GetString("Consumable"), ["grenade"] = GetString("Throwable"), ["trap"] = GetString("Trap"),
        };

        /// <summary>
        /// Shares its frame ids with ItemsNames but gives the type: "1104" is "Shotgun" here and
        /// "Shotgun Frame" there.
        /// </summary>
        public readonly Dictionary<string, string> FrameTypesNames = new()
        {
            ["1101"] = GetString("Pistol"), ["1104"] = GetString("Shotgun"), ["1106"] = GetString("SMG"),
            ["1102"] = GetString("Assault"), ["1103"] = GetString("Sniper"), ["1105"] = GetString("Machine Gun"),
            ["-1"] = GetString("Consumable"), ["-2"] = GetString("Throwable"), ["-3"] = GetString("Trap"),
        };

        /// <summary>
        /// The field initializers have filled the dictionaries by now, so a gun whose root id is
        /// already listed replaces that name instead of throwing.
        /// </summary>
        public Tables()
        {
            foreach (var gun in GunModels.All) ItemsNames[gun.RootId] = GetString(gun.Name);
        }
    }
}
