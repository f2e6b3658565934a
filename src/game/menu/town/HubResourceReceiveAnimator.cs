using System.Reactive;
using System.Reactive.Linq;
using Game.Shop;
using Game.Ui;

namespace Game.Menu;

/// <summary>The feedback for a collected stock. The header's counters count up by themselves, so it is a sound alone.</summary>
static class HubResourceReceiveAnimator
{
    static readonly Dictionary<Currency, Sound> currencySounds = new()
    {
        [Currency.Soft] = Sound.BuyMoney,
        [Currency.Hard] = Sound.BuyGems,
        [Currency.Corn] = Sound.BuyMedkit,
    };

    /// <summary>Emits once, when the player's currencies may change.</summary>
    public static IObservable<Unit> Animate(Currency currency)
    {
        if (currencySounds.TryGetValue(currency, out var sound)) MenuSound.Play(sound);
        return Observable.Return(Unit.Default);
    }
}
