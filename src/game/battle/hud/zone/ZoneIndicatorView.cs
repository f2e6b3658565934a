/*
 * Builds the zone widget: a countdown pill with a round dial on either side, one for the safe zone
 * and one for the air drop. All three start inactive. ZoneIndicatorLayout shows the countdown at
 * the first SetTimerTime and switches each dial along with its arrow.
 */
using Game.Content;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element tree of the zone widget at the top of the screen.</summary>
public static class ZoneIndicatorView
{
    const float DialSide = 62, DialOffset = 162;

    public static ZoneIndicatorLayout Build()
    {
        var time = new Heading("Zone time") { FontSize = 42 };
        var countdown = HudStyle.Pill("Countdown", 190, Style.Panel, new("stopwatch", 46, Style.Gold), time);
        countdown.Active = false;
        countdown.HasOwnLayer = true;
        // The last argument is 62 / 2 + 4 = 35, four more than the dial's radius of 31.
        var zoneArrow = new DirectionArrow("Arrow", Style.Text, 30, DialSide / 2 + 4);
        var airDropArrow = new DirectionArrow("Arrow", PlayerMapView.AirDropColor, 30, DialSide / 2 + 4);
        var zone = Dial("To the zone", -DialOffset, Pictures.Sign("run", Style.Icon), zoneArrow);
        var airDrop = Dial("To the air drop", DialOffset, PlayerMapView.AirDropIcon, airDropArrow);
        var view = new Element("Zone indicator")
        {
            Anchor = Anchor.Top, Y = -HudStyle.EdgeMargin, Size = new(2 * DialOffset, HudStyle.PillHeight), BlocksTouches = false,
            Children = { countdown, zone, airDrop },
        };
        // WaitingLook keeps the look that the pill was built with. ShrinkingLook borrows its
        // radius and lip, so a change of state recolours the countdown without changing its shape.
        return view.Add(new ZoneIndicatorLayout
        {
            Countdown = countdown, TimerText = time, ZoneArrowRoot = zone, ZoneArrow = zoneArrow, AirDropArrowRoot = airDrop,
            AirDropArrow = airDropArrow, WaitingLook = countdown.Look,
            ShrinkingLook = Style.Danger with { Radius = countdown.Look.Radius, Lip = countdown.Look.Lip },
        });
    }

    /// <summary>
    /// A radius of half the side turns the square plate into a circle.
    /// </summary>
    static Plate Dial(string name, float x, Sprite icon, DirectionArrow arrow) => new(name)
    {
        X = x, Size = new(DialSide), Look = Style.Panel with { Radius = DialSide / 2, Lip = 0 }, Active = false,
        Children = { new IconView("Icon", icon, 42, Color.White), arrow },
    };
}
