/*
 * Walks the player through the end of a season. Initialize picks the step that is due and queues
 * this view with a Prepare method, which sets activeLayout and description and fills that step's
 * controls. Open then runs SwitchLayout, which fades the content out, swaps the layout and fades
 * it in. Refusing the extension, or an elite purchase that did not go through, leads to
 * DecideAgain, which closes the view and chooses again with the flags set. Refusing the elite pass
 * goes to the rewards without leaving the view.
 */
using System.Reactive.Linq;
using Game.Backend;
using Game.Menu;
using Game.PassModels;
using Game.Shell;
using Game.Shop;
using Game.Ui;

namespace Game.Progression;

/// <summary>
/// The end of a season in up to three steps: an offer to extend it, a last chance to buy the elite pass, and the final rewards.
/// Every way out opens the menu anew.
/// </summary>
public sealed class BattlePassFinishSeasonBehaviour : UiNavogationItemBehaviour
{
    /// <summary>Milliseconds for which the content is hidden before a step shows.</summary>
    public const int AnimationDelay = 500;

    /// <summary>
    /// Set by Initialize, which must run before anything reads Season.
    /// </summary>
    BattlePassWrapper wrapper = null!;
    SceneObject? activeLayout;
    string description = "";

    public required Element Content { get; init; }
    public required Label DescriptionText { get; init; }

    public required SceneObject ExtendLayout { get; init; }
    public required Image SeasonIcon { get; init; }
    public required Label ExtendText { get; init; }
    public required Label CostText { get; init; }
    public required Button ExtendButton { get; init; }
    public required Button ExtendCancelButton { get; init; }

    public required SceneObject EliteLayout { get; init; }
    public required Func<BattlePassElementBehaviour> EliteTemplate { get; init; }
    public required CellShelf EliteCells { get; init; }
    public required Image EliteIcon { get; init; }
    public required Label PriceText { get; init; }
    public required Button BuyButton { get; init; }
    public required Button EliteCancelButton { get; init; }

    public required SceneObject RewardsLayout { get; init; }
    public required Func<BattlePassFinishCellBehaviour> RewardTemplate { get; init; }
    public required CellShelf RewardCells { get; init; }
    public required Button TakeButton { get; init; }

    Season Season => wrapper.CurrentSeason!;

    static BattlePassRootBehaviour Pass => BattlePassRootBehaviour.Instance!;

    /// <summary>
    /// The first pass on sale. While the shop has none, the elite step sets no price and its buy
    /// button does nothing.
    /// </summary>
    static ShopPass? Product => ShopManager.Instance.ShopData?.Passes?.FirstOrDefault();

    /// <summary>Queues the step that is due and returns true, or returns false while the season goes on.</summary>
    /// <param name="isNotExtend">The player has refused the extension.</param>
    /// <param name="isNotElite">The player has answered the elite offer.</param>
    public bool Initialize(BattlePassWrapper loaded, bool isNotExtend, bool isNotElite)
    {
        wrapper = loaded;
        // The season must be present and its first pass must have at least one level, or this
        // throws.
        var (isLastReached, isOver) = (Season.Passes[0].Levels[^1].IsDone, Season.IsOver);
        // The first case that fits wins. A player without the elite pass whose season ran out at
        // level 20 of 30 gets the extension; after refusing it, the elite offer; after that, the
        // rewards. One who reached level 30 skips the extension, even before the season is over.
        Action? prepare = !isLastReached && isOver && !isNotExtend ? PrepareExtension
            : (isLastReached || isNotExtend) && !isNotElite && !Season.HasElite ? PrepareElite
            : isLastReached || isOver ? PrepareRewards
            : null;
        if (prepare == null) return false;
        PopupOrderBehaviour.Instance?.Show(
            new() { Name = PopupOrderBehaviour.BattlePassFinish, IsAvailable = true, Item = this, ExtraAction = prepare });
        return true;
    }

    public override void Open()
    {
        // Hidden before the view opens, so that the layout of an earlier step does not flash up.
        Content.Opacity = 0;
        base.Open();
        SwitchLayout().Forget();
    }

    protected override void Created()
    {
        On(ExtendButton, () => ExtendSeason().Forget());
        On(ExtendCancelButton, () => DecideAgain(wrapper, isNotElite: false));
        On(BuyButton, () => BuyElite().Forget());
        On(EliteCancelButton, () =>
        {
            // The view stays open here, so it has to play the switch itself instead of leaving it
            // to Open.
            PrepareRewards();
            SwitchLayout().Forget();
        });
        On(TakeButton, ReopenMenu);
    }

    static void ReopenMenu() => SceneFactory.Open(SceneType.Menu);

    void On(Button button, Action action) => button.Clicked.Listen(this, _ =>
    {
        MenuSound.Click();
        action();
    });

    /// <summary>The queue waits for this view to close before it opens it with the next step.</summary>
    void DecideAgain(BattlePassWrapper loaded, bool isNotElite)
    {
        // The extension is behind the player on both ways here, hence isNotExtend is true.
        Close();
        Initialize(loaded, isNotExtend: true, isNotElite);
    }

