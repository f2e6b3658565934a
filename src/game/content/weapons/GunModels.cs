namespace Game.Content;

/// <summary>The thirty guns of the five makers: the one list of their names.</summary>
public static class GunModels
{
    public static IReadOnlyList<GunModel> All { get; } =
    [
        new(1, GunKind.Pistol, GunMaker.Tarvik, "Sprat 7"),
        new(2, GunKind.Pistol, GunMaker.Tarvik, "Rivet 11"),
        new(3, GunKind.Pistol, GunMaker.Quillon, "Lark 2"),
        new(4, GunKind.Shotgun, GunMaker.Halvard, "Hearth 2"),
        new(5, GunKind.Shotgun, GunMaker.Halvard, "Orchard 16"),
        new(6, GunKind.Shotgun, GunMaker.Halvard, "Barrow 8"),
        new(7, GunKind.Smg, GunMaker.Tarvik, "Clatter 20"),
        new(8, GunKind.Smg, GunMaker.Tarvik, "Zipper 32"),
        new(9, GunKind.Smg, GunMaker.Tarvik, "Magpie 45"),
        new(10, GunKind.Assault, GunMaker.Osmund, "Brick 30"),
        new(11, GunKind.Assault, GunMaker.Osmund, "Slab 5"),
        new(12, GunKind.Assault, GunMaker.Quillon, "Tern 24"),
        new(13, GunKind.Sniper, GunMaker.Halvard, "Fathom 1"),
        new(14, GunKind.Sniper, GunMaker.Halvard, "Lantern 3"),
        new(15, GunKind.Sniper, GunMaker.Quillon, "Heron 6"),
        new(16, GunKind.Machinegun, GunMaker.Osmund, "Rumble 60"),
        new(17, GunKind.Machinegun, GunMaker.Osmund, "Boiler 100"),
        new(18, GunKind.Machinegun, GunMaker.Osmund, "Furnace 200"),
        new(19, GunKind.Pistol, GunMaker.Quillon, "Wren 5"),
        new(20, GunKind.Pistol, GunMaker.Nerith, "Ember 1"),
        new(21, GunKind.Shotgun, GunMaker.Halvard, "Thunderjug 3"),
        new(22, GunKind.Shotgun, GunMaker.Nerith, "Gulp 3"),
        new(23, GunKind.Smg, GunMaker.Tarvik, "Hornbill 50"),
        new(24, GunKind.Smg, GunMaker.Nerith, "Fizz 2"),
        new(25, GunKind.Assault, GunMaker.Quillon, "Plover 3"),
        new(26, GunKind.Assault, GunMaker.Nerith, "Prism 4"),
        new(27, GunKind.Sniper, GunMaker.Quillon, "Needle 9"),
        new(28, GunKind.Sniper, GunMaker.Nerith, "Comet 5"),
        new(29, GunKind.Machinegun, GunMaker.Osmund, "Ton 80"),
        new(30, GunKind.Machinegun, GunMaker.Nerith, "Geyser 6"),
    ];

    /// <summary>The gun of a card's, an item's or a model's id: its first four characters count.</summary>
    public static GunModel? Find(string? id) =>
        id is { Length: >= 4 } ? All.FirstOrDefault(g => id.StartsWith(g.ModelId, StringComparison.Ordinal)) : null;
}
