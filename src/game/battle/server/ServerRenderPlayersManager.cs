/*
 * Links the avatars to the rules: StartRenderPlayers subscribes to each avatar's super-ability
 * listeners and launches it, and each event then reaches the engine as an action with that
 * avatar's identity. SetEngine has to come first, because events that arrive without an engine are
 * dropped.
 */
using Game.Battle.Core;
using Game.Battle.Render;

namespace Game.Battle.Server;

/// <summary>Starts and stops the server side of the avatars, and turns their super-ability events into actions for the rules.</summary>
public sealed class ServerRenderPlayersManager : Component
{
    Engine? engine;

    public void SetEngine(Engine matchEngine) => engine = matchEngine;

    public void StartRenderPlayers()
    {
        foreach (var avatar in RenderWorld.GetRenderPlayers())
        {
            var (identity, subscriptions) = (avatar.Identity, avatar.ServerSuperAbilityEventsDisposable);
            // The subscriptions belong to the avatar, not to this manager, and are made before the
            // launch so that changes during it are heard.
            subscriptions.Add(avatar.SuperAbilityStateListener.Listen(state => OnSuperAbilityState(identity, state)));
            subscriptions.Add(avatar.SuperAbilityPointsListener.Listen(points => OnSuperAbilityPoints(identity, points)));
            avatar.LaunchOnServer();
        }
    }

    public void Stop()
    {
        if (!RenderWorld.IsInitialized) return; // the scene is being unloaded
        foreach (var avatar in RenderWorld.GetRenderPlayers())
        {
            avatar.StopOnServer();
            avatar.Stop();
        }
    }

    void OnSuperAbilityState(byte identity, SuperAbilityState state) => engine?.Dispatch(new SuperAbilityStateAction(identity, state));

    void OnSuperAbilityPoints(byte identity, int points) => engine?.Dispatch(new SuperAbilityPointsAction(identity, points));
}
