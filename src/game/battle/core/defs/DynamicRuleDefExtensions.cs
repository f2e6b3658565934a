using System.Globalization;
using System.Text.RegularExpressions;

namespace Game.Battle.Core;

public static partial class DynamicRuleDefExtensions
{
    [GeneratedRegex(@"rnd\(([0-9]+),\s?([0-9]+)\)")]
    private static partial Regex Range();

    /// <summary>The bounds of the range, or an empty range when the text is not one.</summary>
    public static (short Min, short Max) ParseDropValue(this DynamicRuleDef rule)
    {
        var match = Range().Match(rule.DropValue ?? "");
        return match.Success ? (Bound(1), Bound(2)) : default;

        short Bound(int group) => short.Parse(match.Groups[group].ValueSpan, CultureInfo.InvariantCulture);
    }

    /// <summary>The upper bound is exclusive.</summary>
    public static short GenerateDropValue(this DynamicRuleDef rule)
    {
        var (min, max) = rule.ParseDropValue();
        return (short)Chance.Int(min, max);
    }
}
