namespace Game.Battle.Core;

/// <summary>
/// The complete state of a battle. A remote client holds a copy that is built from packets; its counters and drops
/// stay empty. A missing list is treated as an empty one.
/// </summary>
public sealed class EntireWorld
{
    /// <summary>In Unix ms. The match starts after <see cref="EntireHive.DelayTime"/>.</summary>
    public long CreatedTime { get; set; }

    /// <summary>In the order of the match definition, including dead players.</summary>
    public List<Actors.Player>? Players { get; set; }
    public List<Zombie>? Zombies { get; set; }
    public List<WorldItem>? Items { get; set; }
    public List<DropBox>? DropBoxes { get; set; }
    public List<TrapHook>? Traps { get; set; }
    public List<SprayDraw>? Sprays { get; set; }
    public List<AirDrop>? AirDrops { get; set; }
    public List<ChestDrop>? ChestDrops { get; set; }

    // The last assigned id of each type. Ids start at 1 and are never reused.
    public int ItemIndexCounter { get; set; }
    public int TrapHookIndexCounter { get; set; }
    public int SprayDrawIndexCounter { get; set; }
    public int DropBoxIndexCounter { get; set; }
}
