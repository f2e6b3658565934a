using Game.Battle.Core;
using LocalBackend.Store;

namespace LocalBackend;

sealed partial class Accounting
{
    public int EntryFeeOf(MatchMode mode) => mode switch
    {
        MatchMode.Arena => definitions.Common.ArenaRatePass,
        MatchMode.Duel => definitions.Common.DuelRatePass,
        _ => 0,
    };

    /// <summary>
    /// Takes the entry fee, once, when the player's match has begun. A match that could not start costs nothing, and neither does one whose
    /// definition got lost on its way.
    /// </summary>
    public void Begin(SavedPlayer saved, string? matchId)
    {
        if (saved.Match is not { HasBegun: false } match || match.Id != matchId) return;
        match.HasBegun = true;
        saved.Player.Hard = Math.Max(0, saved.Player.Hard - EntryFeeOf(match.Mode));
    }
}
