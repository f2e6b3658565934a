using Game.Backend;
using Game.Menu;

namespace Game.Social;

/// <summary>The base of the friends and party requests: authorised, without a body, and with at most an id in the path.</summary>
public abstract class SocialRequest(string? id = null, string method = BaseHttpRequest.Methods.Get) : BaseHttpRequest
{
    public override string Method => method;
    public override bool Authorized => true;
    public override Dictionary<string, string?> PathVariables => new() { ["id"] = id };

    /// <summary>Sends it under the busy overlay. A failure gives null; only a developer's build shows how it ended.</summary>
    public async Task<T?> Send<T>() where T : class
    {
        var reply = await Executor.Execute<T>(this).WhileBusy();
        MessageControllerBehaviour.ShowDevelopMessage($"{GetType().Name} {(reply == null ? "failed" : "succeeded")}");
        return reply;
    }
}
