using Game.Battle.Core;

namespace Game.Battle.Server;

/// <summary>The admin routes. Each does its work in the next frame, and returns the record of its JSON reply.</summary>
public static class HttpRootController
{
    public static async Task<object> About()
    {
        await Wait.NextFrame();
        var internals = Scenes.FindComponent<ServerBehaviour>()?.FetchInternals() ?? new();
        return new ServerInternalsWrapper { Version = Device.Version, Server = internals };
    }

    /// <summary>Starts the recycle without waiting for it.</summary>
    public static async Task<object> Recycle()
    {
        await Wait.NextFrame();
        var server = Scenes.FindComponent<ServerBehaviour>();
        server?.Recycle(applyDelay: false, applyRequest: true).Forget();
        return new { result = server != null };
    }
}
