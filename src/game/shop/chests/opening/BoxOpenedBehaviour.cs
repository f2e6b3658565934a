/*
 * Runs the reveal of a chest's loot as a small state machine, moved on by taps and delays.
 * OpenLoot clears the former reveal, queues the items and opens the screen; the first tap opens
 * the model, whose callback enters ShowNext again for the first card. From then on SetNextItem
 * takes one item at a time, and isReady stays false until the card's delay has passed. An empty
 * queue leads to the summary, and the tap after that to Close. EndReveal resets the shared state
 * and cancels the delays, so that nothing of one reveal reaches the next.
 */
using System.Reactive.Disposables;
using Game.Backend;
using Game.Menu;
using Game.Ui;

namespace Game.Shop;

/// <summary>
/// The screen on which a chest is opened: a tap opens it, each further tap turns a card, and a summary ends it. The summary may offer
/// one more card for an advert.
/// </summary>
public sealed class BoxOpenedBehaviour : UiNavogationItemsBehaviour
{
    const double CardSeconds = 0.9, SummarySeconds = 2;

    readonly Queue<LootItem> itemsToShow = [];
    /// <summary>
    /// Holds the pending steps made by After, so that clearing it cancels them together.
    /// </summary>
    readonly CompositeDisposable delays = [];
    /// <summary>
    /// isNeedOpen lasts until the tap that opens the chest, isFirstItem until the first card is
    /// shown, and isLastItem until the summary has had its time. isReady tells whether a tap may
    /// move on now.
    /// </summary>
    bool isFirstItem, isNeedOpen, isLastItem, isReady, isSkipWanted;

    /// <summary>Taps that came while a card was turning. Each shows a further one as soon as that is possible.</summary>
    int waitingTaps;

    BoxType lastBoxType;
    /// <summary>
    /// Marks the running reveal and is null between reveals. Code that resumes after an advert
    /// compares its own loot with it.
    /// </summary>
    Loot? lastLoot;

    public required LootCardBehaviour LootCardBehaviour { get; init; }
    public required BoxModelSelectingBehaviour BoxModelSelectedBehaviour { get; init; }
    public required RewardPanelBehaviour RewardPanel { get; init; }
    public required Element Summary { get; init; }

    /// <summary>Says what the next tap does, while there is something to tap for.</summary>
    public required Label HintText { get; init; }

    /// <summary>Covers the screen.</summary>
    public required Button ShowNextCardButton { get; init; }

    public required PlateButton ShowAdButton { get; init; }
    public required Button SkipAllButton { get; init; }

    ChestStage Stage => BoxModelSelectedBehaviour.Stage;

    /// <summary>
    /// The bonus needs a second game: a count of 1 gives none, while a count of 2 with a gold chest
    /// does.
    /// </summary>
    bool HasBonus =>
        MetaManager.Instance.MetaPlayer.GameCount > 1 && lastBoxType is not (BoxType.Common or BoxType.Uncommon or BoxType.Rare);

    /// <summary>Starts a reveal, in place of any that is running. Loot without items shows nothing.</summary>
    public void OpenLoot(Loot? loot, BoxType type)
    {
        if (loot == null) return;
        ResourcesWrapper.Received(ResourceType.Money, Source.Box, loot.Soft);
        if (loot.GetLoots() is not { Count: > 0 } items) return;
        // Must come before the loop, because it empties the queue and the panel that the loop
        // fills.
        EndReveal();
        lastLoot = loot;
        foreach (var item in items)
        {
            itemsToShow.Enqueue(item);
            RewardPanel.AddCardToRewardPanel(item);
        }
        Sprite.PrepareInBackground(items.SelectMany(item => new[] { item.LargeIcon, item.Icon }));
        MenuLightBehaviour.Instance?.SetProperties(isBox: true, isCard: false);
        OpenBox(type);
    }

    public override void Close()
    {
        BoxModelSelectedBehaviour.CloseBox(null);
        MenuLightBehaviour.Instance?.SetProperties(isBox: false, isCard: false);
        EndReveal();
        base.Close();
    }

    protected override void Created()
    {
        // Ties the delays to this component's life, so that they are disposed of with it.
        Disposables.Add(delays);
        ShowNextCardButton.Clicked.Listen(this, _ => ShowNext());
        ShowAdButton.Clicked.Listen(this, _ => OnShowClick().Forget());
        SkipAllButton.Clicked.Listen(this, _ =>
        {
            // While a card is still turning, the click waits for it.
            isSkipWanted = true;
            if (isReady) ShowAllCards();
        });
    }

    /// <summary>
    /// Runs before a new reveal and on closing. The flags for the opening are not reset here but in
    /// OpenBox.
    /// </summary>
    void EndReveal()
    {
        delays.Clear();
        itemsToShow.Clear();
        RewardPanel.Clear();
        SceneObjects.NotActive(Summary, SkipAllButton, LootCardBehaviour.Object);
        isReady = false;
        isSkipWanted = false;
        waitingTaps = 0;
        lastLoot = null;
    }

    void OpenBox(BoxType type)
    {
        isFirstItem = isNeedOpen = isLastItem = true;
        lastBoxType = type;
        ShowHint(GetString("Tap chest to open"));
        // An earlier reveal may have left the loading text or an error on this button, and the
        // button disabled.
        ShowAdButton.Text = $"{GetString("Get")} {GetString("Free cards")}".ToUpper();
        ShowAdButton.Interactable = true;
        Open();
        BoxModelSelectedBehaviour.SelectedBoxType(type);
    }

