using Game.Backend;

namespace Tests;

/// <summary>The backend serves the requests below a path, but its replies never arrive.</summary>
sealed class LosingTransport(IWebTransport transport, string path) : IWebTransport
{
    public async Task Send(WebRequest request)
    {
        await transport.Send(request);
        if (request.Url.Contains(path)) (request.Status, request.IsNetworkError, request.Reply) = (0, true, []);
    }
}
