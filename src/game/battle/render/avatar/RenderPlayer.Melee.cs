using System.Reactive.Subjects;
using Game.Battle.Core;

namespace Game.Battle.Render;

// The knife, which every player has. It stays in the hand for the whole match and shows only during a strike.
public sealed partial class RenderPlayer
{
    /// <summary>How long the HUD blocks the controls after the melee button is pressed.</summary>
    public const float MeleeTime = 1.15f;

    const float MeleeStateTime = 0.6f;

    readonly Subject<bool> meleeStatusSubject = new();
    ItemDef? meleeDef;
    RenderMeleeWeapon? meleeWeapon;

    public bool IsMeleeState { get; private set; }

    public bool HasActiveMeleeWeapon { get; private set; }

    public float MeleeRange => meleeDef?.Distance ?? 0;

    public float MeleeReloadTime => meleeDef?.ReloadTime ?? 0;

    /// <summary>Whether somebody is within reach of the knife, at every target scan of the local avatar.</summary>
    public IObservable<bool> MeleeStatusListener => meleeStatusSubject;

    /// <summary>Plays a strike that the server reported.</summary>
    public async Task InputMelee()
    {
        // A strike can be reported before the avatar's first frame.
        InitializeMeleeWeapon();
        IsMeleeState = true;
        BlockPlayerUi(MeleeStateTime);
        SetActiveGunOrThrowableWeapon(false);
        SetActiveMeleeWeapon(true);
        Animation.AnimateMelee();

        await Wait.Seconds(MeleeStateTime);
        TryDisableMeleeAndReturnPreviousWeapon();
        await Wait.NextFrame();
        IsMeleeState = false;
    }

    void ConstructMelee() => meleeDef = GameMeta.GetMeleeItemDef();

    void InitializeMeleeWeapon()
    {
        if (meleeWeapon != null || meleeDef == null) return;
        meleeWeapon = RenderWorld.RentRenderMeleeWeapon(meleeDef);
        if (meleeWeapon != null) PutInHand(meleeWeapon);
        SetActiveMeleeWeapon(false);
    }

    /// <summary>Does nothing when another weapon has taken the knife's place during the strike.</summary>
    void TryDisableMeleeAndReturnPreviousWeapon()
    {
        if (!HasActiveMeleeWeapon) return;
        SetActiveMeleeWeapon(false);
        SetActiveGunOrThrowableWeapon(true);
        RestoreWeaponPose();
    }

    void SetActiveMeleeWeapon(bool active)
    {
        HasActiveMeleeWeapon = active;
        meleeWeapon?.Root.Active = active;
    }

    void SetActiveGunOrThrowableWeapon(bool active)
    {
        if (HasActiveGrenadeGun || ActiveRenderWeapon is not { } weapon) return;
        weapon.Root.Active = active;
        // A hidden gun has given its muzzle flare back.
        if (active) weapon.UseAsActive();
    }
}
