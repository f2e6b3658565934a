/*
 * Shows one ability in its cell and reports clicks on it. Initialize must come first, as it sets
 * the definition that the screen reads to work out the status. The screen then pushes status and
 * selection in; the cell decides neither by itself.
 */
using System.Reactive.Linq;
using Game.Battle.Core;
using Game.Ui;
using static Game.Loadout.SuperAbilitiesBehaviour;

namespace Game.Loadout;

/// <summary>One ability's cell on the skills screen.</summary>
public sealed class SuperAbilityCellBehaviour : Component
{
    const float FlashOpacity = 0.6f, FlashSeconds = 0.5f;

    public required Button Button { get; init; }
    public required Image AbilityImage { get; init; }
    public required Label NameText { get; init; }
    public required Label LevelText { get; init; }
    public required SceneObject SelectPanel { get; init; }
    public required SceneObject EquipPanel { get; init; }
    public required SceneObject LockPanel { get; init; }
    public required Element EquipPanelAnimation { get; init; }

    /// <summary>
    /// Null until Initialize has run, in spite of its type.
    /// </summary>
    public SuperAbilityDef AbilityDef { get; private set; } = null!;

    public AbilityStatus Status { get; private set; }

    /// <summary>
    /// Passes on the cell in place of the click, so a listener knows which ability was meant.
    /// </summary>
    public IObservable<SuperAbilityCellBehaviour> ClickListener => Button.Clicked.Select(_ => this);

    public void Initialize(SuperAbilityDef def)
    {
        AbilityDef = def;
        var type = def.GetAbilityType();
        Object.Name = $"{type}";
        AbilityImage.Sprite = AssetsStorage.GetSuperAbilityIcon(type, isForHive: false);
        // A definition with an unknown id has the type None and shows NONE, as the table has an
        // entry for that too.
        NameText.Text = Strings.GetSuperAbilityInformation(type).Name.ToUpper();
        LevelText.Text = string.Format(GetString("Level {0}"), def.ProgressLevel).ToUpper();
    }

    public void UpdateStatus(AbilityStatus status)
    {
        // Stored as well as shown, because the screen looks for the equipped cell by it.
        Status = status;
        EquipPanel.Active = status == AbilityStatus.Equipped;
        LockPanel.Active = status == AbilityStatus.Lock;
        // Only an equipped cell flashes, and it does so at each call with that status, not just
        // when it changes.
        if (!EquipPanel.Active) return;
        // Set before the fade, which runs from here: from 0.6 down to 0 in half a second.
        EquipPanelAnimation.Opacity = FlashOpacity;
        EquipPanelAnimation.FadeTo(0, FlashSeconds);
    }

    public void UpdateSelectPanel(bool isSelected) => SelectPanel.Active = isSelected;
}
