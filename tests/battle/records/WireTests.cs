/*
 * Holds the battle's records to exact MessagePack bytes. Records pairs hex with an object, and the
 * theory over it writes the object, reads the bytes back, then tries an empty array and every
 * shortened packet. Several later tests feed DropBox packets written by hand, to fix what the
 * reader does with missing, surplus, oversized or mistyped elements. The last two go one layer up
 * to Codes, which sets a code byte before the payload. Changing the order, type or presence of a
 * sent field shows up here as different hex.
 */
using Game.Actors;
using Game.Battle.Core;
using MessagePack;

namespace Tests.Battle.Records;

/// <summary>The bytes here were worked out by hand from the format's rules: both ends of the wire have to agree on each.</summary>
public sealed class WireTests : EngineTest
{
    /// <summary>
    /// Appears in the hex as 93 CD 01 2C 25 14: three elements, 300 in two bytes, then 37 and 20.
    /// </summary>
    static readonly Item gun = new(300, 37, 20);

    /// <summary>
    /// A record is an array: the first byte gives its length (92 is two) and the fields follow by
    /// position, without names. Numbers take the shortest form that holds them: -1 is FF, 200 is CC
    /// C8, -32768 still fits D1 but -32769 needs D2. An empty list is 90, a null one C0. Some
    /// properties set here are not sent, such as DeadAt, PreviousActiveWeaponId and
    /// SyncImmortalTime of Player or IsOpening of DropBox. PlayerGameResult has 18 elements, more
    /// than the 15 a one-byte header can state, hence DC 00 12.
    /// </summary>
    public static TheoryData<string, object> Records => new()
    {
        { "92 FF CC C8", new Position2 { X = -1, Z = 200 } },
        { "93 D1 80 00 CD FF FF CE 00 01 00 00", new Position3 { X = -32768, Y = 65535, Z = 65536 } },
        { "91 D2 FF FF 7F FF", new Rotation { Y = -32769 } },
        { "93 93 01 02 03 91 CD 8C A0 CD 01 01",
            new Orientation(new() { X = 1, Y = 2, Z = 3 }, new() { Y = 36000 }, Orientation.State.Move | Orientation.State.Immortal) },
        {
            "98 CC C8 93 93 00 00 00 91 00 00 D0 CE 64 D0 80 7F 91 92 01 93 CD 01 2C 25 14 CD 01 2C",
            new Player
            {
                Identity = 200, Orientation = new(), Health = -50, Armor = 100, Resource1 = -128,
                Resource2 = 127, Doll = [new(DollSlotType.Gun1, gun)],
                ActiveWeaponId = 300, PreviousActiveWeaponId = 9, DeadAt = 9, SyncImmortalTime = 9,
            }
        },
        { "98 01 93 93 00 00 00 91 00 00 00 00 00 00 C0 00", new Player { Identity = 1, Orientation = new() } },
        { "93 07 3C 93 93 64 00 CC C8 91 00 00", new Zombie { Identity = 7, Health = 60, Orientation = new(1, 2) } },
        { "95 01 04 91 93 CD 01 2C 25 14 92 00 00 CD 0B B8",
            new DropBox(1, DropBoxType.Chest, [gun], default) { Progress = 3000, IsOpening = true } },
        { "94 05 01 08 92 01 02", new TrapHook(5, 1, 8, new() { X = 1, Z = 2 }) },
        { "93 05 01 92 01 02", new SprayDraw(5, 1, new() { X = 1, Z = 2 }) },
        { "98 91 92 92 01 02 93 CD 01 2C 25 14 92 07 CC 80 90 90 90 90 90 C0", new StaticWorld
            {
                CreatedItems = [new(new() { X = 1, Z = 2 }, gun)], DeletedItems = [7, 128], CreatedDropBoxes = [], DeletedDropBoxes = [],
                CreatedTraps = [], DeletedTraps = [], CreatedSprays = [],
            }
        },
        { "97 92 CD 27 10 CE 00 01 11 70 90 90 91 92 02 92 00 00 C0 0A 00",
            new DynamicWorld(new(10000, 70000), [], [], [new() { Identity = 2 }], null, 10, 0) },
        { "97 92 00 D1 FC 18 90 C0 C0 91 93 02 03 01 00 00",
            new DynamicWorld(new(0, -1000), [], null, null, [new() { Identity = 2, KillsCount = 3, DeathsCount = 1 }], 0, 0) },
        { "93 A2 73 31 92 00 00 CA 41 48 00 00", new Zone("s1", default, 12.5f) },
        { "90", new MeleeInput() },
        { "91 03", new GunInput(GunInput.State.AimFire | GunInput.State.AutoFire) },
        { "93 09 92 00 00 CD EA 60", new ThrowableInput(9, default, 60000) },
        { "92 01 A5 63 61 66 C3 A9", new CraftInput(ProgressState.Start, "café") },
        { "93 03 04 C4 03 92 07 00", new Identity(3, Codes.Take, [0x92, 7, 0]) },
        { "90", new AirDropTriggerArg() },
        { "93 01 04 A2 66 31", new AssembleTriggerArg(1, ProgressState.Done, "f1") },
        { "92 01 02", new ConsumeTriggerArg(1, ProgressState.Cancel) },
        { "93 02 CC 80 FF", new DamageOverTimeTriggerArg(ActorType.Zombie, 128, -1) },
        { "92 07 C0", new DeathTriggerArg(7, null) },
        { "92 07 C0", new EndTriggerArg(7, null) },
        { "92 CD 01 2C 01", new DropBoxStateTriggerArg(300, ProgressState.Start) },
        { "95 01 08 92 01 02 92 01 03 90", new ExplosionTriggerArg(1, 8, new() { X = 1, Z = 2 }, [1, 3], []) },
        { "94 65 05 92 01 02 FF", new KillTriggerArg(KillerId.Zombie, 5, new() { X = 1, Z = 2 }, -1) },
        { "94 05 66 92 01 02 08", new ZombieKillTriggerArg(5, 102, new() { X = 1, Z = 2 }, 8) },
        { "94 02 09 04 05", new MapEntityStateTriggerArg(MapEntityType.ChestDrop, 9, MapEntityState.Disappear, 5) },
        { "94 01 02 01 CD FF FF", new MeleeTriggerArg(1, 2, ActorType.Player, ushort.MaxValue) },
        { "92 01 93 01 02 03", new RestorePlayerTriggerArg(1, new() { X = 1, Y = 2, Z = 3 }) },
        { "92 01 01", new ShootStateTriggerArg(1, ProgressState.Start) },
        { "98 01 02 05 CD 01 2C 1E 03 01 CD 10 01",
            new ShotTriggerArg(1, 2, ShotParam.AutoFire | ShotParam.Player, 300, 30, 3, 1,
                GunMechanicType.AttackUpHealth | GunMechanicType.AttackForArmor) },
        { "93 01 04 92 01 02", new SprayDrawTriggerArg(1, ProgressState.Done, new() { X = 1, Z = 2 }) },
        { "92 01 64", new SuperAbilityPointsTriggerArg(1, 100) },
        { "92 01 03", new SuperAbilityStateTriggerArg(1, SuperAbilityState.Use) },
        { "93 01 07 08", new TakeTriggerArg(1, TakeState.MaxTrap, 8) },
        { "92 01 92 01 02", new ThrowTriggerArg(1, new() { X = 1, Z = 2 }) },
        { "92 01 04", new TrapTriggerArg(1, ProgressState.Done) },
        { "93 CC C8 01 D1 FF 38", new ZombieMeleeArg(200, 1, -200) },
        { "92 92 01 CC C8 05", new ZoneDamageArg([1, 200], 5) },
        { "92 02 A1 73", new ZoneStageTriggerArg(ZoneStageType.Shrink, "s") },
        { "93 01 04 A1 66", new AssembleTriggerArg(1, ProgressState.Done, "f") },
        { "92 CC C8 02", new ConsumeTriggerArg(200, ProgressState.Cancel) },
        { "93 02 07 CD 01 2C", new DamageOverTimeTriggerArg(ActorType.Zombie, 7, 300) },
        { "92 03 C0", new DeathTriggerArg(3, null) },
        { "92 03 C0", new EndTriggerArg(3, null) },
        { "95 05 03 92 01 02 92 01 03 C0", new ExplosionTriggerArg(5, 3, new() { X = 1, Z = 2 }, [1, 3], null) },
        { "92 01 01", new DropBoxStateTriggerArg(1, ProgressState.Start) },
        { "92 01 02", new TrapTriggerArg(1, ProgressState.Cancel) },
        { "94 66 04 92 00 00 FF", new KillTriggerArg(KillerId.Zone, 4, default, -1) },
        { "94 02 04 04 02", new MapEntityStateTriggerArg(MapEntityType.ChestDrop, 4, MapEntityState.Disappear, 2) },
        { "92 02 93 01 02 03", new RestorePlayerTriggerArg(2, new() { X = 1, Y = 2, Z = 3 }) },
        {
            "98 01 02 05 CD 01 2C 28 04 01 CD 10 01",
            new ShotTriggerArg(1, 2, ShotParam.AutoFire | ShotParam.Player, 300, 40, 4, 1,
                GunMechanicType.AttackForArmor | GunMechanicType.AttackUpHealth)
        },
        { "93 01 05 09", new TakeTriggerArg(1, TakeState.MaxGrenade, 9) },
        { "94 01 07 92 01 02 09", new ZombieKillTriggerArg(1, 7, new() { X = 1, Z = 2 }, 9) },
        { "93 07 02 FF", new ZombieMeleeArg(7, 2, -1) },
        { "92 92 02 03 05", new ZoneDamageArg([2, 3], 5) },
        { "92 02 A2 73 31", new ZoneStageTriggerArg(ZoneStageType.Shrink, "s1") },
        { "92 09 01", new EquipInput(9, DollSlotType.Gun1) },
        { "92 09 02", new ConsumeInput(9, ProgressState.Cancel) },
        { "92 09 07", new TakeInput(9, 7) },
        { "93 09 01 92 01 02", new TrapInput(9, ProgressState.Start, new() { X = 1, Z = 2 }) },
        { "92 01 92 01 02", new SprayInput(ProgressState.Start, new() { X = 1, Z = 2 }) },
        { "91 05", new SuperAbilityInput(5) },
        { "92 A4 32 30 30 30 02", new ConsumableResults { Id = "2000", Count = 2 } },
        {
            "DC 00 12 01 02 03 04 C0 00 00 F6 00 00 91 92 A4 6B 69 6C 6C 05 05 01 03 FF 00 00 00",
            new PlayerGameResult
            {
                Place = 1, Exp = 2, Soft = 3, Honor = 4, Rating = -10, Statistics = [new("kill", 5)],
                PlayerKillsCount = 5, PlayerDeathsCount = 1,
                PreviewPlayerIdentity = 3, PreviewPlayerWeaponDefIndex = -1,
            }
        },
    };

