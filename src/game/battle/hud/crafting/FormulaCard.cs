/*
 * Fills the labels and images of a weapon formula, whichever tree they stand in. CraftNoticeView
 * and CraftingView create the parts, and Show overwrites them all, so one card can be reused for
 * another formula.
 */
using Game.Battle.Core;
using Game.Settings;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The picture and the texts that describe a weapon formula, in the crafting panel and on the craft notice.</summary>
public sealed class FormulaCard
{
    readonly string levelString = GetString("LEVEL");

    public required Image ItemImage { get; init; }
    public required Image RarityLayout { get; init; }
    public required Label ItemNameText { get; init; }
    public required Label ItemClassText { get; init; }
    public required Label BulletCountText { get; init; }
    public required Label LevelText { get; init; }

    /// <summary>
    /// The caller picks the rarity picture, because the notice and the panel rows use different
    /// ones.
    /// </summary>
    public void Show(Formula formula, Sprite? rarity)
    {
        ItemImage.Sprite = AssetsStorage.GetIconByDefId(formula.RootItemDefId);
        RarityLayout.Sprite = rarity;
        ItemNameText.Text = ItemsNamesStorage.GetItemName(formula.RootItemDefId).ToUpper();
        ItemClassText.Text = ItemsNamesStorage.GetTypeNameFrame(formula.FrameDefId).ToUpper();
        // A clip size of 30 reads "+30".
        BulletCountText.Text = $"+{formula.ClipSize}";
        LevelText.Text = $"{levelString} {formula.OutputItemLevel()}";
    }
}
