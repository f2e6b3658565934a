/*
 * Gives storage classes typed reads and writes over a key-value store of ints, floats and strings.
 * Get picks the conversion by the requested type and Set by the value's runtime type, so a key
 * must be read with the type it was written with. Records take a separate path through GetJson and
 * SetJson.
 */
using System.Globalization;
using Game.Backend;
using Newtonsoft.Json;
using Serilog;

namespace Game.Storage;

/// <summary>Converts typed values to and from the ints, floats and strings of <see cref="Preferences"/>.</summary>
public abstract class BaseStorage
{
    /// <summary>A value, or the default, given as text, while the key is absent.</summary>
    protected static T Get<T>(string? key, string absent)
    {
        // An empty key is an error here and in Set, while GetJson treats it as absent and SetJson
        // skips the write.
        if (string.IsNullOrEmpty(key)) throw new InvalidOperationException("can't find key attribute");
        return (T)GetImpl(typeof(T), key, absent);
    }

    protected static void Set<T>(string? key, T value)
    {
        if (string.IsNullOrEmpty(key)) throw new InvalidOperationException("can't find key attribute");
        SetImpl(key, value);
    }

    /// <summary>
    /// Has is asked first because a stored 0 must win over a default of true.
    /// </summary>
    protected static bool GetBool(string key, bool absent) => Preferences.Has(key) ? Preferences.GetInt(key) != 0 : absent;

    protected static void SetBool(string key, bool value) => Preferences.SetInt(key, value ? 1 : 0);

    /// <summary>
    /// Returns null when no record is stored. An unreadable one is moved to another key and counts as absent, or it would fail every
    /// start.
    /// </summary>
    protected static T? GetJson<T>(string? key) where T : class
    {
        var text = string.IsNullOrEmpty(key) ? "" : Preferences.GetText(key);
        if (text == "") return null;
        try
        {
            return Json.FromJson<T>(text);
        }
        catch (JsonException e)
        {
            Log.Warning(e, "The stored record {Key} is damaged", key);
            // The text is copied before the original is deleted, so a stop in between does not
            // lose it. A record "velk_offers" moves to "velk_offers.damaged", where later damage
            // replaces it.
            Preferences.SetText(key + ".damaged", text);
            Preferences.Delete(key!);
            return null;
        }
    }

    /// <summary>
    /// Null is serialized like any other value, whereas SetImpl deletes the key.
    /// </summary>
    protected static void SetJson<T>(string? key, T? value) where T : class
    {
        if (!string.IsNullOrEmpty(key)) Preferences.SetText(key, Json.AsJsonString(value));
    }

    static object GetImpl(Type type, string key, string absent)
    {
        // The default is parsed even when the key exists, so it must always be valid text for the
        // type.
        if (type == typeof(bool)) return GetBool(key, bool.Parse(absent));
        if (type == typeof(int)) return Preferences.GetInt(key, int.Parse(absent, CultureInfo.InvariantCulture));
        // A long is kept as text, matching the long case in SetImpl.
        if (type == typeof(long)) return long.Parse(Preferences.GetText(key, absent), CultureInfo.InvariantCulture);
        if (type == typeof(float)) return Preferences.GetFloat(key, float.Parse(absent, CultureInfo.InvariantCulture));
        if (type == typeof(string)) return Preferences.GetText(key, absent);
        throw new InvalidOperationException($"can't fetch type {type.Name}");
    }

    static void SetImpl(string key, object? value)
    {
        switch (value)
        {
            case int number: Preferences.SetInt(key, number); break;
            case long number: Preferences.SetText(key, number.ToString(CultureInfo.InvariantCulture)); break;
            case float number: Preferences.SetFloat(key, number); break;
            case string text: Preferences.SetText(key, text); break;
            case bool yes: SetBool(key, yes); break;
            case IJsonSerializable record: Preferences.SetText(key, Json.AsJsonStringUnsafe(record)); break;
            // After a null the key is absent again, and the next Get returns its default.
            case null: Preferences.Delete(key); break;
            default: throw new InvalidOperationException("can't persist type " + value.GetType().Name);
        }
    }
}
