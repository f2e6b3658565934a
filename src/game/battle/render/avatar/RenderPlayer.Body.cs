using System.Numerics;
using Game.Battle.Server;
using Game.Content;
using Game.Ui;

namespace Game.Battle.Render;

// The figure and its collider: dressing it, blood, the fall at a death and the restore.
public sealed partial class RenderPlayer
{
    const float DeathSoundRange = 50;
    const float KillBloodTime = 5;

    public required Figure Figure { get; init; }

    public required CapsuleCollider MainCollider { get; init; }

    /// <summary>Where blood leaves the figure. It falls with the figure.</summary>
    public required SceneObject BloodRoot { private get; init; }

    PlayerAnimator Animation => field ??= new(Figure.Animator);

    /// <summary>Puts the body on a physics layer; shots pass through it on <see cref="BattleLayers.IgnoredBodies"/>.</summary>
    public void MoveToLayer(int layer) => Root.PhysicsLayer = layer;

    /// <summary>Lets the figure fall, pushed by the force. The avatar has been stopped and marked killed by then.</summary>
    public void RenderKill(Vector3 force)
    {
        MainCollider.IsEnabled = false;
        Figure.SetParent(Root.Parent, keepWorldPose: true);
        Figure.Collapse(force);
        SetActiveGroundIndicator(false);
        RenderBloodKill();
        DissolveSelf().Forget();
        MainAudioSource.PlaySound(Sound.DeathBulletClip, DeathSoundRange);
        if (IsLocalPlayer) HiveAudio.Play(Sound.DeathClip);
        FoW.Hide();
    }

    public Vector3 GetRagDollPosition() => Figure.Ragdoll.Position;

    /// <summary>Brings a killed avatar back at a position, fading in.</summary>
    public void Restore(Vector3 position)
    {
        if (!IsKilled) return;
        DissolveBackSelf().Forget();
        RemoveRagDoll();
        CloseRoofs();
        MoveTo(position);
        MainCollider.IsEnabled = true;
        IsKilled = false;
        if (IsLocalPlayer) SetActiveVisualization(true); // ring, pointer and name show where the figure fades in
    }

    void ConstructSkin()
    {
        Figure.Layer = IsLocalPlayer ? RenderLayers.LocalPlayer : RenderLayers.Default;
        new RenderPlayerSkin().ApplyOptimizedSkin(HiveActor, Figure);
    }

    /// <summary>Takes a fallen figure back under the avatar, so that it also disappears with it.</summary>
    void RemoveRagDoll()
    {
        if (Figure.Parent == Root || !Figure.Exists()) return;
        Figure.StandUp();
        Figure.SetParent(Root);
        Figure.LocalPosition = Vector3.Zero;
        Figure.LocalRotation = Quaternion.Identity;
        Figure.LocalScale = Vector3.One;
    }

    void RenderBloodDefault(SceneObject? emitter, bool isCritical)
    {
        if (!HiveConfig.BloodEnabled) return;
        RenderWorld.RentPlayerBlood(isCritical ? BloodType.Smash : BloodType.Impact).PlayHit(Root, BloodRoot.Position, emitter);
    }

    void RenderBloodKill()
    {
        if (!HiveConfig.BloodEnabled || !IsInDisplayRange) return;
        RenderWorld.RentPlayerBlood(BloodType.Arterial).PlayKill(BloodRoot, Chance.Float(0.5f, 0.75f), KillBloodTime);
    }
}
