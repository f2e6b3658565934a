using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using LiteNetLib;

namespace Game.Battle.Net;

// The player's inputs. Without a connection they are dropped, not queued.
public sealed partial class HiveWireBehaviour
{
    /// <summary>Sent unreliably at every logic step: the next pose supersedes a lost one.</summary>
    public void SendLocalPlayerOrientation()
    {
        if (RenderWorld.TryGetRenderPlayer(LocalIdentity, out var avatar))
            Send(LocalIdentity, Codes.Orientation, avatar.GetLocalPlayerOrientation(), DeliveryMethod.Unreliable);
    }

    /// <param name="point">The landing place that was picked on the map, in map units.</param>
    public void SendPosition(Vector2 point) => Send(LocalIdentity, Codes.Position, point.ToPosition2());

    /// <param name="dropBoxId">0 for an item that lies on the ground.</param>
    public void SendTake(int whatId, int dropBoxId) => Send(LocalIdentity, Codes.Take, new TakeInput(whatId, dropBoxId));

    public void SendEquip(byte whoIdentity, DollSlotType slotType, int whatId) =>
        Send(whoIdentity, Codes.Equip, new EquipInput(whatId, slotType));

    public void SendConsuming(ProgressState state, int itemId) => Send(LocalIdentity, Codes.Consume, new ConsumeInput(itemId, state));

    public void SendTrapMounting(ProgressState state, int itemId, Position2 position) =>
        Send(LocalIdentity, Codes.Trap, new TrapInput(itemId, state, position));

    /// <param name="formulaId">Null when cancelling.</param>
    public void SendCrafting(ProgressState state, string? formulaId) =>
        Send(LocalIdentity, Codes.Assemble, new CraftInput(state, formulaId!));

    public void SendSprayDrawMounting(byte emitter, ProgressState state, Position2 position) =>
        Send(emitter, Codes.Spray, new SprayInput(state, position));

    public void SendGunInput(GunInput input) => Send(LocalIdentity, Codes.Gun, input);

    public void SendMelee(byte whoIdentity, MeleeInput input) => Send(whoIdentity, Codes.Melee, input);

    /// <param name="delay">Until the explosion, in ms.</param>
    public void SendThrow(byte whoIdentity, int itemId, Position2 position, ushort delay) =>
        Send(whoIdentity, Codes.Throw, new ThrowableInput(itemId, position, delay));

    public void SendApplySuperAbility(byte emitter) => Send(emitter, Codes.SuperAbility, new SuperAbilityInput(emitter));

    void Send<T>(byte who, byte payloadType, T input, DeliveryMethod delivery = DeliveryMethod.ReliableOrdered)
    {
        if (serverPeerImpl == null) return;
        serverPeerImpl.Send(Codes.Pack(Codes.Identity, Compact.AsCompact(Identity.New(who, payloadType, input))), delivery);
        netClient?.Flush();
    }
}
