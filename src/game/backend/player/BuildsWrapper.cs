/*
 * Wraps the building list that GetBuildsRequest receives as its reply.
 */
using Newtonsoft.Json;

namespace Game.Backend;

public class BuildsWrapper
{
    [JsonProperty("builds")] public List<BuildDef>? Builds;
}
