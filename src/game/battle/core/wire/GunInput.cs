/*
 * Keeps the trigger as two independent bits in a read-only value, with extension methods as the
 * tests for them.
 */
using MessagePack;

namespace Game.Battle.Core;

/// <summary>The state of the trigger: aimed fire, automatic fire, or none.</summary>
[MessagePackObject]
public readonly struct GunInput
{
    [Flags]
    public enum State : byte { None = 0, AimFire = 1, AutoFire = 2 }

    [Key(0)] public State States { get; }

    [SerializationConstructor]
    public GunInput(State states) => States = states;

    public override string ToString() => $"AimFire: {States.IsAimFire()}; AutoFire: {States.IsAutoFire()}";
}

public static class GunInputStateExtensions
{
    public static bool IsAimFire(this GunInput.State value) => value.IsSet(GunInput.State.AimFire);
    public static bool IsAutoFire(this GunInput.State value) => value.IsSet(GunInput.State.AutoFire);
    public static bool IsFire(this GunInput.State value) => value.IsAimFire() || value.IsAutoFire();
    /// <summary>
    /// True when the value lacks none of the flag's bits. AutoFire tested against AimFire gives 2
    /// &amp; ~1 = 2, so false; None as the flag is set in every value.
    /// </summary>
    public static bool IsSet(this GunInput.State value, GunInput.State flag) => (flag & ~value) == 0;
}
