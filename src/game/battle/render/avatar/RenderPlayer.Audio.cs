using Game.Battle.Core;
using Game.Backend;
using Game.Ui;

namespace Game.Battle.Render;

// The avatar's sound sources, its footsteps and the sound of taking a gun.
public sealed partial class RenderPlayer
{
    public required AudioSource MainAudioSource { get; init; }
    public required AudioSource StepAudioSource { get; init; }
    public required AudioSource TakeWeaponAudioSource { get; init; }
    public required AudioSource SuperAbilityAudioSource { get; init; }

    /// <summary>Enabled on the local player's avatar only.</summary>
    public required AudioListener AudioListener { private get; init; }

    void ConstructSteps() => Figure.Add(new StepBehaviour(this, Figure)).StepListener.Listen(this, OnStepSound);

    void OnStepSound(bool isLeft) => StepAudioSource.PlaySound(ChooseStepSound(isLeft));

    Sound ChooseStepSound(bool isLeft)
    {
        if (IsPlayerInBush) return isLeft ? Sound.StepOneBushClip : Sound.StepTwoBushClip;
        if (IsUnderRoof) return isLeft ? Sound.StepOneHouseClip : Sound.StepTwoHouseClip;
        if (Chance.Float() > 0.5f) return isLeft ? Sound.StepOneClip1 : Sound.StepTwoClip1;
        return isLeft ? Sound.StepOneClip2 : Sound.StepTwoClip2;
    }

    void PlayGunTypeSound(ItemDef itemDef)
    {
        Sound? sound = GameMeta.GetRarity(itemDef.Id) switch
        {
            RarityToken.Common => Sound.TakeGreenGun,
            RarityToken.Uncommon => Sound.TakeBlueGun,
            RarityToken.Rare => Sound.TakeVioletGun,
            _ => null,
        };
        if (IsLocalPlayer && sound != null) TakeWeaponAudioSource.PlaySound(sound.Value);
    }
}
