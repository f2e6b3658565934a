/*
 * Builds the row with the frame rate and the latency, and hands the parts that change to
 * DebugLayout. The connection icon is among them because it is tinted together with the latency.
 * The plate ignores the row's layout, so it fills the ground instead of taking a slot.
 */
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element tree of the readout, a quiet line below the minimap.</summary>
public static class DebugView
{
    public static DebugLayout Build()
    {
        // A fixed width keeps the row steady when the digits change.
        static SimpleText Number(string name) => new(name) { Size = new(50, 30), Font = Style.TextFont, FontSize = Style.SmallSize };
        SimpleText fps = Number("Frames"), latency = Number("Latency");
        var connection = new IconView("network-bars", 26, Style.Text);
        var view = new Row("Readout")
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(HudStyle.EdgeMargin, -PlayerMapView.MiniMapBottom - 14),
            Height = 34, FitWidth = true, Padding = 10, Gap = 8, BlocksTouches = false,
            Children =
            {
                new Plate("Ground") { Anchor = Anchor.Fill, IgnoresLayout = true, Look = HudStyle.Glass },
                new IconView("speedometer", 26, Style.Text), fps, connection, latency,
            },
        };
        return view.Add(new DebugLayout { ConnectionText = latency, ConnectionIconImage = connection, FpsText = fps });
    }
}
