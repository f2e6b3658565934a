/*
 * Shows a super ability with its unlock level, and remembers it so that a click on the info button
 * emits the ability rendered last.
 */
using System.Reactive.Linq;
using Game.Loadout;
using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>Describes a super ability. Its button leads to the skills screen.</summary>
public sealed class LeverProgressInfoAbility : LeverProgressInfo
{
    SuperAbilityType shown;

    public required Image AbilityIcon { get; init; }
    public required Button InfoButton { get; init; }

    public IObservable<SuperAbilityType> InfoClickListener =>
        InfoButton.Clicked.Do(_ => MenuSound.Play(Sound.ButtonClick)).Select(_ => shown);

    public void Render(ProgressAbilityArgs args)
    {
        shown = args.Type;
        Describe(Strings.GetSuperAbilityInformation(shown));
        AbilityIcon.Sprite = AssetsStorage.GetSuperAbilityIcon(shown, isForHive: false);
        // An ability comes with its level and is not claimed, so the status follows from the
        // player's level alone.
        SetUnlockLevel(args.Level);
        Open();
    }
}
