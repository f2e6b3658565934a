using System.Numerics;
using Raylib_cs;

namespace GameEngine;

/// <summary>The mouse and the touches of the window. The mouse is the finger with the number 0.</summary>
public sealed class WindowPointers : IPointers
{
    public void Read(List<Finger> fingers)
    {
        var mouse = FromTop(Raylib.GetMousePosition());
        fingers.Add(new(0, mouse, Raylib.IsMouseButtonDown(MouseButton.Left)));
        if (Raylib.IsMouseButtonDown(MouseButton.Right)) fingers.Add(new(0, mouse, true, IsSecondary: true));
        // The first touch moves the mouse as well.
        for (var i = 1; i < Raylib.GetTouchPointCount(); i++)
            fingers.Add(new(1 + Raylib.GetTouchPointId(i), FromTop(Raylib.GetTouchPosition(i)), true));
    }

    public float ReadWheel() => Raylib.GetMouseWheelMove();

    static Vector2 FromTop(Vector2 position) => new(position.X, Raylib.GetScreenHeight() - position.Y);
}
