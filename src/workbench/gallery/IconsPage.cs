/*
 * Shows the game's icons in one scrolling column of titled grids. Open sets up the canvas and the
 * column, then the local Group adds a heading and a grid with each call, so the order of the calls
 * is the order on the page. The lists come mostly from enums and the game's own tables, so new
 * entries there appear without a change here.
 */
using Game.Backend;
using Game.Content;
using Game.Menu;
using Game.Shop;
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery;

public sealed class IconsPage : GalleryPage
{
    public override string About => "every icon by its group, as small as it gets and larger";

    public override bool IsScreen => false;

    public override void Open(Scene scene)
    {
        var canvas = scene.Add(new Canvas("Icons"));
        canvas.Children.Add(new Backdrop());
        var groups = new Column("Groups") { Gap = 14, Padding = 24, FitHeight = true, StretchAcross = true };
        canvas.Children.Add(new ScrollView("All") { Anchor = Anchor.Fill, Content = groups });

        // Reads the sprites once and makes a cell for each, even for null, so a missing icon
        // leaves a gap instead of shifting the rest.
        void Group(string name, float side, IEnumerable<Sprite?> sprites, bool onCards = false)
        {
            groups.Children.Add(new Heading { Text = name, FontSize = Style.HeadingSize, Height = 40 });
            var grid = new Grid(name) { Cell = new(side, side), Gap = new(12, 12), FitHeight = true };
            // Counts only the cells on cards, whose looks go through the rarity values 1 to 5 and
            // start again: the sixth card looks like the first. They don't tell the rarity of the
            // thing shown.
            var i = 0;
            foreach (var sprite in sprites)
            {
                var cell = new Element("Cell");
                if (onCards)
                    cell.Children.Add(new Plate
                    {
                        Anchor = Anchor.Fill,
                        Look = Style.Of((RarityToken)(1 + i++ % 5)) with { Lip = 4, Radius = 16 },
                    });
                cell.Children.Add(new Image { Anchor = Anchor.Fill, Margin = onCards ? side * 0.07f : 0, Sprite = sprite });
                grid.Children.Add(cell);
            }
            groups.Children.Add(grid);
        }

        // GetValues sorts by number, so Skip(1) drops the lowest value of the enum.
        Group("PACKS", 172, Enum.GetValues<PackType>().Skip(1).Select(MenuItemStorageBehaviour.GetPackIcon));
        // Stacked goods appear once for every stack size. OfType drops the nulls of product types
        // without a pack icon, so these leave no gaps.
        Group("GOODS", 130,
        [
            .. new[] { ProductType.Kit, ProductType.Throwable, ProductType.Trap }.SelectMany(type =>
                Enumerable.Range(1, Pictures.StackSizes).Select(size => MenuItemStorageBehaviour.GetProductIcon(type, size))),
            .. Enum.GetValues<ProductType>().Select(MenuItemStorageBehaviour.GetPackProductIcon).OfType<Sprite>(),
        ]);
        Group("AS SMALL AS THEY GET", 64,
            [.. Props.Guns.Concat(Props.Things).Select(Pictures.Of), .. Pictures.Mechanics.Values, .. Pictures.Slots.Values]);
        Group("GUNS", 172, Props.Guns.Select(Pictures.Of), onCards: true);
        Group("THINGS", 172, Props.Things.Select(Pictures.Of), onCards: true);
        Group("CHESTS", 172, Enum.GetValues<BoxType>().Skip(1).Select(b => Pictures.Of(b)));
        // Each ability gives two neighbouring cells, the battle icon and then the menu icon.
        Group("ABILITIES, MECHANICS, SLOTS", 110,
        [
            .. Pictures.Abilities.Values.SelectMany(a => new[] { a.Battle, a.Menu }),
            .. Pictures.Mechanics.Values,
            .. Pictures.Slots.Values,
        ]);
        Group("CURRENCIES, SIGNS", 110,
            [.. Pictures.Currencies.Values, Pictures.Kill, Pictures.ChestPoint, Pictures.Heart, Pictures.Leave]);
        // Ranks count from 1 to 11, and SkipLast(1) leaves out the highest value of WeaponTypes.
        Group("RANKS, KINDS OF GUNS", 130,
            [.. Enumerable.Range(1, 11).Select(Pictures.OfRank), .. Enum.GetValues<WeaponTypes>().SkipLast(1).Select(Pictures.Of)]);
        // Three currencies in five sizes give 15 piles, grouped by currency.
        Group("PILES", 150,
            new[] { Currency.Soft, Currency.Hard, Currency.Corn }.SelectMany(c =>
                Enumerable.Range(1, 5).Select(size => Pictures.Of(c, size))));
        // The path is made of the slot's enum name and the piece's name, so renaming either one
        // breaks the lookup.
        foreach (var slot in new[] { OutfitSlot.Head, OutfitSlot.Body, OutfitSlot.Legs, OutfitSlot.Backpack, OutfitSlot.Suit })
            Group(slot.ToString().ToUpperInvariant(), 120,
                Outfits.Of(slot).Select(piece => SkinsStorage.Instance.GetIconUnsafe($"Skins/Sprites/{slot}/{piece.Name}")), onCards: true);
        // Only the position counts: the files are numbered from 1, so the first entry loads
        // Spray1.
        Group("SPRAYS", 90, SkinPictures.Sprays.Select((_, i) => SkinsStorage.Instance.GetIconUnsafe($"Skins/Sprites/Spray/Spray{i + 1}")));
        Group("FLAGS", 50, [Pictures.Flag(Pictures.DefaultFlag), .. Pictures.Countries.Select(Pictures.Flag)]);
        // Plate and stripe of the same rarity stand side by side.
        Group("RARITIES", 110, Enum.GetValues<RarityToken>().SelectMany(r => new[] { Pictures.Plate(r), Pictures.Stripe(r) }));
    }
}
