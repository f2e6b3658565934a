/*
 * Changes the letter case and naming style of texts, joins paths and drops leading lines. The case
 * changes use the invariant culture, so names come out the same on every device.
 */
using System.Text;

namespace Game.Util;

public static class RichString
{
    /// <summary>First letter large, all others small, in every language's way the same.</summary>
    public static string FirstToUpper(this string? text) =>
        string.IsNullOrEmpty(text) ? "" : char.ToUpperInvariant(text[0]) + text[1..].ToLowerInvariant();

    /// <summary>foo_bar gives FooBar.</summary>
    public static string UnderscoreToCamelCase(this string text) =>
        string.Concat(text.Split('_', StringSplitOptions.RemoveEmptyEntries).Select(part => char.ToUpperInvariant(part[0]) + part[1..]));

    /// <summary>FooBar gives foo_bar.</summary>
    public static string CamelCaseToUnderscore(this string text)
    {
        var result = new StringBuilder(text.Length + 8);
        foreach (var letter in text)
        {
            // Each capital starts a new part, so HTMLPage gives h_t_m_l_page. The test on the
            // length keeps a leading capital from putting an underscore in front.
            if (char.IsUpper(letter) && result.Length > 0) result.Append('_');
            result.Append(char.IsUpper(letter) ? char.ToLowerInvariant(letter) : letter);
        }
        return result.ToString();
    }

    /// <summary>
    /// Join, unlike Path.Combine, keeps the first path even when the second starts with a
    /// separator.
    /// </summary>
    public static string CombineWith(this string first, string second) => Path.Join(first, second);

    /// <summary>
    /// Uses the first path as the seed and joins the parts on in order; no parts give it back
    /// unchanged.
    /// </summary>
    public static string CombineWith(this string first, IReadOnlyList<string> parts) => parts.Aggregate(first, Path.Join);

    /// <summary>The text without its first lines.</summary>
    public static string StripLines(this string text, int count) =>
        string.Join(Environment.NewLine, text.Split(["\r\n", "\r", "\n"], StringSplitOptions.None).Skip(count));
}
