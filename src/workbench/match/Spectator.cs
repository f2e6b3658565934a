using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Util;
using GameEngine;

namespace Workbench.Match;

/// <summary>
/// Takes the person's seat out of a match without ending it: the avatar hovers above the camera, unharmed and beyond the range of
/// everything that bots and zombies perceive. The camera still follows it, so it shows whatever the spectator hovers over.
/// </summary>
sealed class Spectator(RenderPlayer avatar) : Component
{
    const float Height = 40;

    /// <summary>What to hover over; null stays in place.</summary>
    public SceneObject? Target { get; set; }

    /// <summary>Runs the match to its start, and leaves it to the bots.</summary>
    public static Spectator TakeSeat(HostedMatch match)
    {
        var spectator = match.Server.Object.Add(new Spectator(RenderWorld.GetRenderPlayer(HiveMemory.LocalIdentity)!));
        match.RunToStart();
        // A person in the sky is always lonely.
        match.Server.Object.Get<NpcRenderPlayerManager>()!.DisableTeleportation();
        return spectator;
    }

    protected override void Update()
    {
        avatar.MoveTo((Target.Exists() ? Target.Position : avatar.Position).OnGround().Lift(Height));
        avatar.Player?.SetMaxHealth();
    }
}
