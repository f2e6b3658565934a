/*
 * Gives a model one of a few fixed solids, so that pieces of the same kind can replace each other
 * without changing how the map plays. The name is filled in by the compiler from the calling
 * member, so the field Beasts.Trough yields "Trough" without repeating it.
 */
using System.Runtime.CompilerServices;

namespace Game.Content.Maps.Coliseum;

/// <summary>The solids that things in opposite parts of the arena share. They look different and play the same.</summary>
static class Footprints
{
    /// <summary>
    /// Public because the models of the basins are drawn from these sizes too. A change moves
    /// solid, walls and contents together.
    /// </summary>
    public const float BasinWidth = 5.4f, BasinDepth = 3.2f;

    /// <summary>Stops walkers and no shots.</summary>
    public static Piece Basin(Model model, [CallerMemberName] string name = "") => new Piece(model, name).Box(BasinWidth, 0.7f, BasinDepth);

    public static Piece Landmark(Model model, [CallerMemberName] string name = "") => new Piece(model, name).Round(3.8f, 2.4f);

    public static Piece Bulk(Model model, [CallerMemberName] string name = "") => new Piece(model, name).Box(2.8f, 1.8f, 1.7f);

    public static Piece Monument(Model model, [CallerMemberName] string name = "") => new Piece(model, name).Round(1.6f, 2);

    public static Piece Column(Model model, [CallerMemberName] string name = "") => new Piece(model, name) { Variants = 5 }.Round(1.3f, 2);

    public static Piece Pole(Model model, [CallerMemberName] string name = "") => new Piece(model, name) { Variants = 4 }.Round(0.5f, 2);

    public static Piece Clutter(Model model, [CallerMemberName] string name = "") => new Piece(model, name).Round(1.6f, 0.8f);
}
