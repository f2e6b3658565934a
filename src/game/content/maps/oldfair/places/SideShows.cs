/*
 * Places the helter-skelter on a round gravel patch; both use the centre (-17, 19), so they have
 * to be moved together.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Greenery;
using static Game.Content.Maps.OldFair.Paints;
using static Game.Content.Maps.OldFair.Props;

namespace Game.Content.Maps.OldFair;

/// <summary>The small attractions between the places.</summary>
static class SideShows
{
    public static void LayOut(Site map)
    {
        map.Pave(Region.Circle(-17, 19, 6), Gravel);
        map.Put(ChairSwings.HelterSkelter, -17, 19);
    }
}
