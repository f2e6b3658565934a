/*
 * Turns the status of the shown card into at most one visible button and carries out the click on
 * it. SetCard stores the card that the later steps read. A click on upgrade or create sends the
 * request when the soft currency suffices; otherwise it opens the shop and tries again after a
 * purchase. A reply updates the player's cards, plays the celebration and may bring up an offer,
 * whose purchase leads back into the same upgrade.
 */
using Game.Backend;
using Game.Menu;
using Game.Shop;
using Game.Ui;

namespace Game.Loadout;

/// <summary>Creates or upgrades the card on the detail screen, or says why that is not possible and leads to the shop.</summary>
public sealed class CardInfoUpgradeBehaviour : ViewBehaviour
{
    public enum CardStatus { Upgrade, NotEnoughCount, BuyChest, Unavailable, Create, None }

    public static readonly Color AvailableColor = Color.White, UnavailableColor = Color.Rgb(0xFF2222);

    /// <summary>
    /// Null until the first SetCard. Until then the cost counts as zero and an upgrade click does
    /// nothing.
    /// </summary>
    Blueprint? currentBlueprint;
    /// <summary>
    /// The subscription to the latest offer. A new offer disposes of it first, so that an answer to
    /// the older one can't start an upgrade too.
    /// </summary>
    IDisposable? upgradeDisposable;

    public required Button UpgradeButton { get; init; }
    public required Button NotEnoughButton { get; init; }
    public required Button BuyChestButton { get; init; }
    public required Button UnavailableButton { get; init; }
    public required Button CreateButton { get; init; }
    public required Label UpgradeSoftText { get; init; }
    public required Label CreateSoftText { get; init; }
    public required Label UnavailableText { get; init; }
    public required UpgradeCelebration Celebration { get; init; }

    static MetaPlayer Player => MetaManager.Instance.MetaPlayer;

    static ShopNavigationBehaviour? Shop => RootMenuNavigationBehaviour.Instance?.ShopNavigationBehaviour;

    public void SetCard(Blueprint card, CardStatus status)
    {
        currentBlueprint = card;
        // The five tests compare one status with five different values, so no two buttons are
        // active together. None matches none of them and hides them all.
        UpgradeButton.Active = status == CardStatus.Upgrade;
        CreateButton.Active = status == CardStatus.Create;
        NotEnoughButton.Active = status == CardStatus.NotEnoughCount;
        BuyChestButton.Active = status == CardStatus.BuyChest;
        UnavailableButton.Active = status == CardStatus.Unavailable;
        UnavailableText.Text = string.Format(GetString("Available at player level {0}"), card.PlayerLevelAvailable).ToUpper();
        ShowCost();
    }

    protected override void Started()
    {
        UpgradeButton.Clicked.Listen(this, _ => UpgradeCard());
        CreateButton.Clicked.Listen(this, _ => UpgradeCard());
        NotEnoughButton.Clicked.Listen(this, _ => GoToByBox());
        BuyChestButton.Clicked.Listen(this, _ => GoToByBox());
        // The colour of the cost depends on the balance, so it must follow a change of soft
        // currency even while the card stays the same.
        Player.OnPropertyChanges(p => p.Soft, p => p).Listen(this, _ => ShowCost());
    }

    protected override void Disabled() => Celebration.Stop();

    void ShowCost()
    {
        var cost = currentBlueprint?.CountSoftForNextLevel ?? 0;
        UpgradeSoftText.Text = CreateSoftText.Text = Currency.Soft.AmountText(cost);
        // A balance equal to the cost is enough, as in UpgradeCard: with a cost of 500, 500 shows
        // white and 499 shows red.
        UpgradeSoftText.Color = CreateSoftText.Color = Player.Soft < cost ? UnavailableColor : AvailableColor;
    }

    void UpgradeCard()
    {
        if (currentBlueprint is not { } card) return;
        if (Player.Soft < card.CountSoftForNextLevel)
        {
            if (Shop != null) UpgradeWhenBought(Shop.NavigateToBuyCurrency(ProductType.Soft, card.CountSoftForNextLevel));
            return;
        }
        UpgradeCardAsync(card).Forget();
        MenuSound.Click();
    }

    /// <summary>
    /// Goes through UpgradeCard again rather than straight to the request, so the current card and
    /// balance are checked afresh. A purchase that still leaves too little leads back to the shop.
    /// </summary>
    IDisposable UpgradeWhenBought(IObservable<bool> purchase) => purchase.Listen(this, isBought =>
    {
        if (isBought) UpgradeCard();
    });

    /// <summary>A failure shows no message: the screen keeps the old card.</summary>
    async Task UpgradeCardAsync(Blueprint card)
    {
        // Read before the wait, so that both belong to the level being paid for, whatever changes
        // until the reply arrives.
        var (cost, next) = (card.CountSoftForNextLevel, card.GetNextItem());
        if (await Executor.Execute<Meta.AuthResult>(new GetUpdateRequest(card.ItemId)).WhileBusy(withTimer: true) is not { } reply) return;
        Player.UpdateCards(reply);
        Dictionary<string, object?> arguments = new() { ["weapon_id"] = card.Name, ["level"] = card.Level + 1 };
        AnalyticsWrapper.Event(Analytics.Meta.ItemUpgraded, arguments, AnalyticsWrapper.Default);
        ResourcesWrapper.Spent(ResourceType.Money, Target.WeaponUpgrade, cost);
        // The wait may outlast the view. The player's cards and the reports are dealt with by now,
        // and only the sound, the celebration and the offer are dropped.
        if (IsGone) return;
        MenuSound.Play(Sound.UpgradeDraft);
        if (IsRunning) Celebration.Play(CardDisplay.LevelCaption(card.Level + 1));
        ShowUpgradeOffer(next?.Id);
    }

    void ShowUpgradeOffer(string? nextId)
    {
        if (Player.Cards?.Find(card => card.Item?.Id == nextId) is not { } upgraded) return;
        // A player who can already take the next step needs no offer. Lacking either CanUpdate or
        // the money is enough to go on.
        if (upgraded.CanUpdate && Player.Soft >= upgraded.CountSoftForNextLevel) return;
        if (!Remotes.Instance.WeaponUpgradeOfferEnabled || Player.GameCount <= 1) return;
        if (!OfferRootBehaviour.TryShowOffer(OfferTriggerType.UpgradeCard, upgraded, out var offer)) return;
        Celebration.Stop(); // the popup covers it
        upgradeDisposable?.Dispose();
        upgradeDisposable = UpgradeWhenBought(offer.ShowListener);
    }

    static void GoToByBox()
    {
        MenuSound.Click();
        Shop?.NavigateToShopViaPopup(ProductType.Box,
            GetString("Go to shop?").ToUpper(), GetString("Do you want to go to shop to buy additional boxes?"));
    }
}
