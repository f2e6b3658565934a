/*
 * Renders the end-of-match screen from one made-up PlayerGameResult. The property initializer
 * describes a win, the constructors of some derived pages overwrite the values that differ, and
 * Build adds the weapon. Play hands the result to the layout, so a derived page has to prepare
 * what the layout should find before it calls base.Play.
 */
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Server;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>The end-of-match screen of a winner; the derived pages show the other ways in which a match ends.</summary>
public class WinnerPage : HudViewPage
{
    public override string About => "the end of a classic match that was won";

    public override double SecondsBeforeScreenshot => 11;

    public EndGameLayout EndGame { get; private set; } = null!;

    public PlayerGameResult Result { get; } = new()
    {
        Place = 1, TeamPlace = 1, PlayerKillsCount = 7, PlayerDeathsCount = 3, RedTeamKillsCount = 31, BlueTeamKillsCount = 24,
        Soft = 31, SeasonPoints = 25, Exp = 47, Honor = 10, Rating = 18, RatingResult = 1260, PreviewPlayerIdentity = 1,
    };

    protected override Component[] Build(Scene scene)
    {
        Result.PreviewPlayerWeaponDefIndex = GunIndex(9);
        return [EndGame = EndGameView.Build()];
    }

    protected override Task Play(Component page)
    {
        EndGame.Render(Result);
        return Task.CompletedTask;
    }
}

public sealed class LoserPage : WinnerPage
{
    /// <summary>
    /// The base initializer has already run, so values not named here, such as Exp = 47, stay as
    /// the winner has them.
    /// </summary>
    public LoserPage()
    {
        Mode = MatchMode.Arena;
        Result.Place = 4;
        Result.PlayerKillsCount = 0;
        Result.PreviewPlayerIdentity = 4;
        Result.Hard = 2;
        Result.Soft = 3;
        Result.OlympiadPoints = -4;
        Result.OlympiadResult = 86;
    }

    public override string About => "the end of an arena match that was lost, with the killer's card";

    protected override Task Play(Component page)
    {
        // The killer is found twice by the same identity: health and armor go to the world's
        // player, the subscription to the hive's. The identity must belong to a player of the
        // match.
        var killer = HiveMemory.World.GetPlayer(Result.PreviewPlayerIdentity)!;
        killer.Health = 420;
        killer.Armor = 300;
        Hive.GetPlayer(killer.Identity)!.BoosterSubscription = new();
        return base.Play(page);
    }
}

public sealed class ZoneVictimPage : WinnerPage
{
    public ZoneVictimPage()
    {
        Result.Place = 9;
        Result.PlayerKillsCount = 2;
        Result.PreviewPlayerIdentity = 0;
    }

    public override string About => "the end of a match that was lost to the zone";

    protected override Task Play(Component page)
    {
        // Has to come before base.Play, because that renders the result at once.
        EndGame.KillerIdentity = KillerId.Zone;
        return base.Play(page);
    }
}

public class TeamWinnerPage : WinnerPage
{
    public TeamWinnerPage() => Mode = MatchMode.DeathMatch;

    public override string About => "the end of a death match that was won";

    public override double SecondsBeforeScreenshot => 15;

    /// <summary>
    /// Makes Open add a field instead of the bare render world, unless the page is idle.
    /// </summary>
    protected override bool ShowsField => true;
}

public sealed class TeamBannerPage : TeamWinnerPage
{
    public override string About => "the banner with which a death match begins";

    /// <summary>
    /// Playback is the same as in the base page; only the earlier moment, 1.5 seconds instead of
    /// 15, catches the banner.
    /// </summary>
    public override double SecondsBeforeScreenshot => 1.5;
}

public sealed class BonusPage : WinnerPage
{
    public override string About => "the bonus for watching an advert after a match";

    public override double SecondsBeforeScreenshot => 1;

    protected override Task Play(Component page)
    {
        // EndGame.Render is not called here, so the view and its backdrop are switched on by hand.
        EndGame.View.Active = EndGame.Backdrop.Active = true;
        EndGame.BonusBehaviour.Initialize(Result);
        return Task.CompletedTask;
    }
}
