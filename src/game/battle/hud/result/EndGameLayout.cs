/*
 * Runs the end of a match from the result to the way back to the menu. Render starts
 * RenderSequence, which takes its steps one after another through Attempt: a failed step is logged
 * and the next one runs, but a destroyed view ends the sequence. RenderControls comes last and
 * connects the buttons, whose clicks go through OnBattleResultClick to the bonus view or straight
 * to OpenMenuScene. The steps share the player's game count, which CountMatch must raise first,
 * and KillerIdentity, which must be set before the card is rendered.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Content;
using Game.Menu;
using Game.Shell;
using Game.Storage;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>
/// The end-of-match screen. It plays a fixed sequence: the team banner of a death match, an advert, the player's card, the result, the
/// rewards, the booster offer and the buttons. Both buttons lead to the advert bonus, and from there to the menu. Who earned nothing is
/// offered neither.
/// </summary>
public sealed class EndGameLayout : ViewBehaviour
{
    /// <summary>
    /// BannerMs includes the banner's own fade-in.
    /// </summary>
    const int AnalyticsDelayMs = 1000, BannerMs = 4000;
    const float FadeSeconds = 1;

    public required PlayerInfoResultLayout PlayerInfoResultLayout { get; init; }
    public required ResultBonusBehaviour BonusBehaviour { get; init; }
    public required ResultInfoLayout ResultInfoLayout { get; init; }
    public required RewardLayout RewardLayout { get; init; }
    public required BoosterLayout BoosterLayout { get; init; }
    public required DeathMatchPreviewResultLayout DeathMatchPreviewResultLayout { get; init; }
    public required DeathMatchInfoLayout DeathMatchInfoLayout { get; init; }
    public required Element Buttons { get; init; }
    public required PlateButton ExitButton { get; init; }
    public required PlateButton RestartButton { get; init; }

    /// <summary>Holds the card and the results; the bonus view takes its place.</summary>
    public required Element CoreLayoutsContainer { get; init; }

    /// <summary>Covers the battle, which may still go on.</summary>
    public required Element Backdrop { get; init; }

    /// <summary>Falls for a winner.</summary>
    public required Element Confetti { get; init; }

    /// <summary>Who or what killed the local player: the result names only players.</summary>
    public byte KillerIdentity { get; set; }

    static MetaPlayer Player => MetaManager.Instance.MetaPlayer;

    /// <summary>
    /// Needs a platform with adverts enabled and a player with neither booster nor purchases; a
    /// null player fails the pattern, so the lines after it can read the count. A delay of 0 turns
    /// adverts off and is tested before the modulo, which would otherwise divide by zero. With a
    /// delay of 3 and a start count of 5, adverts follow matches 6, 9 and 12.
    /// </summary>
    public static bool CanRenderInterstitial()
    {
        var remotes = Remotes.Instance;
        var isEnabled = RichPlatform.IsApple && remotes.AfterBattleAdsEnabledIOS
            || RichPlatform.IsAndroid && remotes.AfterBattleAdsEnabledAndroid;
        return isEnabled
            && Player is { HasSpeedBooster: false, HasAnyPurchases: false }
            && remotes.AfterBattleAdsDelay != 0
            && Player.GameCount % remotes.AfterBattleAdsDelay == 0
            && Player.GameCount >= remotes.AfterBattleStartGameCount;
    }

    public static void PlaySound(bool isWinner) => HiveAudio.Play(isWinner ? Sound.WinSoundV2 : Sound.LoseSound);

    /// <summary>
    /// RenderSequence ends this unseen layout before it activates the view.
    /// </summary>
    public void Prepare() => LayOutUnseen().Forget();

    /// <summary>Starts the sequence. Call it once for a match.</summary>
    public void Render(PlayerGameResult result) => RenderSequence(result).Forget();

    public async Task RenderInterstitial()
    {
        if (!CanRenderInterstitial()) return;
        try
        {
            await AdsWrapper.Instance.InterstitialAsync(AdUnitType.AfterBattleInterstitial);
            await Wait.Seconds(1);
        }
        catch (Exception)
        {
            // An advert that is missing or was closed early is no reason to hold up the result.
        }
    }

    async Task RenderSequence(PlayerGameResult result)
    {
        // A death match is won by the team's place, any other match by the player's own.
        var isWinner = (HiveMemory.IsDeathMatch ? result.TeamPlace : result.Place) == 1;
        EndLayOutUnseen();
        View.Active = true;
        // Must precede the advert and the buttons, which both read the game count: after the first
        // match it has to be 1.
        await Attempt(() => CountMatch(result));
        // Not awaited, so its delay does not hold up the screen.
        SendAnalytics(result).Forget();
        if (HiveMemory.IsDeathMatch) await Attempt(() => RenderBanner(result, isWinner));
        await Attempt(RenderInterstitial);
        await Attempt(() => RenderStage(isWinner));
        await Attempt(() => RenderPlayer(result));
        await Attempt(() => RenderInfo(result, isWinner));
        await Attempt(() => RewardLayout.Render(result));
        // Only two zeros rule the offer out: with no money but 5 season points it is still made.
        if (!Player.HasSpeedBooster && result is not { Soft: 0, SeasonPoints: 0 }) await Attempt(() => BoosterLayout.Render(result));
        RenderControls(result);
    }

    /// <summary>Runs a step and logs its failure. The buttons are the only way back to the menu, so the sequence must reach them.</summary>
    async Task Attempt(Func<Task> step)
    {
        // Once the view is gone the filter lets the exception through, which ends the sequence
        // instead of logging a failure that no longer matters.
        try
        {
            await step();
        }
        catch (Exception e) when (!IsGone)
        {
            Serilog.Log.Error(Logger.Events.Exception, e);
        }
        // A step can also end normally after the view was destroyed, and this keeps the next step
        // from touching it.
        DestroyToken.ThrowIfCancellationRequested();
    }

    /// <summary>
    /// Takes the steps that return no task. The call runs inside the other overload's try, so a
    /// throw is caught there as well.
    /// </summary>
    Task Attempt(Action step) => Attempt(() =>
    {
        step();
        return Task.CompletedTask;
    });

    static void CountMatch(PlayerGameResult result)
    {
        Player.IncrementGameCount();
        if (result.Place == 1) PrefsStorage.Instance.FirstPlaceCount++;
    }

    /// <summary>
    /// Hard may be null and is then reported as 0.
    /// </summary>
    async Task SendAnalytics(PlayerGameResult result)
    {
        await Wait.Ms(AnalyticsDelayMs);
        AnalyticsWrapper.Event(Analytics.Onboarding.FinishBattle, ("position", result.Place), AnalyticsWrapper.Default);
        AnalyticsWrapper.SendBattleStatistics(result.Statistics?.ConvertAll(entry => (entry.Key, entry.Value)));
        ResourcesWrapper.Received(ResourceType.Xp, Source.Battle, result.Exp);
        ResourcesWrapper.Received(ResourceType.Money, Source.Battle, result.Soft);
        ResourcesWrapper.Received(ResourceType.Gold, Source.Battle, result.Hard ?? 0);
    }

    /// <summary>
    /// The task only waits. The banner stays up through the advert until RenderStage fades it out.
    /// </summary>
    Task RenderBanner(PlayerGameResult result, bool isWinner)
    {
        DeathMatchPreviewResultLayout.Render(isWinner, result.RedTeamKillsCount, result.BlueTeamKillsCount);
        // RenderStage plays this sound for the other modes, so each match sounds it at one place
        // only.
        PlaySound(isWinner);
        return Wait.Ms(BannerMs);
    }

    void RenderStage(bool isWinner)
    {
        // The layers are cleared after the fade, as the battle still shows through until then.
        Backdrop.FadeIn(FadeSeconds).Then(static () => Camera.Main?.Layers = 0); // the world is covered for good, so it is not drawn
        CoreLayoutsContainer.FadeIn(FadeSeconds);
        Confetti.Active = isWinner;
        if (isWinner) PlayerInfoResultLayout.Celebrate();
        if (HiveMemory.IsDeathMatch) DeathMatchPreviewResultLayout.FadeOut();
        else PlaySound(isWinner);
    }

    /// <summary>
    /// The player must be found both in the hive, for name and loadout, and in the world, for
    /// health and armor. If either lookup fails, the card falls back to the killer.
    /// </summary>
    void RenderPlayer(PlayerGameResult result)
    {
        var identity = result.PreviewPlayerIdentity;
        if (HiveMemory.Hive.GetPlayer(identity) is not { } actor || HiveMemory.World?.GetPlayer(identity) is not { } player)
        {
            RenderKiller();
            return;
        }
        PlayerInfoResultLayout.InitializePlayer(
            actor, result.PreviewPlayerWeaponDefIndex, player.Health, player.MaxHealth(), player.Armor, player.MaxArmor());
    }

    void RenderKiller()
    {
        var card = PlayerInfoResultLayout;
        // An identity that is neither of these two leaves no one to show, so the card is hidden.
        if (KillerIdentity == KillerId.Zombie) card.InitializeKiller(GetString("A zombie"), FigurePictures.Zombie);
        else if (KillerIdentity == KillerId.Zone) card.InitializeKiller(GetString("The zone"), Pictures.Sign("radioactive", Style.Red));
        else card.SetActive(false);
    }

    void RenderInfo(PlayerGameResult result, bool isWinner)
    {
        if (HiveMemory.IsDeathMatch)
        {
            DeathMatchInfoLayout.Render(
                isWinner, result.RedTeamKillsCount, result.BlueTeamKillsCount, result.PlayerKillsCount, result.PlayerDeathsCount);
        }
        else ResultInfoLayout.Render(result.Place, result.PlayerKillsCount, HiveMemory.Hive.Players!.Count);
    }

    /// <summary>
    /// Trying again is offered in solo mode only, and not after the first match when the menu
    /// tutorial is enabled. Otherwise the exit button stands alone, so it takes over the main look
    /// and the confirm key, in addition to the back key it has from EndGameView.
    /// </summary>
    void RenderControls(PlayerGameResult result)
    {
        Buttons.FadeIn(FadeSeconds);
        ExitButton.Clicked.Listen(this, _ => OnBattleResultClick(result, isRestart: false));
        RestartButton.Clicked.Listen(this, _ => OnBattleResultClick(result, isRestart: true));
        var goesOnToTutorial = Player.GameCount == 1 && Remotes.Instance.MenuTutorialEnabled;
        if (HiveMemory.Hive.IsSoloMode() && !goesOnToTutorial) return;
        RestartButton.Active = false;
        ExitButton.Look = Style.Main;
        ExitButton.Add(new KeyClick(GameAction.Confirm));
    }

    void OnBattleResultClick(PlayerGameResult result, bool isRestart)
    {
        // Set before either way out, since the choice has to outlast this scene.
        SearchMatchBehaviour.RestartMatchEnabled = isRestart;
        HiveAudio.Play(Sound.ButtonClick);
        if (result is { Exp: 0, Soft: 0, SeasonPoints: 0 }) // half of nothing is no bonus
        {
            OpenMenuScene(isRestart);
            return;
        }
        // This click, too, carries the choice made on the first button.
        BonusBehaviour.CloseButton.Clicked.Listen(this, _ => OpenMenuScene(isRestart));
        BonusBehaviour.Initialize(result);
        // The buttons are inside the container, so hiding it also prevents a second click, which
        // would add another listener to the close button.
        CoreLayoutsContainer.Active = Confetti.Active = false;
    }

    static void OpenMenuScene(bool isRestart)
    {
        HiveAudio.Play(Sound.ButtonClick);
        AnalyticsWrapper.Event(Analytics.Onboarding.ReturnToMainScreen, ("isRestart", isRestart), AnalyticsWrapper.Default);
        SceneFactory.Open(SceneType.Menu);
    }
}
