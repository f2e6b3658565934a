using Game.Battle.Core;
using Game.Backend;
using Game.Ui;

namespace Game.Battle.Render;

/// <summary>Shows what the local player picked up, one notice after another, under its own object.</summary>
public sealed class TakeNoticeQueue(Template<SceneObject> itemTemplate) : Component
{
    const int DelayTakeQueueItemTime = 400;

    static readonly string[] previewIconIds =
        [ItemDef.Resource1DefId, ItemDef.Resource2DefId, ItemDef.ArmorDefId, ItemDef.AmmoDefId, ItemDef.FastMedkitDefId];

    /// <summary>Notices that wait or show.</summary>
    int itemTakeNoticeCounter;

    SafeTemplatePool<TakeNoticeItem> Pool => field ??= new SafeTemplatePool<TakeNoticeItem>(itemTemplate, Object).EndWith(this);

    /// <summary>Draws the large icons on a worker, so that the first pickup does not hold up a frame.</summary>
    public static void PrepareIcons() => Sprite.PrepareInBackground(previewIconIds.Select(AssetsStorage.GetItemPreviewIcon));

    public void Show(ItemDef def)
    {
        var color = AssetsStorage.GetRarityColor(def, RarityToken.Frame);
        void ShowSupply(string iconId, string message) => Enqueue(AssetsStorage.GetItemPreviewIcon(iconId), message, color).Forget();

        if (def.Resource1 > 0) ShowSupply(ItemDef.Resource1DefId, GetString("BOLT"));
        if (def.Resource2 > 0) ShowSupply(ItemDef.Resource2DefId, GetString("SPRING"));

        if (def.IsArmor()) ShowSupply(ItemDef.ArmorDefId, GetString("ARMOR"));
        else if (def.IsAmmo()) ShowSupply(ItemDef.AmmoDefId, GetString("AMMO"));
        else if (def.IsFastMedkit()) ShowSupply(ItemDef.FastMedkitDefId, GetString("HEALTH"));
        // Bolts and springs have no name of their own: a further notice would only repeat their icon.
        else if (ItemsNamesStorage.GetItemName(def.RootId) is { Length: > 0 } name)
        {
            var textColor = AssetsStorage.GetRarityTextColor(AssetsStorage.GetRarityColor(def, GameMeta.GetRarity(def.Id)));
            Enqueue(AssetsStorage.GetIconByDefId(def.RootId), name.ToUpperInvariant(), textColor).Forget();
        }
    }

    async Task Enqueue(Sprite? icon, string message, Color color)
    {
        await Wait.Ms(itemTakeNoticeCounter++ * DelayTakeQueueItemTime);
        var notice = Pool.Rent();
        notice.Show(icon, message, color);
        await Wait.Seconds(TakeNoticeItem.Lifetime);
        Pool.ReturnSafe(notice);
        itemTakeNoticeCounter--;
    }
}
