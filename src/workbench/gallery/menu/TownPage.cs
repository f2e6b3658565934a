/*
 * Shows the hub town as it looks after a long absence, by setting back the stored start times
 * before the menu loads.
 */
using Game.Backend;
using Game.Storage;
using LocalBackend.Store;

namespace Workbench.Gallery;

public sealed class TownPage : MenuPage
{
    public override string About => "the hub town after a night: a bubble above every building, and room for three cobs";

    public override double SecondsBeforeScreenshot => 3.5;

    private protected override void Arrange(SavedPlayer saved)
    {
        saved.Player.Corn = 17;
        // Thirteen hours are 46,800,000 milliseconds, taken from each building's start.
        foreach (var id in saved.ProducingSince.Keys) saved.ProducingSince[id] -= (long)TimeSpan.FromHours(13).TotalMilliseconds;
    }

    protected override void BeforeMenu() => PrefsStorage.Instance.Rewards.NextAvailableSkill = 8;

    /// <summary>
    /// Cards come with the loaded player, so one can be marked as new only now.
    /// </summary>
    protected override void Show() => MetaManager.Instance.MetaPlayer.Cards!.First(card => !card.IsUsing).IsNew = true;
}
