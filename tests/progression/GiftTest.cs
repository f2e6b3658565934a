using Game.Backend;
using Game.Progression;
using GameEngine;

namespace Tests.Progression;

/// <summary>What the tests of the rewards screen and of its games share.</summary>
public abstract class GiftTest : MenuTest
{
    protected static readonly string[] WholeDay = ["THIMBLES", "ROULETTE", "BOXES", "BUCKS", "GOLD"];

    protected static LocalAdverts Adverts => (LocalAdverts)DeviceServices.Adverts;

    /// <summary>The names on the current page's cards, from the left.</summary>
    protected static string[] Cards =>
        [.. Views.Shown<Button>().Select(button => button.Get<RewardCard>()?.NameText.Text).OfType<string>()];

    /// <summary>Closes the running advert, at its end or early.</summary>
    protected static void EndAdvert(bool isWatched)
    {
        if (isWatched) Settle(LocalAdvert.Length);
        Adverts.Running!.Close();
        Settle();
    }
}
