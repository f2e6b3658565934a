/*
 * Shows damage to a zombie without changing its health. A direct hit flashes the figure, draws
 * blood and shows a number, a miss shows only its text, and damage over time shows a number and
 * perhaps fire. Blood and texts are rented from RenderWorld.
 */
using Game.Battle.Core;
using Game.Battle.Server;

namespace Game.Battle.Render;

// What a hit looks like: a flash, blood, a number, and fire for a burn.
public sealed partial class RenderZombie
{
    public required SceneObject DamageBloodRoot { get; init; }
    public required SceneObject DamageTextRoot { get; init; }
    public required TimedDisplay FiringEffect { get; init; }

    public override void RenderActiveDamage(SceneObject? emitter, DamageType type, int damage)
    {
        Figure.Flash();
        RenderBloodDefault(emitter, type == DamageType.Critical);
        RenderDamageText(type, damage, emitter);
    }

    public override void RenderMissDamage() => RenderDamageText(DamageType.Miss, 0);

    public override void RenderDamageOverTimeEffect(ItemDef itemDef)
    {
        RenderDamageText(DamageType.DotDamage, itemDef.DotHealth);
        // The overlap is added to the interval so that the fire bridges the gap to the next tick.
        if (itemDef.IsFlameDoT()) FiringEffect.Show(itemDef.DotInterval + DamageOverTimeOverlap);
    }

    void RenderDamageText(DamageType type, int value, SceneObject? emitter = null) =>
        RenderWorld.RentDamageText().Render(DamageTextRoot, type, value, RoleInHitBy(emitter));

    void RenderBloodDefault(SceneObject? emitter, bool isCritical)
    {
        if (!HiveConfig.BloodEnabled) return;
        RenderWorld.RentZombieBlood(isCritical ? BloodType.Smash : BloodType.Impact).PlayHit(Root, DamageBloodRoot.Position, emitter);
    }

    void TurnDamageTextsToCamera()
    {
        // Turning the shared parent turns all its texts at once; without texts the camera is not
        // even looked up.
        if (DamageTextRoot.Children.Count > 0 && Camera.Main is { } camera) DamageTextRoot.Rotation = camera.Object.Rotation;
    }
}
