using System.Reactive;
using System.Reactive.Subjects;

namespace Game.Battle.Render;

/// <summary>Blends the picture of the camera on its object towards grey.</summary>
public sealed class CameraGrayscale : Component
{
    readonly Subject<Unit> damageCountSubject = new();
    float intensity;

    /// <summary>Publishes once for every rendered frame.</summary>
    public IObservable<Unit> DamageCountListener => damageCountSubject;

    /// <summary>0 leaves the picture unchanged; 1 and above make it fully grey.</summary>
    public void SetValue(float value) => intensity = value;

    protected override void LateUpdate()
    {
        damageCountSubject.OnNext(Unit.Default);
        Object.Get<Camera>()?.Grayscale = Math.Clamp(intensity, 0, 1);
    }

    protected override void Disabled() => Object.Get<Camera>()?.Grayscale = 0;
}
