/*
 * Runs the mode selection from the click on a card to the published choice. When created, it wires
 * the links and fills each card with texts and costs taken from the settings. A click checks gold
 * first and corn second; a failed check opens the shop and ends there, a passed one sends the mode
 * to the subscribers of OnStateUpdate. CheckRestartMatch publishes through the same subject
 * without a click. Costs are worked out once and shared by the cards, the checks and the tracking.
 */
using System.Reactive.Subjects;
using Game.Backend;
using Game.Battle.Core;
using Game.Shop;
using Game.Ui;

namespace Game.Menu;

/// <summary>
/// The mode selection: shows what each mode costs, sends a player who cannot pay to the shop, and publishes the choice. Charging is
/// the backend's business.
/// </summary>
public sealed class SelectModeBehaviour : ViewBehaviour
{
    readonly Subject<MatchMode> chosen = new();
    /// <summary>
    /// Null until the first use of ModeInfos, then kept, so the costs are those of the settings at
    /// that moment.
    /// </summary>
    Dictionary<MatchMode, ModeCost>? modeInfos;

    /// <summary>What entering a mode takes, in raw amounts.</summary>
    public sealed record ModeCost(MatchMode Mode, int Hard, int Corn);

    public required UiNavogationItemBehaviour NavigationItem { get; init; }
    public required Button CloseButton { get; init; }
    public required Button SkinButton { get; init; }
    public required Button ArsenalButton { get; init; }
    public required Button SkillButton { get; init; }
    public required MatchButtonBehaviour ArenaButton { get; init; }
    public required MatchButtonBehaviour DuoButton { get; init; }
    public required MatchButtonBehaviour SoloButton { get; init; }
    public required MatchButtonBehaviour DuelButton { get; init; }
    public required MatchButtonBehaviour DeathMatchButton { get; init; }
    public required MatchButtonBehaviour SquadsButton { get; init; }

    /// <summary>The modes that the player chooses and can pay for.</summary>
    public IObservable<MatchMode> OnStateUpdate => chosen;

    /// <summary>
    /// Without loaded settings a default definition stands in, so the costs can be read without a
    /// null check.
    /// </summary>
    static CommonSettingsDef Common => Meta.MetaSettings.Settings?.CommonSettings ?? new();

    static MetaPlayer Player => MetaManager.Instance.MetaPlayer;

    static RootMenuNavigationBehaviour? Menu => RootMenuNavigationBehaviour.Instance;

    /// <summary>
    /// Holds an entry for each declared mode, including the free ones, so looking up a declared
    /// mode does not fail.
    /// </summary>
    Dictionary<MatchMode, ModeCost> ModeInfos => modeInfos ??= Enum.GetValues<MatchMode>().ToDictionary(mode => mode, CostOf);

    public void Open() => NavigationItem.Open();

    /// <summary>The replay after a match: always a classic one. The screen is still hidden then.</summary>
    public async Task CheckRestartMatch()
    {
        await Wait.NextFrame();
        // Gold needs no check here, because CostOf gives the classic mode a gold cost of 0.
        if (CheckCorn(ModeInfos[MatchMode.Classic])) chosen.OnNext(MatchMode.Classic);
    }

    protected override void Created()
    {
        CloseButton.Clicked.Listen(this, _ =>
        {
            MenuSound.Click();
            NavigationItem.Close();
        });
        Link(SkinButton, Menu?.CustomizeItem, Analytics.Views.SkinsScreen);
        Link(ArsenalButton, Menu?.CollectionItem);
        Link(SkillButton, Menu?.SuperAbilities?.NavigationItem);
        InitializeButtons();
    }

    /// <summary>
    /// Modes that are not listed cost nothing, so the death match passes both checks with a balance
    /// of zero.
    /// </summary>
    static ModeCost CostOf(MatchMode mode) => mode switch
    {
        MatchMode.Classic => new(mode, 0, Common.ClassicCornCost),
        MatchMode.Duo => new(mode, 0, Common.DuoCornCost),
        MatchMode.Arena => new(mode, Common.ArenaRatePass, Common.ArenaCornCost),
        MatchMode.Duel => new(mode, Common.DuelRatePass, Common.DuelCornCost),
        _ => new(mode, 0, 0),
    };

