using Game.Backend;

namespace LocalBackend;

/// <summary>Aborts a request with a status and an error name that the client knows. The transaction is rolled back.</summary>
sealed class Refusal(int status, string name, string message = "") : Exception(message)
{
    const string AnyType = "error";

    public int Status => status;
    public string Name => name;

    /// <summary>Tells refusals of one name apart, where the client explains them differently.</summary>
    public string Type { get; private init; } = AnyType;

    /// <summary>The token is none of ours.</summary>
    public static Refusal UnknownToken() => new(401, "JsonWebTokenError", "invalid token");

    /// <summary>The token is ours, but its player is gone.</summary>
    public static Refusal LostPlayer() => new(401, "ConsistencyError", "player not found");

    /// <summary>The request came from a web page, not from the game.</summary>
    public static Refusal Foreign() => new(403, "OriginError", "not a client of this backend");

    /// <summary>The data folder cannot be read or written.</summary>
    public static Refusal Storage(string what) => new(507, HttpErrorMessage.StorageError, what);

    public static Refusal NewerSave() => new(409, HttpErrorMessage.VersionError, "a newer version of the game saved this player");

    public static Refusal Malformed(string what) => new(400, "ValidationError", what);

    public static Refusal NotFound(string what) => new(404, "NotFoundError", what);

    /// <summary>Right call, wrong moment.</summary>
    public static Refusal WrongState(string what, string type = AnyType) => new(409, "StateError", what) { Type = type };

    public static Refusal BadReceipt(string why) => new(403, "ReceiptError", why);

    public static Refusal NotEnough(string what) => new(402, "BalanceError", "not enough " + what);
}
