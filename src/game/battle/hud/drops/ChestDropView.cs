namespace Game.Battle.Hud;

/// <summary>The object of the chest notices. It has no picture of its own: it speaks through the map and the tip banner.</summary>
public static class ChestDropView
{
    public static ChestDropLayout Build(PlayerMapLayout map, GameTipLayout tip)
    {
        var view = new Element("Chests");
        var source = view.Add(new AudioSource { IsSpatial = false });
        return view.Add(new ChestDropLayout { AudioSource = source, PlayerMapLayout = map, GameTipLayout = tip });
    }
}
