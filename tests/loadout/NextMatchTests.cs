/*
 * Makes choices in the menu, then sends the match search and the ready request itself and reads
 * the player from the reply. No battle is run, so this checks what the backend hands to a match.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Menu;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Loadout;

public class NextMatchTests : MenuTest
{
    [Fact]
    public void What_is_chosen_in_the_menu_is_what_the_player_has_in_the_next_match()
    {
        Open(new ArsenalSlotPage { Edit = saved => saved.Player.ColoredBullets = ["red"] });
        var before = Sandbox.StoredPlayer.Player.Settings!.SlotTokens!;
        Tap("Slot 2");
        // An empty slot is null here but a token in the settings, so it is turned into the token
        // before comparing.
        var slots = PlayerPreferencesManager.Instance.PlayerRemoteProps.SlotsIds!.Select(id => id ?? RemotePrefs.EmptySlot).ToArray();
        // Without this, a tap that changed nothing would still pass the comparison at the end.
        Assert.NotEqual<string?>(before, slots);
        Press(KeyCode.Escape);

        Menu.SuperAbilities!.NavigationItem.Open();
        Settle();
        Tap("Medication");
        Tap("EQUIP");
        Press(KeyCode.Escape);

        Menu.CustomizeItem!.Open();
        Settle();
        OutfitPage.Pick("Legs-Legs1:Legs3");
        OutfitPage.Pick("Spray-Spray7");
        Press(KeyCode.Escape);
        Tap("red");

        Sandbox.OpenMenu();
        var find = new GetFindMatchRequest("embedded", 4, 0, MatchMode.Classic, null, "coliseum", null);
        var search = Executor.ExecuteAsync<EntireHive>(find);
        Sandbox.Complete(search);
        // Ten seconds pass by the game's clock between search and ready, with no real waiting.
        Clock.SetUtc(Clock.UtcNow.AddSeconds(10));
        var ready = Executor.ExecuteAsync<EntireHive>(new GetReadyRequest(search.Result!.Id));
        Sandbox.Complete(ready);

        var me = ready.Result!.Players!.Single(actor => !actor.IsAi);
        Assert.Equal<string?>(slots, me.LocalSettings!.RootFormulaIds!);
        Assert.Equal(["102"], me.SuperAbilityIds!);
        Assert.Equal((Player.Head, "Legs-Legs1:Legs3", "Spray-Spray7", "red"), (me.HeadSkin, me.LegsSkin, me.SpraySkin, me.ChoosedBullet));
    }
}
