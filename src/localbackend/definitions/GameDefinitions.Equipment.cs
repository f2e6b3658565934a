/*
 * Checks the definitions of items, guns, skills, battle, chests, town and a new player's goods
 * against each other and against what the game knows. CheckEquipment is the way in and runs the
 * checks in turn; each hands Demand a condition that must hold, with the file, the entry and the
 * complaint. The skills and battle files come as arguments, while the rest is read from the state
 * of the class, such as Settings, guns, Chests, Town and Player, which must be filled before.
 * Nothing here changes that state.
 */
using Game.Backend;
using Game.Battle.Core;

namespace LocalBackend.Definitions;

// The checks of what players own and use: items, guns, chests, the town and a new player's goods.
sealed partial class GameDefinitions
{
    void CheckEquipment(SkillsFile skills, BattleFile battle)
    {
        // Comes first, so that a doubled or missing id is named as such before CheckBattle looks
        // items up by id.
        CheckItemIds();
        CheckGuns(skills);
        CheckSkills(skills);
        CheckBattle(battle);
        CheckChests();
        CheckTown();
        CheckNewPlayer(battle);
        Demand(Common.RareCardPower != 0, "common.json", "rare_card_power", "0 would make every player fetch everything at each start");
    }

    void CheckItemIds()
    {
        var ids = new HashSet<string>();
        // Add returns false for an id that is in the set already, so one pass finds the duplicates
        // and fills the set for the lookup below.
        foreach (var item in Settings.Items) Demand(ids.Add(item.Id), "items.json", $"item \"{item.Id}\"", "there are two of it");
        string[] needed =
        [
            ItemDef.MeleeDefId, ItemDef.MedKitDefId, ItemDef.FastMedkitDefId, ItemDef.ThrowableDefId, ItemDef.TrapDefId, ItemDef.ArmorDefId,
            ItemDef.AmmoDefId, ItemDef.GrenadeGunDefId, ItemDef.SprayDrawDefId, ItemDef.Resource1DefId, ItemDef.Resource2DefId,
        ];
        foreach (var id in needed) Demand(ids.Contains(id), "items.json", $"item \"{id}\"", "the battle needs it");
    }

    bool HasItem(string id) => Array.Exists(Settings.Items, item => item.Id == id);

    void CheckGuns(SkillsFile skills)
    {
        var skillIds = skills.Skills.Select(s => s.SkillId).ToHashSet();
        // The set starts with the root id of each token type but None, and each gun strikes out
        // its own. An unknown model, or a second gun of one model, finds nothing to remove; what
        // is left after the loop are models without a gun.
        var models = Enum.GetValues<TokenType>().Where(t => t != TokenType.None).Select(t => TokenTypeExtensions.GetRootId(t)).ToHashSet();
        foreach (var gun in guns.Guns)
        {
            var entry = $"gun \"{gun.Model}\"";
            // The root id is that of level 1, written as ItemId(1) writes it: a model "abc" gives
            // "abc01".
            Demand(models.Remove(gun.Model + "01"), "guns.json", entry, "there is no such model, or there are two of it");
            Demand(ItemDef.GunTypes.Contains(gun.Type) && guns.Frames.ContainsKey(gun.Type), "guns.json",
                entry, $"\"{gun.Type}\" is no type of gun with a frame");
            Demand(rarities.Contains(gun.Rarity), "guns.json", entry, $"\"{gun.Rarity}\" is no rarity");
            Demand(gun.Interval > 0 && gun.Damage > 0 && gun.Range > 0, "guns.json", entry, "interval, damage and range must be above 0");
            Demand(gun is { Aim: > 0, Run: > 0 }, "guns.json", entry, "who holds it could not move: \"aim\" and \"run\" must be above 0");
            Demand(gun.Scrap.Length == 2, "guns.json", entry, "\"scrap\" names two amounts");
            Demand(gun.Skills.Length == guns.SkillLevels.Length, "guns.json", entry, "it needs one skill for each of the skill levels");
            foreach (var skill in gun.Skills) Demand(skillIds.Contains(skill), "guns.json", entry, $"there is no skill \"{skill}\"");
        }
        // The message is put together even when nothing is left, hence FirstOrDefault: First would
        // throw on the empty set.
        Demand(models.Count == 0, "guns.json", $"gun \"{models.FirstOrDefault()}\"", "it is missing");
    }

    static void CheckSkills(SkillsFile skills)
    {
        foreach (var skill in skills.Skills)
            Demand(GunMechanic.Find(skill.MechanicId) != null, "skills.json", $"skill \"{skill.SkillId}\"",
                $"there is no mechanic \"{skill.MechanicId}\"");
    }

