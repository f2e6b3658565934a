using System.Numerics;
using Game.Content;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The layer of translated place names over a map's picture.</summary>
public sealed class MapLocalizationBehaviour : ViewBehaviour
{
    public required Template<Label> LabelTemplate { get; init; }

    /// <summary>Some of the names are golden, for the better loot of their places.</summary>
    public bool HasRichPlaces { get; private set; }

    /// <summary>Call it once.</summary>
    public void Show(IEnumerable<MapPlace> places)
    {
        View.Active = true;
        foreach (var place in places)
        {
            var label = LabelTemplate.Clone(View);
            label.Text = GetString(place.Name);
            if (place.Richness == Richness.Rich)
            {
                label.Color = Style.Gold;
                HasRichPlaces = true;
            }
            // A long translation near the edge moves inwards.
            var reach = (new Vector2(MapSpace.MiniMapSize - 24) - label.PreferredSize) / 2;
            label.AnchoredPosition = Vector2.Clamp(MapSpace.ToDrawing(place.Center), -reach, reach);
        }
    }
}
