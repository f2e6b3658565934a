/*
 * Checks how the crafting panel turns the player's two resources into offers, and how the notice
 * and the progress display present them. Own changes the amounts and tells the panel, which
 * announces a formula, or null, through AssembleNotifyListener. A chosen formula comes out of
 * AssembleListener, and Record collects either stream into a list. The page opens at its first
 * use, so each test begins with empty hands.
 */
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Storage;
using GameEngine;

namespace Tests.Battle.Hud;

/// <summary>The page's formulas: a machine gun (12 + 10), a shotgun (8 + 6), a pistol (6 + 4) and another shotgun (12 + 10).</summary>
public class CraftingTests : ControlsViewTest
{
    CraftingLayout Panel => Page.Crafting;

    /// <summary>
    /// Setting the amounts changes nothing by itself; UpdateResources makes the panel compare them
    /// with the prices.
    /// </summary>
    void Own(sbyte first, sbyte second)
    {
        (Me.Resource1, Me.Resource2) = (first, second);
        Panel.UpdateResources(Me);
    }

    [Fact]
    public void Each_weapon_is_announced_once_until_none_is_affordable()
    {
        Assert.Equal(["101805", "100503", "100103", "102102"], Panel.Formulas.Take(4).Select(formula => formula.OutputItemDefId));
        var notices = Record(Panel.AssembleNotifyListener);
        // Seven changes give four notices. (5, 9) affords nothing, as the cheapest weapon needs 6
        // + 4, and yields the null. That also forgets what was announced, so the last (6, 4)
        // brings pistol 1001 again.
        foreach (var (first, second) in new (sbyte, sbyte)[] { (8, 6), (9, 6), (9, 7), (6, 4), (8, 6), (5, 9), (6, 4) }) Own(first, second);

        Assert.Equal(["1005", "1001", null, "1001"], notices.Select(formula => formula?.Id));
        Assert.Equal(("6", "4"), (Panel.Resource1UiPanelText.Text, Panel.Resource2Text.Text));
    }

    [Fact]
    public void Only_a_better_weapon_replaces_the_one_on_offer()
    {
        // Connects panel and notice both ways: the panel asks what is on offer before it
        // announces, and the notice opens what is announced.
        Panel.CurrentOffer = () => Page.Notice.Offer;
        Panel.AssembleNotifyListener.Listen(Page.Notice.Open);
        (sbyte First, sbyte Second, string Offer)[] changes =
            [(6, 4, "1001"), (7, 4, "1001"), (8, 6, "1005"), (9, 6, "1005"), (12, 10, "1018"), (13, 10, "1018")];
        // (12, 10) pays for both 1018 and 1021. The first is offered, and (13, 10) does not
        // replace it with the other, which is no better.
        foreach (var (first, second, offer) in changes)
        {
            Own(first, second);
            Assert.Equal(offer, Page.Notice.Offer?.Id);
            GameLoop.Run(0.2);
        }
        // Offer changes at once, but the visible text follows only when the swap animation is
        // over.
        GameLoop.Run(1);
        Assert.Contains("MACHINE GUN", TextsOf(Page.Notice.Object));

        GameLoop.Run(6);
        Assert.Null(Page.Notice.Offer);
        // The notice has closed and 1018 was announced before, so the turn passes to 1021.
        Own(14, 10);
        Assert.Equal("1021", Page.Notice.Offer?.Id);
    }

    [Fact]
    public void Only_what_is_affordable_and_left_in_stock_can_be_chosen()
    {
        var chosen = Record(Panel.AssembleListener);
        // Pays for the pistol alone, so of the four weapon rows only the third reacts to its tap.
        Own(6, 4);
        (PrefsStorage.Instance.CurrentMedkitCount, PrefsStorage.Instance.CurrentThrowableCount) = (2, 0);
        Panel.Open(Me);
        var rows = Panel.WeaponsContent.GetAllInChildren<WeaponAssembleButton>().ToList();
        foreach (var row in rows) Views.Tap(row.ActionButton);
        foreach (var button in new[] { Panel.MedkitButton, Panel.GrenadeButton, Panel.TrapButton }) Views.Tap(button.Button);
        Assert.Equal(["100101", ItemDef.MedKitDefId], chosen.Select(formula => formula.RootItemDefId));
        Assert.Equal([true, true, false, true], rows.Select(row => row.DisableOverlay.Active));

        // Two medkits are in stock but nothing can pay for them: the tap adds no choice, while the
        // count still reads x2.
        Own(0, 0);
        Panel.Render(Me);
        Views.Tap(Panel.MedkitButton.Button);
        Assert.Equal((2, true, "x2"), (chosen.Count, Panel.MedkitButton.NotEnoughObject.Active, Panel.MedkitButton.CountText.Text));

        // The label is kept across Render, which shows that the rows are recoloured and not
        // rebuilt.
        var price = rows[2].Resource1.Amount;
        Assert.Equal(HudStyle.Unaffordable, price.Color);
        Own(6, 4);
        Panel.Render(Me);
        Assert.Equal(HudStyle.Affordable, price.Color);
    }

    [Fact]
    public void A_consumable_with_a_frame_needs_that_item_carried()
    {
        var button = Page.Crafting.MedkitButton;
        button.Initialize(new() { FrameDefId = "1101" }, Me, count: 1);
        Assert.False(button.Available);
        // Available turns true without another Initialize, so it looks at what the player carries
        // when it is read.
        Me.AddItem(DollSlotType.Gun1, Page.Make("1101"));
        Assert.True(button.Available);
    }

    [Fact]
    public void The_notice_swaps_its_formula_off_screen_and_closes_itself()
    {
        var (notice, chosen) = (Page.Notice, Record(Page.Notice.AssembleListener));
        notice.Open(Panel.Formulas[0]);
        GameLoop.Run(0.5);
        // Null does not close an open notice at once: it is still open and in its place.
        notice.Open(null);
        Assert.Equal((true, -30f), (notice.IsOpened, notice.Button.X));

        notice.Open(Panel.Formulas[2]);
        // At 0.3 s the old formula is still shown; by 0.9 s the new one has replaced it.
        GameLoop.Run(0.3);
        Assert.Contains("MACHINE GUN", TextsOf(notice.Object));
        GameLoop.Run(0.6);
        Assert.Superset(new HashSet<string> { "PISTOL", "LEVEL 3", $"+{Panel.Formulas[2].ClipSize}" }, TextsOf(notice.Object).ToHashSet());
        Views.Tap("Craft notice");
        Assert.Same(Panel.Formulas[2], Assert.Single(chosen));

        // The tap does not close the notice. It is open 6.1 s after the second Open and gone at
        // 6.9 s.
        GameLoop.Run(5.2);
        Assert.True(notice.IsOpened);
        GameLoop.Run(0.8);
        Assert.False(notice.Object.Active);
    }

    [Fact]
    public void The_progress_fills_in_its_time_and_stays_until_it_is_closed()
    {
        var progress = Page.Progress;
        // A duration of zero shows nothing. With 4 s, one second makes 25%, and running far beyond
        // the end stays at 100%.
        progress.Render(0, null);
        Assert.False(progress.Object.Active);
        progress.Render(4, null);
        GameLoop.Run(1);
        Assert.Equal(["CRAFTING...", "25%"], TextsOf(progress.Object));
        GameLoop.Run(9);
        Assert.Equal((true, "100%"), (progress.Assembling, progress.ProgressText.Text));
    }
}
