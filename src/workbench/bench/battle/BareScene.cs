using System.Numerics;
using Game.Battle.Core;

namespace Workbench.Bench.Battle;

/// <summary>
/// A battle's bodies without looks or walls: they stand where their records say, see all that is near and die as the real
/// ones do. The rules can be tried and measured on it.
/// </summary>
public sealed class BareScene : IBattleScene
{
    readonly BareBody?[] players = new BareBody?[256];
    readonly BareBody?[] zombies = new BareBody?[256];

    public BareBody Player(byte identity) => players[identity]!;

    public BareBody Zombie(byte identity) => zombies[identity]!;

    public IPlayerBody? GetRenderPlayer(byte identity, bool ignoreKill = false) => Shown(players[identity], ignoreKill);

    public IActorBody? GetRenderZombie(byte identity, bool ignoreKill = false) => Shown(zombies[identity], ignoreKill);

    static BareBody? Shown(BareBody? body, bool ignoreKill) => body is { IsKilled: true } && !ignoreKill ? null : body;

    /// <summary>One can walk everywhere, at height 0.</summary>
    public void PutPointOnNavMesh(ref Vector3 point) => point.Y = 0;

    /// <summary>Gives everybody of the match his body and lets them follow what the rules tell.</summary>
    public void Fill(Engine engine)
    {
        foreach (var player in engine.World.GetAllPlayers()) players[player.Identity] = new(this, player, null);
        foreach (var zombie in engine.World.Zombies ?? []) zombies[zombie.Identity] = new(this, null, zombie);
        engine.GetTrigger<KillTrigger>().Listener.Subscribe(kill => Player(kill.Target).Die());
        engine.GetTrigger<ZombieKillTrigger>().Listener.Subscribe(kill => Zombie(kill.Target).Die());
        engine.GetTrigger<RestorePlayerTrigger>().Listener.Subscribe(restored => Player(restored.Target).IsKilled = false);
    }

    /// <summary>The nearest living enemy within reach that the test lets pass.</summary>
    internal BareBody? Nearest(BareBody from, float reach, Func<BareBody, bool>? test = null)
    {
        BareBody? nearest = null;
        foreach (var side in (ReadOnlySpan<BareBody?[]>)[players, zombies])
            foreach (var body in side)
            {
                if (body == null || body == from || body.IsKilled || body.IsDead || from.IsAlly(body)) continue;
                var distance = Vector3.Distance(from.Position, body.Position);
                if (distance > reach || test?.Invoke(body) == false) continue;
                (nearest, reach) = (body, distance);
            }
        return nearest;
    }
}
