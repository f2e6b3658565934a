namespace Game.Battle.Core;

/// <summary>Applies packets to the world of a remote client. Packets may contain nulls; the world never does.</summary>
public static partial class EntireWorldExtensions
{
    /// <summary>A snapshot is complete: what it does not contain is out of sight.</summary>
    public static void UpdateWorld(this EntireWorld world, DynamicWorld snapshot)
    {
        snapshot.Players?.RemoveAll(player => player == null);
        snapshot.Zombies?.RemoveAll(zombie => zombie == null);
        world.Players = snapshot.Players;
        world.Zombies = snapshot.Zombies;
    }

    public static void UpdateWorld(this EntireWorld world, StaticWorld diff)
    {
        diff.CreatedItems?.RemoveAll(entry => entry?.Item == null);
        Apply(world.Items ??= [], diff.DeletedItems ??= [], diff.CreatedItems ??= [], item => item.Item.Id);
        Apply(world.DropBoxes ??= [], diff.DeletedDropBoxes ??= [], diff.CreatedDropBoxes ??= [], box => box.Id);
        Apply(world.Traps ??= [], diff.DeletedTraps ??= [], diff.CreatedTraps ??= [], trap => trap.Id);
        Apply(world.Sprays ??= [], diff.DeletedSprays ??= [], diff.CreatedSprays ??= [], spray => spray.Id);

        // Deletions first, because an entity may have left the view and come back between two packets.
        static void Apply<T>(List<T> all, List<int> deleted, List<T> created, Func<T, int> id)
        {
            if (deleted.Count > 0) all.RemoveAll(entry => deleted.Contains(id(entry)));
            created.RemoveAll(entry => entry == null);
            all.AddRange(created);
        }
    }
}
