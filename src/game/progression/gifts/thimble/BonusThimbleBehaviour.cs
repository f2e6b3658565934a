/*
 * Runs the thimble game from the open cups to the last pick. Prepare shows the gifts, Play covers
 * and shuffles the cups and then frees them, and a click leads to Pick, which asks the backend
 * what the cup holds. OfferNext then offers an advert for another pick, by way of TryAgain, or the
 * next day. SetPickable is the one switch for clicks: it is off during the shuffle and from each
 * pick until an advert has ended.
 */
using System.Reactive;
using Game.Backend;
using Game.Menu;
using Game.Shell;
using Game.Ui;

namespace Game.Progression;

/// <summary>The daily thimble game. Four cups are shuffled and the player picks one; the backend decides what it holds.</summary>
public sealed class BonusThimbleBehaviour : DailyGameBehaviour
{
    public const int BonusCount = 4;

    /// <summary>The close button's opacity while another pick is offered.</summary>
    const float FadedClose = 0x55 / 255f;

    /// <summary>
    /// The gifts of this opening. Their ids go out with each pick and their number limits the
    /// picks, so Prepare has to clear the list.
    /// </summary>
    readonly List<ThimbleItem> won = [];

    public required DailyBonusAnimationBehaviour AnimationBehaviour { get; init; }
    public required DailyBonusCellBehaviour[] CellBehaviours { get; init; }

    /// <summary>Shown while a cup can be picked.</summary>
    public required SceneObject Hint { get; init; }

    protected override List<ThimbleItem>? Items => Service.DailyBonuses.WheelWrapper?.Wheel;

    /// <summary>Opens the game. The stream emits for every successful pick.</summary>
    public IObservable<Unit> GetArgs(bool adsEnable) => Begin(adsEnable);

    protected override void Created()
    {
        base.Created();
        foreach (var cell in CellBehaviours) cell.CellButton.Clicked.Listen(this, _ => Pick(cell).Forget());
    }

    protected override Task LoadRecord() => Service.DailyBonuses.UpdateWheel();

    protected override void Prepare(List<ThimbleItem> items)
    {
        won.Clear();
        SetPickable(false);
        // Zip stops at the shorter side, so items beyond the last cup are not shown.
        foreach (var (cell, item) in CellBehaviours.Zip(items)) Show(cell, Service.GiftLibrary[item.GiftId], atStart: true);
    }

    protected override async Task Play()
    {
        Offer();
        // The cups must be closed before SetPickable(true) below, which frees only closed ones.
        // The shuffle is awaited in between, so no cup can be picked while it moves.
        foreach (var cell in CellBehaviours) cell.SetUnlock(false, atStart: true);
        await AnimationBehaviour.SetBasePosition([.. CellBehaviours.Select(cell => cell.View)]);
        SetPickable(true);
    }

    /// <summary>The cups are freed even when the advert fails: the player may not be to blame.</summary>
    protected override async Task TryAgain()
    {
        Offer(close: true);
        try { await WhileBusy(AdsWrapper.Instance.VideoAsync(AdUnitType.NextBonusReward)); }
        catch (InvalidOperationException e) { View.TryAgainButton.Text = AdsWrapper.Explain(e).ToUpper(); }
        SetPickable(true);
    }

    async Task Pick(DailyBonusCellBehaviour cell)
    {
        // Blocks all cups before the request, so a second click cannot send another pick while the
        // first is under way.
        SetPickable(false);
        var reply = await Executor.Execute<ThimbleWrapper>(new PostThimbleRequest(won.Select(item => item.Id))).WhileBusy();
        // Comes before the check for IsGone, so the player's record is updated even if the game
        // was left during the request.
        if (reply?.Player != null) Player.UpdateValue(reply.Player, byPause: false);
        if (IsGone) return;
        if (reply is not { Item: { } item })
        {
            OfferNext(hasMore: false);
            return;
        }
        AnnounceWin();
        SoundsManagerBehaviour.PlaySoundNotDuplicate(SceneType.Menu, Sound.NewDraft);
        won.Add(item);
        var gift = Service.GiftLibrary[item.GiftId];
        Show(cell, gift, atStart: false);
        Track(gift, reply.Loot);
        if (gift.BoxType != BoxType.None)
        {
            // The chest's own screen hides the game, so the cup is given the time to open first.
            Offer();
            await Wait.Seconds(DailyBonusCellBehaviour.OpenSeconds);
            Player.UpdateValue(new Box(reply.Loot), gift.BoxType, reply.Player);
        }
        // The gift just won is already counted, so the fourth one makes 4 < 4 false and ends the
        // offers.
        OfferNext(hasMore: AdsEnable && won.Count < BonusCount);
    }

    void OfferNext(bool hasMore)
    {
        Offer(tryAgain: hasMore, nextDay: !hasMore, close: true);
        // Set in both cases, because the fading from an earlier pick would otherwise remain after
        // the last one.
        View.CloseButton.Opacity = hasMore ? FadedClose : 1;
    }

    void SetPickable(bool isPickable)
    {
        Hint.Active = isPickable;
        // A cup that is already open stays blocked, so after an advert only the remaining ones can
        // be picked.
        foreach (var cell in CellBehaviours) cell.SetAvailable(isPickable && !cell.IsUnlock);
    }

    static void Show(DailyBonusCellBehaviour cell, BonusItemWrapper gift, bool atStart)
    {
        cell.Initialize(new(gift.Type, gift.Count));
        cell.SetUnlock(true, atStart);
    }

    /// <summary>
    /// Reports a chest by the soft currency in its loot, or 0 without loot, and the three listed
    /// supplies by the gift's own count.
    /// </summary>
    static void Track(BonusItemWrapper gift, Loot? loot)
    {
        (ResourceType Type, int Amount)? resource = gift.Type switch
        {
            RewardType.Box => (ResourceType.Money, loot?.Soft ?? 0),
            RewardType.Trap => (ResourceType.Mines, gift.Count),
            RewardType.Grenade => (ResourceType.Grenades, gift.Count),
            RewardType.Medkit => (ResourceType.MedKits, gift.Count),
            _ => null,
        };
        // The pattern does not match null, so gifts of other types are not reported.
        if (resource is var (type, amount)) ResourcesWrapper.Received(type, Source.DailyBonus, amount);
    }
}
