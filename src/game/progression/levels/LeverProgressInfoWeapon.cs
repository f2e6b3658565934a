/*
 * Shows a gun's name, type and rarity with its model on a stand. The availability depends on the
 * player's level, but the locked text names the rank of that level and not its number.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Loadout;
using Game.Ui;

namespace Game.Progression;

/// <summary>Describes a gun that comes with a rank, and shows its model.</summary>
public sealed class LeverProgressInfoWeapon : LeverProgressInfo
{
    public required WeaponStand Stand { get; init; }
    public required Plate Stage { get; init; }

    public void Render(ItemDef item)
    {
        var model = TokenTypeExtensions.GetCardTypeFromString(item.Id);
        NameText.Text = model.GetLocalizationName();
        InfoText.Text = model.GetWeaponType().GetWeaponName();
        // A gun without a definition counts as level 0, so it shows as received from player level
        // 0 up.
        SetUnlockLevel(GameMeta.GetTokenModelDef(item.Id)?.PlayerLevelAvailable ?? 0);
        Stage.Look = Style.Of(GameMeta.GetRarity(item.Id));
        Open();
        Stand.Show(item.RootId, spin: false);
    }

    protected override string LockedText(int level) =>
        string.Format(GetString("Available in boxes for: {0}"), LevelProgressRoot.Instance.GetNameByLevel(level));
}
