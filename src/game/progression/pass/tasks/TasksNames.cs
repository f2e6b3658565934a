/*
 * Turns a task's type key into the title on its card, through one switch that compares the whole
 * key, case included. TasksElementBehaviour.Initialize calls GetTaskName and puts the result in
 * capitals. Titles made of an action and a thing are joined by Of from two separate GetString
 * texts; the others are one complete phrase. TaskPictures goes by a key's ending for most things,
 * so a new key may find its picture there and still need its own arm here, or its card has a blank
 * title. The spelling "Kinfe" is part of the key in both classes and must stay the same in both.
 */
namespace Game.Progression;

/// <summary>The titles of the daily tasks, by the match statistic that each counts.</summary>
public static class TasksNames
{
    /// <summary>
    /// The action comes first and the thing second: "Take" and "Armor" give "Take: Armor", which
    /// the card shows as "TAKE: ARMOR".
    /// </summary>
    public const string TaskFormat = "{0}: {1}";

    /// <summary>An unknown key gives an empty text.</summary>
    public static string GetTaskName(string? key) => key switch
    {
        "assembleItems" => Of(GetString("Assemble"), GetString("Item")),
        "assembleWeapon" => Of(GetString("Assemble"), GetString("Weapon")),
        "assembleConsumable" => Of(GetString("Assemble"), GetString("Medkit")),
        "assembleThrowable" => Of(GetString("Assemble"), GetString("Grenade")),
        "assembleTrap" => Of(GetString("Assemble"), GetString("Mine")),
        "assembleResourceCount" => GetString("Spend resources by assembling weapons"),
        "takeItems" => Of(GetString("Take"), GetString("Item")),
        "takeWeapon" => Of(GetString("Take"), GetString("Weapon")),
        "takeResource1" => Of(GetString("Take"), GetString("Bolt")),
        "takeResource2" => Of(GetString("Take"), GetString("Helix")),
        "takeArmor" => Of(GetString("Take"), GetString("Armor")),
        "takeThrowable" => Of(GetString("Take"), GetString("Grenade")),
        "takeTrap" => Of(GetString("Take"), GetString("Mine")),
        "takeConsumable" => Of(GetString("Take"), GetString("Medkit")),
        "dealDamage" => GetString("Deal damage"),
        "dealDamageMelee" => Of(GetString("Deal damage with"), GetString("Knife")),
        "dealDamagePistol" => Of(GetString("Deal damage with"), GetString("Pistol")),
        "dealDamageAutorifle" => Of(GetString("Deal damage with"), GetString("Assault")),
        "dealDamageShotgun" => Of(GetString("Deal damage with"), GetString("Shotgun")),
        "dealDamageSmg" => Of(GetString("Deal damage with"), GetString("SMG")),
        "dealDamageMachinegun" => Of(GetString("Deal damage with"), GetString("Machine Gun")),
        "dealDamageSniper" => Of(GetString("Deal damage with"), GetString("Sniper")),
        "dealDamageThrowable" => Of(GetString("Deal damage with"), GetString("Grenade")),
        "dealDamageTrap" => Of(GetString("Deal damage with"), GetString("Mine")),
        "killPlayers" => GetString("Defeat player"),
        "killPlayersKinfe" => Of(GetString("Defeat player with"), GetString("Knife")),
        "killPlayersPistol" => Of(GetString("Defeat player with"), GetString("Pistol")),
        "killPlayersAutorifle" => Of(GetString("Defeat player with"), GetString("Assault")),
        "killPlayersShotgun" => Of(GetString("Defeat player with"), GetString("Shotgun")),
        "killPlayersSmg" => Of(GetString("Defeat player with"), GetString("SMG")),
        "killPlayersMachinegun" => Of(GetString("Defeat player with"), GetString("Machine Gun")),
        "killPlayersSniper" => Of(GetString("Defeat player with"), GetString("Sniper")),
        "killPlayersThrowable" => Of(GetString("Defeat player with"), GetString("Grenade")),
        "killPlayersTrap" => Of(GetString("Defeat player with"), GetString("Mine")),
        "applyConsumable" => Of(GetString("Use"), GetString("Medkit")),
        "applyThrowable" => Of(GetString("Use"), GetString("Grenade")),
        "applyTrap" => Of(GetString("Use"), GetString("Mine")),
        "walkDistance" => GetString("Walk meters"),
        "finishFirst" => GetString("Survive till first place"),
        "finishSecond" => GetString("Survive till second place or higher"),
        "finishThird" => GetString("Survive till third place or higher"),
        _ => "",
    };

    /// <summary>
    /// Expects both parts to have passed through GetString already, as it only joins them. One verb
    /// text thus serves many keys, and a change to TaskFormat alters all the joined titles at once
    /// but none of the whole phrases.
    /// </summary>
    static string Of(string verb, string noun) => string.Format(TaskFormat, verb, noun);
}
