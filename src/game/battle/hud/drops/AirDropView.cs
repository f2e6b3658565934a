/*
 * Builds the aircraft, a sound source without a place in the world, and the AirDropLayout that
 * drives both, under one element that lets presses through. The caller passes in the map, arrow
 * and tip layouts that the announcement works with.
 */
using Game.Content;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element tree of the air drop's announcement: an aircraft with a parachute behind it flies towards the tip banner.</summary>
public static class AirDropView
{
    public static AirDropLayout Build(ZoneIndicatorLayout zoneIndicator, PlayerMapLayout map, GameTipLayout tip)
    {
        // Starts transparent, because AirDropLayout.Announce fades it in. The parachute sits to
        // the left of the plane, and so behind it, as the flight runs from X -300 to 150.
        var aircraft = new Element("Aircraft")
        {
            Opacity = 0, HasOwnLayer = true,
            Children =
            {
                new IconView("Parachute", PlayerMapView.AirDropIcon, 64, Color.White) { AnchoredPosition = new(-24, -30), Angle = -14 },
                new IconView("Plane", Pictures.Sign("commercial-airplane", Style.Icon), 104, Color.White) { X = 76, Angle = -45 },
            },
        };
        var view = new Element("Air drops")
        {
            Anchor = Anchor.Top, AnchoredPosition = new(-330, -146), BlocksTouches = false, Children = { aircraft },
        };
        return view.Add(new AirDropLayout
        {
            AirDropIndicatorImage = aircraft, AudioSource = view.Add(new AudioSource { IsSpatial = false }),
            ZoneIndicatorLayout = zoneIndicator, PlayerMapLayout = map, GameTipLayout = tip,
        });
    }
}
