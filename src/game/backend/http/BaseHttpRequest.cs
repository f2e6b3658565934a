using System.Reflection;
using Game.Storage;

namespace Game.Backend;

/// <summary>
/// The base of all backend requests. The class declares its target and reply type with <see cref="RootAttribute"/>,
/// <see cref="PathAttribute"/> and <see cref="EmitsAttribute"/>; the instance supplies the values.
/// </summary>
public abstract class BaseHttpRequest
{
    public static class Methods
    {
        public const string Get = "GET";
        public const string Post = "POST";
        public const string Put = "PUT";
        public const string Delete = "DELETE";
        public const string Patch = "PATCH";
    }

    /// <summary>Called for each attempt, so that it uses the current token and endpoint.</summary>
    public virtual WebRequest ToWebRequest(string? fallbackRoot)
    {
        var request = new WebRequest(Method, Url(fallbackRoot));
        foreach (var (name, value) in Headers) request.Headers.Add((name, value));
        return request;
    }

    public virtual Dictionary<string, string> Headers
    {
        get
        {
            if (ServerAuthorized) return new() { ["Authorization"] = "Bearer " + PrefsStorage.Instance.ServerToken };
            if (!Authorized) return [];
            return new()
            {
                ["Authorization"] = "Bearer " + PrefsStorage.Instance.Account?.Token,
                ["X-Accept-Group"] = Remotes.Instance.UserGroup,
            };
        }
    }

    public virtual Dictionary<string, string?>? PathVariables => null;
    public virtual Dictionary<string, string?>? QueryVariables => null;

    /// <summary>The request carries the signed-in player's token.</summary>
    public virtual bool Authorized => false;

    /// <summary>The match server sends it, with a token of its own.</summary>
    public virtual bool ServerAuthorized => false;

    /// <summary>The whole address; the class's root and path do not count then.</summary>
    public virtual string? OverrideUrl => null;

    public abstract string Method { get; }

    /// <summary>Sent twice, it pays, takes or changes something twice. So a double click must not send it again.</summary>
    public virtual bool CountsEachTime => Method != Methods.Get;

    /// <summary>A reply kept on the device may answer it.</summary>
    public virtual bool CacheEnabled => false;

    /// <summary>The address below the root.</summary>
    public string PathAndQuery => ExtractPath() + (ExtractQuery() is { Length: > 0 } query ? "?" + query : "");

    string Url(string? fallbackRoot)
    {
        if (!string.IsNullOrEmpty(OverrideUrl)) return OverrideUrl;
        return (GetType().GetCustomAttribute<RootAttribute>()?.Url ?? fallbackRoot) + PathAndQuery;
    }

    /// <summary>Values go in as they are: one of them is a path of its own.</summary>
    string ExtractPath()
    {
        if (GetType().GetCustomAttribute<PathAttribute>()?.Pattern is not { } path) return "";
        foreach (var (name, value) in PathVariables ?? []) path = path.Replace("{" + name + "}", value);
        return path.StartsWith('/') ? path : "/" + path;
    }

    string ExtractQuery() => string.Concat((QueryVariables ?? []).Select(v => $"{v.Key}={v.Value}&")).TrimEnd('&');
}
