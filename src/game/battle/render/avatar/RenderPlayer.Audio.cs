using Game.Battle.Core;
using Game.Backend;
using Game.Content;
using Game.Ui;

namespace Game.Battle.Render;

// The avatar's sound sources, its footsteps, its wounds and the sound of taking a gun.
public sealed partial class RenderPlayer
{
    /// <summary>One's own steps only keep time, and those of others are a warning.</summary>
    const float OwnStepVolume = 0.5f, OtherStepVolume = 2.9f;

    /// <summary>How far from the local player, towards the attacker, a wound is heard.</summary>
    const float WoundDistance = 6;

    public required AudioSource MainAudioSource { get; init; }
    public required AudioSource StepAudioSource { get; init; }
    public required AudioSource TakeWeaponAudioSource { get; init; }
    public required AudioSource SuperAbilityAudioSource { get; init; }

    /// <summary>Does not turn with the avatar.</summary>
    public required AudioSource WoundAudioSource { private get; init; }

    /// <summary>Enabled on the local player's avatar only.</summary>
    public required AudioListener AudioListener { private get; init; }

    void ConstructSteps() => Figure.Add(new StepBehaviour(this, Figure)).StepListener.Listen(this, OnStepSound);

    void OnStepSound(bool isLeft) =>
        StepAudioSource.PlaySound(ChooseStepSound(isLeft), share: IsLocalPlayer ? OwnStepVolume : OtherStepVolume);

    Sound ChooseStepSound(bool isLeft)
    {
        if (IsPlayerInBush) return isLeft ? Sound.StepOneBushClip : Sound.StepTwoBushClip;
        if (IsUnderRoof) return isLeft ? Sound.StepOneHouseClip : Sound.StepTwoHouseClip;
        if (Chance.Float() > 0.5f) return isLeft ? Sound.StepOneClip1 : Sound.StepTwoClip1;
        return isLeft ? Sound.StepOneClip2 : Sound.StepTwoClip2;
    }

    void PlayWound(SceneObject? attacker)
    {
        var way = attacker == null ? default : (attacker.Position - Position).OnGround().Normalized();
        WoundAudioSource.Object.Position = Position + way * WoundDistance;
        WoundAudioSource.PlaySound(Sounds.Wounded);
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
