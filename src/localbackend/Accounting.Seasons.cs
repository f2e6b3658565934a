using Game.ShopModels;
using LocalBackend.Store;

namespace LocalBackend;

sealed partial class Accounting
{
    /// <summary>The elite pass of the player's season. Its id is "pass-elite-" and the season's position plus 1.</summary>
    public PassDef ElitePassOf(SavedPlayer saved) => new() { Id = "pass-elite-1" }; // PENDING (pass)

    /// <summary>Gives the player the elite pass of his season. It has been paid, so this never refuses.</summary>
    public void GrantElitePass(SavedPlayer saved) { } // PENDING (pass)
}
