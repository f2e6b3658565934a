/*
 * Builds a house in two halves that meet at CutHeight, so that the upper one can be left out while
 * the player is inside. BuildLowerPart makes the floor and the walls up to the cut; BuildUpperPart
 * makes the rest of the walls and the roof. Both call BuildWalls with their range of heights, and
 * walls, doors and windows add just what belongs to that range. In a wall's frame x runs along it
 * and -z points outwards.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;

namespace Game.Content.Maps;

public sealed partial record Building
{
    /// <summary>The walls stay up to this height while the player is inside.</summary>
    const float CutHeight = 2.25f;

    /// <summary>
    /// Outside is the z of a wall's outer face, in the frame that BuildWalls sets up.
    /// </summary>
    const float Storey = 2.7f, Outside = -Thickness / 2;

    void BuildLowerPart(MeshBuilder b, Palette colors, Random dice)
    {
        var dust = b.Dust;
        // Floor and walls are built without dust. It is put back before Details runs, which may
        // rely on it.
        b.Dust = null;
        // Low enough for the tiles on it to lie below FloorHeight, where a coach's rails and sleepers are.
        Vector3 Corner(int i) => new(Corners[i].X * Width / 2, 0.002f, Corners[i].Z * Depth / 2);
        // The corners are listed in reverse so that the floor faces up.
        b.Glowing(RoomLight, _ => b.Clad([Corner(0), Corner(3), Corner(2), Corner(1)], Floor, dice));
        BuildWalls(b, colors, dice, 0, MathF.Min(CutHeight, Height));
        b.Dust = dust;
        Details?.Invoke(b, colors, dice);
    }

    void BuildUpperPart(MeshBuilder b, Palette colors, Random dice)
    {
        // A house no higher than the cut has its walls complete already, and only the roof is left
        // to build.
        if (Height > CutHeight) BuildWalls(b, colors, dice, CutHeight, Height);
        b.Within(new(0, Height, 0), IsGableFront ? 90 : 0, _ => BuildRoof(b, dice));
        RoofDetails?.Invoke(b, colors, dice);
    }

    /// <summary>All that lies between two heights.</summary>
    void BuildWalls(MeshBuilder b, Palette colors, Random dice, float foot, float top)
    {
        foreach (var side in Enum.GetValues<Side>())
            b.Within(PoseOf(side).Position.AtHeight(), (int)side, _ =>
            {
                foreach (var (from, to) in Stretches(side))
                {
                    BuildWall(b, dice, from, to, foot, top);
                    // Only the lower part starts at 0, so the stone footing isn't repeated at the
                    // cut.
                    if (foot == 0 && !HasLogWalls) b.Stand(new((from + to) / 2, 0, -0.04f), new(to - from, 0.35f, Thickness), colors.Stone);
                    if (Windows != null) BuildWindows(b, colors, Windows, from, to, foot, top);
                }
                foreach (var door in DoorsIn(side)) BuildDoor(b, colors, dice, door, foot, top);
                // A side sets the post at just one of its ends; the next side sets the other.
                b.Stand(new(LengthOf(side) / 2, foot, 0), new(Thickness + 0.14f, top - foot + 0.01f, Thickness + 0.14f), Trim);
            });
    }

    void BuildWall(MeshBuilder b, Random dice, float from, float to, float foot, float top)
    {
        // BuildDoor also asks for the wall above a door, which may have no height left in this
        // part.
        if (top <= foot) return;
        var inside = HasLogWalls ? Walls.Color.Shade(0.7f) : Color.Lerp(Walls.Color, Color.Rgb(0xE4DAC6), 0.4f);
        var size = new Vector3(to - from, top - foot, Thickness - 0.02f);
        b.Glowing(HasLogWalls ? 0 : RoomLight / 2, _ =>
            b.Stand(new((from + to) / 2, foot, 0.01f), size, inside, cap: Walls.Color.Shade(0.6f)));
        if (!HasLogWalls)
        {
            b.Clad([new(from, foot, Outside), new(from, top, Outside), new(to, top, Outside), new(to, foot, Outside)], Walls, dice);
            return;
        }
        // The number of logs is rounded and they are spaced to fit: 2.25 / 0.42 gives 5 logs, 0.45
        // apart. With a radius of 0.25 they overlap, so no gaps show.
        var logs = Math.Max(1, (int)MathF.Round((top - foot) / 0.42f));
        for (var i = 0; i < logs; i++)
        {
            var y = foot + (i + 0.5f) * (top - foot) / logs;
            b.Rod(new(from, y, -0.04f), new(to, y, -0.04f), 0.25f, dice.Vary(Walls.Color, 0.08f));
        }
    }

    void BuildDoor(MeshBuilder b, Palette colors, Random dice, Door door, float foot, float top)
    {
        float half = door.Width / 2, frameTop = MathF.Min(door.Height, top);
        const float frameDepth = Thickness + 0.3f;
        // Fills the wall above the opening. A door of 2.1 leaves 2.1 to 2.25 in the lower part,
        // and the upper part starts at its own foot.
        BuildWall(b, dice, door.Offset - half, door.Offset + half, MathF.Max(door.Height, foot), top);
        // The lintel goes with the upper part and the doorstep with the lower one.
        if (foot > 0) b.Stand(new(door.Offset, door.Height, 0), new(door.Width + 0.36f, 0.18f, frameDepth), Trim);
        else b.Mat(new(door.Offset, 0.004f, -0.45f), door.Width + 0.3f, 1.2f, colors.Stone.Shade(1.06f));
        // In the upper part a door that ends below the cut has no posts. One of 3 would get them
        // from 2.25 to 3.
        if (frameTop <= foot) return;
        foreach (var side in Sides)
        {
            b.Stand(new(door.Offset + side * (half + 0.07f), foot, 0), new(0.18f, frameTop - foot + 0.01f, frameDepth), Trim);
            if (DoorLeaves is not { } paint) continue;
            var leaf = new Vector3(half * 0.62f, frameTop - foot, 0.08f);
            // The leaves stand open, flat against the outside of the wall, just beyond the posts.
            b.CladBox(new(door.Offset + side * (half + 0.18f + leaf.X / 2), foot, -0.34f), leaf, new(paint, Pattern.Boards), dice);
        }
    }

    void BuildWindows(MeshBuilder b, Palette colors, Windows windows, float from, float to, float foot, float top)
    {
        // Open door leaves cover some of the wall, so more of it is kept free when there are any.
        var room = to - from - (DoorLeaves == null ? 0.5f : 1.3f);
        if (room < windows.Width) return;
        // A stretch of 6 without leaves has 5.5 of room; at a spacing of 2 that makes 2 windows,
        // 1.625 and 4.375 from its start.
        var count = Math.Max(1, (int)(room / windows.Spacing));
        for (var sill = windows.Sill; sill + windows.Height < Height; sill += MathF.Max(Storey, windows.Height + 1.5f))
        {
            // A row belongs to the part that holds its upper edge, so it is built once and never
            // cut. With a sill at 1, a height of 1.2 goes to the lower part and 1.4 to the upper.
            if (sill + windows.Height <= foot || sill + windows.Height > top) continue;
            for (var i = 0; i < count; i++)
                b.Within(new((from + to - room) / 2 + room * (i + 0.5f) / count, sill, 0), 0, _ => BuildWindow(b, colors, windows));
        }
    }

    void BuildWindow(MeshBuilder b, Palette colors, Windows window)
    {
        var depth = Thickness + (HasLogWalls ? 0.34f : 0.1f);
        float width = window.Width, height = window.Height;
        // One block goes through the whole wall and sticks out on both sides, so it frames the
        // window inside and out.
        b.Stand(new(0, -0.09f, 0), new(width + 0.2f, height + 0.18f, depth), Trim);
        b.Glowing(colors.Lamplight, _ =>
        {
            var pane = width / window.Panes;
            var (glass, z) = (window.Glass ?? colors.Glass, depth / 2 + 0.02f);
            for (var i = 0; i < window.Panes; i++)
            {
                // A pane is 0.035 narrower at either edge, which leaves bars of 0.07: two panes in
                // a width of 1 span -0.465 to -0.035 and 0.035 to 0.465.
                float left = i * pane - width / 2 + 0.035f, right = left + pane - 0.07f;
                b.Quad(new(left, 0, -z), new(left, height, -z), new(right, height, -z), new(right, 0, -z), glass);
                // The same pane for the other side of the wall, with its corners reversed to face
                // that way.
                b.Quad(new(right, 0, z), new(right, height, z), new(left, height, z), new(left, 0, z), glass);
            }
        });
        if (window.IsPointed) b.Box(new(0, height + 0.34f, 0), new(width + 0.2f, 0.5f, depth), Trim, new Vector2(0.05f, 1));
        if (window.Shutters is { } paint)
            foreach (var side in Sides)
                b.Stand(new(side * (width / 2 + 0.3f), -0.04f, -depth / 2), new(0.38f, height + 0.08f, 0.07f), paint);
        if (!window.HasFlowers) return;
        b.Stand(new(0, -0.3f, -0.34f), new(width, 0.22f, 0.28f), colors.DarkWood, cap: colors.Bushes[0]);
        // The remainder keeps the index within a short list of flowers, but the list must not be
        // empty.
        for (var i = 0; i < 3; i++)
            b.Stand(new((i - 1) * width / 3, -0.08f, -0.36f), new(0.22f, 0.16f, 0.2f), colors.Flowers[i * 2 % colors.Flowers.Length], 0.6f);
    }
}
