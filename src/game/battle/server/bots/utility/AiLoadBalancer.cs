using Game.Battle.Core;

namespace Game.Battle.Server;

/// <summary>Gives the running brains their turns, spread evenly over the frames. No bot thinks while this is inactive.</summary>
[UpdateOrder(FrameOrder.Bots)]
public sealed class AiLoadBalancer : Component
{
    const float ThoughtsPerSecond = 4;

    static readonly List<AiBrain> brains = [];

    float turnsDue;
    int next;

    static AiLoadBalancer() => GameLoop.ResetParts += brains.Clear;

    internal static void Add(AiBrain brain) => brains.Add(brain);

    internal static void Remove(AiBrain brain) => brains.Remove(brain);

    protected override void Update()
    {
        // A long frame is not made up for: nobody needs to think twice about the same scene.
        turnsDue = Math.Min(turnsDue + brains.Count * ThoughtsPerSecond * Clock.Delta, brains.Count);
        // A thought may kill a bot, which then leaves the list.
        while (turnsDue >= 1 && brains.Count > 0)
        {
            turnsDue--;
            next = (next + 1) % brains.Count;
            brains[next].Think();
        }
    }
}
