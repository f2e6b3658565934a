/*
 * Builds the element trees of both sticks and the JoystickLayout that switches their look. Build
 * makes the keys and mouse pictures, then calls Stick once per corner; each call hangs its picture
 * in the base and appends its ring and cap to one shared list. The layout copies that list into
 * TouchParts, so both calls must come before it is created.
 */
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element tree of the two sticks in the lower corners.</summary>
public static class JoystickView
{
    /// <summary>
    /// Inset runs from the corner to the stick's centre. The base reaches 224 / 2 = 112 from there
    /// and ends 20 short of the parent's edges, while the area reaches 220 and extends 88 past
    /// them.
    /// </summary>
    const float AreaSide = 440, BaseSide = 224, KnobSide = 104, Inset = 132;

    static readonly PlateLook ring = new()
    {
        Top = Style.Ink.Fade(0.26f), Bottom = Style.Ink.Fade(0.38f), Edge = Color.White.Fade(0.42f), Radius = BaseSide / 2,
    };

    public static JoystickLayout Build()
    {
        var keys = new MoveKeysPicture(48) { Y = -40 };
        var mouse = new MousePicture(104) { AnchoredPosition = new(30, -42) };
        List<Element> touchParts = [];
        var move = Stick("Move stick", Anchor.BottomLeft, Inset, keys, "move", Style.Plain, touchParts);
        var aim = Stick("Aim stick", Anchor.BottomRight, -Inset, mouse, "crosshair", Style.Danger, touchParts);
        var view = new Element("Sticks") { Anchor = Anchor.Fill, Children = { move.Object, aim.Object } };
        return view.Add(new JoystickLayout
        {
            PositionButton = move, RotationButton = aim, MoveKeys = keys, Mouse = mouse, TouchParts = [.. touchParts],
        });
    }

    static JoystickButton Stick(string name, Anchor corner, float x, Element device, string icon, PlateLook look, List<Element> touchParts)
    {
        Element view, knob, ground, cap;
        var area = new Element(name)
        {
            Anchor = corner with { Pivot = new(0.5f) }, AnchoredPosition = new(x, Inset), Size = new(AreaSide), HasOwnLayer = true,
            Children =
            {
                (view = new("Base")
                {
                    Size = new(BaseSide), BlocksTouches = false,
                    Children =
                    {
                        device,
                        (ground = new Plate("Ring") { Anchor = Anchor.Fill, Look = ring, Active = false }),
                        (knob = new("Knob") { Size = new(KnobSide), HasOwnLayer = true }),
                    },
                }),
            },
        };
        // The cap is hidden rather than the knob that carries it, so the knob stays active in both
        // looks. Cap and ring start inactive, which fits the keys and mouse until IsTouchLook
        // becomes true.
        knob.Children.Add(cap = new Plate("Cap")
        {
            Anchor = Anchor.Fill, Look = look with { Radius = KnobSide / 2, Lip = 5 }, Active = false,
            Children = { new IconView(icon, KnobSide * 0.66f, Color.White) },
        });
        touchParts.AddRange(ground, cap);
        return area.Add(new JoystickButton { View = view, Knob = knob });
    }
}
