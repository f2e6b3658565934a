/*
 * Drives the game through the scripted devices with choices drawn from the caller's Random, so a
 * seed can repeat a run as long as the game answers alike. ActInBattle mixes battle input with
 * Act, and Act falls back to ClickAnything. Keys and buttons pressed in battle stay down between
 * calls until ReleaseAll.
 */
using System.Numerics;
using Game.Menu;
using Game.Ui;
using GameEngine;

namespace Tests;

/// <summary>Seeded random clicks, keys and wheel turns.</summary>
static class RandomInput
{
    static readonly KeyCode[] battleKeys = [.. Enum.GetValues<GameAction>().Select(KeyBindings.KeyOf)];

    public static void Act(Random random)
    {
        var isOnFirstView = Views.TryFind("Play") is { IsReachable: true };
        // Of 20 equal chances 2 are Escape, 1 is Enter, 1 the wheel and 6 a building. Away from
        // the first view, or without a building, those 6 join the 10 for a click.
        switch (random.Next(20))
        {
            case 0 or 1: Views.Keys.Tap(KeyCode.Escape); break;
            case 2: Views.Keys.Tap(KeyCode.Enter); break;
            case 3:
                Views.Pointer.Hover(AnyPixel(random));
                // The upper bound is exclusive, so this turns by -6 to 6, and 0 is possible.
                Views.Pointer.Wheel(random.Next(-6, 7));
                break;
            case < 10 when isOnFirstView && Scenes.AllComponents<Component>().OfType<IHubBuildClickable>().ToArray() is [_, ..] buildings:
                buildings[random.Next(buildings.Length)].OnClick();
                break;
            default: ClickAnything(random); break;
        }
    }

    /// <summary>Also holds keys and mouse buttons, until a later call or <see cref="ReleaseAll"/> lets go of them.</summary>
    public static void ActInBattle(Random random)
    {
        // Key and button are drawn on each call, even if the chosen case uses neither.
        var key = battleKeys[random.Next(battleKeys.Length)];
        var button = random.Next(3) == 0 ? MouseButton.Right : MouseButton.Left;
        switch (random.Next(16))
        {
            case < 5: Views.Keys.Tap(key); break;
            case < 7: Views.Keys.Press(key); break;
            case < 9:
                Views.Pointer.Hover(AnyPixel(random));
                Views.Pointer.Press(button);
                break;
            case < 11: ReleaseAll(); break;
            case 11: Views.Pointer.Tap(AnyPixel(random)); break;
            default: Act(random); break;
        }
    }

    public static void ReleaseAll()
    {
        Views.Keys.Release(battleKeys);
        Views.Pointer.Release(MouseButton.Left);
        Views.Pointer.Release(MouseButton.Right);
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

    static Vector2 AnyPixel(Random random) => new(random.Next(Screen.Width), random.Next(Screen.Height));
}
