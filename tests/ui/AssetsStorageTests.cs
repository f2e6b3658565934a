/*
 * Checks the look-ups that turn ids, types and paths into icons, models, sounds, colours, skins
 * and names. AssetsStorage is reached through static methods, backed by one registry that a scene
 * may supply; SkinsStorage loads sprites and materials by path and caches them; ItemsNamesStorage
 * gives translated names. The tests cover both the content that must exist and the answer to
 * unknown input, which is null, an empty string or a default entry depending on the look-up.
 */
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Content;
using Game.I18n;
using Game.Loadout;
using Game.Ui;
using GameEngine;
using RarityToken = Game.Backend.RarityToken;

namespace Tests.Ui;

public class AssetsStorageTests : EngineTest
{
    [Fact]
    public void The_first_registry_in_a_scene_stays_in_use()
    {
        Assert.NotNull(AssetsStorage.GetIconByDefId("100101")); // before any scene has one
        var first = Scene.Add(new SceneObject("first")).Add(new AssetsStorage());
        var second = Scene.Add(new SceneObject("second")).Add(new AssetsStorage());
        // While one registry lives, a newly added one removes itself and Instance stays as it was.
        Assert.Same(first, AssetsStorage.Instance);
        Assert.True(second.IsGone);
        first.Object.Destroy();
        // Destroy is completed by the running loop, so the loop has to run before the third
        // registry can take the vacant place.
        GameLoop.Run(0.1);
        var third = Scene.Add(new SceneObject("third")).Add(new AssetsStorage());
        Assert.Same(third, AssetsStorage.Instance);
    }

    [Fact]
    public void Content_is_found_by_its_ids()
    {
        foreach (var gun in GunModels.All)
        {
            Assert.NotNull(AssetsStorage.GetIconByDefId(gun.RootId));
            Assert.NotNull(AssetsStorage.GetItemPreviewIcon(gun.RootId));
            // Finding the model is not enough: a clone of it must also contain a mesh to draw.
            Assert.NotNull(AssetsStorage.GetRenderItem(gun.RootId)!.Clone(null).GetInChildren<MeshView>());
        }
        foreach (var id in new[]
        {
            "1101", "1102", "1103", "1104", "1105", "1106", "2000", "2001", "3000", "4000", "5001", "6000", "104001", "105001",
        })
            Assert.NotNull(AssetsStorage.GetIconByDefId(id));
        Assert.Null(AssetsStorage.GetIconByDefId("no such thing"));
        Assert.Null(AssetsStorage.GetRenderItem(""));
        Assert.Null(AssetsStorage.GetRenderItem((ItemDef?)null));
        // GetValues sorts by value, so Skip(1) leaves out the lowest member, for which no icon is
        // demanded.
        Assert.All(Enum.GetValues<DollSlotType>().Skip(1), s => Assert.NotNull(AssetsStorage.GetDollItemSlotIcon(s)));
        Assert.All(Enum.GetValues<RarityToken>(), r => Assert.NotNull(AssetsStorage.GetItemBackgroundRarityIcon(r)));
        // The second argument must change the picture: both calls returning the same object would
        // fail.
        Assert.All(Enum.GetValues<SuperAbilityType>().Skip(1),
            a => Assert.NotSame(AssetsStorage.GetSuperAbilityIcon(a), AssetsStorage.GetSuperAbilityIcon(a, false)));
        Assert.NotNull(AssetsStorage.GetRenderDropBox(DropBoxType.Chest));
        // A number cast to the enum stands for an unknown box and must give null rather than
        // throw.
        Assert.Null(AssetsStorage.GetRenderDropBox((DropBoxType)3));
        Assert.Same(Sounds.Pistol, AssetsStorage.GetBulletSound(BulletSoundType.Pistol));
        // "pink" has no entry and falls back to "default", whereas "red" is found under its own
        // id.
        Assert.Equal("default", AssetsStorage.GetColoredBulletsSettings().GetColoredBulletOrDefault("pink").Id);
        Assert.Equal("red", AssetsStorage.GetColoredBulletsSettings().GetColoredBulletOrDefault("red").Id);
    }

    [Fact]
    public void Blood_of_an_unknown_kind_gushes()
    {
        var registry = Scene.Add(new SceneObject("registry")).Add(new AssetsStorage());
        // Two distinct templates make it visible which field the look-up read: the cast value 9
        // must end at the arterial one.
        var (gush, smash) = (new Template<SceneObject>(() => new SceneObject("a")), new Template<SceneObject>(() => new SceneObject("b")));
        (registry.playerArterialBloodData, registry.playerSmashBloodData) = (gush, smash);
        Assert.Same(smash, AssetsStorage.GetPlayerBlood(BloodType.Smash));
        Assert.Same(gush, AssetsStorage.GetPlayerBlood((BloodType)9));
    }

