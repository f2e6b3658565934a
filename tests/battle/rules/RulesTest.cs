/*
 * Sets up a match without loot, supplies or zone damage and gives rule tests short ways to place
 * bodies, hand out items and record events. Begin comes first: Match is null until then, and
 * Rules, World and the helpers built on them reach through it. A test then arranges the World,
 * subscribes with Hear and lets time pass with Match.Run.
 */
using Game.Actors;
using Game.Battle.Core;
using Workbench.Bench.Battle;

namespace Tests.Battle.Rules;

/// <summary>
/// A test of the rules on bare bodies. Its match has begun, nobody carries anything, and everybody stands far from the others.
/// </summary>
public abstract class RulesTest : EngineTest
{
    protected SettingsDef Settings { get; } = BareDefinitions.Settings();

    protected BareMatch Match { get; private set; } = null!;

    protected Game.Battle.Core.Engine Rules => Match.Engine;

    protected EntireWorld World => Match.World;

    protected void Begin(int players = 3, string mode = "classic", int zombies = 0, Action<EntireHive>? change = null)
    {
        var hive = BareDefinitions.Hive(mode, players, zombies, radius: 200);
        // These are switched off before change runs, so a test gets back just what it sets there
        // itself.
        hive.Items = null;
        hive.AirDrops = null;
        hive.ChestDrops = null;
        hive.Stages!.ForEach(s => s.Damage = 0);
        change?.Invoke(hive);
        Match = new(hive, Settings);
        // DelayTime is in milliseconds and Run takes seconds; the extra 0.1 carries the match just
        // past its start.
        Match.Run(hive.DelayTime / 1000.0 + 0.1);
    }

    protected ItemDef Def(string id) => Settings.Items.First(i => i.Id == id);

    /// <summary>
    /// Gives -1 for an unknown id, where Def throws.
    /// </summary>
    protected int Index(string id) => Array.FindIndex(Settings.Items, i => i.Id == id);

    protected Player Player(byte identity) => World.GetPlayer(identity)!;

    protected Player Put(byte identity, float x, float z, float yaw = 0)
    {
        Player(identity).Orientation = new(new(x, 0, z), new(yaw), default);
        return Player(identity);
    }

    protected Zombie PutZombie(byte identity, float x, float z)
    {
        var zombie = World.GetZombie(identity)!;
        zombie.Orientation = new(x, z);
        return zombie;
    }

    protected Item Give(byte identity, string itemDefId, DollSlotType slot)
    {
        var item = World.CreateItem(itemDefId)!;
        Player(identity).AddItem(slot, item);
        return item;
    }

    protected Item GiveInHand(byte identity, string itemDefId, DollSlotType slot = DollSlotType.Gun1)
    {
        var item = Give(identity, itemDefId, slot);
        Player(identity).ActiveWeaponId = item.Id;
        return item;
    }

    protected Item Lay(string itemDefId, float x, float z, int value = 0) => World.AddWorldItem(Index(itemDefId), value, new(x, z)).Item;

    /// <summary>
    /// The list fills while the match runs, so ask for it before the events it should hold.
    /// </summary>
    protected List<T> Hear<T>(Trigger<T> trigger)
    {
        var heard = new List<T>();
        trigger.Listener.Subscribe(heard.Add);
        return heard;
    }

    protected int Get(byte identity, int key) => Rules.Tracker.Get(identity, key);
}
