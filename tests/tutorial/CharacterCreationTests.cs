/*
 * Drives the character creation screen by taps and keys and compares three things: the cells
 * marked as selected, the live player and the player the sandbox has stored. Picking an outfit
 * changes the live player at once, and CREATE is what writes it to the store and sets the created
 * flag. Tests call Begin first, except the one about sound, which opens the page itself so that it
 * can listen from the start. Names go in through Write, which leaves them unconfirmed.
 */
using System.Numerics;
using Game.Content;
using Game.Loadout;
using Game.Menu;
using Game.Storage;
using Game.Tutorial;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Tutorial;

public class CharacterCreationTests : MenuTest
{
    const string PricedHead = "Head-Head7a:Head7$null:null", Guitar = "Backpack-BackpackGuitar:Backpack1";

    static CharacterCreationBehaviour Creation => Find<CharacterCreationBehaviour>();

    static SkinItemBehaviour[] Cells => [.. Scenes.AllComponents<SkinItemBehaviour>()];

    /// <summary>
    /// Covers just the cells now on screen: after a guitar is picked the result is the guitar
    /// alone, although the chosen head is still worn.
    /// </summary>
    static IEnumerable<string?> Selected => Cells.Where(cell => cell.SelectedObject.Active).Select(cell => cell.Skin!.RawName);

    static bool IsCreated => PrefsStorage.Instance.Tutorial.CharacterCreated;

    Game.Meta.Player Stored => Sandbox.StoredPlayer.Player;

    [Fact]
    public void The_chosen_outfit_and_name_are_stored_with_Create_and_cost_nothing()
    {
        Begin();
        // Taken before the picks, so a price charged on picking would show up as well as one
        // charged on CREATE.
        var purse = (Player.Soft, Player.Hard);
        Assert.Equal([SkinsManager.DefaultHead], Selected);
        OutfitPage.Pick(PricedHead);
        OutfitPage.Pick(Guitar);
        Assert.Equal([Guitar], Selected);
        Assert.All(Cells, cell => Assert.True(cell.Skin!.Available && !cell.GoldIconObject.Active && !cell.SubscriptrionObject.Active));
        // The pick has reached the live player only; the store still holds the default head until
        // CREATE.
        Assert.Equal((PricedHead, SkinsManager.DefaultHead), (Player.Head, Stored.Head));

        // SAVE is left out on purpose: CREATE has to take over a name that is still being edited.
        Write("Unsaved");
        Tap("CREATE");

        Assert.True(IsCreated);
        Assert.Equal(("Unsaved", PricedHead, Guitar), (Stored.UserName, Stored.Head, Stored.Backpack));
        Assert.Equal(("Unsaved", PricedHead, Guitar), (Player.UserName, Player.Head, Player.Backpack));
        Assert.Equal((purse, 0), ((Stored.Soft, Stored.Hard), Stored.NicknameChangeCount));
        Assert.Same(Menu.HubTownItem, Menu.CurrentItem);
        Assert.NotNull(Views.TryFind("Purse"));
    }

    [Fact]
    public void It_opens_without_a_sound_and_its_buttons_click()
    {
        var page = new CreationPage();
        page.Prepare();
        page.Open(Scene);
        var heard = new HashSet<SoundClip>();
        // Steps one frame, then collects the clips playing in it. The set counts a clip once
        // however many frames it lasts, and looping sources are left out.
        void Hear()
        {
            GameLoop.Step();
            var playing = Scenes.AllComponents<AudioSource>().Where(source => source is { IsPlaying: true, Loop: false });
            heard.UnionWith(playing.Select(source => source.Clip!));
        }
        for (var i = 0; i < 60; i++) Hear();
        Assert.Empty(heard);
        Views.Tap(Creation.FilterButtons[1].SetButton);
        Hear();
        Assert.Equal([Sounds.Click], heard);
    }

