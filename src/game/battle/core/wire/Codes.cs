namespace Game.Battle.Core;

/// <summary>
/// The first byte of every packet. A client's inputs are all sent as <see cref="Identity"/>, with their own code inside the
/// envelope. Code 2 therefore means a start position in an input, and a picked up item in a packet from the server.
/// </summary>
public static class Codes
{
    public const byte Identity = 1;

    public const byte Position = 2;
    public const byte Orientation = 3;
    public const byte Take = 4;
    public const byte Equip = 5;
    public const byte Consume = 6;
    public const byte Trap = 7;
    public const byte Assemble = 8;
    public const byte Spray = 9;
    public const byte Gun = 10;
    public const byte Melee = 11;
    public const byte Throw = 12;
    public const byte SuperAbility = 13;

    public const byte TakeTrigger = 2;
    public const byte StartGameTrigger = 30;
    public const byte EndTrigger = 31;
    public const byte ZoneStageTrigger = 32;
    public const byte ZoneDamageTrigger = 33;
    public const byte DeathTrigger = 34;
    public const byte ThrowTrigger = 35;
    public const byte ExplodeTrigger = 36;
    public const byte ConsumeTrigger = 37;
    public const byte AssembleTrigger = 38;
    public const byte ShotTrigger = 39;
    public const byte ShootStateTrigger = 40;
    public const byte MeleeTrigger = 41;
    public const byte TrapTrigger = 43;
    public const byte ZombieDamageTrigger = 44;
    public const byte KillTrigger = 45;
    public const byte ZombieKillTrigger = 46;
    public const byte SuperAbilityStateTrigger = 47;
    public const byte SuperAbilityPointsTrigger = 48;
    public const byte DamageOverTimeTrigger = 49;
    public const byte StopGameTrigger = 50;
    public const byte MapEntityStateTrigger = 51;
    public const byte DropBoxStateTrigger = 52;
    public const byte SprayTrigger = 53;
    public const byte RestorePlayerTrigger = 54;
    public const byte StaticWorld = 98;
    public const byte DynamicWorld = 99;

    public static byte[] Pack(byte code, byte[]? rawBytes)
    {
        var packet = new byte[(rawBytes?.Length ?? 0) + 1];
        packet[0] = code;
        rawBytes?.CopyTo(packet, 1);
        return packet;
    }

    /// <summary>Throws for an empty packet.</summary>
    public static (byte Code, byte[] Payload) Unpack(byte[]? rawPacket) =>
        rawPacket == null ? ((byte)0, []) : (rawPacket[0], rawPacket[1..]);
}
