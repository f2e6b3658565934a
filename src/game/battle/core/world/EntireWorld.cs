namespace Game.Battle.Core;

/// <summary>
/// The whole state of a battle. The host's is the truth; a client of another machine has a copy made of what it is sent,
/// in which the counters and the drops stay empty. A missing list reads as an empty one.
/// </summary>
public sealed class EntireWorld
{
    /// <summary>Unix ms; the match starts a while later.</summary>
    public long CreatedTime { get; set; }

    /// <summary>In the order of the match definition; the dead stay.</summary>
    public List<Actors.Player>? Players { get; set; }
    public List<Zombie>? Zombies { get; set; }
    public List<WorldItem>? Items { get; set; }
    public List<DropBox>? DropBoxes { get; set; }
    public List<TrapHook>? Traps { get; set; }
    public List<SprayDraw>? Sprays { get; set; }
    public List<AirDrop>? AirDrops { get; set; }
    public List<ChestDrop>? ChestDrops { get; set; }

    // The last id of each kind that was given away: 0 names nothing, and no id comes twice.
    public int ItemIndexCounter { get; set; }
    public int TrapHookIndexCounter { get; set; }
    public int SprayDrawIndexCounter { get; set; }
    public int DropBoxIndexCounter { get; set; }
}
