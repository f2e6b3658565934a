namespace Game.Backend;

/// <summary>Fetches a player by id, or the signed-in player when there is no id.</summary>
[Path("/player/{id}"), Emits(typeof(Meta.AuthResult))]
public class GetPlayerRequest(string? id = null) : GetHttpRequest
{
    public override bool Authorized => true;
    public override Dictionary<string, string?> PathVariables => new() { ["id"] = id };
}

/// <summary>The base of requests that change one of the player's own properties.</summary>
public abstract class PutPlayerPropertyRequest(byte[] payload) : PayloadHttpRequest(payload)
{
    public override string Method => Methods.Put;
    public override bool Authorized => true;
    public override string MimeType => MimeTypes.Json;
}

[Path("/player"), Emits(typeof(Meta.AuthResult))]
public class PutPlayerRequest(PlayerProps props) : PutPlayerPropertyRequest(Json.AsJson(props))
{
    /// <summary>It repeats what the player has chosen, and is also sent without a click.</summary>
    public override bool CountsEachTime => false;
}

[Path("/player/nickname"), Emits(typeof(Meta.AuthResult))]
public class PutNameRequest(NameWrapper name) : PutPlayerPropertyRequest(Json.AsJson(name));

[Path("/player/choosed_bullet"), Emits(typeof(Meta.AuthResult))]
public class PutChoosedBulletRequest(ColoredBulletWrapper bullet) : PutPlayerPropertyRequest(Json.AsJson(bullet));

[Path("/player/choosed_abilities"), Emits(typeof(Meta.AuthResult))]
public class PutSuperAbilityRequest(SuperAbilityWrapper abilities) : PutPlayerPropertyRequest(Json.AsJson(abilities));
