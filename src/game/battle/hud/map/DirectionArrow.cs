using Game.Ui;
using SkiaSharp;

namespace Game.Battle.Hud;

/// <summary>An arrowhead that circles the element's centre and points outwards; at an angle of 0 it points up.</summary>
public sealed class DirectionArrow : Element
{
    /// <summary>Smaller turns are not visible, and would only cost a redraw.</summary>
    const float SmallestTurn = 0.5f;

    static readonly Sprite head = new(64, 64, (canvas, paint) =>
    {
        using var shape = SKPath.ParseSvgPathData("M32 6L55 56L32 44L9 56Z");
        using var line = Painting.Paint(Style.Ink);
        line.Style = SKPaintStyle.Stroke;
        line.StrokeWidth = 10;
        line.StrokeJoin = SKStrokeJoin.Round;
        canvas.DrawPath(shape, line);
        canvas.DrawPath(shape, paint);
    });

    public DirectionArrow(string name, Color color, float side, float radius = 0) : base(name)
    {
        HasOwnLayer = true;
        BlocksTouches = false;
        Children.Add(Head = new("Head") { Y = radius, Size = new(side), Sprite = head, Color = color });
    }

    public Image Head { get; }

    /// <summary>Shows or hides the arrow, and turns it while it is shown.</summary>
    public void Point(bool isRender, float angle)
    {
        Active = isRender;
        if (isRender && MathF.Abs(Directions.DeltaAngle(Angle, angle)) >= SmallestTurn) Angle = angle;
    }
}
