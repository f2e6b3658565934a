/*
 * Fills one cell of the season's final rewards with an icon, a plate colour and a count. The three
 * Show methods differ only in how they look these up; all end in Initialize, which returns the
 * view so that the caller can put it straight into a shelf.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>One of the rewards that the end of a season has granted.</summary>
public sealed class BattlePassFinishCellBehaviour : ViewBehaviour
{
    public required Plate Plate { get; init; }
    public required Image Icon { get; init; }
    public required Label CountText { get; init; }
    public required SceneObject CardFrame { get; init; }

    /// <summary>
    /// Currencies and skins have no rarity here, so they share one colour.
    /// </summary>
    static Color PlainColor => MenuStylingBehaviour.GetCardSliderColor(1);

    public Element ShowCurrency(RewardType type, int amount) =>
        Initialize(MenuItemStorageBehaviour.GetRewardIcon(type, null), PlainColor, $"x{type.AmountText(amount)}", isCard: false);

    public Element ShowSkin(string kind, string name) =>
        Initialize(MenuItemStorageBehaviour.GetSkinIcon(kind, name), PlainColor, "", isCard: false);

    public Element ShowCard(string cardId)
    {
        var rootId = TokenTypeExtensions.GetCardTypeFromString(cardId).GetRootId();
        // A card without a definition is coloured as a common one.
        var color = MenuStylingBehaviour.GetCardColor(GameMeta.GetTokenModelDef(rootId)?.Rarity ?? RarityToken.Common);
        return Initialize(MenuItemStorageBehaviour.GetWeaponIcon(rootId), color, "", isCard: true);
    }

    Element Initialize(Sprite? icon, Color color, string count, bool isCard)
    {
        Icon.Sprite = icon;
        Plate.Look = Style.Of(color);
        CountText.Text = count;
        CardFrame.Active = isCard;
        return View;
    }
}
