using System.Numerics;
using Game.Ui;
using GameEngine;

namespace Workbench.Scripted;

/// <summary>The scripted player's hands: a mouse that needs time to travel, and the keys of the game's binding table.</summary>
public sealed class Hands
{
    /// <summary>The share of its remaining way that the mouse covers in a second, and its top speed in window heights a second.</summary>
    const float MouseGain = 11, MouseSpeed = 3;

    /// <summary>A direction counts for a key when it leans that way by more than half of an octant.</summary>
    const float OctantEdge = 0.383f;

    readonly ScriptedPointers mouse = Pointers.Device as ScriptedPointers ?? new();
    readonly ScriptedKeyboard keys = Keyboard.Device as ScriptedKeyboard ?? new();
    readonly List<KeyCode> tapped = [];
    Vector2 position = Window / 2;
    bool isClicking;

    /// <summary>Plugs the scripted devices in, or shares those that are.</summary>
    public Hands()
    {
        Pointers.Device = mouse;
        Keyboard.Device = keys;
    }

    static Vector2 Window => new(Screen.Width, Screen.Height);

    /// <summary>Ends the last frame's key taps and click. Call it first in every frame.</summary>
    public void BeginFrame()
    {
        foreach (var key in tapped) keys.Release(key);
        tapped.Clear();
        if (isClicking) HoldTrigger(isClicking = false);
    }

    /// <summary>Presses a key for one frame, unless it is still down from the last one.</summary>
    public void Tap(GameAction action)
    {
        if (KeyBindings.IsDown(action)) return;
        tapped.Add(KeyBindings.KeyOf(action));
        keys.Press(tapped[^1]);
    }

    /// <summary>Holds the keys of the nearest of the eight directions; none for zero.</summary>
    public void Walk(Vector3 direction)
    {
        var least = OctantEdge * MathF.Sqrt(direction.X * direction.X + direction.Z * direction.Z);
        Hold(GameAction.MoveUp, direction.Z > least);
        Hold(GameAction.MoveDown, -direction.Z > least);
        Hold(GameAction.MoveRight, direction.X > least);
        Hold(GameAction.MoveLeft, -direction.X > least);
    }

    public void HoldTrigger(bool isHeld)
    {
        if (isHeld) mouse.Press(MouseButton.Left);
        else mouse.Release(MouseButton.Left);
    }

    /// <summary>Moves the mouse for one frame, to make up for an error in pixels. It stays inside the window.</summary>
    public void Correct(Vector2 error)
    {
        var step = error * Math.Min(1, MouseGain * Clock.Delta);
        step /= Math.Max(1, step.Length() / (MouseSpeed * Screen.Height * Clock.Delta + 1e-3f));
        mouse.Hover(position = Vector2.Clamp(position + step, Vector2.One, Window - Vector2.One));
    }

    /// <summary>Moves the mouse towards a pixel for one frame, and clicks once it is there.</summary>
    /// <returns>Whether it clicked.</returns>
    public bool ClickAt(Vector2 pixel)
    {
        var hasArrived = Vector2.Distance(position, pixel) < 4 && !Pointers.IsDown(MouseButton.Left);
        Correct(pixel - position);
        HoldTrigger(isClicking = hasArrived);
        return hasArrived;
    }

    /// <inheritdoc cref="ClickAt(Vector2)"/>
    public bool ClickAt(Element element) => ClickAt(element.ToScreen(element.Center));

    public void LetGo()
    {
        Walk(default);
        HoldTrigger(false);
    }

    void Hold(GameAction action, bool isHeld)
    {
        if (isHeld) keys.Press(KeyBindings.KeyOf(action));
        else keys.Release(KeyBindings.KeyOf(action));
    }
}
