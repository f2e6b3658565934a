using MessagePack;

namespace Game.Battle.Core;

/// <summary>Records as the battle's packets hold them: arrays without names, every number as short as it can be.</summary>
public static class Compact
{
    static Compact() => MessagePackSerializerSetup.Setup();

    public static byte[] AsCompact<T>(T value) => MessagePackSerializer.Serialize(value);

    /// <summary>Decodes a record. Throws for bytes that are not one, also for nil.</summary>
    public static T FromCompact<T>(byte[] bytes) =>
        MessagePackSerializer.Deserialize<T>(bytes) ?? throw new InvalidDataException($"A packet holds nil in place of {typeof(T).Name}.");
}
