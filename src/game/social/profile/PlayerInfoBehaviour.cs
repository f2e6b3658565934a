namespace Game.Social;

/// <summary>The panel of a player's profile.</summary>
public abstract class PlayerInfoBehaviour : Component;
