using System.Reactive.Subjects;

namespace Game.Battle.Render;

// How hiding looks: an enemy fades out, while the local player's side stays visible and sees through its bush. The same fade
// serves a death and a restore.
public sealed partial class RenderPlayer
{
    /// <summary>An enemy of a hidden avatar who stands in a bush this near reveals it.</summary>
    const float VisibilityRangeDetection = 5;

    const float VisibilityVisualizationTime = 1, VisibilityAfterDamageTime = 2;
    const float DissolveDelay = 1.5f, DissolveTime = 3, DissolveBackDelay = 0.05f, DissolveBackTime = 1;

    readonly Subject<bool> invisibilitySubject = new();
    readonly List<RenderPlayer> enemiesNearBush = [];
    PlayerDissolve playerDissolve = null!;
    CancellationTokenSource? dissolveMaterialCancel;
    Countdown revealAfterDamage;
    bool isVisibleAfterDamage;

    /// <summary>The avatar is faded out, or on its way there.</summary>
    bool isInvisibleVisualization;

    /// <summary>Every change of the local player's hidden state.</summary>
    public IObservable<bool> InvisibilityListener => invisibilitySubject;

    void ConstructInvisibility() => playerDissolve = new(Figure, () => ActiveRenderWeapon?.Material);

    void SetInvisible(bool isInvisible)
    {
        if (IsInvisibleState == isInvisible) return;
        IsInvisibleState = isInvisible;
        if (IsLocalPlayer) invisibilitySubject.OnNext(isInvisible);
        SetInvisibleVisualization(isInvisible);
    }

    void SetInvisibleVisualization(bool isInvisible)
    {
        if (IsOnLocalSide || isInvisibleVisualization == isInvisible) return;
        isInvisibleVisualization = isInvisible;
        DissolveMaterials(isInvisible).Forget();
    }

    // A newer fade cancels this task, so an outdated one never switches the over-head block.
    async Task DissolveMaterials(bool isInvisible)
    {
        dissolveMaterialCancel?.Cancel();
        await playerDissolve.Dissolve(isInvisible, VisibilityVisualizationTime);
        SetActiveVisualization(!isInvisible);
    }

    void EnterBushOnClient(Volume bush)
    {
        if (IsOnLocalSide) bush.Object.Get<RenderBush>()?.SetTransparent();
    }

    void StayInBushOnClient()
    {
        if (IsOnLocalSide || IsInvisibleAbility || !IsInvisibleState || isVisibleAfterDamage || !IsInDisplayRange) return;
        SetInvisibleVisualization(!HasEnemyInBush());
    }

    void LeaveBushOnClient(Volume bush)
    {
        if (IsOnLocalSide) bush.Object.Get<RenderBush>()?.SetOpaque();
    }

    bool HasEnemyInBush() => RenderWorld
        .GetRenderPlayersInRangeExcept(Identity, VisibilityRangeDetection, into: enemiesNearBush)
        .Exists(static enemy => enemy.IsPlayerInBush);

    void SetVisibleVisualizationAfterDamage()
    {
        if (!isInvisibleVisualization) return;
        isVisibleAfterDamage = true;
        revealAfterDamage.Start(VisibilityAfterDamageTime);
        SetInvisibleVisualization(false);
    }

    void UpdateVisibilityAfterDamage()
    {
        if (!isVisibleAfterDamage || revealAfterDamage.IsRunning) return;
        isVisibleAfterDamage = false;
        if (IsInvisibleState) SetInvisibleVisualization(true);
    }

    void CancelInvisibility()
    {
        dissolveMaterialCancel?.Cancel();
        isInvisibleVisualization = isVisibleAfterDamage = false;
        playerDissolve?.DissolveFast(false);
    }

    async Task DissolveSelf()
    {
        await GameEngine.Wait.Seconds(DissolveDelay, RestartDissolve());
        await playerDissolve.Dissolve(true, DissolveTime);
    }

    async Task DissolveBackSelf()
    {
        var cancel = RestartDissolve();
        playerDissolve.DissolveFast(true);
        await GameEngine.Wait.Seconds(DissolveBackDelay, cancel);
        await playerDissolve.Dissolve(false, DissolveBackTime);
        await GameEngine.Wait.Seconds(DissolveBackTime, cancel);
        SetActiveVisualization(true);
    }

    CancellationToken RestartDissolve()
    {
        dissolveMaterialCancel?.Cancel();
        return (dissolveMaterialCancel = new()).Token;
    }
}
