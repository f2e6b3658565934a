namespace Game.Battle.Core;

/// <summary>
/// Who is updated after whom in a frame: a decision is walked, shown and sent in the frame in which it was made. Use as
/// `[UpdateOrder(FrameOrder.Bots)]`; what says nothing comes last.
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
