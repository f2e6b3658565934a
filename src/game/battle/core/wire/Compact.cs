using MessagePack;

namespace Game.Battle.Core;

/// <summary>Serializes records for the battle's packets as arrays without names, with numbers in their shortest form.</summary>
public static class Compact
{
    static Compact() => MessagePackSerializerSetup.Setup();

    public static byte[] AsCompact<T>(T value) => MessagePackSerializer.Serialize(value);

    /// <summary>Deserializes a record. Throws for invalid data, including nil.</summary>
    public static T FromCompact<T>(byte[] bytes) =>
        MessagePackSerializer.Deserialize<T>(bytes) ?? throw new InvalidDataException($"A packet holds nil in place of {typeof(T).Name}.");
}
