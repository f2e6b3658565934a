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
            if (i < skills.Length) cell.Initialize(skills[i].Level, skills[i].Skill, cardLevel >= skills[i].Level);
        }
    }

    public virtual void Initialize(int level, GunSkillDef skill, bool enabled)
    {
        MechanicType = GunMechanicTypeExtensions.GetTypeById(skill.MechanicId);
        MechanicImage.Sprite = AssetsStorage.GetGunMechanicIcon(MechanicType);
        LevelAvailableText.Text = CardDisplay.LevelCaption(level);
        EnableStatus.Active = enabled;
    }
}
