namespace Game.Battle.Core;

/// <summary>
/// The order in which components are updated within a frame, so that a decision is carried out, shown and sent in the frame in
/// which it was made. Use as `[UpdateOrder(FrameOrder.Bots)]`; components without the attribute are updated last.
/// </summary>
public static class FrameOrder
{
    public const int Sticks = Navigation.UpdateOrder - 400;
    public const int MatchServer = Navigation.UpdateOrder - 300;
    public const int Bots = Navigation.UpdateOrder - 200;
    public const int Zombies = Navigation.UpdateOrder - 100;
    public const int PathAgents = Navigation.UpdateOrder;
    public const int AvatarsAndItems = Navigation.UpdateOrder + 100;
    public const int Wire = Navigation.UpdateOrder + 200;
}
