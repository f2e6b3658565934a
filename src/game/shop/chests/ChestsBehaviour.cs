using Game.Backend;
using Game.Ui;
using ChestDef = Game.RequestModels.BoxDef;

namespace Game.Shop;

/// <summary>Shows the player's chests in their slots.</summary>
public sealed class ChestsBehaviour : MetaReflectorBehaviour
{
    public required IReadOnlyList<ChestBehaviour> Chests { get; init; }

    static SkipPopupBehaviour? Popup => RootMenuNavigationBehaviour.Instance?.SkipPopupBehaviour;

    /// <summary>Opens the popup that starts a locked chest's unlocking.</summary>
    public static void TapOnBox(ChestDef box)
    {
        if (Manager.MetaPlayer.GetCurrentChest(box) is { } current) Popup?.UnlockBoxBoxPopup(current);
    }

    /// <summary>Asks what ending the wait costs, which also refreshes the player, and opens the popup that offers it.</summary>
    public static void SkipTimeForBox(ChestDef box) => Manager.BoxGetCostForSkipAsync(box).Subscribe(
        reply =>
        {
            if (reply != null && Manager.MetaPlayer.GetCurrentChest(box) is { } current && Popup is { IsGone: false } popup)
                popup.OpenSkipPopup(current, reply.Cost);
        },
        error => Serilog.Log.Error(Logger.Events.Exception, error));

    /// <summary>A type's whole wait, which the booster halves; null for a type without settings.</summary>
    public static TimeSpan? UnlockTime(BoxType type) =>
        Meta.MetaSettings.Settings?.BoxesProperties?.BoxesSettings?.Find(entry => entry.Type == type) is { } settings
            ? TimeSpan.FromMilliseconds(settings.TimeToOpen / (Manager.MetaPlayer.HasSpeedBooster ? 2 : 1))
            : null;

    public void UpdateBoxes(List<ChestDef>? boxes)
    {
        if (boxes?.Count > Chests.Count) return;
        for (var i = 0; i < Chests.Count; i++) Chests[i].UpdateChest(boxes?.Find(box => box.Position == i));
    }

    protected override void Created()
    {
        Init(p => p.Boxes, p => p.Boxes, UpdateBoxes);
        Init(p => p.HasSpeedBooster, p => p, _ =>
        {
            foreach (var chest in Chests) chest.ShowUnlockTime();
        });
    }
}
