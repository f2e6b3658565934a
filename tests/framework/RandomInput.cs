using Game.Menu;
using GameEngine;

namespace Tests;

/// <summary>Seeded random clicks and keys in the menu.</summary>
static class RandomInput
{
    public static void Act(Random random)
    {
        var isOnFirstView = Views.TryFind("Play") is { IsReachable: true };
        switch (random.Next(20))
        {
            case 0 or 1: Views.Keys.Tap(KeyCode.Escape); break;
            case 2: Views.Keys.Tap(KeyCode.Enter); break;
            case 3:
                Views.Pointer.Hover(new System.Numerics.Vector2(random.Next(Screen.Width), random.Next(Screen.Height)));
                Views.Pointer.Wheel(random.Next(-6, 7));
                break;
            case < 10 when isOnFirstView && Scenes.AllComponents<Component>().OfType<IHubBuildClickable>().ToArray() is [_, ..] buildings:
                buildings[random.Next(buildings.Length)].OnClick();
                break;
            default: ClickAnything(random); break;
        }
    }

    public static void ClickAnything(Random random)
    {
        GameLoop.Step(0);
        Element[] targets =
        [
            .. Views.Shown<Element>().Where(e => (e is Button || e.OnClick != null) && e.IsReachable && e.Name != "Hidden"),
        ];
        if (targets.Length > 0) Views.Pointer.Tap(targets[random.Next(targets.Length)]);
    }
}
