namespace Game.Backend;

/// <summary>Carries requests out into the world.</summary>
public interface IWebTransport
{
    /// <summary>Ends when the request is over, well or badly; how, stands in the request. It never fails itself.</summary>
    Task Send(WebRequest request);
}
