/*
 * Decides, each time it is enabled, which of two buttons stands in the offer strip, and fills in
 * the texts beside it. Enabled reads the season's position and the elite state from
 * BattlePassRootBehaviour. Only the elite offer goes on to ShowPrice, which asks the store and
 * keeps the button locked until a price arrives.
 */
using System.Reactive.Disposables;
using Game.Backend;
using Game.Shop;
using Game.Ui;

namespace Game.Progression;

/// <summary>Offers the elite pass at its store price, or the speed booster to a player who has the pass.</summary>
public sealed class BuyButtonBehaviour : Component
{
    /// <summary>
    /// Indexed by SeasonPosition, so the order must match the list of seasons.
    /// </summary>
    static readonly string[] productKeys =
        [Store.EliteSeason1Key, Store.EliteSeason2Key, Store.EliteSeason3Key, Store.EliteSeason4Key, Store.EliteSeason5Key];

    /// <summary>
    /// Setting a new request disposes the one before, so a late answer cannot overwrite a newer
    /// price.
    /// </summary>
    readonly SerialDisposable priceRequest = new();

    public required Button EliteButton { get; init; }
    public required Label EliteText { get; init; }
    public required Label PriceText { get; init; }
    public required PlateButton BoosterButton { get; init; }
    public required SceneObject InfoPanel { get; init; }
    public required Label InfoTitle { get; init; }
    public required Label InfoDescription { get; init; }

    protected override void Created()
    {
        priceRequest.EndWith(this);
        BoosterButton.Clicked.Listen(this, _ => SubscriptionBehaviour.Instance?.OpenBoosterBanner("store"));
    }

    protected override void Enabled()
    {
        // Hidden first, so that nothing is offered when the check below finds no pass data.
        SceneObjects.NotActive(EliteButton, BoosterButton, InfoPanel);
        if (BattlePassRootBehaviour.Instance is not { Wrapper.SeasonPosition: var position, HasElitePass: var hasElite }) return;
        EliteButton.Active = !hasElite;
        // A player with both the pass and the booster sees neither button, and the info panel goes
        // too.
        BoosterButton.Active = hasElite && !MetaManager.Instance.MetaPlayer.HasSpeedBooster;
        InfoPanel.Active = EliteButton.Active || BoosterButton.Active;

        var (title, line) = hasElite
            ? (GetString("Speed booster"), GetString("And boost the progress"))
            : (string.Format(GetString("Elite Season {0}"), position + 1), GetString("And get the best rewards"));
        EliteText.Text = BoosterButton.Text = $"{GetString("Buy")} {title}".ToUpper();
        InfoTitle.Text = GetString("Activate").ToUpper();
        // Only the title and the line are upper-cased, not the tag around the title.
        InfoDescription.Text = string.Format(line.ToUpper(), $"<color=#FFBE27>{title.ToUpper()}</color>");
        // Position -1 or one past the last key gives null here, hence "unknown".
        if (!hasElite) ShowPrice(productKeys.ElementAtOrDefault(position) ?? "unknown");
    }

    void ShowPrice(string productKey)
    {
        PriceText.Text = GetString("Loading").ToUpper() + "...";
        EliteButton.Interactable = false;
        priceRequest.Disposable = Store.GetProductPrice(productKey)
            .Listen(price =>
            {
                PriceText.Text = price ?? "";
                EliteButton.Interactable = true;
            });
    }
}