    void ShowNext()
    {
        // Taps are dropped while the chest itself moves; only those during a card are counted.
        if (BoxModelSelectedBehaviour.IsAnimating) return;
        if (isNeedOpen)
        {
            isNeedOpen = false;
            isReady = true;
            HintText.Active = false;
            // The callback is this same method. It finds isNeedOpen false and isReady true, both
            // set above, and so goes on to the first card without a tap.
            BoxModelSelectedBehaviour.OpenBox(ShowNext);
            MenuSound.Play(Sound.OpenBox);
            return;
        }
        // A tap that comes too early is stored, up to one more than the cards left: with 2 in the
        // queue 3 taps can wait, for both cards and the summary. The skip button is active only
        // while cards are shown, so taps during the summary's delay are not stored.
        if (isReady && !LootCardBehaviour.IsAnimating) SetNextItem();
        else if (SkipAllButton.Active && waitingTaps <= itemsToShow.Count) waitingTaps++;
    }

    /// <summary>
    /// With three items, the tap that opens the chest also brings the first card, the second and
    /// third taps bring the others, the fourth the summary, and the fifth closes the screen.
    /// </summary>
    void SetNextItem()
    {
        isReady = false;
        HintText.Active = false;
        if (itemsToShow.TryDequeue(out var item)) ShowItem(item);
        else if (isLastItem) ShowAllCards();
        else Close();
    }

    void ShowItem(LootItem item)
    {
        if (isFirstItem) Stage.StepAside();
        LootCardBehaviour.UpdatedItem(item, isFirstItem);
        MenuSound.Play(Sound.NewDraft);
        SkipAllButton.Active = true;
        isFirstItem = false;
        // When the card's time is up, a wanted skip goes before stored taps, and the hint appears
        // only when there is neither.
        After(CardSeconds, () =>
        {
            isReady = true;
            if (isSkipWanted) ShowAllCards();
            else if (waitingTaps > 0)
            {
                // One stored tap is spent on each card, so the next card still gets its full time.
                waitingTaps--;
                SetNextItem();
            }
            else ShowHint(GetString("Tap to show next card"));
        });
    }

    /// <summary>
    /// Reached from an empty queue or from a skip. Dropping the queued items loses nothing, as
    /// OpenLoot has already put them all on the reward panel.
    /// </summary>
    void ShowAllCards()
    {
        isReady = false;
        HintText.Active = false;
        SkipAllButton.Active = false;
        waitingTaps = 0;
        itemsToShow.Clear();
        LootCardBehaviour.ShowAllCards();
        Stage.StepBack();
        // The summary waits until the card has gone, and the longer delay below keeps an eager tap
        // from closing it at once.
        After(LootCardBehaviour.HideAnimationTime, RenderAllCards);
        After(SummarySeconds, () =>
        {
            // From here SetNextItem finds the queue empty and this flag false, so the next tap
            // closes the screen.
            isLastItem = false;
            isReady = true;
            ShowHint(GetString("Tap to close"));
        });
    }

    void RenderAllCards()
    {
        Summary.Active = true;
        ShowAdButton.Active = HasBonus;
        MenuSound.Play(Sound.NewDraft);
    }

    /// <summary>
    /// Loot and type are copied first, because another reveal may replace the fields during the
    /// advert.
    /// </summary>
    async Task OnShowClick()
    {
        if (lastLoot is not { } loot) return;
        var type = lastBoxType;
        ShowAdButton.Text = GetString("Loading") + " ...";
        ShowAdButton.Interactable = false;
        try { await AdsWrapper.Instance.VideoAsync(AdUnitType.BonusCardReward); }
        catch (InvalidOperationException e)
        {
            // Without an advert there is no card. The explanation takes the place of the loading
            // text, unless another reveal owns the button by now.
            var text = AdsWrapper.Explain(e);
            if (lastLoot == loot) ShowAdButton.Text = text;
            return;
        }

        // The player may have left the summary while the advert was loading. The card is granted all the same.
        if (lastLoot == loot) ShowAdButton.Active = false;
        MetaManager.Instance.GetAdditionalCardAsync(type, loot).Subscribe(
            reply =>
            {
                if (!IsGone && lastLoot == loot && reply?.Loot is { } bonus) ShowAdditionalCards(bonus);
            },
            error => Serilog.Log.Error(Logger.Events.Exception, error));
    }

    /// <summary>
    /// The summary is already on show, so the cards go straight to the panel and not through the
    /// queue.
    /// </summary>
    void ShowAdditionalCards(Loot loot)
    {
        foreach (var item in loot.GetLoots()) RewardPanel.AddCardToRewardPanel(item);
        MenuSound.Play(Sound.NewDraft);
    }

    void ShowHint(string text)
    {
        HintText.Text = text.ToUpper();
        HintText.FadeIn(Style.AppearSeconds);
    }

    /// <summary>
    /// Delayed steps have to go through here, or EndReveal could not cancel them.
    /// </summary>
    void After(double seconds, Action action) => delays.Add(Timers.After(TimeSpan.FromSeconds(seconds), action));
}
