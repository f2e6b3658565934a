using MessagePack;

namespace Game.Battle.Core;

/// <summary>What entered and what left a player's view, of the things that rarely change.</summary>
[MessagePackObject]
public sealed class StaticWorld
{
    [Key(0)] public List<WorldItem>? CreatedItems { get; set; }
    [Key(1)] public List<int>? DeletedItems { get; set; }
    [Key(2)] public List<DropBox>? CreatedDropBoxes { get; set; }
    [Key(3)] public List<int>? DeletedDropBoxes { get; set; }
    [Key(4)] public List<TrapHook>? CreatedTraps { get; set; }
    [Key(5)] public List<int>? DeletedTraps { get; set; }
    [Key(6)] public List<SprayDraw>? CreatedSprays { get; set; }
    [Key(7)] public List<int>? DeletedSprays { get; set; }
}
