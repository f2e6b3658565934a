using System.Collections;
using System.Security.Cryptography;
using System.Text;

namespace Game.Backend;

public static class RichCrypto
{
    public static string Sha256(string text) => ToHex(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>One digest of several values; a missing one counts as "empty".</summary>
    public static string Md5(IEnumerable values) =>
        ToHex(MD5.HashData(Encoding.UTF8.GetBytes(string.Join(", ", values.Cast<object?>().Select(v => v ?? "empty")))));

    public static string ToHex(byte[] bytes) => Convert.ToHexStringLower(bytes);
}
