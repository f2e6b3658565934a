/*
 * Checks what bots decide in a running match: whom they notice and attack, how they aim and move,
 * and when they rest, stroll or are brought to a person. Begin starts a match, with an optional
 * change to the bots' settings, and FaceOff sets the distance between the bot and the person. Some
 * tests call Brain.Think themselves to look at a single decision; others enable the brain and let
 * the match run. The last one plays whole matches between bots and judges their totals.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Content;
using Game.Util;
using GameEngine;
using LocalBackend.Matches;
using Workbench;
using Workbench.Match;

namespace Tests.Battle.Bots;

public class BotDecisionTests : BotTest
{
    [Fact]
    public void Ranges_follow_the_weapon_in_hand()
    {
        Begin(SampleHive.Create());
        // The last entry is the range type with value 0, which stays 10 whatever is in hand.
        float[] Ranges() => Array.ConvertAll<NpcRangeType, float>(
            [NpcRangeType.Chase, NpcRangeType.Shoot, NpcRangeType.Aim, 0], Bot.GetTargetRange);
        Assert.Equal([2, 2, 5, 10], Ranges());
        Give(Pistol);
        Match.Run(0.2);
        Assert.Equal([10, 12, 15, 10], Ranges());
    }

    [Fact]
    public void A_wall_hides_an_enemy_from_the_aim_and_makes_a_place_cover()
    {
        Begin(SampleHive.Create(dealt: Pistol));
        FaceOff(10);
        // The brain has not thought yet, so the enemy is entered by hand.
        Bot.EnemyPlayers.Add(Person);
        var context = Bot.GetContext();
        var hasEnemy = new HasEnemyInRange(NpcRangeType.Shoot) { Weight = -3 };
        var exposure = new PositionToEnemy(10, NpcRangeType.Chase)
        {
            ProximityToClosestEnemyPlayerFactor = 2,
            OverRangeToClosestEnemyPlayerFactor = 100,
            LinecastToEnemyPlayersFactor = -1,
            LinecastToClosestEnemyPlayersFactor = -3,
        };
        (float, bool, float) Judge()
        {
            // The aim has to be sought before HasAimEnemy is read in the next line.
            new TryFindGunAim(NpcRangeType.Aim).Execute(context);
            return (hasEnemy.Score(context), Bot.HasAimEnemy, MathF.Round(exposure.Score(context, Lane(2))));
        }

        // Lane(2) is 8 units from the person, which gives 2 * 8. Each clear line of sight takes
        // off 10 times its factor, 10 and 30. The factor of 100 adds nothing, as 8 is within the
        // pistol's chase range of 10.
        Assert.Equal((-3, true, 2 * 8 - 10 - 30), Judge());
        var wall = Scene.Add(new SceneObject("Wall") { LocalPosition = Lane(5).Lift(1), PhysicsLayer = BattleLayers.Walls });
        wall.Add(new BoxCollider(new(2, 2, 2)));
        // The wall stands between them, so both deductions fall away and only the distance counts.
        Assert.Equal((0, false, 2 * 8), Judge());
    }

    [Fact]
    public void Bots_notice_each_other_only_near_a_person_or_while_they_hunt()
    {
        Begin(SampleHive.Create(MatchMode.Duel, bots: 2));
        BotOf(3).SetTeleportPosition(Lane(8));
        FaceOff(15);
        int Seen()
        {
            Bot.Brain.Think();
            return Bot.EnemyPlayers.Count;
        }

        // First both the person at 15 and the other bot at 8 are seen. With the person at 26
        // neither is, and hunting brings back the other bot alone.
        Assert.Equal(2, Seen());
        Person.MoveTo(Lane(26));
        Assert.Equal(0, Seen());
        Bot.CanDetectAnyPlayer = true;
        Assert.Equal(1, Seen());
    }

    [Theory]
    [InlineData(60, true)]
    [InlineData(1, false)]
    public void During_the_truce_a_bot_walks_away_from_a_person_without_firing(float truce, bool keepsAway)
    {
        Begin(SampleHive.Create(MatchMode.Duel, mapId: MapPlans.NorthPoint, dealt: Assault), ai => ai.TruceTime = truce);
        // Enough health to outlive the shots, so that the fight does not end early.
        Match.LocalPlayer.Health = short.MaxValue;
        FaceOff(12);
        // This second uses up the short truce but not the long one.
        Match.Run(1);
        var shots = Collect(Match.Engine.GetTrigger<ShotTrigger>());
        Bot.Brain.IsEnabled = true;
        Match.Run(3);
        // Both answers must agree: either no shot and more than 20 units away, or shots and a
        // distance of at most 20.
        Assert.Equal((keepsAway, keepsAway), (shots.Count == 0, Vector3.Distance(Bot.Position, Person.Position) > 20));
    }

    [Theory]
    [InlineData(0, 8, 0.05, 0.55)]
    [InlineData(4, 8, 0.7, 1)]
    public void Near_a_person_a_bot_fires_on_the_move_from_within_the_screen_and_with_the_aim_of_its_strength(
        int strength, float distance, double least, double most)
    {
        var skill = SampleMatches.Definitions.Bots.Strengths[strength];
        // The bot circles its enemy, and the Coliseum has no lane without cover beside it.
        var hive = SampleHive.Create(MatchMode.Duel, mapId: MapPlans.NorthPoint);
        Begin(hive, ai => (ai.MaxAimAngle, ai.MaxAimAngleUpdateInterval) = (skill.AimError, skill.AimTime));
        Give(Assault).DynamicValue = 200;
        Match.LocalPlayer.Health = short.MaxValue;
        FaceOff(14);
        var shots = Collect(Match.Engine.GetTrigger<ShotTrigger>());
        Bot.Brain.IsEnabled = true;
        var (distances, moving) = (new List<float>(), 0);
        // A hundred samples at 0.2 seconds cover 20 seconds, so moving can be read as a
        // percentage.
        for (var i = 0; i < 100; i++)
        {
            Match.Run(0.2);
            distances.Add(Vector3.Distance(Bot.Position, Person.Position));
            if (Bot.Player.IsMoveState) moving++;
        }

        // The share of shots that do damage. Without a single shot it would be NaN, which lies
        // outside the range, so a bot that never fires fails here.
        Assert.InRange(shots.Count(shot => shot.Damage > 0) / (double)shots.Count, least, most);
        // The middle one of the sorted distances, so a few far or near moments do not decide. For
        // 8 it may be 5 to 10.
        Assert.InRange(distances.Order().ElementAt(50), distance - 3, distance + 2);
        Assert.True(moving > 70, $"it moved {moving} % of the time");
    }

    /// <summary>
    /// An error of 0 is a value of its own and gives nearly exact aim, while null falls back to the
    /// 100 for players. The bound of 50 is half of that, to either side.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 2)]
    [InlineData(null, 30, 50)]
    public void A_bot_aims_at_a_zombie_with_the_error_for_zombies_or_else_with_that_for_players(int? zombieError, float least, float most)
    {
        Begin(SampleHive.Create(zombies: 1, dealt: Pistol), ai => (ai.MaxAimAngle, ai.MaxZombieAimAngle) = (100, zombieError));
        FaceOff(10);
        var zombie = RenderWorld.GetRenderZombie(1)!;
        Bot.SetAimEnemy(zombie.Root);
        var widest = 0f;
        for (var i = 0; i < 100; i++)
        {
            Match.Run(0.1);
            // The remainder brings the difference into -180 to 180: yaws of 350 and 10 are 20
            // degrees apart, not 340.
            var error = MathF.IEEERemainder(Directions.YawOf(zombie.Position - Bot.Position) - Bot.Player.Root.Yaw, 360);
            widest = Math.Max(widest, MathF.Abs(error));
        }
        Assert.InRange(widest, least, most);
    }

    /// <summary>
    /// Even without a truce the person is left alone for 20 seconds; a truce of 50 lasts longer and
    /// decides the second case.
    /// </summary>
    [Theory]
    [InlineData(0, 20)]
    [InlineData(50, 50)]
    public void An_unhurt_bot_leaves_a_person_alone_at_first_and_until_the_truce_ends(int truce, int seconds)
    {
        Begin(SampleHive.Create(), ai => ai.TruceTime = truce);
        FaceOff(10);
        bool Notices()
        {
            Bot.Brain.Think();
            // Thinking may start a walk, which would change the distance while the time passes.
            Bot.StopMoving();
            return Bot.EnemyPlayers.Count > 0;
        }

        Match.Run(seconds - 2);
        Assert.False(Notices());
        // A bot that has lost health notices the person at once. Its health is then filled up
        // again, so that the last check depends on time alone.
        Record.Health = 500;
        Assert.True(Notices());
        Record.SetMaxHealth();
        Match.Run(2);
        Assert.True(Notices());
    }

    [Fact]
    public void One_bot_at_a_time_attacks_a_person_who_is_then_left_to_rest_unless_near_and_whoever_is_hit_answers()
    {
        // Enough players, because among the last ten nobody is spared.
        Begin(SampleHive.Create(MatchMode.Duel, bots: 11, mapId: MapPlans.NorthPoint, dealt: Pistol),
            ai => (ai.MaxAttackers, ai.RespiteTime) = (1, 15));
        Match.LocalPlayer.Health = short.MaxValue;
        FaceOff(10);
        var other = BotOf(3);
        other.SetTeleportPosition(Lane(20));
        static bool Attacks(NpcRenderPlayer bot)
        {
            bot.Brain.Think();
            bot.StopMoving();
            return bot.EnemyPlayers.Contains(Person);
        }

        // The tuple asks Bot first, so it takes the single place for attackers and the other goes
        // without.
        Assert.Equal((true, false), (Attacks(Bot), Attacks(other)));
        var shot = new ShotTrigger.Arg(SampleHive.Person, isAutoFire: false, nextShotInterval: 100);
        // The shot is aimed at bot 3, which may answer although the place is taken.
        shot.SetPlayerTarget(3);
        Match.Engine.GetTrigger<ShotTrigger>().Next(shot);
        Assert.True(Attacks(other));

        Match.Kill(4, killer: SampleHive.Person);
        Match.Run(11);
        Assert.Equal((false, false), (Attacks(Bot), Attacks(other)));
        // At 5 units the rest does not protect the person from the near bot. The other one, 15
        // units away, still holds back.
        FaceOff(5);
        Assert.Equal((true, false), (Attacks(Bot), Attacks(other)));
        FaceOff(10);
        Assert.False(Attacks(Bot));
        // With the 11 seconds before, this completes the RespiteTime of 15.
        Match.Run(4);
        Assert.True(Attacks(Bot));
    }

    [Fact]
    public void A_bot_walks_around_what_hides_its_enemy()
    {
        Begin(SampleHive.Create(MatchMode.Duel, mapId: MapPlans.NorthPoint, dealt: Pistol));
        Match.LocalPlayer.Health = short.MaxValue;
        FaceOff(10);
        var wall = Scene.Add(new SceneObject("Wall") { LocalPosition = Lane(5).Lift(1), PhysicsLayer = BattleLayers.Walls });
        wall.Add(new BoxCollider(new(2, 2, 2)));
        Match.Run(0.1);
        Bot.Brain.IsEnabled = true;
        // The wait of at most 5 seconds is the check itself: the wall hides the person until the
        // bot has walked to where it can see him.
        Match.RunUntil(() => Bot.HasAimEnemy, limitSeconds: 5);
    }

    [Fact]
    public void A_partner_stands_beside_a_person_who_waits()
    {
        Begin(SampleHive.Create(MatchMode.Duo, bots: 3, mapId: MapPlans.NorthPoint), ai => ai.RangeToAlly = 10);
        FaceOff(20);
        Bot.Brain.IsEnabled = true;
        // The partner has arrived once it no longer walks and is within RangeToAlly; from then on
        // it must keep its place.
        Match.RunUntil(() => !Bot.IsMoveOnNavMesh && Vector3.Distance(Bot.Position, Person.Position) < 10);
        var place = Bot.Position;
        Match.Run(10);
        Assert.Equal(0, Vector3.Distance(place, Bot.Position), 0.5f);
    }

    [Fact]
    public void Between_its_walks_a_bot_stands_for_a_moment_now_and_then()
    {
        Begin(SampleHive.Create(MatchMode.Duel, mapId: MapPlans.NorthPoint));
        SendPersonAway();
        Bot.Brain.IsEnabled = true;
        var (rests, standing, longest) = (0, 0.0, 0.0);
        for (var i = 0; i < 600; i++)
        {
            Match.Run(0.1);
            // A rest is counted at its first tick, when standing is still 0, and a walk sets it
            // back. Three ticks in a row are one rest of 0.3 seconds.
            if (Bot.IsMoveOnNavMesh) standing = 0;
            else if (standing++ == 0) rests++;
            longest = Math.Max(longest, standing / 10);
        }
        Assert.InRange(rests, 1, 20);
        Assert.InRange(longest, 0.3, 1.5);
    }

    [Fact]
    public void Without_a_zone_a_bot_strolls_and_fights_instead_of_fleeing()
    {
        var hive = SampleHive.Create(MatchMode.Duel, dealt: Pistol);
        hive.Stages = null;
        Begin(hive);
        IEnumerable<string> Decide()
        {
            // Thinking happens at the call, but the names are read only when the result is
            // enumerated, which Assert.Contains does at once.
            Bot.Brain.Think();
            return Bot.Brain.Decisions.Select(branch => branch.Name);
        }

        FaceOff(26);
        Assert.Contains("stroll", Decide());
        FaceOff(10);
        Assert.Contains("fight", Decide());
    }

    [Fact]
    public void A_bot_that_is_restored_in_the_last_moment_of_a_match_stays_still()
    {
        Begin(SampleHive.Create(MatchMode.DeathMatch));
        Match.Kill(2);
        Match.RunUntil(() => !Bot.Player.IsKilled);
        // The server stops as soon as the bot is alive again, and its brain must not come on after
        // that.
        Match.Server.Stop();
        Match.Run(0.3);
        Assert.False(Bot.Brain.IsEnabled);
    }

    [Fact]
    public void A_trap_is_judged_once_and_forgotten_after_ten_seconds()
    {
        var traps = new TrapsMemory();
        // A trap at 14.9 is remembered and one at 15 is not. Adding both again from a distance of
        // 1 changes nothing, neither that judgement nor the age, so the first is gone after 10.1
        // seconds.
        traps.Add(1, Vector3.UnitX, range: 14.9f);
        traps.Add(2, Vector3.UnitZ, range: 15);
        GameLoop.Run(9.9);
        traps.Add(1, Vector3.UnitX, range: 1);
        traps.Add(2, Vector3.UnitZ, range: 1);
        Assert.Equal([Vector3.UnitX], traps.GetPositions());
        GameLoop.Run(0.2);
        Assert.Empty(traps.GetPositions());
    }

    /// <summary>
    /// Five seconds go past the teleportation interval of 3. A bot that is brought ends up 23 units
    /// away, and one that is not stays at 26.
    /// </summary>
    [Theory]
    [InlineData(MatchMode.Classic, 1280, true)]
    [InlineData(MatchMode.Classic, 3840, false)]
    [InlineData(MatchMode.Duel, 1280, false)]
    public void A_lonely_person_is_brought_a_bot_except_into_a_wide_window_or_a_duel(MatchMode mode, int width, bool isBrought)
    {
        Screen.Resize(width, 720);
        Begin(SampleHive.Create(mode, mapId: MapPlans.NorthPoint), ai => ai.TeleportationInterval = 3, laneYaw: 90);
        FaceOff(26);
        Match.Run(5);
        Assert.Equal(isBrought ? 23 : 26, Vector3.Distance(Bot.Position, Person.Position), 0.3f);
    }

    [Fact]
    public void Hunting_comes_and_goes_for_all_bots_together()
    {
        Begin(SampleHive.Create(bots: 2), ai => (ai.NoAttackAnyNpcPlayerTime, ai.AttackAnyNpcPlayerTime) = (2, 2));
        foreach (var isHunting in (bool[])[true, false, true])
        {
            // Each phase lasts 2 seconds, and the limit leaves 0.1 for the frames. The other bot
            // must have changed by the same moment.
            Match.RunUntil(() => Bot.CanDetectAnyPlayer == isHunting, limitSeconds: 2.1);
            Assert.Equal(isHunting, BotOf(3).CanDetectAnyPlayer);
        }
    }

    [Theory]
    [InlineData(MatchMode.Classic, MapPlans.NorthPoint)]
    [InlineData(MatchMode.Duo, MapPlans.Coliseum)]
    public void Bots_loot_craft_and_fight_a_match_to_its_end_without_idling(MatchMode mode, string map)
    {
        // The seed is set before the match is generated, so that its random choices start from the
        // same state in each run.
        Chance.Seed(1);
        Match.FrameSeconds = 1 / 30.0;
        var options = new MatchOptions { Map = map, Players = 12, Zombies = 10, TimeScale = 0.5f, BotStrength = 3 };
        var match = new BotMatch(Match, SampleMatches.Generate(mode, options));
        match.RunTo();

        // A pair may survive together in a duo, otherwise a single bot; nobody at all is accepted
        // too.
        Assert.InRange(match.Bots.Count(bot => bot.IsAlive), 0, mode == MatchMode.Duo ? 2 : 1);
        Assert.True(match.Deaths.Count(ItemDef.GunTypes.Contains) > match.Deaths.Count / 2);
        Assert.Contains(match.Bots, bot => bot.HasCrafted);
        Assert.Empty(match.Bots.SelectMany(bot => bot.Idled));
        Assert.True(match.Bots.Sum(bot => bot.SecondsOutsideZone) < 0.1 * match.Bots.Sum(bot => bot.SecondsAlive));
    }
}