    [Theory]
    [MemberData(nameof(Records))]
    public void Every_record_has_its_bytes_and_comes_back(string hex, object record)
    {
        var expected = Bytes(hex);
        // The serializer calls below pass no options, so they depend on the defaults being set up
        // before the first of them.
        MessagePackSerializerSetup.Setup();
        // The runtime type is passed because the row hands over the record as a plain object.
        Assert.Equal(Convert.ToHexString(expected), Convert.ToHexString(MessagePackSerializer.Serialize(record.GetType(), record)));
        var back = MessagePackSerializer.Deserialize(record.GetType(), expected);
        // The copy is compared by its bytes and not by its properties, since those that are not
        // sent come back as defaults.
        Assert.Equal(Convert.ToHexString(expected), Convert.ToHexString(MessagePackSerializer.Serialize(record.GetType(), back)));

        // An older program knows less of it.
        Assert.NotNull(MessagePackSerializer.Deserialize(record.GetType(), new byte[] { 0x90 }));

        // Nothing half read comes out, wherever the packet was cut.
        for (var length = 0; length < expected.Length; length++)
            Assert.ThrowsAny<MessagePackSerializationException>(() =>
                MessagePackSerializer.Deserialize(record.GetType(), expected.AsMemory(0, length)));
    }

    [Fact]
    public void Hard_currency_of_zero_is_not_the_same_as_none()
    {
        // Offset 7 is the fifth element: three header bytes (DC 00 12), then one byte for each of
        // the four zeros before it. Hard is nullable, and the reader can tell 0 from C0.
        Assert.Equal(0, Compact.AsCompact(new PlayerGameResult { Hard = 0 })[7]);
        Assert.Equal(0xC0, Compact.AsCompact(new PlayerGameResult())[7]);
    }

