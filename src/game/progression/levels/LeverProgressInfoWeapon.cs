using Game.Backend;
using Game.Battle.Core;
using Game.Menu;

namespace Game.Progression;

/// <summary>Describes a gun that comes with a rank, and shows its model.</summary>
public sealed class LeverProgressInfoWeapon : LeverProgressInfo
{
    public required WeaponPreview Preview { get; init; }

    public void Render(ItemDef item)
    {
        var model = TokenTypeExtensions.GetCardTypeFromString(item.Id);
        (NameText.Text, InfoText.Text) = (model.GetLocalizationName(), model.GetWeaponType().GetWeaponName());
        SetUnlockLevel(GameMeta.GetTokenModelDef(item.Id)?.PlayerLevelAvailable ?? 0);
        Open();
        Preview.Show(item);
    }

    protected override string LockedText(int level) =>
        string.Format(GetString("Available in boxes for: {0}"), LevelProgressRoot.Instance.GetNameByLevel(level));
}
