namespace Game.Battle.Render;

/// <summary>What a zombie is doing. Walk and Chase travel in snapshots as the flags Move and Sprint.</summary>
public enum ZombieTransformState { None, Idle, Walk, Chase, Attack }
