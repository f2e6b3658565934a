using System.Numerics;
using Game.Backend;
using Game.Shop;
using Game.Ui;

namespace Game.Content;

/// <summary>
/// What things look like on cards, bars and buttons. Whatever has a model is shown by its portrait, all in one light, from one
/// side and with one dark line around; the rest are shapes of the icon set, dressed alike.
/// </summary>
public static partial class Pictures
{
    const int Side = 192, LargeSide = 448;
    const float Line = 0.032f, LargeLine = 0.02f;

    // The tables of the other files fill this while the class is still being made: it must not wait for its own turn.
    static Dictionary<(object, int), Sprite>? portraits;

    /// <summary>From a little above, so that one sees three sides.</summary>
    static Quaternion Standing => Directions.Euler(-24, 0) * Directions.Yaw(205);

    public static Sprite Of(Prop prop) => Portray(prop, Side, Line);

    /// <summary>For where a thing is shown alone.</summary>
    public static Sprite Large(Prop prop) => Portray(prop, LargeSide, LargeLine);

    static Sprite Portray(Prop prop, int side, float line) =>
        Draw(prop, side, line, prop.IsHeldLong ? Held : Standing, () => [(prop.Mesh, Fattened(prop))]);

    /// <summary>Guns point up to the right; their right side is seen, and a little of what is above.</summary>
    static Quaternion Held =>
        Quaternion.CreateFromAxisAngle(Vector3.UnitZ, 0.68f) * Quaternion.CreateFromAxisAngle(Vector3.UnitX, -0.35f) * Directions.Yaw(82);

    /// <summary>Long and thin things are drawn thicker than they are: a card is a square.</summary>
    static Matrix4x4 Fattened(Prop prop)
    {
        if (!prop.IsHeldLong) return Matrix4x4.Identity;
        var size = prop.Mesh.Max - prop.Mesh.Min;
        var more = Math.Clamp(size.Z / size.Y / 2.2f, 1, 1.6f);
        return Matrix4x4.CreateScale(more, more, 1);
    }

    /// <summary>The kind of gun alone, in one colour.</summary>
    public static Sprite Of(WeaponTypes kind) => Outline(FirstGun(kind), white);

    /// <summary>A typical gun of a kind, in its own colours.</summary>
    public static Sprite Large(WeaponTypes kind) => Large(FirstGun(kind));

    static Prop FirstGun(WeaponTypes kind) => Props.Guns[GunModels.All.First(g => (g.Kind & kind) != 0).Number - 1];

    static Sprite Outline(Prop prop, Color clay) =>
        Draw((prop, clay), Side, Line, prop.IsHeldLong ? Held : Standing, () => [(prop.Mesh, Fattened(prop))], clay);

    /// <summary>A chest, closed.</summary>
    public static Sprite Of(BoxType box, bool isLarge = false) =>
        Draw(box, isLarge ? LargeSide : Side, isLarge ? LargeLine : Line, Standing, () => Chest.PartsOf(box));

    /// <summary>Money, gold or corn, from 1 for a little to 5 for a lot.</summary>
    public static Sprite Of(Currency currency, int size) =>
        Draw((currency, Math.Clamp(size, 1, Treasures.Sizes)), Side, Line, Standing,
            () => [(Treasures.Of(currency, Math.Clamp(size, 1, Treasures.Sizes)), Matrix4x4.Identity)]);

    /// <summary>A market stall, which stands for the shop.</summary>
    public static Sprite Stall => Draw("stall", Side, Line, Directions.Euler(-14, 0) * Directions.Yaw(20),
        () => [(new MeshBuilder().Stall(Palette.Summer, new(1), Style.Red).Build(), Matrix4x4.Identity)]);

    /// <summary>The badge of a rank, from 1; beyond the last one there is nothing higher.</summary>
    public static Sprite OfRank(int rank) =>
        Draw(("rank", Math.Clamp(rank, 1, Ranks.Count)), Side, Line, Facing,
            () => [(Ranks.Of(Math.Clamp(rank, 1, Ranks.Count)), Matrix4x4.Identity)]);

    static Quaternion Facing => Directions.Euler(-6, 0) * Directions.Yaw(186);

    static Sprite Draw(object what, int side, float line, Quaternion turn, Func<(Mesh, Matrix4x4)[]> parts, Color? clay = null)
    {
        portraits ??= [];
        if (portraits.TryGetValue((what, side), out var sprite)) return sprite;
        var portrait = new Portrait(side)
        {
            Rotation = turn, Outline = Style.Ink, OutlineWidth = line, InnerWidth = line * 0.36f, Clay = clay,
        };
        return portraits[(what, side)] = Sprite.FromPixels(side, side, () => portrait.Render(parts()));
    }

    /// <summary>Draws in the background what cards and bars show, so that no screen waits for it.</summary>
    public static Task Prepare()
    {
        Sprite[] sprites = [.. Props.Guns.Concat(Props.Things).Select(Of), .. Enum.GetValues<BoxType>().Skip(1).Select(box => Of(box))];
        return Task.Run(() => Array.ForEach(sprites, sprite => sprite.Prepare()));
    }
}