    [Fact]
    public void A_shorter_record_leaves_defaults()
    {
        // Three elements arrive where DropBox writes five. Position and Progress are missing and
        // keep their defaults, while C0 makes Items null rather than empty.
        var box = Compact.FromCompact<DropBox>(Bytes("93 01 04 C0"));
        Assert.Equal((1, DropBoxType.Chest, null, Position2.Zero, 0), (box.Id, box.Type, box.Items, box.Position, box.Progress));
    }

    [Fact]
    public void Surplus_elements_are_skipped_however_deep()
    {
        // Seven elements instead of five. The sixth is a million arrays, one inside the other,
        // with C0 at the bottom, and the seventh is a map. A reader that recursed at each level
        // would overflow the stack, which ends the process and cannot be caught, so skipping must
        // not deepen with the data.
        var box = Compact.FromCompact<DropBox>(
            [.. Bytes("97 01 04 C0 92 07 08 09"), .. Enumerable.Repeat((byte)0x91, 1_000_000), .. Bytes("C0 81 A1 61 C0")]);
        Assert.Equal((1, 7, 9), (box.Id, box.Position.X, box.Progress));
    }

    /// <summary>
    /// 77 35 94 00 is 2,000,000,000, claimed by an array (DD), a byte string (C6) or a map (DF)
    /// with hardly anything behind it. The refusal has to come before memory is set aside for the
    /// claimed size.
    /// </summary>
    [Theory]
    [InlineData("DD 77 35 94 00 01")] // the record itself
    [InlineData("95 01 04 DD 77 35 94 00 93 01 01 01 01 01 01")] // its list
    [InlineData("95 01 04 C0 92 01 02 C6 77 35 94 00")] // bytes for a number
    [InlineData("96 01 04 C0 92 01 02 03 DF 77 35 94 00")] // a surplus map
    public void A_packet_that_claims_two_billion_entries_is_refused_at_once(string hex)
    {
        var packet = Bytes(hex);
        // The first refusal is a warm-up that pays one-time costs such as type initialisation, so
        // that the second can be measured alone.
        Assert.ThrowsAny<MessagePackSerializationException>(() => Compact.FromCompact<DropBox>(packet));
        var before = GC.GetAllocatedBytesForCurrentThread();
        Assert.ThrowsAny<MessagePackSerializationException>(() => Compact.FromCompact<DropBox>(packet));
        // The allowance covers the exception and its stack trace, but is far below even one byte
        // for each claimed entry.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 100_000);
    }

