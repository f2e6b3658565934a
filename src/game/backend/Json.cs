using System.Text;
using Newtonsoft.Json;

namespace Game.Backend;

/// <summary>JSON serialisation with the one set of settings used for requests, stored values and connection keys.</summary>
public static class Json
{
    public static readonly JsonSerializerSettings DefaultSettings = new()
    {
        NullValueHandling = NullValueHandling.Ignore,
        // What a constructor put into a list is a default, not a beginning.
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        ConstructorHandling = ConstructorHandling.AllowNonPublicDefaultConstructor,
    };

    public static byte[] AsJson<T>(T value) => Encoding.UTF8.GetBytes(AsJsonStringUnsafe(value));

    public static string AsJsonString<T>(T value) => AsJsonStringUnsafe(value);

    public static string AsJsonStringUnsafe(object? value, Formatting formatting = Formatting.None) =>
        JsonConvert.SerializeObject(value, formatting, DefaultSettings);

    /// <summary>Returns the default value for an empty body.</summary>
    public static T? FromJson<T>(byte[]? bytes) => FromJson<T>(bytes == null ? "" : Encoding.UTF8.GetString(bytes));

    public static T? FromJson<T>(string text) =>
        JsonConvert.DeserializeObject(text, typeof(T), DefaultSettings) is T value ? value : default;

    /// <summary>Returns null for malformed JSON. Use it for untrusted text.</summary>
    public static T? TryFromJson<T>(string text) where T : class
    {
        try { return FromJson<T>(text); }
        catch (JsonException) { return null; }
    }
}
