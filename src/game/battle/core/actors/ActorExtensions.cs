using Game.Battle.Server;

namespace Game.Battle.Core;

/// <summary>A player's health, its relation to other players, and the copies that are sent to clients.</summary>
public static partial class ActorExtensions
{
    const int EarlyDeath = 5000;

    /// <summary>Damages armour first, then health; pure damage ignores armour. Dead players keep their time of death.</summary>
    public static void SetDamage(this Actors.Player player, int damage, bool isPureDamage)
    {
        if (player.Health < 1) return;
        var rest = (short)damage;
        if (!isPureDamage && player.Armor >= 0)
        {
            if (player.Armor < rest)
            {
                rest -= player.Armor;
                player.Armor = 0;
            }
            else
            {
                player.Armor -= rest;
                rest = 0;
            }
        }
        player.Health -= rest;
        if (player.Health <= 0) player.DeadAt = HiveMemory.Now;
    }

    /// <summary>Adds health up to the player's maximum. Does not revive dead players.</summary>
    public static void SetHealth(this Actors.Player player, int health)
    {
        var max = player.MaxHealth();
        if (player.Health >= 1 && player.Health < max) player.Health = (short)Math.Clamp(player.Health + health, 0, max);
    }

    public static void SetMaxHealth(this Actors.Player player) => player.Health = player.MaxHealth();
    public static void ClearArmor(this Actors.Player player) => player.Armor = 0;
    public static short MaxHealth(this Actors.Player player) => HiveMemory.Hive.GetPlayer(player.Identity)?.Health ?? 0;
    public static short MaxArmor(this Actors.Player player) => GameMeta.GetActorDef().MaxArmor;

    public static void SyncImmortalTime(this Actors.Player player) => player.SyncImmortalTime = HiveMemory.Now;

    public static bool IsImmortal(this Actors.Player player) =>
        HiveMemory.Now - player.SyncImmortalTime < Actors.Player.ImmortalInterval;

    /// <summary>When <paramref name="checkEarlyDeath"/> is set, a player counts as dead only 5 seconds after the death.</summary>
    public static bool IsDead(this Actors.Player player, bool checkEarlyDeath = false) =>
        player.Health <= 0 && (!checkEarlyDeath || HiveMemory.Now - player.DeadAt > EarlyDeath);

    /// <summary>Whether the player is a bot.</summary>
    public static bool IsNpc(this Actors.Player player) => HiveMemory.Hive.IsAi(player.Identity);
    public static bool IsReal(this Actors.Player player) => !player.IsNpc();

    /// <summary>Called for every pair of players within shooting range, so it allocates nothing.</summary>
    public static bool IsAlly(this Actors.Player player, Actors.Player other) =>
        player.Identity != other.Identity && HiveMemory.Hive.IsGameWithAllies() &&
        HiveMemory.Hive.GetPlayer(player.Identity)?.Team is { Length: > 0 } team && HiveMemory.Hive.GetPlayer(other.Identity)?.Team == team;

    /// <summary>Creates a player for the world. People start on the nearest walkable point; bots are moved there later.</summary>
    public static Actors.Player Create(EntireWorld world, HiveActor actor)
    {
        var point = actor.Point.ToPosition2().ToVector3();
        if (!actor.IsAi) BattleScene.Current.PutPointOnNavMesh(ref point);

        var doll = new List<DollItem>();
        if (actor.SuperAbilityIds is { Length: > 0 } abilities && GameMeta.GetSuperAbilityDef(abilities[0]) is { } ability &&
            world.CreateItem(ability.ItemDefId) is { } item)
            doll.Add(new(DollSlotType.SuperAbility, item));

        return new()
        {
            Identity = actor.Identity,
            Orientation = new(point.ToPosition3(), Rotation.Zero, Orientation.State.None),
            Health = actor.Health,
            Armor = GameMeta.GetActorDef().Armor,
            Doll = doll,
        };
    }

    // The HUD compares two snapshots by these, to update only what changed.

    public static bool IsActorInventoryChanged(this Actors.Player player, Actors.Player? previous)
    {
        if (previous == null) return true;
        var (now, before) = (player.GetAllDollItems(), previous.GetAllDollItems());
        return now.Count != before.Count ||
            before.Exists(old => now.Find(entry => entry.Item.Id == old.Item.Id)?.Item.DynamicValue != old.Item.DynamicValue);
    }

    public static bool IsActorActiveWeaponChanged(this Actors.Player player, Actors.Player? previous) =>
        previous == null || player.ActiveWeaponId != previous.ActiveWeaponId;

    public static bool IsActorResourcesChanged(this Actors.Player player, Actors.Player? previous) =>
        previous == null || player.Resource1 != previous.Resource1 || player.Resource2 != previous.Resource2;

    public static bool IsActorHealthChanged(this Actors.Player player, Actors.Player? previous) =>
        previous == null || player.Health != previous.Health;

    public static bool IsActorArmorChanged(this Actors.Player player, Actors.Player? previous) =>
        previous == null || player.Armor != previous.Armor;

    public static Actors.Player Copy(this Actors.Player player) => new()
    {
        Identity = player.Identity,
        Orientation = player.Orientation.Copy(),
        Health = player.Health,
        Armor = player.Armor,
        Resource1 = player.Resource1,
        Resource2 = player.Resource2,
        Doll = player.GetAllDollItems().ConvertAll(entry => entry.Copy()),
        ActiveWeaponId = player.ActiveWeaponId,
    };

    /// <summary>The copy that enemies receive: of the inventory it holds only the weapon in hand.</summary>
    public static Actors.Player CopyAsEnemy(this Actors.Player player) => new()
    {
        Identity = player.Identity,
        Orientation = player.Orientation,
        Health = player.Health,
        Armor = player.Armor,
        Doll = player.ActiveDollWeapon() is { } weapon ? [weapon] : [],
        ActiveWeaponId = player.ActiveWeaponId,
    };
}
