/*
 * Initialize copies one ability cell's name, description and icon into the panel, and SetStatus
 * then picks between the equipped caption and the button. The cell is remembered, so that
 * ClickListener can tell which ability a later click was meant for; clicks before the first
 * Initialize are dropped.
 */
using System.Reactive.Linq;
using Game.Ui;
using static Game.Loadout.SuperAbilitiesBehaviour;

namespace Game.Loadout;

/// <summary>Describes the selected ability. Its button equips it, or leads to the level that unlocks it.</summary>
public sealed class SuperAbilityInfoBehaviour : Component
{
    SuperAbilityCellBehaviour? shown;

    public required Label NameText { get; init; }
    public required Label DescriptionText { get; init; }
    public required Image AbilityImage { get; init; }
    public required PlateButton Button { get; init; }
    public required Label EquippedText { get; init; }

    /// <summary>Emits the shown cell at each click of the button.</summary>
    public IObservable<SuperAbilityCellBehaviour> ClickListener => Button.Clicked.Where(_ => shown != null).Select(_ => shown!);

    /// <summary>
    /// The status is read only during this call, so call it again after the cell's status changes.
    /// </summary>
    public void Initialize(SuperAbilityCellBehaviour cell)
    {
        shown = cell;
        var type = cell.AbilityDef.GetAbilityType();
        var (name, description) = Strings.GetSuperAbilityInformation(type);
        NameText.Text = name.ToUpper();
        DescriptionText.Text = description.ToUpper();
        AbilityImage.Sprite = AssetsStorage.GetSuperAbilityIcon(type, isForHive: false);
        SetStatus(cell);
    }

    void SetStatus(SuperAbilityCellBehaviour cell)
    {
        EquippedText.Text = GetString("Equipped").ToUpper();
        EquippedText.Active = cell.Status == AbilityStatus.Equipped;
        // Caption and button exclude each other. The button's look and text are set even while it
        // is hidden.
        Button.Active = !EquippedText.Active;
        (Button.Look, Button.Text) = cell.Status == AbilityStatus.Lock
            ? (Style.Plain, string.Format(GetString("Unlock at level {0}"), cell.AbilityDef.ProgressLevel).ToUpper())
            : (Style.Main, GetString("Equip").ToUpper());
    }
}
