/*
 * Created ties the row to the player's colours, the chosen colour and the shop's offers.
 * Initialize walks through the colours in the settings, creates a button for each new id and
 * refreshes the ones it already has. A click ends in HandleClick, which opens an offer for a
 * locked colour or sends the choice to the server.
 */
using Game.Backend;
using Game.Menu;
using Game.Shop;
using Game.Ui;

namespace Game.Loadout;

/// <summary>The row of bullet colours: an owned one is chosen, and a locked one offers its pack.</summary>
public sealed class ColoredBulletsLayout : MetaReflectorBehaviour
{
    readonly Dictionary<string, ColoredBulletButton> buttons = [];

    public required Func<ColoredBulletButton> ColoredBulletButtonTemplate { get; init; }
    public required Element Container { get; init; }

    protected override void Created()
    {
        Init(p => p.ColoredBullets, p => p, _ => Initialize());
        Init(p => p.ChoosedBullet, p => p, _ => Initialize());
        ShopManager.Instance.OnPropertyChanges(shop => shop.OfferData, shop => shop.OfferData).Listen(this, UpdateVisibility);
    }

    void Initialize()
    {
        var chosen = string.IsNullOrEmpty(Player.ChoosedBullet) ? ColoredBullet.DefaultId : Player.ChoosedBullet;
        foreach (var bullet in AssetsStorage.GetColoredBulletsSettings().ColoredBullets)
        {
            // The default colour is usable even if the player's list is null or lacks it.
            var isAvailable = bullet.Id == ColoredBullet.DefaultId || Player.ColoredBullets?.Contains(bullet.Id) == true;
            if (buttons.TryGetValue(bullet.Id, out var button)) button.UpdateAvailable(isAvailable);
            else button = CreateColoredBulletButton(bullet, isAvailable);
            button.SetSelection(bullet.Id == chosen);
        }
    }

    ColoredBulletButton CreateColoredBulletButton(ColoredBullet bullet, bool isAvailable)
    {
        var button = buttons[bullet.Id] = ColoredBulletButtonTemplate();
        button.Construct(bullet.Id, bullet.Trigger, isAvailable, bullet.PreviewColor);
        // Subscribed only when the button is created; doing so at each refresh would send a
        // request several times per click.
        button.ClickListener.Listen(this, click => HandleClick(click.Id, click.Trigger, click.Available).Forget());
        Container.Children.Add(button.Object);
        return button;
    }

    async Task HandleClick(string id, OfferTriggerType trigger, bool isAvailable)
    {
        if (!isAvailable)
        {
            OfferRootBehaviour.TryShowOffer(trigger, out _);
            return;
        }
        var request = new PutChoosedBulletRequest(new() { ChoosedBullet = id });
        // An answer without a player leaves the choice as it was, and no sound plays.
        if (await Executor.Execute<Auth.AuthResult>(request).WhileBusy(withTimer: true) is not { Player: { } player }) return;
        // The server's answer is stored, not the clicked id. The outline is left to the
        // ChoosedBullet binding.
        Player.UpdateChoosedBullet(player.ChoosedBullet);
        MenuSound.Play(Sound.LootClip);
    }

    /// <summary>
    /// One owned colour is enough to show the row; otherwise an available pack with bullets is
    /// needed. Null lists count as empty.
    /// </summary>
    void UpdateVisibility(OfferData? offers) => Object.Active =
        Player.ColoredBullets is { Count: > 0 } || offers?.Packs?.Exists(pack => pack is { HasBullets: true, IsAvailable: true }) == true;
}
