/*
 * Carries one throw from launch to pool as a single asynchronous sequence. Process rents a ground
 * aim, awaits Fly, which moves the object along an arc and fills the aim's outer ring, then awaits
 * the fuse while the inner disc grows, and finally rents the explosion. The aim and the bullet go
 * back to RenderWorld at the end, so a caller must not keep using the bullet after the task
 * completes.
 */
using System.Numerics;
using Game.Ui;

namespace Game.Battle.Render;

/// <summary>A thrown grenade or a launcher's shell, from its arc to its explosion.</summary>
public sealed class RenderThrowableBullet : Component
{
    /// <summary>How far below the chord the arc's centre lies, relative to the chord's length.</summary>
    const float RadiusMultiplier = 0.75f;

    public required ThrowableBulletType Id { get; init; }
    public required SceneObject Grenade { get; init; }
    public required Trail Trail { get; init; }
    public required AudioSource AudioSource { get; init; }

    /// <summary>Flies, waits for the fuse in seconds, explodes and returns to the pool.</summary>
    public async Task Process(Vector3 start, Vector3 end, float speed, float radius, float fuse)
    {
        var size = 2 * radius;
        var aim = RenderWorld.RentRenderThrowableAim();
        aim.Initialize(end, size);
        PlaySound();
        await Fly(start, end, speed, aim);
        await aim.RenderDetonation(size, fuse);
        RenderWorld.RentExplosion(ExplosionType.Grenade).Play(end);
        await WaitWhileRunning.NextFrame();
        RenderWorld.ReturnRenderThrowableAim(aim);
        RenderWorld.ReturnThrowableBullet(this);
    }

    public void PlaySound() => AudioSource.PlaySound(Sound.ThrowClip, AudioExtensions.DefaultSoundRange, false);

    protected override void Disabled() => Trail.IsShown = false;

    async Task Fly(Vector3 start, Vector3 end, float speed, RenderThrowableAim aim)
    {
        var distance = Vector3.Distance(start, end);
        var journeyTime = speed > 0 ? distance / speed : 0;
        // On level ground a chord of 8 puts the centre 6 below its middle; the radius is then
        // about 7.2, and the arc peaks about 1.2 above the chord.
        var center = (start + end) / 2 - Vector3.UnitY * (distance * RadiusMultiplier);
        var startTime = Clock.Seconds;
        Trail.Clear();
        Object.Position = start;
        Grenade.Active = Trail.IsShown = true;
        // Progress comes from the clock, so a slow frame skips ahead instead of lengthening the
        // flight. A journey time of 0 skips the loop and with it the division.
        for (var progress = 0f; progress <= 1 && journeyTime > 0; progress = (float)(Clock.Seconds - startTime) / journeyTime)
        {
            var position = center + Slerp(start - center, end - center, progress);
            // Two equal positions give no direction to look in, which can happen on the first
            // pass, at progress 0.
            if (position != Object.Position) Object.Rotation = Directions.LookRotation(position - Object.Position);
            Object.Position = position;
            aim.SetThrowProgress(progress);
            await WaitWhileRunning.NextFrame();
        }
        // The loop can end on a value short of 1, so the ring is completed here.
        aim.SetThrowProgress(1);
        Grenade.Active = false;
    }

    /// <summary>Turns one vector evenly into another, and blends their lengths.</summary>
    static Vector3 Slerp(Vector3 from, Vector3 to, float t)
    {
        var (a, b) = (Vector3.Normalize(from), Vector3.Normalize(to));
        var angle = MathF.Acos(Math.Clamp(Vector3.Dot(a, b), -1, 1));
        // Nearly parallel vectors would bring the sine in the divisor close to 0, so they are
        // blended in a straight line.
        if (angle < 1e-3f) return Vector3.Lerp(from, to, t);
        var direction = (a * MathF.Sin((1 - t) * angle) + b * MathF.Sin(t * angle)) / MathF.Sin(angle);
        return direction * float.Lerp(from.Length(), to.Length(), t);
    }
}