    void CheckBattle(BattleFile battle)
    {
        Demand(battle.Actors.Length > 0, "battle.json", "actors", "there must be one");
        foreach (var ability in battle.Abilities)
            Demand(HasItem(ability.ItemDefId), "battle.json", $"ability \"{ability.Id}\"",
                $"there is no item \"{ability.ItemDefId}\"");
        foreach (var drop in battle.Drops)
        {
            var isKnown = drop.Kind is DynamicRuleDef.TypeResource1 or DynamicRuleDef.TypeResource2 or DynamicRuleDef.TypeArmor
                or DynamicRuleDef.TypeHealth;
            // The kind is tested first, so the value of an unknown kind is not parsed. Only the
            // upper end must be above 0; a range may start at 0.
            Demand(isKnown && drop.ParseDropValue().Max > 0, "battle.json", $"drop \"{drop.Id}\"",
                "it needs a known type, and a value such as \"rnd(1,3)\"");
        }
        // A consumable has two ids: RootItemDefId must lead to an item, while CheckNewPlayer
        // compares the starting consumables with Id.
        foreach (var formula in battle.Consumables)
            Demand(HasItem(formula.RootItemDefId), "battle.json", $"consumable \"{formula.Id}\"",
                $"there is no item \"{formula.RootItemDefId}\"");
    }

    void CheckChests()
    {
        foreach (var chest in Chests.Chests)
        {
            var entry = $"chest \"{chest.Type}\"";
            Demand(BoxTypeExtensions.GetBoxTypeFromString(chest.Type) != BoxType.None, "chests.json", entry, "there is no such kind");
            // A day has 86,400,000 ms, so 86,399,999 is the longest wait that passes.
            Demand(chest.UnlocksInMs < TimeSpan.FromDays(1).TotalMilliseconds, "chests.json", entry,
                "a wait of a day or more cannot be shown");
            Demand(IsRange(chest.Soft) && IsRange(chest.Copies), "chests.json", entry,
                "\"soft\" and \"copies\" name the least and the most");
            // Concat keeps a rarity that is in both tables twice, so both of its numbers are
            // checked. A rarity that a chest does not use must be left out, as 0 is refused.
            foreach (var (rarity, weight) in chest.Weights.Concat(chest.Least))
                Demand(rarities.Contains(rarity) && weight > 0, "chests.json", entry,
                    $"\"{rarity}\" is no rarity, or its number is not above 0");
        }
        // The card must be open at level 1. The soft currency may be 0, the copies may not.
        Demand(CardsOpenAt(1, "common").Contains(Chests.First.Card) && Chests.First is { Soft: >= 0, Copies: > 0 }, "chests.json",
            "first", "it needs copies of a common card that a new player may own");
        Demand(Chests.Loop.Length > 0 && Chests.Slots > 0 && IsRange(Chests.AdCardCopies), "chests.json",
            "loop, slots, ad_card_copies", "there must be some");
        // A type may come several times in the loop, but each must be among the chests.
        foreach (var type in Chests.Loop)
            Demand(Chests.Chests.Any(c => c.Type == type), "chests.json", "loop", $"there is no chest \"{type}\"");
    }

    void CheckTown()
    {
        // If two of five buildings share an id, DistinctBy leaves four and the counts differ.
        Demand(Town.Buildings.DistinctBy(b => b.Id).Count() == Town.Buildings.Length, "town.json",
            "buildings", "each needs an id of its own");
        foreach (var building in Town.Buildings)
        {
            Demand(building.Makes is "soft" or "hard" or "corn" && building is { PeriodMs: > 0, Amount: > 0 },
                "town.json", $"building {building.Id}",
                "it makes \"soft\", \"hard\" or \"corn\", so much in a period, both above 0");
            // 60000 passes; 1500 leaves half a second over and is refused.
            Demand(building.PeriodMs % 1000 == 0, "town.json", $"building {building.Id}", "the client counts periods in whole seconds");
        }
    }

    void CheckNewPlayer(BattleFile battle)
    {
        foreach (var card in Player.StartsWith.Cards)
            Demand(Settings.RarityTokens.GetToken(card.ItemId) != null, "player.json", $"card \"{card.ItemId}\"", "no gun has it");
        // The number of slots is fixed, so an unused one is written as EmptySlot and not left out.
        Demand(Player.StartsWith.Slots.Length == RemotePrefs.CountSlot, "player.json", "slots", $"there are {RemotePrefs.CountSlot}");
        foreach (var id in Player.StartsWith.Slots)
            Demand(id == RemotePrefs.EmptySlot || Player.StartsWith.Cards.Any(c => c.ItemId == id),
                "player.json", "slots", $"the player has no card \"{id}\"");
        foreach (var id in Player.StartsWith.Consumables.Keys)
            Demand(battle.Consumables.Any(c => c.Id == id), "player.json", "consumables", $"there is no \"{id}\"");
        Demand(Player is { Levels: > 0, ExperiencePerLevel: > 0, Health: > 0 }, "player.json",
            "levels, experience_per_level, health", "they must be above 0");
        Demand(battle.Abilities.Any(a => a.Id == Player.StartsWith.Ability), "player.json", "ability", "there is no such ability");
    }
}
