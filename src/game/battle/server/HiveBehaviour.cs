using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Net;
using Game.Storage;

namespace Game.Battle.Server;

/// <summary>The root of the battle scene: starts the match server if this process hosts the match, shows the HUD and connects.</summary>
public sealed class HiveBehaviour(HiveWireBehaviour hiveWireBehaviour, HiveUiBehaviour hiveUiBehaviour, ServerBehaviour serverBehaviour)
    : Component
{
    /// <summary>The tag of scene objects that are left over from a battle.</summary>
    public const string Tag = "Unload";

    OverlayLayoutBehaviour Overlay => hiveUiBehaviour.OverlayLayout;

    /// <summary>Destroys what the last battle left behind.</summary>
    public static void TryUnload()
    {
        foreach (var leftover in Scenes.WithTag(Tag).ToArray()) leftover.Destroy();
    }

    protected override void Created()
    {
        RichPlatform.UnlockFps(true);
        // A frame is drawn before Started, and stays on the screen while the server starts: it must not show the empty HUD.
        ShowClient();
    }

    protected override void Started()
    {
        HiveConfig.Initialize();
        var hasServer = !HiveMemory.IsHost || StartServer();
        StoreConsumables();
        // Without our own listener the port may belong to another program.
        if (hasServer) Connect().Forget();
        else ShowError(GetString("The match server could not start."));
    }

    bool StartServer()
    {
        serverBehaviour.Object.Active = true;
        serverBehaviour.SetUpFailed += Abort;
        if (!serverBehaviour.InitializeServer()) return false;
        hiveWireBehaviour.Port = serverBehaviour.Port;
        return true;
    }

    void ShowClient()
    {
        hiveUiBehaviour.Object.Active = true;
        Overlay.Object.Active = true;
        Overlay.RenderTutorial();
        Overlay.RenderText(GetString("Loading") + "... ", "", false);
    }

    // Crafting lowers the counts in the match definition itself, so they are read before the match.
    static void StoreConsumables()
    {
        if (HiveMemory.Hive.GetPlayer(HiveMemory.LocalIdentity) is not { } actor) return;
        var prefs = PrefsStorage.Instance;
        prefs.CurrentMedkitCount = Stock(ItemDef.MedKitDefId);
        prefs.CurrentThrowableCount = Stock(ItemDef.ThrowableDefId);
        prefs.CurrentTrapCount = Stock(ItemDef.TrapDefId);

        int Stock(string itemDefId) => actor.Consumables?.Find(consumable => consumable.RootItemDefId == itemDefId)?.Count ?? 0;
    }

    async Task Connect()
    {
        Overlay.RenderText(GetString("Connecting") + "...", HiveMemory.IsHost ? "(Embedded)" : "", false);
        try
        {
            await hiveWireBehaviour.ConnectAsync();
        }
        catch (Exception e) when (e is not OperationCanceledException) { ShowError(e.Message); }
    }

    void Abort(Exception error)
    {
        hiveWireBehaviour.Disconnect();
        serverBehaviour.Stop();
        ShowError(GetString("The match server could not start."), error.Message);
    }

    /// <param name="cause">For the analytics, when it is not what the player reads.</param>
    void ShowError(string notice, string? cause = null)
    {
        Overlay.RenderText(GetString("Connection Error"), notice, true);
        AnalyticsWrapper.SendConnectErrorRender("Connection Error", cause ?? notice);
    }
}
