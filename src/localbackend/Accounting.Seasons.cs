using Game.ShopModels;
using LocalBackend.Seasons;
using LocalBackend.Store;

namespace LocalBackend;

sealed partial class Accounting
{
    public SeasonPass SeasonOf(SavedPlayer saved) => new(definitions, this, saved);

    /// <summary>The elite pass of the player's season, as the shop sells it.</summary>
    public PassDef ElitePassOf(SavedPlayer saved)
    {
        var season = SeasonOf(saved);
        return new() { Id = $"pass-elite-{season.Position + 1}", SeasonId = season.Id, PassId = season.PassId(isElite: true) };
    }

    /// <summary>Gives the player the elite pass of his season. It has been paid, so this never refuses.</summary>
    public void GrantElitePass(SavedPlayer saved) => saved.Season.IsElite = true;
}
