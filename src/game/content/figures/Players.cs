namespace Game.Content;

/// <summary>The living.</summary>
public static class Players
{
    /// <summary>A player who can move.</summary>
    public static Figure Create(Outfit outfit, string name = "player")
    {
        var figure = new Figure(FigureShape.Human, name);
        figure.Wear(outfit);
        PlayerMotions.Install(figure);
        return figure;
    }
}
