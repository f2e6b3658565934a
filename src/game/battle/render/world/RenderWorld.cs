using System.Numerics;
using Game.Battle.Core;

namespace Game.Battle.Render;

/// <summary>
/// The registry of the battle scene's objects: avatars, zombies, loot, traps and sprays, and the pools they are rented from.
/// On a host the avatars and zombies are also the server's bodies. Its operations are static and act on the single instance;
/// once the scene is gone, look-ups find nothing and returns do nothing.
/// </summary>
public sealed partial class RenderWorld : Component, IBattleScene
{
    /// <summary>Seconds after which a killed player or zombie is removed.</summary>
    public const int RenderActorDestroyTime = 10;

    /// <summary>The radius of an avatar's target scan.</summary>
    public const float MaxRangeTargetDetection = 30;

    static RenderWorld? instance;

    public static bool IsInitialized => instance.Exists();

    /// <summary>The parent of all pooled objects and avatars.</summary>
    public static SceneObject Root => Instance.Object;

    static RenderWorld Instance => instance ?? throw new InvalidOperationException("No battle scene is loaded.");

    /// <summary>Sets the world up for a match that runs on a remote server.</summary>
    public static void CreateOnClient(EntireHive hive)
    {
        Preload(hive);
        PrepareRenderPlayers(hive.Players);
        PreloadZombies(hive.Zombies);
    }

    /// <summary>Sets the world up for a match that this process hosts.</summary>
    public static void CreateOnServer(EntireHive hive) => PrepareRenderPlayers(hive.Players);

    protected override void Created()
    {
        if (IsInitialized)
        {
            Destroy();
            return;
        }
        instance = this;
        BattleScene.Current = this;
    }

    protected override void Destroyed()
    {
        if (instance != this) return;
        instance = null;
        DisposePools();
        // A late timer of the rules may still ask for a body, but must not keep the whole battle alive in the menu.
        if (BattleScene.Current == this) BattleScene.Current = new RenderWorld();
    }

    IPlayerBody? IBattleScene.GetRenderPlayer(byte identity, bool ignoreKill) => GetRenderPlayer(identity, ignoreKill);

    IActorBody? IBattleScene.GetRenderZombie(byte identity, bool ignoreKill) => GetRenderZombie(identity, ignoreKill);

    void IBattleScene.PutPointOnNavMesh(ref Vector3 point) => MapNavMesh.PutPointOnNavMesh(ref point);
}
