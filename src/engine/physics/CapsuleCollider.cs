using System.Numerics;
using System.Reactive.Subjects;

namespace GameEngine;

/// <summary>
/// An upright capsule standing on its object's position. It reports the volumes that it is in to its object's trigger hooks and to
/// <see cref="Triggers"/>.
/// </summary>
public sealed class CapsuleCollider : Collider
{
    static readonly int[] near = new int[64];

    readonly List<Volume> inside = [];
    readonly Subject<Trigger> triggers = new();

    public CapsuleCollider(float radius, float height)
    {
        Radius = radius;
        Height = height;
        Center = new(0, height / 2, 0);
    }

    public float Radius { get; }
    public float Height { get; }

    /// <summary>The trigger events that this object's components receive, in the same order.</summary>
    public IObservable<Trigger> Triggers => triggers;

    internal override Solid Shape(in Matrix4x4 pose) => Solid.Round(SolidKind.Capsule, pose, Radius, Height);

    protected override void Enabled()
    {
        base.Enabled();
        Physics.Add(this);
    }

    private protected override void Retire()
    {
        if (!IsSolid) return;
        base.Retire();
        Physics.Remove(this);
        while (inside.Count > 0) Leave(inside[^1]);
    }

    internal void Leave(Volume volume)
    {
        if (inside.Remove(volume)) Tell(TriggerKind.Leave, volume);
    }

    internal void LookForVolumes()
    {
        if (!IsSolid || Physics.Volumes.Count == 0) return;
        var body = Solid.Round(SolidKind.Capsule, Matrix4x4.CreateTranslation(Vector3.Transform(Center, Object.World)), Radius, Height);
        var low = body.Center with { Y = body.Min.Y + Radius };
        var count = Physics.Volumes.Near(body.Min, body.Max, -1, near);
        Span<int> found = stackalloc int[count];
        var touched = 0;
        foreach (var slot in near.AsSpan(0, count))
            if (Physics.Volumes[slot].Distance(low, body.Max.Y - Radius, out _) < Radius) found[touched++] = slot;
        found = found[..touched];

        // Enter before leave, so that a count of volumes stays above zero between two that overlap.
        // A hook may switch this body or any volume off, so each is asked again.
        var known = inside.Count;
        for (var i = 0; i < known && i < inside.Count; i++)
            if (found.Contains(inside[i].Slot)) Tell(TriggerKind.Stay, inside[i]);
        foreach (var slot in found)
        {
            if (!IsSolid || Physics.Volumes.OwnerOrNone(slot) is not { } volume || inside.Contains(volume)) continue;
            inside.Add(volume);
            Tell(TriggerKind.Enter, volume);
        }
        for (var i = inside.Count - 1; i >= 0; i--)
            if (i < inside.Count && !found.Contains(inside[i].Slot)) Leave(inside[i]);
    }

    void Tell(TriggerKind kind, Volume volume)
    {
        var components = Object.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i].IsRunning) components[i].RunTrigger(kind, volume);
        try { triggers.OnNext(new(kind, volume)); }
        catch (Exception e) { EngineConsole.Error($"A listener to the triggers of {Object.Name} failed", e); }
    }
}
