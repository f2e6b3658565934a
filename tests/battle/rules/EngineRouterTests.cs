/*
 * Checks how received bytes become actions for the rules. ToAction turns the player, the input
 * code and the payload into one action, and Route unpacks a whole packet from a connection and
 * applies it. Inputs pairs packed payloads with the action each must equal. The other tests send
 * whole packets through Route and feed broken bytes to both methods.
 */
using Game.Battle.Core;
using Game.Battle.Server;
using Action = Game.Battle.Core.Action;

namespace Tests.Battle.Rules;

public class EngineRouterTests : RulesTest
{
    /// <summary>
    /// The player in each expected action is the 2 of the envelope, as no payload names one. The
    /// slot of Equip and the number of SuperAbility are read but do not reach the action. A code
    /// without a meaning here, 14, gives null and not an error.
    /// </summary>
    public static TheoryData<byte, byte[], Action?> Inputs => new()
    {
        { Codes.Position, Compact.AsCompact(new Position2(1, 2)), new PositionAction(2, new(1, 2)) },
        { Codes.Take, Compact.AsCompact(new TakeInput(3, 4)), new TakeAction(2, 3, 4) },
        { Codes.Equip, Compact.AsCompact(new EquipInput(5, DollSlotType.Gun2)), new EquipAction(2, 5) },
        { Codes.Consume, Compact.AsCompact(new ConsumeInput(6, ProgressState.Cancel)), new ConsumeAction(2, 6, ProgressState.Cancel) },
        { Codes.Trap, Compact.AsCompact(new TrapInput(7, ProgressState.Start, new(8, 9))),
            new TrapAction(2, ProgressState.Start, 7, new(8, 9)) },
        { Codes.Assemble, Compact.AsCompact(new CraftInput(ProgressState.Start, "1001")),
            new AssembleAction(2, ProgressState.Start, "1001") },
        { Codes.Spray, Compact.AsCompact(new SprayInput(ProgressState.Start, new(1, 1))),
            new SprayDrawAction(2, ProgressState.Start, new(1, 1)) },
        { Codes.Gun, Compact.AsCompact(new GunInput(GunInput.State.AutoFire)), new GunAction(2, new(GunInput.State.AutoFire)) },
        { Codes.Melee, Compact.AsCompact(new MeleeInput()), new MeleeAction(2) },
        { Codes.Throw, Compact.AsCompact(new ThrowableInput(10, new(3, 4), 50000)), new ThrowAction(2, 10, new(3, 4), 50000) },
        { Codes.SuperAbility, Compact.AsCompact(new SuperAbilityInput(99)), new SuperAbilityApplyAction(2) },
        { 14, [], null },
    };

    [Theory]
    [MemberData(nameof(Inputs))]
    public void Every_input_asks_for_one_thing(byte kind, byte[] payload, Action? expected) =>
        Assert.Equal(expected, EngineRouter.ToAction(new(2, kind, payload)));

    // The sender of the envelope, the player of the connection, the packet's code, and whether the player moves.
    [Theory]
    [InlineData(2, 2, Codes.Identity, true)]
    [InlineData(2, 3, Codes.Identity, false)]
    [InlineData(2, 2, Codes.DynamicWorld, false)]
    public void A_player_moves_nobody_but_himself(byte who, byte sender, byte code, bool moves)
    {
        Begin();
        var pose = new Orientation(new(7, 0, 8), new(90), Orientation.State.Move);
        // There are two layers: the outer code says what the packet is, and the identity inside
        // names a player and the kind of input. Only when that player is the connection's own and
        // the outer code is Identity does the pose arrive. A refusal is silent.
        new EngineRouter(Rules).Route(Codes.Pack(code, Compact.AsCompact(Identity.New(who, Codes.Orientation, pose))), sender);
        Assert.Equal(moves, Player(2).Orientation.Position3 == pose.Position3 && Player(2).Orientation.IsMove);
    }

    [Fact]
    public void Bytes_that_are_no_packet_are_an_error()
    {
        Begin();
        var router = new EngineRouter(Rules);
        // 0x93 announces an array of three, but only one element follows.
        Assert.ThrowsAny<Exception>(() => router.Route([Codes.Identity, 0x93, 2], 2));
        // In MessagePack 0xC0 is null, and 0xA1 announces a text of one byte, which is missing
        // here.
        const byte nil = 0xC0, cutText = 0xA1;
        Assert.Throws<InvalidDataException>(() => router.Route([Codes.Identity, nil], 2));
        (byte, byte)[] inputs = [(Codes.Take, cutText), (Codes.Melee, cutText), (Codes.SuperAbility, cutText), (Codes.Orientation, nil)];
        // Melee and SuperAbility take nothing from the payload into their actions, yet they still
        // read it, so broken bytes fail there too.
        foreach (var (kind, payload) in inputs)
            Assert.ThrowsAny<Exception>(() => EngineRouter.ToAction(new(2, kind, [payload])));
    }
}
