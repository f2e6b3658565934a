/*
 * Drives the customise screen and the bullet colour row as a player would, against a sandboxed
 * backend. Most tests open a gallery page, pick skins by name and then compare the client's
 * player, which also wears what is only tried on, with the stored player, which holds what was
 * kept. Leaving the screen with Escape ends a try-on, so checks of what is kept come after it. The
 * others cover purchases, offers, the turning mannequin and the colour row.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Content;
using Game.Loadout;
using Game.Menu;
using Game.Shop;
using Game.Storage;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Loadout;

public class OutfitTests : MenuTest
{
    const string Vest = "Body-Shirt:Shirt2", Flowers = "Body-Shirt:Shirt7", Sailor = "Body-Shirt:Shirt9", Banana = "Suit-Suit11:True";

    Game.Meta.Player Stored => Sandbox.StoredPlayer.Player;

    static Figure Manikin => Find<ManikinRenderBehaviour>().SkinRoot;

    static void Pick(string name)
    {
        OutfitPage.Pick(name);
        Settle();
    }

    [Fact]
    public void A_wearable_pick_is_kept_and_a_try_on_ends_with_the_screen()
    {
        Open(new OutfitPage());
        Pick(Vest);
        Assert.Null(Views.TryFind("Buy"));
        Pick("Suit-Suit7:True");
        // A suit covers body and legs, so both are emptied on the player while it is tried on.
        Assert.Equal(("Empty", "Empty"), (Player.Body, Player.Legs));
        Assert.Contains("PURCHASABLE IN STORE", Views.Texts);
        // The suit changes the head too: the bare variant of Head8a, in the mesh for the
        // mannequin's own skin, must be among the shown meshes.
        Assert.Contains(Outfits.Find(OutfitSlot.Head, "Head8a").Bare!.For(Manikin.Skin)[Bone.Head],
            Manikin.GetAllInChildren<MeshView>().Select(view => view.Mesh));

        Press(KeyCode.Escape);
        // The suit was not owned, so leaving drops it and brings back the vest, which was kept
        // when it was picked.
        Assert.Equal((Vest, "Empty"), (Player.Body, Player.Suit));
        Assert.Equal((Vest, "Empty"), (Stored.Body, Stored.Suit));
        Assert.False(SkinWardrobe.IsUsing);
    }

    [Fact]
    public void What_may_be_worn_is_kept_beside_what_is_only_tried_on()
    {
        Open(new OutfitPage());
        var head = Player.Head;
        Pick("Head-Head7a:Head7$null:null");
        Pick(Vest);
        Assert.NotEqual(head, Player.Head);
        Press(KeyCode.Escape);
        // The vest was picked while the unowned head was tried on. Only the head is undone, so a
        // save made during a try-on must not carry the tried part with it.
        Assert.Equal((head, Vest), (Player.Head, Player.Body));
        Assert.Equal((head, Vest), (Stored.Head, Stored.Body));
    }

    [Fact]
    public void A_skin_is_paid_once_also_after_a_failed_request()
    {
        Open(new OutfitPage());
        Pick(Flowers);
        using (Sandbox.Fail("/skin/buy")) Tap("Buy");
        // The failed request has taken no money.
        Assert.Equal(245, Player.Soft);

        Press(KeyCode.Enter);
        Press(KeyCode.Enter);
        // The skin costs 140, so 245 becomes 105. A second charge would leave less.
        Assert.Equal(105, Player.Soft);
        Assert.Null(Views.TryFind("Buy"));
        Press(KeyCode.Escape);
        Assert.Equal((Flowers, 105), (Stored.Body, Stored.Soft));
    }

    [Fact]
    public void Too_little_money_buys_nothing_and_three_adverts_unlock_a_skin()
    {
        Open(new OutfitPage());
        Pick(Sailor);
        // The button's label counts the adverts watched, so each tap has to look for the next
        // label. The skin is still locked after two and opens with the third.
        Tap("0/3");
        Tap("1/3");
        Assert.False(SkinsManager.Instance.CanApply(Sailor));
        Tap("2/3");
        Assert.True(SkinsManager.Instance.CanApply(Sailor));

        Pick(Banana);
        Tap("Buy");
        Assert.False(SkinsManager.Instance.CanApply(Banana));
        // Neither the adverts nor the refused purchase has touched the 245.
        Assert.Equal(245, Stored.Soft);
    }

    [Fact]
    public void A_skin_is_bought_and_stays_on_when_gold_was_exchanged_for_the_missing_money()
    {
        Open(new OutfitPage { Edit = saved => saved.Player.Hard = 100 });
        Pick(Banana);
        Tap("Buy");
        Press(KeyCode.Escape);
        Tap("Buy");
        Press(KeyCode.Enter);
        // Of the 100 gold, 66 went into the exchange, and 5 of the money is left once the suit is
        // paid.
        Assert.Equal((Banana, 5, 34), (Player.Suit, Player.Soft, Player.Hard));
        Assert.Null(Views.TryFind("Buy"));
        Press(KeyCode.Escape);
        Assert.Equal(Banana, Stored.Suit);
    }

    [Fact]
    public void A_season_s_reward_is_on_sale_once_its_season_is_over()
    {
        const string Chicken = "Suit-Suit1:False";
        Open(new OutfitLockedPage { Edit = saved => (saved.Season, saved.Player.Hard) = (new() { Number = 2 }, 160) });
        Assert.Contains("OPENS IN SEASON 2", Views.Texts);
        Pick(Chicken);
        Tap("Buy");
        Press(KeyCode.Escape);
        // This reward is paid in gold: 160 less its price of 150 leaves 10.
        Assert.Equal((Chicken, 10), (Stored.Suit, Stored.Hard));
    }

    [Fact]
    public void A_body_takes_the_suit_off_and_brings_legs()
    {
        Open(new OutfitLockedPage());
        Assert.Contains("OPENS IN SEASON 2", Views.Texts);
        Pick(Vest);
        // Taking the suit off would leave the legs bare, so the default legs come with the body.
        Assert.Equal(("Empty", Vest, SkinsManager.DefaultLegs), (Player.Suit, Player.Body, Player.Legs));
    }

    [Fact]
    public void A_head_is_shown_with_the_player_s_own_clothes_in_place_of_a_suit_that_is_tried_on()
    {
        Open(new OutfitPage());
        Pick(Vest);
        Pick("Suit-Suit2:False");
        Pick("Head-Head7a:Head7$null:null");
        // The head ends the try-on of the suit, and the vest comes back from the player's own
        // outfit where the suit had left "Empty".
        Assert.Equal(("Empty", Vest, "Head-Head7a:Head7$null:null"), (Player.Suit, Player.Body, Player.Head));
    }

    [Fact]
    public void A_booster_that_begins_during_a_try_on_makes_the_skin_wearable()
    {
        Open(new OutfitBoosterPage());
        var backpack = Player.Backpack;
        Assert.Contains("GET NOW", Views.Texts);

        // The subscription starts while the backpack is only tried on. Ending the try-on must then
        // leave it on, since it may now be worn.
        Player.Subscription = new();
        Assert.DoesNotContain("GET NOW", Views.Texts);
        SkinWardrobe.ReturnToDefault();
        Assert.Equal(backpack, Player.Backpack);
    }

    [Fact]
    public void The_mannequin_turns_by_a_drag_that_begins_on_it_and_swings_back_with_the_next_tab()
    {
        Open(new OutfitLockedPage());
        var view = Views.Shown<ManikinView>().Single();
        Assert.Single(Manikin.Grip.Children);

        // This point is 2% across and 99% along the view, in a corner away from the figure, so the
        // drag must not turn it.
        Drag(view.ToScreen(view.Corner + view.Size * new Vector2(0.02f, 0.99f)));
        Assert.True(Manikin.LocalRotation.IsIdentity);
        Drag(view.ToScreen(view.Center));
        // The same drag from the centre turns the figure by about -52 degrees. DeltaAngle gives
        // the signed difference, so a yaw of 308 counts as -52.
        Assert.Equal(-52, Directions.DeltaAngle(0, Directions.YawOf(Manikin.LocalRotation)), tolerance: 1.0);

        Tap("Backpack");
        Assert.True(Manikin.LocalRotation.IsIdentity);
        Assert.Equal(4, Find<ManikinAnimatorBehaviour>().PlatformAnimator.Int(ManikinAnimatorBehaviour.ZoomKey));

        // Time runs after each step, so that press, move and release are seen one after another
        // and not all in one frame.
        static void Drag(Vector2 from)
        {
            Views.Pointer.Down(from);
            Settle(0.1);
            Views.Pointer.Move(new(100, 0));
            Settle(0.1);
            Views.Pointer.Up();
            Settle(0.1);
        }
    }

    [Fact]
    public void The_screen_opens_after_its_offer_was_declined_and_without_that_offer_s_skin()
    {
        Open(new HomePage());
        var pack = ShopManager.Instance.OfferData!.Packs!.First(pack => pack.OfferTrigger == OfferTriggerType.CustomizeScreen);
        // One opening short of the offer's frequency: with a frequency of 3 the count is set to 2,
        // and the opening below is the third, which brings the offer.
        PrefsStorage.Instance.Offer.CustomizeScreenOpenCount = pack.Def.Frequency - 1;
        Menu.CustomizeItem!.Open();
        Settle(2);
        Assert.Equal(ManikinStates.Promotion, Views.Shown<ManikinView>().Single().State);

        Press(KeyCode.Escape);
        Assert.True(Views.Shown<ManikinView>().Single() is { State: ManikinStates.Customize, Texture: not null });
        // Called without a name, this asks about the outfit now worn, which would fail if the
        // offer's skin were still on.
        Assert.True(SkinsManager.Instance.CanApply());
        Assert.True(Manikin.Get<ManikinRotateBehaviour>()!.IsRotate);
    }

    [Fact]
    public void An_owned_bullet_colour_is_chosen_and_a_locked_one_is_offered()
    {
        Open(new PackQueuePage { Edit = saved => saved.Player.ColoredBullets = ["red"] });
        Tap("red");
        Assert.Equal("red", Stored.ChoosedBullet);
        Assert.True(Views.Find("red").Get<ColoredBulletButton>()!.OutlineImageObject.Active);
        Tap("default");
        Tap("blue");
        Settle(2);
        // The tap on the locked blue opens an offer and leaves the earlier choice alone.
        Assert.Equal("default", Stored.ChoosedBullet);
        Assert.Contains("BUY BULLETS ONLY", Views.Texts);
    }

    [Fact]
    public void The_bullet_row_is_hidden_while_no_colour_is_owned_or_on_offer()
    {
        Open(new HomePage { Edit = saved => saved.Player.GameCount = 2 });
        Assert.Null(Views.TryFind("BulletColors"));
    }

    /// <summary>The first view with a popup queue that is empty, but takes packs.</summary>
    sealed class PackQueuePage : MenuPage
    {
        public override string About => "";

        /// <summary>
        /// The pack has to be listed before the menu is built. Show then disables its popup, so the
        /// entry stays but nothing covers the first view.
        /// </summary>
        protected override void BeforeMenu() => GameMeta.SettingsDef.PopupOrder.Windows = [new() { Id = PopupOrderBehaviour.StarterPack }];

        protected override void Show() => PopupOrderBehaviour.Instance!.DisablePopup(PopupOrderBehaviour.StarterPack);
    }
}
