using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>Explains the signs of the drop-zone map, below an illustration that takes the rest of the panel.</summary>
public sealed class DropLegend : Panel
{
    const float EntryHeight = 62, Inset = 24, Rim = 14;

    readonly DropScene sky = new() { Anchor = Anchor.Fill, Margin = Rim };
    readonly Column entries = new("Entries") { Anchor = Anchor.BottomEdge, FitHeight = true, Padding = Inset, StretchAcross = true };

    public DropLegend() : base("Legend")
    {
        Children.Add(sky);
        Children.Add(entries);
    }

    /// <summary>Lists only the signs that this match's map can show. Call it once.</summary>
    public void Show(bool hasAllies, bool hasEnemies, bool hasRichPlaces)
    {
        AddEntry(Icon(MapView.SelfIcon), GetString("You"));
        if (hasAllies) AddEntry(Icon(MapView.PinIcon(HudStyle.Ally)), GetString("Ally"));
        if (hasEnemies) AddEntry(Icon(MapView.PinIcon(HudStyle.Enemy)), GetString("Enemy"));
        if (hasRichPlaces) AddEntry(new Heading { Size = new(50), Color = Style.Gold, Text = "Aa" }.OneLine(32), GetString("Rich loot"));
        sky.OffsetMin = new(Rim, entries.Children.Count * EntryHeight + 2 * Inset);
    }

    static IconView Icon(Sprite sprite) => new("Icon", sprite, 50, Color.White);

    void AddEntry(Element sign, string text)
    {
        var entry = new Element("Entry") { Height = EntryHeight };
        entry.Put(sign, 0, 0);
        entry.Put(new BodyText { Size = new(Width - 2 * Inset - 66, EntryHeight), Text = text }.OneLine(28), 66, 0);
        entries.Children.Add(entry);
    }
}
