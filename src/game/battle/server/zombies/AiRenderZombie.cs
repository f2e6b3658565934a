using Game.Battle.Core;

namespace Game.Battle.Server;

/// <summary>The state machine of a zombie.</summary>
public sealed class AiRenderZombie : Component
{
    /// <summary>Adds the AI and its path agent to a zombie, both switched off until <see cref="Launch"/>.</summary>
    public static void AddTo(SceneObject zombie) => zombie.Add(new AiRenderZombie { IsEnabled = false }); // PENDING

    public void SetEngine(Engine engine) { } // PENDING

    public void Launch() { } // PENDING

    public void Stop() { } // PENDING
}
