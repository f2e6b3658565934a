/*
 * Feeds the loot panel lists of items directly and checks its layout, its reuse of rows and its
 * events. Show replaces the whole list each time, so a test imitates a taken item by showing the
 * rest. Where pixels or fading matter, the game loop runs before the check.
 */
using Game.Battle.Core;
using Game.Battle.Hud;
using GameEngine;

namespace Tests.Battle.Hud;

public class NearbyLootTests : ControlsViewTest
{
    DropBoxLayout Loot => Page.Loot;

    void Show(params Item[] items) => Loot.SetActive(true, [.. items.Select(item => item.ToOverlapItem(null))]);

    /// <summary>
    /// The panel stops growing at three rows, while its content goes on by 150 a row: 31 rows make
    /// 4650 within a height of 515.
    /// </summary>
    [Theory, InlineData(1, 265), InlineData(2, 425), InlineData(3, 515), InlineData(31, 515)]
    public void The_panel_grows_with_its_rows(int count, float height)
    {
        Show([.. Enumerable.Range(0, count).Select(_ => Page.Make(ItemDef.MedKitDefId))]);
        Assert.Equal((height, count * 150f), (Loot.View.Height, Loot.ScrollRect.Content.Height));
        Assert.Equal(Enumerable.Range(0, count).Select(i => -85f - 150 * i), Loot.Rows.Select(row => row.LayoutButton.Y));
        // At least 30 row objects exist even for a single item; a 31st is added only when needed.
        Assert.Equal(Math.Max(30, count), Loot.ScrollRect.Content.Children.Count);
    }

    [Fact]
    public void The_next_item_comes_under_the_mouse_that_has_taken_the_first()
    {
        Item[] items = [.. Enumerable.Range(0, 4).Select(_ => Page.Make(ItemDef.MedKitDefId))];
        Show(items);
        GameLoop.Step();
        // The pixel is taken once and kept, as a resting mouse would be, while the list gets
        // shorter.
        var mouse = Loot.Rows[0].LayoutButton.ToScreen(Loot.Rows[0].LayoutButton.Center);
        for (var taken = 1; taken < items.Length; taken++)
        {
            Show(items[taken..]);
            GameLoop.Step();
            Assert.True(Interface.ElementAt(mouse)?.IsDescendantOf(Loot.Rows[0].Object));
        }
    }

    [Fact]
    public void Rows_are_reused_by_kind_and_give_the_item_that_they_show_now()
    {
        var taken = Record(Loot.ClickListener);
        Show(Page.Make("100103", 7), Page.Make("1101"));
        var (gun, frame) = (Loot.Rows[0], Loot.Rows[1]);
        Assert.Equal(["7", "TARVIK SPRAT 7", "PISTOL", "Level 3"], TextsOf(gun.Object));
        Assert.Equal(["PISTOL FRAME", "PISTOL"], TextsOf(frame.Object));
        Assert.Equal((false, true), (gun.OutlineImage.Active, frame.OutlineImage.Active));

        Item[] others = [Page.Make("1101", 4), Page.Make("100103")];
        Show(others);
        // The same two row objects have changed places: a row follows its kind of item, not its
        // position in the list.
        Assert.Equal([frame, gun], Loot.Rows);
        Assert.Equal((true, false), (gun.OutlineImage.Active, frame.OutlineImage.Active));
        Views.Tap(gun.LayoutButton);
        Views.Tap(frame.LayoutButton);
        // The rows were filled twice, so a tap must hand over the item of the second Show and not
        // the one first bound to the row.
        Assert.Equal([others[1], others[0]], taken.Select(loot => loot.Item));
    }

    [Fact]
    public void A_scrolled_list_returns_to_its_first_row_which_the_key_takes()
    {
        Item[] items = [.. Enumerable.Range(0, 9).Select(_ => Page.Make(ItemDef.MedKitDefId))];
        Show(items);
        GameLoop.Step();
        Loot.ScrollRect.ContentPosition = new(0, 300);
        GameLoop.Step();
        // Proves that the scrolling took effect; otherwise the check for the reset would pass by
        // itself.
        Assert.NotEqual(default, Loot.ScrollRect.ContentPosition);
        Show(items[1..]);
        Assert.Equal(default, Loot.ScrollRect.ContentPosition);
    }

    [Fact]
    public void Only_an_open_panel_reports_its_closing_and_preparing_neither_shows_nor_hides_it()
    {
        var left = Record(Loot.LeftListener);
        Loot.Prepare();
        Loot.SetActive(false, null);
        Assert.Equal((0, 0f), (left.Count, Views.OpacityOf(Loot.View)));

        Show(Page.Make(ItemDef.TrapDefId));
        GameLoop.Run(1);
        Assert.Equal(1, Views.OpacityOf(Loot.View));
        Views.Tap(Loot.CloseButton);
        // The panel is already closed by its button, so this second closing must not be reported:
        // the count stays at 1.
        Loot.SetActive(false, null);
        Assert.Equal((1, false), (left.Count, Loot.View.Active));
    }
}
