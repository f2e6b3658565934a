using Game.Backend;

namespace Game.Loadout;

/// <summary>Creates the weapon of a basic card, or raises any other card by one level.</summary>
[Path("/player/card/{id}/upgrade"), Emits(typeof(Meta.AuthResult))]
public class GetUpdateRequest(string cardId) : GetCommandRequest
{
    public override bool Authorized => true;
    public override Dictionary<string, string?> PathVariables => new() { ["id"] = cardId };
}
