using Game.Actors;
using Game.Battle.Core;

namespace Game.Battle.Hud;

/// <summary>A button of the inventory bar, which stands for one slot.</summary>
public interface IItemButton
{
    /// <summary>The slot holds the weapon in hand.</summary>
    bool IsSelected { get; }

    bool IsEmpty { get; }

    void SetData(Player player, Item item, bool selected, bool isNoticeTextActive);

    void ClearData();

    /// <summary>Refreshes only the counter.</summary>
    void UpdateNoticeText(Player player, Item item);

    void Click();
}
