using System.Numerics;

namespace Game.Content;

/// <summary>
/// A place under construction. Pieces are put on flat ground, and it remembers what is solid, so that nothing grows inside
/// a wall. The same seed gives the same place. It may be filled on a worker; <see cref="Show"/> belongs to the game's thread.
/// </summary>
public sealed partial class Landscape(Palette colors, int seed)
{
    readonly MergedMeshes standing = new(), ground = new(), strewn = new();
    readonly List<Block> blocks = [], floors = [];
    readonly List<Apart> apart = [];
    readonly List<Vector3> lamps = [];

    sealed record Apart(string Name, Mesh Mesh, Vector3 Position, float Yaw);

    public Palette Colors { get; } = colors;
    public Random Random { get; } = new(seed);

    /// <summary>All that bodies and shots meet.</summary>
    public IReadOnlyList<Block> Blocks => blocks;

    public int TriangleCount => standing.TriangleCount + ground.TriangleCount + strewn.TriangleCount + apart.Sum(a => a.Mesh.TriangleCount);

    /// <summary>Puts a piece on the ground.</summary>
    public void Put(Vector3 place, float yaw, Action<MeshBuilder> piece, float scale = 1) => Put(standing, place, yaw, piece, scale);

    /// <summary>Puts something so low that nobody misses its shadow: grass, flowers, pebbles.</summary>
    public void Strew(Vector3 place, Action<MeshBuilder> piece, float scale = 1) => Put(strewn, place, Random.Next(360), piece, scale);

    void Put(MergedMeshes where, Vector3 place, float yaw, Action<MeshBuilder> piece, float scale)
    {
        var builder = where.At(place).Place(place, yaw, scale);
        builder.Dust = Colors.Dust;
        piece(builder);
        builder.Dust = null;
        builder.At = Matrix4x4.Identity;
    }

    /// <summary>Puts a piece that bodies and shots meet.</summary>
    public void Put(Vector3 place, float yaw, Vector3 size, Action<MeshBuilder> piece, bool isRound = false)
    {
        Put(place, yaw, piece);
        Block(place, yaw, new(0, size.Y / 2, 0), size, isRound);
    }

    void Block(Vector3 place, float yaw, Vector3 middle, Vector3 size, bool isRound = false) =>
        blocks.Add(new(place + Vector3.Transform(middle, Directions.Yaw(yaw)), size, yaw, isRound));

    /// <summary>A piece with a tint and a fade of its own, found by its name: a bush, a roof.</summary>
    public void PutApart(string name, Vector3 place, float yaw, Action<MeshBuilder> piece)
    {
        var builder = new MeshBuilder { Dust = Colors.Dust };
        piece(builder);
        apart.Add(new(name, builder.Build(), place, yaw));
    }

    public void House(Vector3 place, float yaw, HousePlan plan)
    {
        Put(place, yaw, b => b.House(Colors, plan));
        PutApart("Roof", place, yaw, b => b.HouseRoof(Colors, plan));

        floors.Add(new(place, new(plan.Width + 1, 1, plan.Depth + 3), yaw)); // rooms, and the steps before both doors
        const float high = HousePlan.WallHeight + 1, thick = HousePlan.WallThickness, door = HousePlan.DoorWidth;
        float x = plan.Width / 2, z = plan.Depth / 2, part = (plan.Width - door) / 2;
        foreach (var side in new[] { -1, 1 })
        {
            Block(place, yaw, new(side * x, high / 2, 0), new(thick, high, plan.Depth));
            foreach (var end in new[] { -1, 1 })
                Block(place, yaw, new(side * (door + part) / 2, high / 2, end * z), new(part, high, thick));
        }
    }

    /// <summary>Fields of a fence or wall through points, with a block for each stretch.</summary>
    public void Fence(Func<MeshBuilder, float, MeshBuilder> field, float height, params ReadOnlySpan<Vector2> through)
    {
        for (var i = 1; i < through.Length; i++)
        {
            Vector3 from = new(through[i - 1].X, 0, through[i - 1].Y), way = new Vector3(through[i].X, 0, through[i].Y) - from;
            var fields = Math.Max(1, (int)MathF.Round(way.Length() / 2));
            var yaw = Directions.YawOf(way) - 90;
            var length = way.Length() / fields;
            for (var f = 0; f < fields; f++) Put(from + way * f / fields, yaw, b => field(b, length));
            Block(from + way / 2, yaw, new(0, height / 2, 0), new(way.Length(), height, 0.3f));
        }
    }

