using System.Text;
using Game.Backend;
using GameEngine;

namespace Tests;

/// <summary>A connection on which one call in ten fails, one is slow, and one succeeds but has its reply lost or held up.</summary>
sealed class FlakyTransport(IWebTransport transport, Random random) : IWebTransport
{
    /// <summary>The message of every failure that it makes.</summary>
    public const string Failure = "The flaky connection failed";

    const double SlowSeconds = 1.5;

    enum Fault { ServerError, NoConnection, SlowRequest, SlowReply, LostReply }

    public bool IsHealthy { get; set; }

    public async Task Send(WebRequest request)
    {
        Fault? fault = IsHealthy ? null : random.Next(20) switch
        {
            0 => Fault.ServerError,
            1 => Fault.NoConnection,
            2 or 3 => Fault.SlowRequest,
            4 => Fault.SlowReply,
            5 => Fault.LostReply,
            _ => null,
        };
        if (fault == Fault.SlowRequest) await Wait.Seconds(SlowSeconds);
        if (fault is Fault.ServerError or Fault.NoConnection) await Wait.NextFrame();
        else await transport.Send(request);
        if (fault == Fault.SlowReply) await Wait.Seconds(SlowSeconds);
        if (fault is not (Fault.ServerError or Fault.NoConnection or Fault.LostReply)) return;
        request.IsNetworkError = fault != Fault.ServerError;
        (request.Status, request.Outcome, request.Reply) = (request.IsNetworkError ? 0 : 500, Failure, Encoding.UTF8.GetBytes(Failure));
    }
}
