using System.Collections.Concurrent;
using System.Security.Cryptography;

namespace LocalBackend;

/// <summary>The local stand-in for a social network: issues the tokens that the social sign-in accepts.</summary>
public sealed class SocialTokens
{
    readonly ConcurrentDictionary<string, string> accounts = new();

    /// <summary>A token for one sign-in of the named test account.</summary>
    public string Issue(string account = "local-test-account")
    {
        var token = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));
        accounts[token] = account;
        return token;
    }

    internal string? Redeem(string? token) => token != null && accounts.TryRemove(token, out var account) ? account : null;
}
