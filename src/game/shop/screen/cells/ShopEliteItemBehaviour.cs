using Game.Progression;
using Game.Ui;

namespace Game.Shop;

/// <summary>The elite pass's cell. It leads to the season's screen, where the pass is bought.</summary>
public sealed class ShopEliteItemBehaviour : ShopItemBehaviour
{
    public required Image PassIcon { get; init; }

    protected override void Enabled() => PassIcon.Sprite = BattlePassRootBehaviour.Instance?.ElitePassIcon ?? PassIcon.Sprite;

    protected override void BuyItem(ShopProduct product) => RootMenuNavigationBehaviour.Instance?.BattlePassItem?.OpenSeason();
}