    [Theory]
    [InlineData("Al", false, false)]
    [InlineData("Ann", true, false)]
    [InlineData("Ann", true, true)]
    [InlineData("WWWWWWWWWWWWWWWWWWWWWWWWWWWWWWWW", true, true)]
    public void A_name_needs_three_characters(string name, bool isTaken, bool byEnter)
    {
        Begin();
        var suggested = Player.UserName;
        Write(name);
        // Half opacity marks a name that is too short: "Al" gives 0.5, "Ann" gives 1.
        Assert.Equal(isTaken ? 1 : 0.5f, Creation.SaveNameButton.Opacity);

        if (byEnter) Press(KeyCode.Enter);
        else Tap("SAVE");
        // Both ways close the field, even for a refused name, and neither creates the character
        // yet.
        Assert.Equal((false, true, false), (Creation.UserNameInputField.Active, Creation.EditNameButton.Active, IsCreated));
        Views.AssertTextsFit();

        // With the field closed, Enter goes on to store the character. "Al" was refused, so the
        // suggested name is stored in its place.
        Press(KeyCode.Enter);
        Assert.Equal(isTaken ? name : suggested, Stored.UserName);
    }

    [Fact]
    public void Nothing_but_a_stored_character_leaves_the_screen()
    {
        Begin();
        Press(KeyCode.Escape);
        Assert.Null(Views.TryFind("Purse"));
        using (Sandbox.Fail("/player")) Tap("CREATE");
        Assert.Equal((true, false), (Creation.NavigationItem.IsActive, IsCreated));

        Sandbox.Latency = 0.3;
        // Does not wait for the slow reply, so the second tap arrives while the first request is
        // still under way.
        Views.Tap("CREATE");
        Tap("CREATE");
        Assert.True(IsCreated);
        Assert.Same(Menu.HubTownItem, Menu.CurrentItem);
        // The forced failure logs this error. Only the expected one is removed, so others stay in
        // the list.
        Errors.RemoveAll(error => error.Contains("500 Internal Server Error"));
    }

    [Fact]
    public void The_selection_shows_what_is_worn_after_a_late_reload_of_the_player()
    {
        Begin();
        OutfitPage.Pick(PricedHead);
        MainMenuBehaviour.Instance!.TryReload();
        Settle();
        // Compares with the head worn after the reload, whichever that is; the marking has to
        // follow it.
        Assert.Equal([Player.Head], Selected);
    }

    [Fact]
    public void A_player_without_a_backpack_gets_the_default_one()
    {
        Begin();
        Player.Backpack = null;
        Tap("CREATE");
        Assert.Equal(ActorSkin.DefaultBackpack, Stored.Backpack);
        // The stored list must hold exactly these four, in this order.
        Assert.Equal([Stored.Head, Stored.Body, Stored.Legs, Stored.Backpack], Stored.Skins!.Select(skin => skin.RawName));
    }

    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public void Random_input_never_leaves_the_screen_and_what_it_chose_can_be_created(int seed)
    {
        Begin();
        var random = new Random(seed);
        KeyCode[] keys = [KeyCode.Escape, KeyCode.Enter, KeyCode.Backspace];
        // While storing fails, even a random hit on CREATE cannot leave the screen, which is what
        // the loop relies on.
        using (Sandbox.Fail("/player"))
        {
            for (var i = 0; i < 300; i++)
            {
                // A quarter of the rounds press a key, up to a tenth of the others reopen the name
                // field, and the rest tap anywhere.
                if (random.Next(4) == 0) Views.Keys.Tap(keys[random.Next(keys.Length)]);
                else if (random.Next(10) == 0 && Creation.EditNameButton.Active) Views.Tap(Creation.EditNameButton);
                else Views.Pointer.Tap(new Vector2(random.Next(Screen.Width), random.Next(Screen.Height)));
                // Types zero to two characters, among them a blank, angle brackets and a letter
                // outside the Latin alphabet.
                Views.Keys.Type(random.GetString("a <>й", random.Next(3)));
                Assert.Same(Creation.NavigationItem, Menu.CurrentItem);
            }
            Settle();
        }
        Errors.RemoveAll(error => error.Contains("500 Internal Server Error"));

        var chosen = (Player.Head, Player.Body, Player.Legs, Player.Backpack);
        Tap("CREATE");
        Assert.Equal((true, chosen), (IsCreated, (Stored.Head, Stored.Body, Stored.Legs, Stored.Backpack)));
    }

    /// <summary>Without the battle that would follow.</summary>
    void Begin()
    {
        Open(new CreationPage());
        Sandbox.SetRemote("ab_tutorialEnabled", "false");
    }

    /// <summary>
    /// Needs the CHANGE button, so the name field must be closed. The typed text replaces the
    /// suggested name.
    /// </summary>
    static void Write(string name)
    {
        Tap("CHANGE");
        Views.Keys.Type(name);
        Settle(0.1);
    }
}
