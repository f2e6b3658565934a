/*
 * Draws a small map: a still picture of the land with two zone rings and the hero's marker laid
 * over it. The caller puts the object from Photographer into the scene, where its camera fills the
 * shared texture and then switches itself off. After that, Show moves the rings and the marker,
 * turning world places into map units through On. The camera and On must agree on middle and
 * scale, or the marks drift off the land.
 */
using System.Numerics;
using Game.Content;
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery.Skirmish;

/// <summary>The land from above, taken once by a camera of its own; on it the zone, the next one, and the hero.</summary>
sealed class MapView : Plate
{
    const float Side = 258, Shown = 36, Rim = 7;

    readonly RenderTexture picture = new(258, 258);
    readonly Ring now, next;
    readonly Element hero;
    Vector2 heroAt;

    public MapView() : base("Map")
    {
        Look = Style.Panel with { Radius = 26, Lip = 5 };
        Size = new(Side, Side);
        // Later children lie over earlier ones: the picture, the next zone, the present zone, the
        // hero.
        Children.Add(new Mask("Land")
        {
            Anchor = Anchor.Fill, Margin = Rim, Radius = 20,
            Children =
            {
                new CameraView("Picture") { Anchor = Anchor.Fill, Texture = picture },
                (next = new("Next zone") { Thickness = 3.5f, Color = Color.White }),
                (now = new("Zone") { Thickness = 4.5f, Color = Style.Red }),
                (hero = new("Hero")
                {
                    Size = new(44, 44),
                    HasOwnLayer = true,
                    Children = { new Image { Anchor = Anchor.Fill, Sprite = Pictures.Sign("position-marker", Style.Gold) } },
                }),
            },
        });
        // The pivot is near the lower edge, so the foot of the marker is on the hero's place, not
        // its middle.
        hero.Pivot = new(0.5f, 0.04f);
    }

    /// <summary>
    /// Map units for one world unit: (258 - 14) / 72, about 3.39.
    /// </summary>
    static float UnitsOnMap => (Side - 2 * Rim) / (2 * Shown);

    /// <summary>
    /// The 4 is the camera's Z in Photographer. A place at X 10, Z 4 comes out at about (33.9, 0).
    /// </summary>
    static Vector2 On(Vector3 place) => new Vector2(place.X, place.Z - 4) * UnitsOnMap;

    public void Show(Zone zone, Vector3 place)
    {
        Show(now, zone.Middle, zone.Radius);
        Show(next, zone.Next.Middle, zone.Next.Radius);
        var at = On(place);
        // Compared with the last place shown, not the last frame, so slow steps add up until the
        // marker moves.
        if (Vector2.DistanceSquared(at, heroAt) < 1) return;
        hero.AnchoredPosition = heroAt = at;
    }

    static void Show(Ring ring, Vector3 middle, float radius)
    {
        var (side, at) = (radius * 2 * UnitsOnMap, On(middle));
        if (MathF.Abs(ring.Width - side) < 1 && Vector2.DistanceSquared(ring.AnchoredPosition, at) < 1) return;
        (ring.Size, ring.AnchoredPosition) = (new(side, side), at);
    }

    /// <summary>Stands above the land for two frames; what it saw stays.</summary>
    public SceneObject Photographer()
    {
        // From height 30 with Far 40 it sees down to -10, well above the stage of ResultPlate at
        // -60.
        var o = new SceneObject("Map camera") { Position = new(0, 30, 4), Rotation = Directions.Euler(90, 0) };
        o.Add(new Camera
        {
            Target = picture,
            Orthographic = true,
            Size = Shown,
            Near = 1,
            Far = 40,
            Layers = ~(1u << ResultPlate.Layer | 1u << Fight.FigureLayer),
        });
        o.Add(new OnceOnly(picture));
        return o;
    }

    sealed class OnceOnly(RenderTexture picture) : Component
    {
        protected override void Update()
        {
            if (picture.Version >= 2) Object.Active = false;
        }
    }
}
