/*
 * Plays the whole way from menu choices to a running match, twice over one data folder. The first
 * game edits the saved player, taps weapons, ability and looks in the menu, then starts a match
 * and compares what the player has there. The second game makes no choices and must show the same,
 * so only what was stored in the folder can carry them over. Each start resets the game loop and
 * sets the shared folder and preferences before it makes the match.
 */
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Loadout;
using Game.Storage;
using GameEngine;
using Workbench;
using Workbench.Gallery;
using Workbench.Match;

namespace Tests.Loadout;

/// <summary>From the menu's screens through the backend and the queue into a real match.</summary>
public class LoadoutToBattleTests : MenuTest
{
    const string Vest = "Body-Shirt:Shirt2", Spray = "Spray-Spray7";

    /// <summary>
    /// Both starts in a test use this folder, which is what makes the second one a restart and not
    /// a new player.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("loadout-test-").FullName;

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void What_the_player_chose_is_in_the_next_match_also_after_a_restart()
    {
        using (var game = StartGame())
        {
            game.EditPlayer(saved =>
            {
                SamplePlayer.Seasoned(saved, level: 12);
                // Set after the sample player is filled in, so red is the owned colour whatever
                // the sample holds. Without it the tap on "red" would lead to an offer and choose
                // nothing.
                saved.Player.ColoredBullets = ["red"];
            });
            OpenMenu(game);
            ChooseWeapons();
            ChooseAbilityAndLooks();
            AssertChoicesInMatch(game);
        }
        using (var game = StartGame())
        {
            OpenMenu(game);
            AssertChoicesInMatch(game);
        }
    }

    HostedMatch StartGame()
    {
        GameLoop.Reset(Start);
        DataFolder.Use(folder);
        (PrefsStorage.Instance.DeveloperMaxPlayers, PrefsStorage.Instance.DeveloperSelectedMap) = (4, "coliseum");
        var game = new HostedMatch { FrameSeconds = 0.1 };
        game.SetRemote("ab_modeSelectionGameCount", "100"); // the play button searches at once
        return game;
    }

    static void OpenMenu(HostedMatch game)
    {
        // No popup is queued, so none can take the taps meant for the menu.
        GameMeta.SettingsDef.PopupOrder.Windows = [];
        game.OpenMenu();
    }

    /// <summary>Upgrades the rifle in the first slot, and creates a shotgun for the second.</summary>
    static void ChooseWeapons()
    {
        Menu.CollectionItem!.Open();
        Settle();
        Tap("Slot 1");
        Tap("Upgrade");
        Press(KeyCode.Escape);
        Views.Tap(Find<CardsReflectorBehaviour>().Object.GetAllInChildren<CardBehaviour>().First(view => view.Blueprint!.IsBasic).Card);
        Settle();
        Tap("Create");
        Tap("Select");
        Tap("Slot 2");
        Press(KeyCode.Escape);
    }

    static void ChooseAbilityAndLooks()
    {
        Menu.SuperAbilities!.NavigationItem.Open();
        Settle();
        Tap("Medication");
        Tap("EQUIP");
        Press(KeyCode.Escape);

        Menu.CustomizeItem!.Open();
        Settle();
        OutfitPage.Pick(Vest);
        Settle();
        OutfitPage.Pick(Spray);
        Settle();
        Press(KeyCode.Escape);
        Tap("red");
    }

    static void AssertChoicesInMatch(HostedMatch game)
    {
        Views.Tap("Play");
        // The server has no engine until the search has led to a match, so the run to its start
        // has to wait for that.
        game.RunUntil(() => game.Server?.Engine != null);
        game.RunToStart();

        var (hive, identity) = (game.Engine.Hive, HiveMemory.LocalIdentity);
        var actor = hive.GetPlayer(identity)!;
        // The first four formulas are compared in order. Later ones are left out of the check.
        Assert.Equal(["101205", "100501", "100403", "101302"], hive.GetActorFormulas(identity).Take(4).Select(f => f.OutputItemDefId));
        Assert.Equal(["102"], actor.SuperAbilityIds!);
        Assert.Equal((Vest, Spray, "red"), (actor.BodySkin, actor.SpraySkin, actor.ChoosedBullet));
    }
}