    async Task SwitchLayout()
    {
        MenuSound.Play(Sound.FadeOut);
        // Blocks the outgoing step's buttons while it fades.
        Content.Interactable = false;
        Content.FadeTo(0, Style.AppearSeconds);
        await Wait.Ms(AnimationDelay);
        // The layout and the description are read only after the wait, so the latest Prepare
        // method decides what shows.
        foreach (var layout in (SceneObject[])[ExtendLayout, EliteLayout, RewardsLayout]) layout.Active = layout == activeLayout;
        DescriptionText.Text = description.ToUpper();
        MenuSound.Play(Sound.FadeIn);
        Content.Interactable = true;
        Content.FadeTo(1, Style.AppearSeconds);
    }

    void PrepareExtension()
    {
        activeLayout = ExtendLayout;
        description = GetString("Extend season time");
        // The days count from now, not from the end that has passed: with DaysAdd 7 the text names
        // the day a week from today.
        var until = Clock.UtcNow.AddDays(Season.DaysAdd).ToString("dd/MM/yyyy");
        var question = GetString("You didn't manage to collect all levels.\nDo you want to extend season until {0}?");
        ExtendText.Text = string.Format(question, until);
        CostText.Text = Currency.Hard.AmountText(Season.DaysAddCost);
        SeasonIcon.Sprite = Pass.GetPassIcon(wrapper.SeasonPosition, isElite: false, isSeason: true);
    }

    async Task ExtendSeason()
    {
        // No reply, or one without a player, leads to the shop's hard currency, and the season is
        // left as it was.
        if (await Executor.Execute<Meta.AuthResult>(new PutExtendRequest(Season.Id)).WhileBusy() is not { Player: { } player })
        {
            RootMenuNavigationBehaviour.Instance?.ShopNavigationBehaviour?.NavigateToShopViaPopup(ProductType.Hard);
            return;
        }
        MetaManager.Instance.MetaPlayer.UpdateValue(player, byPause: false);
        ReopenMenu();
    }

    void PrepareElite()
    {
        activeLayout = EliteLayout;
        description = GetString("Last chance");
        EliteIcon.Sprite = Pass.ElitePassIcon;
        if (Product is { } product) PriceText.ShowStorePrice(product.Id).EndWith(this);
        // Shows what the elite pass would give: its levels already reached, drawn as available
        // although the pass is not bought.
        EliteCells.Fill(Season.ElitePass.Levels.FindAll(level => level.IsDone).ConvertAll(level =>
        {
            var cell = EliteTemplate();
            cell.Initialize(level, isDone: true, isAvailable: true, isPreview: true);
            return cell.View;
        }));
    }

    async Task BuyElite()
    {
        // A purchase that succeeds opens the menu anew by itself.
        if (Product is not { } product || await ShopManager.BuyItem(product).AsProcessView(SceneType.Menu)) return;
        // The purchase did not report success, so the seasons are loaded afresh before the next
        // step is chosen from them.
        var loaded = await Executor.Execute<BattlePassWrapper>(new GetSeasonsRequest()).WhileBusy().EndWith(this);
        if (loaded?.CurrentSeason != null) DecideAgain(loaded, isNotElite: true);
    }

    void PrepareRewards()
    {
        activeLayout = RewardsLayout;
        description = GetString("Take rewards");
        // Starts the request and does not wait: the layout can appear before its cells do.
        SeasonFinish().Forget();
        MenuSound.Play(Sound.PassReward);
    }

    async Task SeasonFinish()
    {
        // Hidden until there are cells to take, so the player cannot leave before the reply.
        TakeButton.Active = false;
        if (await Executor.Execute<FinishSeasonWrapper>(new GetSeasonEndRequest(Season.Id)).WhileBusy().EndWith(this) is not { } reply)
        {
            // The view has no other way out. The next load offers it again.
            Close();
            return;
        }
        // ToList builds the cells once; going through the iterator again would build new ones.
        // With nothing to show, the step is skipped and the menu opens.
        if (reply.Reward is not { } reward || CellsOf(reward).ToList() is not [_, ..] cells)
        {
            ReopenMenu();
            return;
        }
        RewardCells.Fill(cells);
        RewardCells.SlideIn();
        TakeButton.Active = true;
    }

    /// <summary>
    /// Currencies come first and are left out at zero; a missing list counts as empty.
    /// </summary>
    IEnumerable<Element> CellsOf(FinishReward reward)
    {
        if (reward.Soft > 0) yield return RewardTemplate().ShowCurrency(RewardType.Soft, reward.Soft);
        if (reward.Hard > 0) yield return RewardTemplate().ShowCurrency(RewardType.Hard, reward.Hard);
        foreach (var name in reward.Suits ?? []) yield return RewardTemplate().ShowSkin(Reward.SuitKey, name);
        foreach (var name in reward.Backpacks ?? []) yield return RewardTemplate().ShowSkin(Reward.BackpackKey, name);
        foreach (var name in reward.Sprays ?? []) yield return RewardTemplate().ShowSkin(Reward.SprayKey, name);
        foreach (var card in reward.Cards ?? []) yield return RewardTemplate().ShowCard(card.Id);
    }
}
