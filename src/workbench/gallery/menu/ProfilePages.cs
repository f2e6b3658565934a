/*
 * Opens the player's own profile and the card of another player, whose row is built from a stored
 * bot.
 */
using Game.Progression;
using GameEngine;
using LocalBackend.Store;

namespace Workbench.Gallery;

public sealed class ProfilePage : MenuPage
{
    public override string About => "the player's profile";

    /// <summary>
    /// Added to the sample's experience, which partly fills the bar.
    /// </summary>
    private protected override void Arrange(SavedPlayer saved) => saved.Player.Experience += 60;

    protected override void Show() => Menu.ProfileItem!.Open();
}

public sealed class PlayerCardPage : MenuPage
{
    public override string About => "the card of a hero of the last olympiad";

    protected override void Show()
    {
        // Looks at bot0 to bot19 and takes the highest level; of equals, the first wins.
        var hero = Enumerable.Range(0, 20).Select(number => Sandbox.Find($"bot{number}").Profile).MaxBy(player => player.Level)!;
        // Name, level and id are the bot's own, so the card can look him up; the counts are made
        // up.
        var row = new OlympiadPlayer(hero.PlayerId, hero.UserName, hero.Level) { PlaysCount = 19, WinsCount = 8 };
        Menu.PlayerInfo!.ShowOlympiadPlayerStats(row).Forget();
    }
}
