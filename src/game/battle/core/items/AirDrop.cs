namespace Game.Battle.Core;

/// <summary>A supply drop, which is announced, lands as a box and disappears. Times are in whole seconds after the start.</summary>
public sealed class AirDrop(HiveAirDrop drop)
{
    public int Id { get; } = drop.Id;
    public long StartAfter { get; } = drop.StartAfter;
    public long LandAfter { get; } = drop.LandAfter;
    public long DisappearAfter { get; } = drop.DisappearAfter;
    public Position2 Position { get; } = drop.Position.ToPosition2();
    public string[] ItemDefIds { get; } = drop.ItemDefIds;

    /// <summary>Not set before the announcement.</summary>
    public MapEntityState State { get; set; }

    public int DropBoxId { get; set; }
}

public static class AirDropStageExtensions
{
    public static bool IsStart(this AirDrop drop, long seconds) => drop.StartAfter <= seconds && seconds < drop.LandAfter;
    public static bool IsLand(this AirDrop drop, long seconds) => drop.LandAfter <= seconds && seconds < drop.DisappearAfter;
    public static bool IsDisappear(this AirDrop drop, long seconds) => seconds >= drop.DisappearAfter;
}
