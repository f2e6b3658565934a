using MessagePack;

namespace Game.Battle.Core;

/// <summary>The envelope of every input: the sender, the input's code and its data.</summary>
[MessagePackObject]
public sealed class Identity
{
    [Key(0)] public byte Who { get; }

    /// <summary>A code from <see cref="Codes.Position"/> to <see cref="Codes.SuperAbility"/>.</summary>
    [Key(1)] public byte PayloadType { get; }
    [Key(2)] public byte[] PayloadBytes { get; } = [];

    public Identity() { }

    [SerializationConstructor]
    public Identity(byte who, byte payloadType, byte[] payloadBytes)
    {
        Who = who;
        PayloadType = payloadType;
        PayloadBytes = payloadBytes;
    }

    public static Identity New<T>(byte who, byte payloadType, T input) => new(who, payloadType, Compact.AsCompact(input));

    public T GetBytesAs<T>() => Compact.FromCompact<T>(PayloadBytes);
}
