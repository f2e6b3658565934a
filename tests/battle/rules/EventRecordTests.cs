/*
 * Pins the exact MessagePack bytes of the battle events, so that a change in the order, number or
 * type of their fields is noticed. Records pairs the expected bytes with an event that must
 * produce them. The one test writes each event, reads the bytes back, writes the result again and
 * finally reads an empty array. Fields are known by their place in the array and not by name, so
 * moving one breaks whoever reads the old order.
 */
using Game.Battle.Core;
using MessagePack;

namespace Tests.Battle.Rules;

public class EventRecordTests : EngineTest
{
    /// <summary>
    /// The first byte is 0x90 plus the number of fields. Small numbers take one byte, C0 is null
    /// and FF is -1. Larger ones get a prefix: CC C8 is 200 and CD 01 2C is 300. Positions are
    /// arrays of their own, such as 92 01 02 for X = 1 and Z = 2. A new event needs a row here to
    /// be covered.
    /// </summary>
    public static TheoryData<string, object> Records => new()
    {
        { "90", new AirDropTriggerArg() },
        { "93 01 04 A1 66", new AssembleTriggerArg(1, ProgressState.Done, "f") },
        { "92 CC C8 02", new ConsumeTriggerArg(200, ProgressState.Cancel) },
        { "93 02 07 CD 01 2C", new DamageOverTimeTriggerArg(ActorType.Zombie, 7, 300) },
        { "92 03 C0", new DeathTriggerArg(3, null) },
        { "92 01 01", new DropBoxStateTriggerArg(1, ProgressState.Start) },
        { "92 03 C0", new EndTriggerArg(3, null) },
        { "95 05 03 92 01 02 92 01 03 C0", new ExplosionTriggerArg(5, 3, new() { X = 1, Z = 2 }, [1, 3], null) },
        { "94 66 04 92 00 00 FF", new KillTriggerArg(KillerId.Zone, 4, default, -1) },
        { "94 02 04 04 02", new MapEntityStateTriggerArg(MapEntityType.ChestDrop, 4, MapEntityState.Disappear, 2) },
        { "94 01 02 01 CD FF FF", new MeleeTriggerArg(1, 2, ActorType.Player, 65535) },
        { "92 02 93 01 02 03", new RestorePlayerTriggerArg(2, new() { X = 1, Y = 2, Z = 3 }) },
        { "92 01 01", new ShootStateTriggerArg(1, ProgressState.Start) },
        {
            "98 01 02 05 CD 01 2C 28 04 01 CD 10 01",
            new ShotTriggerArg(1, 2, ShotParam.AutoFire | ShotParam.Player, 300, 40, 4, 1, GunMechanicType.AttackForArmor | GunMechanicType.AttackUpHealth)
        },
        { "93 01 04 92 01 02", new SprayDrawTriggerArg(1, ProgressState.Done, new() { X = 1, Z = 2 }) },
        { "92 01 64", new SuperAbilityPointsTriggerArg(1, 100) },
        { "92 01 03", new SuperAbilityStateTriggerArg(1, SuperAbilityState.Use) },
        { "93 01 05 09", new TakeTriggerArg(1, TakeState.MaxGrenade, 9) },
        { "92 01 92 01 02", new ThrowTriggerArg(1, new() { X = 1, Z = 2 }) },
        { "92 01 02", new TrapTriggerArg(1, ProgressState.Cancel) },
        { "94 01 07 92 01 02 09", new ZombieKillTriggerArg(1, 7, new() { X = 1, Z = 2 }, 9) },
        { "93 07 02 FF", new ZombieMeleeArg(7, 2, -1) },
        { "92 92 02 03 05", new ZoneDamageArg([2, 3], 5) },
        { "92 02 A2 73 31", new ZoneStageTriggerArg(ZoneStageType.Shrink, "s1") },
    };

    [Theory]
    [MemberData(nameof(Records))]
    public void Every_event_has_its_bytes_and_comes_back(string hex, object record)
    {
        // The setup must come before the first use of the serializer.
        MessagePackSerializerSetup.Setup();
        var expected = Convert.FromHexString(hex.Replace(" ", ""));
        // Hex texts are compared instead of arrays, so a failure shows the bytes in the same form
        // as the table.
        Assert.Equal(Convert.ToHexString(expected), Convert.ToHexString(MessagePackSerializer.Serialize(record.GetType(), record)));
        // What was read is judged by writing it again, so the event types need no equality of
        // their own, which arrays inside them would make awkward.
        var back = MessagePackSerializer.Deserialize(record.GetType(), expected);
        Assert.Equal(Convert.ToHexString(expected), Convert.ToHexString(MessagePackSerializer.Serialize(record.GetType(), back)));
        // From an older server, which knows less of it.
        Assert.NotNull(MessagePackSerializer.Deserialize(record.GetType(), new byte[] { 0x90 }));
    }
}
