using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Ui;

namespace Game.Battle.Render;

// The figure's fall at death, and its fade in the tutorial.
public sealed partial class RenderZombie
{
    /// <summary>Seconds after the death at which the fallen figure is attached to the zombie again.</summary>
    const float BeforeDissolveTime = 3;

    const float KillBloodTime = 8;

    bool hasFallen;
    CancellationTokenSource? dissolveMaterialCancel;

    public required SceneObject KillBloodRoot { get; init; }
    public required SceneObject SimpleShadow { get; init; }

    /// <summary>Lets the figure fall as a ragdoll, pushed by a force.</summary>
    public void RenderKill(Vector3 force)
    {
        hasFallen = true;
        Figure.SetParent(Root.Parent, keepWorldPose: true);
        MainCollider.IsEnabled = false;
        RenderBloodKill();
        AttachMeshRootLater().Forget();
        StopVoice();
        SimpleShadow.Active = false;
        VoiceAudioSource.PlaySound(Sound.ZombieDeath, VoiceRange);
        Figure.Collapse(force);
    }

    /// <summary>Fades the figure out or in. Only the tutorial's zombies do.</summary>
    public void Dissolve(bool invisible, float time)
    {
        if (!HiveMemory.Hive.IsTutorial()) return;
        dissolveMaterialCancel?.Cancel();
        dissolveMaterialCancel = new();
        DissolveMaterialUtil.Dissolve(invisible, Figure, time, dissolveMaterialCancel.Token).Forget();
    }

    void RenderBloodKill()
    {
        if (!HiveConfig.BloodEnabled) return;
        RenderWorld.RentZombieBlood(BloodType.Arterial).PlayKill(KillBloodRoot, Chance.Float(0.25f, 0.5f), KillBloodTime);
    }

    async Task AttachMeshRootLater()
    {
        await WaitWhileRunning.Seconds(BeforeDissolveTime);
        Figure.SetParent(Root, keepWorldPose: true);
    }

    /// <summary>Stands a fallen figure up in its place again, also when it had not been attached yet.</summary>
    void ResetRagDoll()
    {
        if (!hasFallen || IsGone) return;
        hasFallen = false;
        Figure.StandUp();
        Figure.SetParent(Root);
        Figure.LocalPosition = Vector3.Zero;
        Figure.LocalRotation = Quaternion.Identity;
        MainCollider.IsEnabled = true;
    }
}
