using MessagePack;

namespace Game.Battle.Core;

/// <summary>Records as the battle's packets hold them: arrays without names, every number as short as it can be.</summary>
public static class Compact
{
    static Compact() => MessagePackSerializerSetup.Setup();

    public static byte[] AsCompact<T>(T value) => MessagePackSerializer.Serialize(value);

    /// <summary>Bytes that are no such record are an error; nothing half read comes out.</summary>
    public static T FromCompact<T>(byte[] bytes) => MessagePackSerializer.Deserialize<T>(bytes);
}
