using Game.Battle.Core;

namespace Game.Battle.Server;

/// <summary>Decodes a client's input packets and dispatches them as engine actions.</summary>
public sealed class EngineRouter(Engine engine)
{
    /// <param name="packet">A malformed packet throws; the caller logs it.</param>
    /// <param name="sender">The player who owns the connection. An input in another player's name is dropped.</param>
    public void Route(byte[] packet, byte sender)
    {
        var (code, body) = Codes.Unpack(packet);
        if (code != Codes.Identity) return;
        var envelope = Compact.FromCompact<Identity>(body);
        if (envelope.Who == sender) engine.Dispatch(ToAction(envelope));
    }

    internal static Core.Action? ToAction(Identity envelope)
    {
        var who = envelope.Who;
        switch (envelope.PayloadType)
        {
            case Codes.Position: return new PositionAction(who, envelope.GetBytesAs<Position2>());
            case Codes.Orientation: return new OrientationAction(who, envelope.GetBytesAs<Orientation>());
            case Codes.Take:
                var take = envelope.GetBytesAs<TakeInput>();
                return new TakeAction(who, take.ItemId, take.DropBoxId);
            case Codes.Equip: return new EquipAction(who, envelope.GetBytesAs<EquipInput>().ItemId);
            case Codes.Consume:
                var consume = envelope.GetBytesAs<ConsumeInput>();
                return new ConsumeAction(who, consume.ItemId, consume.State);
            case Codes.Trap:
                var trap = envelope.GetBytesAs<TrapInput>();
                return new TrapAction(who, trap.State, trap.ItemId, trap.Position);
            case Codes.Assemble:
                var craft = envelope.GetBytesAs<CraftInput>();
                return new AssembleAction(who, craft.State, craft.FormulaId);
            case Codes.Spray:
                var spray = envelope.GetBytesAs<SprayInput>();
                return new SprayDrawAction(who, spray.State, spray.Position);
            case Codes.Gun: return new GunAction(who, envelope.GetBytesAs<GunInput>());
            case Codes.Melee:
                envelope.GetBytesAs<MeleeInput>(); // only to reject a malformed payload
                return new MeleeAction(who);
            case Codes.Throw:
                var thrown = envelope.GetBytesAs<ThrowableInput>();
                return new ThrowAction(who, thrown.ItemId, thrown.Position, thrown.Delay);
            case Codes.SuperAbility:
                envelope.GetBytesAs<SuperAbilityInput>(); // likewise: the emitter in it is not trusted
                return new SuperAbilityApplyAction(who);
            default: return null;
        }
    }
}
