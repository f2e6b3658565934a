using MessagePack;
using MessagePack.Formatters;
using MessagePack.Resolvers;

namespace Game.Battle.Core;

public static class MessagePackSerializerSetup
{
    static bool serializerRegistered;

    /// <summary>Makes the battle's formatters the serializer's own. Once is enough.</summary>
    public static void Setup()
    {
        if (serializerRegistered) return;
        MessagePackSerializer.DefaultOptions = MessagePackSerializerOptions.Standard.WithResolver(new WireResolver());
        serializerRegistered = true;
    }

    /// <summary>
    /// The formatters that were generated for the records, then the plain ones of the library: none looks at a type while the game
    /// runs.
    /// </summary>
    sealed class WireResolver : IFormatterResolver
    {
        public IMessagePackFormatter<T>? GetFormatter<T>() => Found<T>.Formatter;

        static class Found<T>
        {
            public static readonly IMessagePackFormatter<T>? Formatter =
                GeneratedMessagePackResolver.Instance.GetFormatter<T>() ?? BuiltinResolver.Instance.GetFormatter<T>();
        }
    }
}
