using System.Numerics;

namespace GameEngine;

/// <summary>
/// A mouse and touch screen driven by a test or a scripted player. Positions are pixels from the lower left corner, or an element's
/// centre.
/// </summary>
public sealed class ScriptedPointers : IPointers
{
    readonly SortedDictionary<int, Finger> fingers = [];
    float wheel;
    bool isRightDown;

    public void Down(Vector2 position, int id = 1) => fingers[id] = new(id, position, true);

    public void Down(Element element, int id = 1) => Down(element.ToScreen(element.Center), id);

    public void Move(Vector2 by, int id = 1) => fingers[id] = fingers[id] with { Position = fingers[id].Position + by };

    public void Up(int id = 1) => fingers.Remove(id);

    /// <summary>Moves the mouse. Its buttons stay as they are.</summary>
    public void Hover(Vector2 position) => fingers[Finger.MouseId] = fingers.GetValueOrDefault(Finger.MouseId) with { Position = position };

    public void Hover(Element element) => Hover(element.ToScreen(element.Center));

    /// <summary>Presses a mouse button where the mouse is.</summary>
    public void Press(MouseButton button) => Set(button, true);

    public void Release(MouseButton button) => Set(button, false);

    public void Wheel(float turn) => wheel += turn;

    /// <summary>Down for a frame, up in the next.</summary>
    public void Tap(Vector2 position, int id = 1)
    {
        Down(position, id);
        GameLoop.Step();
        Up(id);
        GameLoop.Step();
    }

    public void Tap(Element element, int id = 1) => Tap(element.ToScreen(element.Center), id);

    /// <summary>Presses an element, moves by an offset over some frames, and releases.</summary>
    public void Drag(Element element, Vector2 by, int frames = 5, int id = 1)
    {
        Down(element, id);
        GameLoop.Step();
        for (var i = 0; i < frames; i++)
        {
            Move(by / frames, id);
            GameLoop.Step();
        }
        Up(id);
        GameLoop.Step();
    }

    void Set(MouseButton button, bool isDown)
    {
        var mouse = fingers.GetValueOrDefault(Finger.MouseId);
        if (button == MouseButton.Right) isRightDown = isDown;
        fingers[Finger.MouseId] = button == MouseButton.Left ? mouse with { IsDown = isDown } : mouse;
    }

    void IPointers.Read(List<Finger> now)
    {
        now.AddRange(fingers.Values);
        if (isRightDown) now.Add(fingers.GetValueOrDefault(Finger.MouseId) with { IsDown = true, IsSecondary = true });
    }

    float IPointers.ReadWheel()
    {
        var turned = wheel;
        wheel = 0;
        return turned;
    }
}
