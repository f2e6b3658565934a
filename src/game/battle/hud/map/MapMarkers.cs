using System.Numerics;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The pooled markers of one kind of drop on the map, by drop id.</summary>
public sealed class MapMarkers(Sprite icon, Element mapImage)
{
    const float Side = 42;

    readonly Dictionary<int, Marker> places = [];

    readonly EntityPool<Marker> pool = new(new(() => new IconView("Marker", icon, Side, Color.White).Add<Marker>().Object), mapImage);

    public int Count => places.Count;

    public float Scale
    {
        get;
        set
        {
            field = value;
            foreach (var marker in places.Values) marker.View.Scale = value;
        }
    } = 1;

    /// <summary>Does nothing for an id that has a marker.</summary>
    public void Add(int id, Vector3 position)
    {
        if (places.ContainsKey(id)) return;
        var marker = (places[id] = pool.Rent()).View;
        marker.AnchoredPosition = MapSpace.ToDrawing(position);
        marker.Scale = Scale;
        marker.HasOwnLayer = true;
    }

    public void Remove(int id)
    {
        if (places.Remove(id, out var marker)) pool.Return(marker);
    }

    sealed class Marker : ViewBehaviour;
}
