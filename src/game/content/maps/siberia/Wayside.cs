namespace Game.Content.Maps.Siberia;

/// <summary>The small scenes without a name that lie between the places.</summary>
static class Wayside
{
    public static void LayOut(Site map)
    {
    }
}
