using Game.Backend;
using Serilog;

namespace Game.Menu;

/// <summary>Saves the player's preferences, loadout and outfit whenever its screen is hidden.</summary>
public sealed class SaveUserPreferencesBehaviour : PlayerPreferencesReflectorBehaviour
{
    protected override void Disabled() => Save().Forget();

    static async Task Save()
    {
        // The screen is gone, and the account may be too: there is nobody to offer a retry to.
        try { await Manager.Save(withCustomize: true); }
        catch (HttpException e) { Log.Warning("The preferences were not saved: {Reason:l}", e.Message); }
    }
}
