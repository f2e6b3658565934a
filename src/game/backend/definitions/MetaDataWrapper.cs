/*
 * Maps a JSON object that holds the settings under config.data and their checksum under
 * config.checksum; the outer properties read through Meta and give null when config is missing.
 */
using Newtonsoft.Json;

namespace Game.Backend;

/// <summary>The meta settings with the backend's checksum of them.</summary>
public class MetaDataWrapper
{
    [JsonProperty("config")] public MetaDataImpl? Meta;

    [JsonIgnore] public Settings.MetaSettings? MetaSettings => Meta?.MetaSettings;
    [JsonIgnore] public string? Hash => Meta?.Hash;

    public class MetaDataImpl
    {
        [JsonProperty("data")] public Settings.MetaSettings? MetaSettings;
        [JsonProperty("checksum")] public string? Hash;
    }
}
