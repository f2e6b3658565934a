using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>Marks the match's chests on the map, says when one is near, and reports who opened one.</summary>
public sealed class ChestDropLayout : ViewBehaviour
{
    /// <summary>A marker lies up to this far from its chest, so that the chest has to be searched for.</summary>
    const float MarkerSpread = 6;

    const float NearbyDistance = 20;

    /// <summary>The markers that have not been announced as near yet, by chest id.</summary>
    readonly Dictionary<int, Vector3> chestsPositions = [];

    SceneObject? playerRoot;

    public required AudioSource AudioSource { get; init; }
    public required PlayerMapLayout PlayerMapLayout { get; init; }
    public required GameTipLayout GameTipLayout { get; init; }

    public void InitializePlayerRoot(SceneObject? playerRoot)
    {
        this.playerRoot = playerRoot;
        foreach (var chest in HiveMemory.Hive.ChestDrops ?? [])
        {
            var offset = Chance.InsideUnitCircle() * MarkerSpread;
            var position = chest.Position.ToVector3() + new Vector3(offset.X, 0, offset.Y);
            PlayerMapLayout.AddChestPlace(chest.Id, position);
            chestsPositions[chest.Id] = position;
        }
    }

    public void SetChestDropState(int id, MapEntityState state, byte emitter)
    {
        PlayerMapLayout.RemoveChestPlace(id);
        chestsPositions.Remove(id);
        if (state != MapEntityState.Disappear) return;
        GameTipLayout.Show(GameTipType.GetChest, HiveMemory.Hive.GetPlayer(emitter)?.DisplayName);
        AudioSource.PlaySound(Sound.AnyNotification, AudioExtensions.DefaultSoundRange);
    }

    protected override void LateUpdate()
    {
        if (!playerRoot.Exists()) return;
        foreach (var (id, position) in chestsPositions)
        {
            if (Vector3.DistanceSquared(position, playerRoot.Position) >= NearbyDistance * NearbyDistance) continue;
            chestsPositions.Remove(id);
            GameTipLayout.Show(GameTipType.LootBoxNearby);
        }
    }
}
