using Game.Battle.Core;
using Game.Ui;

namespace Game.Loadout;

/// <summary>A cell with a gun's passive skill: its icon, and the card level that unlocks it.</summary>
public class CardPassiveSkillBehaviour : Component
{
    public required Label LevelAvailableText { get; init; }
    public required SceneObject EnableStatus { get; init; }
    public required Image MechanicImage { get; init; }

    protected GunMechanicType MechanicType { get; private set; }

    /// <summary>Fills cells with the skills of a gun's family as they are at a card level, and hides the cells left over.</summary>
    public static void ShowSkills(IEnumerable<CardPassiveSkillBehaviour> cells, ItemDef gun, int cardLevel)
    {
        var skills = GameMeta.GetRootGunSkills(gun);
        foreach (var (i, cell) in cells.Index())
        {
            cell.Object.Active = i < skills.Length;
            if (i < skills.Length) cell.Initialize(skills[i].Level, AsDescribed(skills[i].Skill, gun), cardLevel >= skills[i].Level);
        }
    }

    public virtual void Initialize(int level, GunSkillDef skill, bool enabled)
    {
        MechanicType = GunMechanicTypeExtensions.GetTypeById(skill.MechanicId);
        MechanicImage.Sprite = AssetsStorage.GetGunMechanicIcon(MechanicType);
        LevelAvailableText.Text = CardDisplay.LevelCaption(level);
        EnableStatus.Active = enabled;
    }

    /// <summary>The haste skill gains seconds with each shot, but its description names a share of the gun's fire rate.</summary>
    static GunSkillDef AsDescribed(GunSkillDef skill, ItemDef gun) =>
        GunMechanicTypeExtensions.GetTypeById(skill.MechanicId) == GunMechanicType.HasteUpAfterShot
            ? skill with { Param1 = skill.Param1 / gun.AttackInterval }
            : skill;
}
