using Game.Ui;

namespace Game.Backend;

/// <summary>Initialises the advert service after consent, and pauses it while the window is minimised.</summary>
public sealed class AdsBehaviour : Component
{
    protected override void Started()
    {
        if (DeviceServices.Adverts is LocalAdverts local) local.Began += AdvertView.Present;
        AdsWrapper.Instance.Initialize();
    }

    protected override void Destroyed()
    {
        if (DeviceServices.Adverts is LocalAdverts local) local.Began -= AdvertView.Present;
    }

    protected override void Paused() => AdsWrapper.Instance.Pause(true);

    protected override void Resumed() => AdsWrapper.Instance.Pause(false);
}
