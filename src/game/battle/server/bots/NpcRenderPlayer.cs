using Game.Battle.Core;

namespace Game.Battle.Server;

/// <summary>The controller of a bot.</summary>
public sealed partial class NpcRenderPlayer : Component
{
    public bool CanDetectAnyPlayer { get; set; }

    /// <summary>Adds the controller, its brain and its path agent to an avatar, all switched off until <see cref="Launch"/>.</summary>
    public static void AddTo(SceneObject avatar) => avatar.Add(new NpcRenderPlayer { IsEnabled = false }); // PENDING

    public void SetEngine(Engine engine) { } // PENDING

    public void Launch() { } // PENDING

    public void Stop() { } // PENDING
}
