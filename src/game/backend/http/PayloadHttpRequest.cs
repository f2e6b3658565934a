/*
 * Adds a body and its content type to what the base class builds. A null or empty payload leaves
 * both unset, so the request goes out without content.
 */
using System.Text;

namespace Game.Backend;

/// <summary>A request with a body.</summary>
public abstract class PayloadHttpRequest(byte[]? payload) : BaseHttpRequest
{
    public static class MimeTypes
    {
        public const string Default = "application/octet-stream";
        public const string Json = "application/json";
        public const string TextPlain = "text/plain";
    }

    /// <summary>
    /// Only encodes the text: MimeType stays at the binary default until a subclass overrides it.
    /// </summary>
    protected PayloadHttpRequest(string json) : this(Encoding.UTF8.GetBytes(json)) { }

    public override WebRequest ToWebRequest(string? fallbackRoot)
    {
        var request = base.ToWebRequest(fallbackRoot);
        if (payload is not { Length: > 0 }) return request;
        request.Body = payload;
        request.ContentType = MimeType;
        return request;
    }

    public virtual string MimeType => MimeTypes.Default;
}
