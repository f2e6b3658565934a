/*
 * Puts the texts of guns into the loot row, the crafting row and the craft notice, once for each
 * language, and checks that they fit. The language must be set before the messages are
 * initialized, and the items are made only after that. The first loop covers the loot list, the
 * second reuses one crafting row and one notice for all gun models.
 */
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Server;
using Game.Content;
using Game.I18n;
using GameEngine;

namespace Tests.Battle.Hud;

/// <summary>The gallery pages show a few items. The longest names and classes must fit as well.</summary>
public class ItemTextsTests : ControlsViewTest
{
    public static TheoryData<string> Languages => new(Views.Languages);

    [Theory, MemberData(nameof(Languages))]
    public void Every_item_fits_the_loot_row_and_every_gun_the_crafting_views(string language)
    {
        Device.Language = language;
        Messages.Initialize(Locale.CurrentCultureInfo);
        var (loot, notice) = (Page.Loot, Page.Notice);
        // One gun for each root id is enough.
        foreach (var def in GameMeta.SettingsDef.Items.Where(def => def.IsGun()).DistinctBy(def => def.RootId))
        {
            loot.SetActive(true, [Page.Make(def.Id, 140).ToOverlapItem(null)]);
            Views.AssertTextsFit(language);
            var texts = (Element)loot.Rows[0].NoticeText.Parent!;
            // Texts may fit their own boxes and still be taller together than the row.
            Assert.True(texts.Height <= loot.Rows[0].LayoutButton.Height, $"{loot.Rows[0].NoticeText.Text} needs too many lines.");
        }

        var self = HiveMemory.Hive.GetPlayer(Me.Identity)!;
        Page.Crafting.Open(Me);
        var row = Page.Crafting.WeaponsContent.GetInChildren<WeaponAssembleButton>()!;
        foreach (var model in GunModels.All)
        {
            // Leaves one root formula, so the first one that is not a consumable belongs to this
            // model.
            self.LocalSettings!.RootFormulaIds = [model.RootId];
            var formula = HiveMemory.Hive.GetActorFormulas(Me.Identity).First(f => !CraftingLayout.IsConsumable(f.RootItemDefId));
            row.Construct(Me, formula);
            notice.Card.Show(formula, null);
            (notice.Button.Active, notice.Button.X) = (true, CraftNotifyButton.OpenX);
            GameLoop.Run(0.3, 0.3);
            Views.AssertTextsFit(language);
        }
    }
}
