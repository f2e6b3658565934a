using MessagePack;
using MessagePack.Formatters;
using MessagePack.Resolvers;

namespace Game.Battle.Core;

public static class MessagePackSerializerSetup
{
    static bool serializerRegistered;

    /// <summary>Registers the battle's formatters as the default. Calling it again has no effect.</summary>
    public static void Setup()
    {
        if (serializerRegistered) return;
        MessagePackSerializer.DefaultOptions = MessagePackSerializerOptions.Standard.WithResolver(new WireResolver());
        serializerRegistered = true;
    }

    /// <summary>
    /// The generated formatters of the records, then the library's built-in ones. Neither uses reflection at run
    /// time.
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
