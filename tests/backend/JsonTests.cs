/*
 * Checks the JSON rules of Json with a small record: what is written, what reading does to values
 * set by the constructor, and which input gives null or an exception.
 */
using System.Text;
using Game.Backend;
using Newtonsoft.Json;

namespace Tests.Backend;

public class JsonTests
{
    sealed class Record
    {
        Record() { }

        public Record(string? text) => Text = text;

        [JsonProperty("text")] public string? Text;
        [JsonProperty("list")] public List<int> List = [1, 2];
        [JsonProperty("rarity")] public RarityToken Rarity = RarityToken.Rare;
    }

    [Fact]
    public void Records_leave_out_what_is_null_and_replace_what_they_were_made_with()
    {
        Assert.Equal("""{"list":[1,2],"rarity":4}""", Json.AsJsonString(new Record(null)));
        // The list must become [7], not [1,2,7], and text that contains a date must stay the same
        // text instead of being parsed.
        var read = Json.FromJson<Record>("""{"list":[7],"text":"Zoë's 2026-05-04T12:00:00Z"}""")!;
        Assert.Equal([7], read.List);
        Assert.Equal("Zoë's 2026-05-04T12:00:00Z", read.Text);
        Assert.Equal("""{"text":"Zoë's 2026-05-04T12:00:00Z","list":[7],"rarity":4}""", Encoding.UTF8.GetString(Json.AsJson(read)));
    }

    [Fact]
    public void No_text_is_nothing_and_broken_text_an_error()
    {
        Assert.Null(Json.FromJson<Record>([]));
        Assert.Null(Json.FromJson<Record>("null"));
        Assert.ThrowsAny<JsonException>(() => Json.FromJson<Record>("<html>"));
        // Well-formed JSON of the wrong shape, an array for an object, fails as well.
        Assert.ThrowsAny<JsonException>(() => Json.FromJson<Record>("[1]"));
    }
}
