using Game.Battle.Core;
using Game.Battle.Render;

namespace Game.Battle.Server;

/// <summary>Launches and stops the AI of the match's zombies.</summary>
public sealed class AiZombiesManager : Component
{
    Engine? engine;

    /// <summary>Called only for a world that has zombies.</summary>
    public void SetEngine(Engine matchEngine) => engine = matchEngine;

    public void Launch()
    {
        foreach (var zombie in engine?.World.Zombies ?? []) AddNpc(zombie);
    }

    /// <summary>Launches one zombie; one without a body is skipped.</summary>
    public void AddNpc(Zombie zombie)
    {
        if (engine == null || RenderWorld.GetRenderZombie(zombie.Identity)?.Object.Get<AiRenderZombie>() is not { } ai) return;
        ai.SetEngine(engine);
        ai.Launch();
    }

    public void Stop()
    {
        if (!RenderWorld.IsInitialized) return; // the scene is being unloaded
        foreach (var body in RenderWorld.GetRenderZombies())
        {
            body.DamageOverTime.CancelAllDamageOverTime();
            body.Object.Get<AiRenderZombie>()?.Stop();
        }
    }
}
