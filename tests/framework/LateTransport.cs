using Game.Backend;
using GameEngine;

namespace Tests;

/// <summary>The backend serves the requests below a path at once, but its replies arrive late.</summary>
sealed class LateTransport(IWebTransport transport, string path, double seconds) : IWebTransport
{
    public async Task Send(WebRequest request)
    {
        await transport.Send(request);
        if (request.Url.Contains(path)) await Wait.Seconds(seconds);
    }
}
