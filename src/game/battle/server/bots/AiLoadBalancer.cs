namespace Game.Battle.Server;

/// <summary>Gives every running brain its turn. No bot thinks while the balancer's object is inactive.</summary>
public sealed class AiLoadBalancer : Component; // PENDING
