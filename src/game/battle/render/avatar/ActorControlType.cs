namespace Game.Battle.Render;

/// <summary>What moves an actor: this device's player, the server's snapshots, or a bot of the hosted match.</summary>
public enum ActorControlType : byte { LocalActor, RemoteActor, NpcActor }
