using Game.Backend;

namespace Game.Shop;

/// <summary>Starts the reveal of every chest that the player opens. It must stand on an object that is always active.</summary>
public sealed class InitiatorOpeningBoxBehaviour(BoxOpenedBehaviour screen) : Component
{
    readonly MetaPlayer player = MetaManager.Instance.MetaPlayer;

    protected override void Created() => player.BoxOpened += OnOpened;

    protected override void Destroyed() => player.BoxOpened -= OnOpened;

    void OnOpened(Loot? loot, BoxType type)
    {
        // The model is in the middle of an update, which a view's error must not abort.
        try { screen.OpenLoot(loot, type); }
        catch (Exception e) { Serilog.Log.Error(Logger.Events.Exception, e); }
    }
}
