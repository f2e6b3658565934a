using System.Numerics;

namespace GameEngine;

/// <summary>Fingers played by a script. Places are pixels from the lower left corner, or the middle of an element.</summary>
public sealed class ScriptedPointers : IPointers
{
    readonly SortedDictionary<int, Finger> fingers = [];
    float wheel;

    public void Down(Vector2 position, int id = 1) => fingers[id] = new(id, position, true);

    public void Down(Element element, int id = 1) => Down(element.ToScreen(element.Center), id);

    public void Move(Vector2 by, int id = 1) => fingers[id] = fingers[id] with { Position = fingers[id].Position + by };

    public void Up(int id = 1) => fingers.Remove(id);

    /// <summary>The mouse without a pressed button; its finger has the number 0.</summary>
    public void Hover(Vector2 position) => fingers[0] = new(0, position, false);

    public void Hover(Element element) => Hover(element.ToScreen(element.Center));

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

    /// <summary>Down, along the way in so many frames, and up.</summary>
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

    void IPointers.Read(List<Finger> now) => now.AddRange(fingers.Values);

    float IPointers.ReadWheel()
    {
        var turned = wheel;
        wheel = 0;
        return turned;
    }
}
