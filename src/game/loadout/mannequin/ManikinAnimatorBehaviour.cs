/*
 * Remembers the chosen zoom and pose as integers and writes them to the platform's and the
 * figure's animators. Callers use the static setters, which reach the component through the
 * instance that Created stores. While none exists the setters return early, and the choice is not
 * kept for later.
 */
using Game.Battle.Core;
using Game.Ui;

namespace Game.Loadout;

/// <summary>Sets the zoom of the mannequin's platform and the pose of its figure.</summary>
public sealed class ManikinAnimatorBehaviour : Component
{
    public enum ZoomType { All, Head, Body, Legs, Backpack, Spray }

    public const string ZoomKey = "ZoomType", PoseKey = "PoseType";
    public const int DefaultPose = -1;

    static ManikinAnimatorBehaviour? instance;

    /// <summary>
    /// No ZoomType has the value -1, so until SetSkinZoom is called none of the zoom shots in
    /// ManikinShots matches.
    /// </summary>
    int lastZoom = -1, lastPose = DefaultPose;

    static ManikinAnimatorBehaviour() => GameLoop.ResetParts += () => instance = null;

    public required Animator PlatformAnimator { get; init; }
    public required Animator PlayerAnimator { get; init; }
    public required ManikinRotateBehaviour RotateBehaviour { get; init; }

    public static void SetSkinZoom(SkinType type)
    {
        if (!instance.Exists()) return;
        instance.lastZoom = (int)(type switch
        {
            SkinType.Head => ZoomType.Head,
            SkinType.Body => ZoomType.Body,
            SkinType.Legs => ZoomType.Legs,
            SkinType.Spray => ZoomType.Spray,
            SkinType.Backpack => ZoomType.Backpack,
            _ => ZoomType.All,
        });
        instance.ApplyZoom();
        // Swings a figure that was turned by dragging back to its rest rotation, so the new zoom
        // shows the intended side.
        instance.RotateBehaviour.SetDefaultValue();
    }

    public static void SetWeaponPose(ItemDef? weaponDef)
    {
        if (!instance.Exists()) return;
        // Without a weapon the pose is DefaultPose, -1.
        instance.lastPose = weaponDef?.AnimationKey ?? DefaultPose;
        instance.ApplyPose();
    }

    protected override void Created()
    {
        instance = this;
        // An animator forgets its parameters while it is inactive.
        PlatformAnimator.Object.WhenShown(ApplyZoom);
        PlayerAnimator.Object.WhenShown(ApplyPose);
    }

    void ApplyZoom() => PlatformAnimator.Set(ZoomKey, lastZoom);

    void ApplyPose() => PlayerAnimator.Set(PoseKey, lastPose);
}
