using Game.Backend;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Store;

/// <summary>
/// A <see cref="SavedPlayer"/> as JSON. Its version is the number of steps applied; to rename, retype or remove a stored
/// member, append a step. Reading is strict, so a forgotten step fails instead of dropping the value.
/// </summary>
static class SaveFormat
{
    const string VersionName = "version";

    static readonly Action<JObject>[] steps =
    [
        // The first records used the fields' own names.
        static record => Rename(record,
            ("Player", "player"), ("Consumables", "consumables"), ("ChestsReadyAt", "chests_ready_at"),
            ("ChestForAdvert", "chest_for_advert"), ("ProducingSince", "producing_since"), ("SeasonPoints", "season_points")),
        // A season's level took 210 points, and takes 400 since matches bring more of them.
        static record => record["season_points"] = (int?)record["season_points"] * 400 / 210,
    ];

    static readonly JsonSerializer strict =
        JsonSerializer.Create(new(Json.DefaultSettings) { MissingMemberHandling = MissingMemberHandling.Error });

    public static string Write(SavedPlayer saved)
    {
        var record = JObject.FromObject(saved, strict);
        record[VersionName] = steps.Length;
        return record.ToString(Formatting.None);
    }

    /// <exception cref="Refusal">This version of the game cannot read the record whole, so it must not overwrite it.</exception>
    public static SavedPlayer Read(string json)
    {
        try
        {
            // A nickname that looks like a date must stay the text that it is.
            using var reader = new JsonTextReader(new StringReader(json)) { DateParseHandling = DateParseHandling.None };
            var record = JObject.Load(reader);
            var version = (int?)record[VersionName] ?? 0;
            if (version > steps.Length) throw Refusal.NewerSave();
            foreach (var step in steps[version..]) step(record);
            record.Remove(VersionName);
            return record.ToObject<SavedPlayer>(strict)!;
        }
        catch (JsonException e)
        {
            throw Refusal.Storage($"the saved player cannot be read: {e.Message}");
        }
    }

    static void Rename(JObject record, params (string Old, string New)[] names)
    {
        foreach (var (old, name) in names) record.Property(old)?.Replace(new JProperty(name, record[old]));
    }
}
