namespace Game.Backend;

/// <summary>A player; without an id, the one who asks.</summary>
[Path("/player/{id}"), Emits(typeof(Meta.AuthResult))]
public class GetPlayerRequest(string? id = null) : GetHttpRequest
{
    public override bool Authorized => true;
    public override Dictionary<string, string?> PathVariables => new() { ["id"] = id };
}

/// <summary>Something that the player changes about himself.</summary>
public abstract class PutPlayerPropertyRequest(byte[] payload) : PayloadHttpRequest(payload)
{
    public override string Method => Methods.Put;
    public override bool Authorized => true;
    public override string MimeType => MimeTypes.Json;
}

[Path("/player"), Emits(typeof(Meta.AuthResult))]
public class PutPlayerRequest(PlayerProps props) : PutPlayerPropertyRequest(Json.AsJson(props));

[Path("/player/nickname"), Emits(typeof(Meta.AuthResult))]
public class PutNameRequest(NameWrapper name) : PutPlayerPropertyRequest(Json.AsJson(name));

[Path("/player/choosed_bullet"), Emits(typeof(Meta.AuthResult))]
public class PutChoosedBulletRequest(ColoredBulletWrapper bullet) : PutPlayerPropertyRequest(Json.AsJson(bullet));

[Path("/player/choosed_abilities"), Emits(typeof(Meta.AuthResult))]
public class PutSuperAbilityRequest(SuperAbilityWrapper abilities) : PutPlayerPropertyRequest(Json.AsJson(abilities));
