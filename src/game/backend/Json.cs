using System.Text;
using Newtonsoft.Json;

namespace Game.Backend;

/// <summary>The one way in which records become JSON and come back: on the wire, on the device and in connection keys.</summary>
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

    /// <summary>Nothing for no bytes at all, as replies without a body have.</summary>
    public static T? FromJson<T>(byte[]? bytes) => FromJson<T>(bytes == null ? "" : Encoding.UTF8.GetString(bytes));

    public static T? FromJson<T>(string text) =>
        JsonConvert.DeserializeObject(text, typeof(T), DefaultSettings) is T value ? value : default;

    /// <summary>Nothing also for what is no such record: for texts that strangers wrote.</summary>
    public static T? TryFromJson<T>(string text) where T : class
    {
        try { return FromJson<T>(text); }
        catch (JsonException) { return null; }
    }
}
