/*
 * Builds an empty root for the arrows and gives the pool Item as its factory, so each arrow is
 * created on the pool's demand.
 */
namespace Game.Battle.Hud;

/// <summary>The element tree of the arrows towards shooters.</summary>
public static class ActorIndicatorView
{
    public static ActorIndicatorLayout Build()
    {
        var view = new Element("Shooters") { BlocksTouches = false };
        return view.Add(new ActorIndicatorLayout { IndicatorItemsPool = new(new(Item), view) });
    }

    static SceneObject Item()
    {
        // Inactive until UpdateTransform points it, so a new arrow does not appear before it has a
        // position.
        var arrow = new DirectionArrow("Arrow", HudStyle.Enemy, 54) { Active = false };
        var item = new Element("Shooter") { HasOwnLayer = true, Children = { arrow } };
        return item.Add(new ActorIndicatorItem { ArrowRoot = arrow, EnemyColor = HudStyle.Enemy, AllyColor = HudStyle.Ally }).Object;
    }
}
