using Game.Battle.Server;

namespace Game.Battle.Render;

// Whether the body is hidden by a bush or by the invisibility ability. A host decides it here; a client reads it from the poses.
public sealed partial class RenderPlayer
{
    /// <summary>Bridges the gap between two bushes that nearly touch.</summary>
    const float InvisibilityLeaveBushTime = 0.1f;

    readonly DelayedCall leaveBush = new();
    int bushCounter;

    public bool IsInvisibleState { get; private set; }

    public bool IsPlayerInBush { get; private set; }

    bool IsInvisibleAbility
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            InvisibilityEffect.Active = value;
            if (!HiveMemory.IsHost) return;
            leaveBush.Cancel();
            IsPlayerInBush = bushCounter > 0;
            SetInvisible(value || IsPlayerInBush);
        }
    }

    void EnterBushOnServer()
    {
        IsPlayerInBush = true;
        bushCounter++;
        leaveBush.Cancel();
        SetInvisible(true);
    }

    void StayInBushOnServer()
    {
        if (!IsInvisibleAbility) SetInvisible(!IsAnyActiveState);
    }

    void LeaveBushOnServer()
    {
        bushCounter = Math.Max(bushCounter - 1, 0);
        if (bushCounter > 0) return;
        if (IsInvisibleAbility) IsPlayerInBush = false;
        else leaveBush.Schedule(this, InvisibilityLeaveBushTime, Unhide);
    }

    void Unhide()
    {
        SetInvisible(false);
        IsPlayerInBush = false;
    }

    void CancelInvisibilityServer()
    {
        leaveBush.Cancel();
        bushCounter = 0;
        Unhide();
    }
}