    /// <summary>
    /// The last column names a property of the colour table. The type alone does not decide: medkit
    /// "2000" takes the medkit colour, but "2001" takes that of its rarity. A legendary smg maps to
    /// "frame".
    /// </summary>
    [Theory]
    [InlineData("medkit", "2000", RarityToken.Rare, "medkit"), InlineData("medkit", "2001", RarityToken.Rare, "rare"),
        InlineData("trap", "4000", RarityToken.Common, "trap")]
    [InlineData("grenade", "3000", RarityToken.Common, "grenade"), InlineData("smg", "100701", RarityToken.Uncommon, "uncommon"),
        InlineData("smg", "100701", RarityToken.Legendary, "frame")]
    public void What_is_used_up_has_the_colour_of_its_type(string type, string id, RarityToken rarity, string expected)
    {
        var colors = AssetsStorage.Instance.rarityColorData;
        // The expected colour is read by reflection, so a misspelt property name in a row ends in
        // a NullReferenceException, not in a failed comparison.
        Assert.Equal(colors.GetType().GetProperty(expected)!.GetValue(colors),
            AssetsStorage.GetRarityColor(new() { Type = type, Id = id }, rarity));
    }

    [Fact]
    public void Uncommon_and_rare_differ_in_brightness_for_players_who_confuse_red_and_green()
    {
        // Undoes the display gamma: 0 stays 0, 255 becomes 1, and 128 becomes about 0.22, not 0.5.
        static double Linear(byte channel) => Math.Pow(channel / 255.0, 2.2);
        // The channel weights add up to 1, so results run from 0.05 for black to 1.05 for white.
        // The offset keeps the ratio of two dark colours from growing without bound.
        static double Light(Color color) => 0.05 + 0.2126 * Linear(color.R) + 0.7152 * Linear(color.G) + 0.0722 * Linear(color.B);
        var colors = AssetsStorage.Instance.rarityColorData;
        Assert.True(Light(colors.uncommon) > 2 * Light(colors.rare));
    }

    [Fact]
    public void Skins_are_loaded_once_and_the_first_to_ask_gets_them()
    {
        const string path = "Skins/Sprites/Head/Head2aBeard2c";
        var skins = SkinsStorage.Instance;
        // One request holds a path twice and a missing path. The first mention receives the
        // sprite; the repeat and the missing one receive null, in the order asked.
        var icons = Finish(skins.CacheIconAsync([path, path, "Skins/Sprites/Body/Nothing"]));
        var loaded = icons[0];
        Assert.NotNull(loaded);
        Assert.Equal([loaded, null, null], icons);
        Assert.Same(loaded, skins.GetIconUnsafe(path));
        // Null here means already cached, not absent: the line above has just read the sprite from
        // the same path.
        Assert.Null(skins.CacheIconAsync(path).Result);
        Assert.Null(skins.GetIconUnsafe("Skins/Sprites/Body/Nothing"));
        Assert.Equal("Shirt3", skins.GetMaterialUnsafe("Skins/Materials/Body/Shirt3")?.Name);

        // The path missed before and is added now. Finding it proves that a miss is not
        // remembered.
        Assets.Add("Skins/Sprites/Body/Nothing", loaded!);
        Assert.Same(loaded, skins.GetIconUnsafe("Skins/Sprites/Body/Nothing"));
    }

    [Fact]
    public void Everything_to_wear_has_a_picture()
    {
        foreach (var (folder, slot) in new[]
        {
            ("Head", OutfitSlot.Head), ("Body", OutfitSlot.Body), ("Legs", OutfitSlot.Legs),
            ("Backpack", OutfitSlot.Backpack), ("Suit", OutfitSlot.Suit),
        })
            Assert.All(Outfits.Of(slot),
                piece => Assert.NotNull(SkinsStorage.Instance.GetIconUnsafe($"Skins/Sprites/{folder}/{piece.Name}")));
        Assert.NotNull(SkinsStorage.Instance.GetIconUnsafe("Skins/Sprites/Spray/Spray2"));
        Assert.Null(SkinsStorage.Instance.GetIconUnsafe("Skins/Sprites/Spray/Spray0"));
    }

    [Fact]
    public void Names_are_in_the_language_of_the_first_look_up()
    {
        Messages.Initialize(new("Ru"));
        // This look-up fixes the names in Russian. After the switch to French the shotgun keeps
        // its Russian name, even when asked for by type instead of id.
        Assert.Equal("Дробовик", ItemsNamesStorage.GetTypeNameFrame("1104"));
        Messages.Initialize(new("Fr"));
        Assert.Equal(("Дробовик", "", ""),
            (ItemsNamesStorage.GetTypeName("shotgun"), ItemsNamesStorage.GetItemName(null), ItemsNamesStorage.GetTypeName("bow")));
        Assert.All(GunModels.All, g => Assert.NotEqual("", ItemsNamesStorage.GetItemName(g.RootId)));
    }
}