    /// <summary>
    /// The target is looked up once, when the link is made. If it is null, the click still plays
    /// its sound and sends its event but opens nothing.
    /// </summary>
    void Link(Button button, UiNavogationItemBehaviour? item, string? analytic = null) => button.Clicked.Listen(this, _ =>
    {
        MenuSound.Play(Sound.ButtonClick);
        if (analytic != null) AnalyticsWrapper.Event(analytic);
        item?.Open();
    });

    void InitializeButtons()
    {
        var (remotes, common) = (Remotes.Instance, Common);
        static string Gold(int amount) => Currency.Hard.AmountText(amount);
        string Prize(int gold) => string.Format(GetString("1st place - {0} gold"), Gold(gold));

        // A disabled mode is only hidden; its card is still filled and wired by the call that
        // follows.
        ArenaButton.Object.Active = remotes.ArenaEnabled;
        Offer(ArenaButton, MatchMode.Arena, GetString("Battle arena"),
            Prize(common.ArenaRateWin) + "\n" + string.Format(GetString("Each kill - {0} gold"), Gold(common.ArenaRateKill)),
            GetString("- Without level limits\n- 2-4 players\n- Search time - 1 min"));
        DuelButton.Object.Active = remotes.DuelEnabled;
        Offer(DuelButton, MatchMode.Duel, GetString("Duel"), Prize(common.DuelRateWin));
        Offer(DuoButton, MatchMode.Duo, GetString("BR SQUADS"), GetString("Play with a partner or friend"));
        Offer(SoloButton, MatchMode.Classic, GetString("BATTLE ROYALE"), GetString("Become Drovik"));
        Offer(DeathMatchButton, MatchMode.DeathMatch, GetString("TEAM 5 VS 5"));
        // Filled directly instead of through Offer: this card has no costs, and no click listener
        // is attached that could publish a mode.
        SquadsButton.Initialize(new(GetString("MISSIONS\nSOON"), "", null, []));
        // The promotion is meant for players whose count is still 0, the same condition under
        // which TrackEntry records the reward.
        if (Player.HardModeGameCount == 0)
            ArenaButton.ActivatePromotion(
                $"{Gold(common.ArenaReward)} {GetString("GOLD").ToUpper()}", GetString("For the first game").ToUpper());
    }

    /// <summary>
    /// Shows a mode's costs and makes the click check those very amounts, since the listener
    /// captures the cost that was read here.
    /// </summary>
    void Offer(MatchButtonBehaviour button, MatchMode mode, string name, string description = "", string? bottomDescription = null)
    {
        var cost = ModeInfos[mode];
        button.Initialize(new(name, description, bottomDescription, [new(Currency.Hard, cost.Hard), new(Currency.Corn, cost.Corn)]));
        button.Button.Clicked.Listen(this, _ =>
        {
            MenuSound.Play(Sound.ButtonClick);
            // Evaluation stops at the first failure, so a player short of both currencies is sent
            // to the shop for gold only.
            if (!CheckHard(cost) || !CheckCorn(cost)) return;
            chosen.OnNext(mode);
            if (mode is MatchMode.Arena or MatchMode.Duel) TrackEntry(cost);
        });
    }

    static bool CheckHard(ModeCost cost) => Check(Player.Hard, ProductType.Hard, cost.Hard);

    /// <summary>
    /// Corn is not asked for in the old menu, which matches the card: MatchButtonBehaviour leaves
    /// the corn price out under the same setting.
    /// </summary>
    static bool CheckCorn(ModeCost cost) => !Remotes.Instance.NewMenuEnabled || Check(Player.Corn, ProductType.Corn, cost.Corn);

    /// <summary>
    /// Has a side effect on failure: with 30 owned and 50 needed it opens the shop, passing the
    /// full 50 and not the missing 20, and returns false. Owning exactly 50 passes.
    /// </summary>
    static bool Check(long owned, ProductType currency, int amount)
    {
        if (owned >= amount) return true;
        Menu?.ShopNavigationBehaviour?.NavigateToBuyCurrency(currency, amount);
        return false;
    }

    /// <summary>
    /// A first arena game is recorded as two entries, the reward received and then the gold spent.
    /// Later arena games and duels record only the spending.
    /// </summary>
    static void TrackEntry(ModeCost cost)
    {
        if (cost.Mode == MatchMode.Arena && Player.HardModeGameCount == 0)
            ResourcesWrapper.Received(ResourceType.Gold, Source.BattleEntry, Common.ArenaReward);
        ResourcesWrapper.Spent(ResourceType.Gold, Backend.Target.BattleArena, cost.Hard);
    }
}
