using Game.Backend;
using Game.Battle.Core;

namespace Game.Content;

/// <summary>All that can be found, built and carried, by the root id of its item.</summary>
public static partial class Props
{
    static readonly Dictionary<string, Prop> byId = [];

    /// <summary>The thirty guns, in their order.</summary>
    public static IReadOnlyList<Prop> Guns { get; }

    /// <summary>Half-built guns, then everything else that lies on the ground.</summary>
    public static IReadOnlyList<Prop> Things { get; }

    static Props()
    {
        Guns = [.. GunModels.All.Select(g =>
        {
            var (muzzle, build) = guns[g.Number - 1];
            return new Prop(g.RootId, g.Name, HoldOf(g.Kind), m => build(new(m, g.Maker)), muzzle);
        })];
        Things = [.. frames, .. things];
        foreach (var prop in Guns.Concat(Things)) byId.Add(prop.RootId, prop);
    }

    public static Prop? Find(string? rootId) => rootId == null ? null : byId.GetValueOrDefault(rootId);

    /// <summary>What is opened in a battle: the bag of a dead player, a crate from the sky, a chest that waits.</summary>
    public static Prop Of(DropBoxType type) => type switch
    {
        DropBoxType.Air => airBox,
        DropBoxType.Chest => chestBox,
        _ => playerBox,
    };

    static HoldPose HoldOf(WeaponTypes kind) => kind switch
    {
        WeaponTypes.Pistol => HoldPose.Pistol,
        WeaponTypes.Smg => HoldPose.Smg,
        WeaponTypes.Shotgun => HoldPose.Shotgun,
        WeaponTypes.Assault => HoldPose.Assault,
        WeaponTypes.Sniper => HoldPose.Sniper,
        _ => HoldPose.Machinegun,
    };

    static Color C(uint hex) => Color.Rgb(hex);
}