    /// <summary>A street lamp; where it is dark, with light around it and on the ground below.</summary>
    public void Lamp(Vector3 place)
    {
        Put(place, Random.Next(90), new(0.4f, 3, 0.4f), b => b.Lamp(Colors), isRound: true);
        if (Colors.Lamplight > 0) lamps.Add(place);
    }

    public void Tree(Vector3 place, Func<MeshBuilder, Palette, Random, MeshBuilder> kind, float scale = 1)
    {
        Put(place, Random.Next(360), b => kind(b, Colors, Random), scale);
        Block(place, 0, new(0, 1.5f, 0), new(0.7f * scale, 3, 0.7f * scale), isRound: true);
    }

    public void Bush(Vector3 place) => PutApart("Bush", place, Random.Next(360), b => b.Bush(Colors, Random));

    /// <summary>A rock that shots pass over, or from a scale of 1 on a boulder that is cover.</summary>
    public void Rock(Vector3 place, float scale = 1)
    {
        scale = scale < 1 ? MathF.Min(scale, 0.8f) : MathF.Max(scale, 1.6f);
        Put(place, Random.Next(360), b => b.Rock(Colors, Random), scale);
        Block(place, 0, new(0, 0.5f * scale, 0), new(1.7f * scale, scale, 1.7f * scale), isRound: true);
    }

    /// <summary>Whether nothing solid and no road is near.</summary>
    public bool IsFree(Vector3 place, float near)
    {
        if (IsPaved(place, near)) return false;
        foreach (var block in blocks)
            if (block.Covers(place, near)) return false;
        foreach (var floor in floors)
            if (floor.Covers(place, near / 2)) return false;
        return true;
    }

    /// <summary>Spreads things over a rectangle where there is room for them.</summary>
    public void Scatter(int count, Vector2 from, Vector2 to, float room, Action<Vector3> put)
    {
        for (var i = 0; i < count; i++)
        {
            var place = new Vector3(Random.Between(from.X, to.X), 0, Random.Between(from.Y, to.Y));
            if (IsFree(place, room)) put(place);
        }
    }

    /// <summary>Gives an object's children all that bodies and shots meet, and the ground.</summary>
    public void ShowBlocks(SceneObject parent, Vector2 from, Vector2 to)
    {
        var solids = new SceneObject("Solids") { PhysicsLayer = BattleLayers.Walls };
        var size = to - from;
        solids.Add(new BoxCollider(new(size.X, 1, size.Y)) { Center = new((from.X + to.X) / 2, -0.5f, (from.Y + to.Y) / 2) });
        foreach (var block in blocks) solids.Add(block.ToCollider());
        solids.SetParent(parent);
    }

    /// <summary>Hangs everything under an object.</summary>
    public void Show(SceneObject parent)
    {
        MergedMeshes.Show(parent, ground.Build(), ShadowMode.Off, isGround: true);
        MergedMeshes.Show(parent, standing.Build());
        MergedMeshes.Show(parent, strewn.Build(), ShadowMode.Off);
        foreach (var lamp in lamps)
        {
            var light = new SceneObject("Lamplight") { LocalPosition = lamp };
            var color = Color.Rgb(0xFFC66B);
            light.Add(new GroundDisc { Radius = 4.5f, IsSoft = true, IsAdditive = true, Color = color.Fade(0.4f * Colors.Lamplight) });
            var head = new SceneObject("Head") { LocalPosition = new(0, 3.05f, 0) };
            head.Add(new Halo { Radius = 1.3f, Color = color.Fade(0.6f * Colors.Lamplight) });
            light.Children.Add(head);
            light.SetParent(parent);
        }
        foreach (var piece in apart)
        {
            var o = new SceneObject(piece.Name) { LocalPosition = piece.Position, LocalRotation = Directions.Yaw(piece.Yaw) };
            o.Add(new MeshView(piece.Mesh) { IsStatic = true });
            o.SetParent(parent);
        }
    }
}
