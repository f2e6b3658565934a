using Game.Battle.Core;
using Game.Ui;

namespace Game.Battle.Render;

/// <summary>One slot above an avatar for the icon of a gun mechanic. It pops up, stays while the mechanic acts, and pops away.</summary>
public sealed class MechanicImage(WorldSprite image) : Component
{
    internal const float DefaultScale = 0.165f;

    const float MaxScale = 0.2475f;
    const float RenderTime = 2, SwellTime = 0.5f, SettleTime = 0.25f;

    readonly DelayedCall hide = new();
    Tween? popping;

    /// <summary>None while the slot is free.</summary>
    public GunMechanicType MechanicType { get; private set; }

    float Scale
    {
        get => Object.LocalScale.X;
        set => Object.LocalScale = new(value);
    }

    bool IsLeaving { get; set; }

    public void Render(GunMechanicType type)
    {
        if (MechanicType != type) Scale = 0;
        if (MechanicType != type || IsLeaving) PopTo(DefaultScale);
        MechanicType = type;
        image.Sprite = AssetsStorage.GetGunMechanicIcon(type);
        Object.Active = true;
        hide.Schedule(this, RenderTime, () => PopTo(0).Then(Free));
    }

    Tween PopTo(float scale)
    {
        IsLeaving = scale == 0;
        popping?.Kill();
        return popping = new Sequence()
            .Then(SwellTime, () => Scale, value => Scale = value, MaxScale)
            .Then(SettleTime, () => Scale, value => Scale = value, scale)
            .Run(Object);
    }

    void Free()
    {
        Object.Active = false;
        image.Sprite = null;
        MechanicType = GunMechanicType.None;
    }
}
