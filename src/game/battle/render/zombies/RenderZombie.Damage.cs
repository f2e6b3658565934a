using Game.Battle.Core;
using Game.Battle.Server;

namespace Game.Battle.Render;

// What a hit looks like: a flash, blood, a number, and fire for a burn.
public sealed partial class RenderZombie
{
    const float HitBloodTime = 3;

    /// <summary>The fire outlasts a tick by this much, so that it does not flicker between two of them.</summary>
    const float FiringOverlap = 0.1f;

    public required SceneObject DamageBloodRoot { get; init; }
    public required SceneObject DamageTextRoot { get; init; }
    public required TimedDisplay FiringEffect { get; init; }

    public override void RenderActiveDamage(SceneObject? emitter, DamageType type, int damage)
    {
        Figure.Flash();
        RenderBloodDefault(emitter, type == DamageType.Critical);
        RenderDamageText(type, damage);
    }

    public override void RenderMissDamage() => RenderDamageText(DamageType.Miss, 0);

    public override void RenderDamageOverTimeEffect(ItemDef itemDef)
    {
        RenderDamageText(DamageType.DotDamage, itemDef.DotHealth);
        if (itemDef.IsFlameDoT()) FiringEffect.Show(itemDef.DotInterval + FiringOverlap);
    }

    void RenderDamageText(DamageType type, int value) => RenderWorld.RentDamageText().Render(DamageTextRoot, type, value);

    /// <summary>The blood sprays away from whoever dealt the hit.</summary>
    void RenderBloodDefault(SceneObject? emitter, bool isCritical)
    {
        if (!HiveConfig.BloodEnabled) return;
        var blood = RenderWorld.RentZombieBlood(isCritical ? BloodType.Smash : BloodType.Impact);
        blood.Object.Yaw = emitter.Exists() ? Directions.YawOf(Root.Position - emitter.Position) : Root.Yaw;
        blood.Object.Position = DamageBloodRoot.Position;
        blood.Play(Chance.Float(0.75f, 1.25f), 1, HitBloodTime);
    }

    void TurnDamageTextsToCamera()
    {
        if (DamageTextRoot.Children.Count > 0 && Camera.Main is { } camera) DamageTextRoot.Rotation = camera.Object.Rotation;
    }
}
