namespace Game.Backend;

/// <summary>The transport under <see cref="Executor"/>. Tests replace it.</summary>
public interface IWebTransport
{
    /// <summary>Completes when the request has ended and stores the outcome in it. The task itself never fails.</summary>
    Task Send(WebRequest request);
}