    /// <summary>
    /// Each row departs in one place from the valid 95 01 04 C0 92 01 02 03. CD 01 00 is 256, which
    /// must not wrap round to 0 when it is read as a DropBoxType. C0 is fine for the list of items
    /// but not for Position, which is a struct and cannot be null.
    /// </summary>
    [Theory]
    [InlineData("95 A1 31 04 C0 92 01 02 03")] // text for a number
    [InlineData("95 01 04 C0 C0 03")] // nothing for a place
    [InlineData("95 01 CD 01 00 C0 92 01 02 03")] // more than a byte holds
    [InlineData("85 01 04 C0 92 01 02 03")] // a map
    public void A_value_of_the_wrong_kind_is_refused(string hex) =>
        Assert.ThrowsAny<MessagePackSerializationException>(() => Compact.FromCompact<DropBox>(Bytes(hex)));

    [Fact]
    public void An_input_travels_in_the_envelope_of_its_sender()
    {
        // Packed in two layers: the position becomes 92 01 02, Identity holds it as a byte string
        // (C4 03) beside sender 3 and code 2, and Pack puts code 1 in front. The inner bytes carry
        // no type, so the reader has to choose one for GetBytesAs, with the inner code as its
        // guide.
        var packet = Codes.Pack(Codes.Identity, Compact.AsCompact(Identity.New(3, Codes.Position, new Position2 { X = 1, Z = 2 })));
        Assert.Equal("01 93 03 02 C4 03 92 01 02".Replace(" ", ""), Convert.ToHexString(packet));

        var (code, payload) = Codes.Unpack(packet);
        Assert.Equal(Codes.Identity, code);
        Assert.Equal(2, Compact.FromCompact<Identity>(payload).GetBytesAs<Position2>().Z);
    }

    [Fact]
    public void A_packet_is_its_code_and_its_payload()
    {
        // A null payload adds nothing, not even a C0: the packet is the code byte alone.
        Assert.Equal([50], Codes.Pack(Codes.StopGameTrigger, null));
        Assert.Equal((99, 0), (Codes.Unpack([99]).Code, Codes.Unpack([99]).Payload.Length));
        // Null reads as code 0 with an empty payload, whereas an empty array has no code byte to
        // read and throws.
        Assert.Equal((0, 0), (Codes.Unpack(null).Code, Codes.Unpack(null).Payload.Length));
        Assert.ThrowsAny<Exception>(() => Codes.Unpack([]));
    }

    /// <summary>
    /// Convert.FromHexString does not accept spaces, so those that keep the rows readable are taken
    /// out first.
    /// </summary>
    static byte[] Bytes(string hex) => Convert.FromHexString(hex.Replace(" ", ""));
}
