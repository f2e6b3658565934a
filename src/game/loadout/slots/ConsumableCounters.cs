using Game.Backend;

namespace Game.Loadout;

/// <summary>The base of the counters that show how many of a consumable the player takes into battle.</summary>
public abstract class ConsumableCounterBehaviour : MetaPropertyReflectorBehaviour<int>
{
    public required Label CountText { get; init; }

    public override void UpdatedPropertyValue(int value) => CountText.Text = $"x{value}";
}

public sealed class MedKitButtonBehaviour : ConsumableCounterBehaviour
{
    protected override void Started() => Bind(p => p.AidKitCount, p => p.AidKitCount);
}

public sealed class ThrowableButtonBehaviour : ConsumableCounterBehaviour
{
    protected override void Started() => Bind(p => p.ThrowableCount, p => p.ThrowableCount);
}

public sealed class TrapButtonBehaviour : ConsumableCounterBehaviour
{
    protected override void Started() => Bind(p => p.TrapCount, p => p.TrapCount);
}
