/*
 * Shows the advert view by requesting a rewarded video from LocalAdverts; the handler is attached
 * before the request so that it hears Began.
 */
using Game.Backend;
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery;

sealed class AdvertPage : GalleryPage
{
    public override string About => "the stand-in for a rewarded advert";

    public override void Open(Scene scene)
    {
        var adverts = new LocalAdverts();
        adverts.Began += AdvertView.Present;
        adverts.ShowRewardedVideo("suit_reward");
    }

    public override double SecondsBeforeScreenshot => 3;
}
