namespace Game.Content.Maps;

/// <summary>The fences and walls that any map may use.</summary>
public static class Fences
{
    public static readonly Fence Rails = new((b, c, d) => b.FenceField(c, d), 0.9f)
    {
        Post = (b, c, _) => b.Stand(default, new(0.26f, 0.98f, 0.26f), c.DarkWood, 0.8f),
    };

    public static readonly Fence Pickets = new((b, c, d) => b.PicketField(c, d), 0.9f);
    public static readonly Fence FieldStones = new((b, c, d) => b.StoneWallField(c, d), 0.9f, 0.6f);

    /// <summary>A wall of any surface, with a coping and a pillar at each corner.</summary>
    public static Fence Wall(Surface surface, float height, Color coping, float thickness = 0.5f) => new((b, _, dice) =>
    {
        b.CladBox(new(1.5f, 0, 0), new(3, height - 0.12f, thickness), surface, dice);
        b.Stand(new(1.5f, height - 0.12f, 0), new(2.96f, 0.12f, thickness + 0.14f), dice.Vary(coping, 0.03f));
    }, height, thickness, Length: 3)
    {
        Post = (b, _, _) => b
            .Stand(default, new(thickness + 0.25f, height + 0.1f, thickness + 0.25f), surface.Color.Shade(0.92f))
            .Stand(new(0, height + 0.1f, 0), new(thickness + 0.4f, 0.18f, thickness + 0.4f), coping, 0.6f),
    };
}
