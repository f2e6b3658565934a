namespace Game.Battle.Render;

/// <summary>A knife. In a hand its tip draws the arc of a strike.</summary>
public sealed class RenderMeleeWeapon(ItemParts parts, Trail slash) : RenderWeapon(parts)
{
    public override void UseAsActive()
    {
        base.UseAsActive();
        slash.IsShown = true;
    }

    public override void UseOnGround()
    {
        base.UseOnGround();
        slash.IsShown = false;
    }
}
