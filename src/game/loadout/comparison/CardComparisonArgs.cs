using Game.Backend;

namespace Game.Loadout;

/// <summary>The contents of one column of the comparison.</summary>
/// <param name="Rows">In the order of <see cref="CardComparisonBehaviour.Rows"/>.</param>
public sealed record CardComparisonArgs(Sprite? Sprite, RarityToken Rarity, string Name, string Type, int Level, Properties[] Rows);

/// <summary>A compared value's text, and whether no other card has a better one.</summary>
public readonly record struct Properties(string Value, bool IsBetter);

/// <summary>One row of the comparison: its caption, how a card's value is read and written, and which end of it wins.</summary>
public sealed record ComparisonRow(Func<string> Caption, Func<Blueprint, float> Of, Func<float, string> Format, bool IsCost = false)
{
    public static ComparisonRow For(WeaponStat stat) => new(stat.Caption, card => stat.Of(card.Item!), value =>
        stat.Unit == null ? $"{value}" : stat == WeaponStat.Critical && value == 0 ? "-" : $"{value:0.##} {stat.Unit()}");

    public static ComparisonRow Cost(Func<Blueprint, float> amount) =>
        new(() => GetString("Craft cost"), amount, value => $"{value}", IsCost: true);

    /// <summary>Ties all win.</summary>
    public Properties Compare(Blueprint card, IEnumerable<Blueprint> all) =>
        new(Format(Of(card)), RichNumber.IsEqualsFloat(Of(card), IsCost ? all.Min(Of) : all.Max(Of), RichNumber.EpsilonF));
}
