/*
 * Renders kills straight into the notices and checks the two things they produce: lines in the
 * feed and a word of praise in the middle of the play. Open must come first, and the names, levels
 * and health of the actors are set before the kills that use them. Time passes only through
 * GameLoop, so kills without a run between them happen at the same moment.
 */
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Server;
using Game.Content;
using GameEngine;
using Workbench.Gallery;

namespace Tests.Battle.Hud;

public class KillNoticesTests : NoticesTest
{
    BattleLogCell[] Lines => [.. Page.Bars.View.Canvas!.GetAllInChildren<BattleLogCell>(alsoInactive: false)];

    /// <summary>
    /// Praise is known by its exclamation mark. Null means none, and two at once make
    /// SingleOrDefault throw, which fails the test.
    /// </summary>
    static string? Praise => Views.Texts.SingleOrDefault(text => text.EndsWith('!'));

    void Kill(byte killer, byte victim) => Page.Kills.Render(new(killer, victim, default, -1));

    [Fact]
    public void The_feed_names_killer_and_cause_newest_first_for_ten_seconds()
    {
        Open();
        (Actor(2).DisplayName, Actor(3).DisplayName, Actor(4).DisplayName) = ("Ann", "Bob", "");
        foreach (var killer in (byte[])[2, KillerId.Zombie, KillerId.Zone, KillNotices.KillerDisconnect, 0]) Kill(killer, 3);
        // Seven kills give six lines: this one, of the player without a name, has none, while the
        // zone's kill of the same player appears with an empty name.
        Kill(2, 4);
        GameLoop.Run(5, 0.25);
        Kill(KillerId.Zone, 4);

        (string?, Sprite?, string)[] expected =
        [
            (null, Pictures.Heart, ""), (null, Pictures.Kill, "Bob"), (null, Pictures.Leave, "Bob"), (null, Pictures.Heart, "Bob"),
            (null, Pictures.Kill, "Bob"), ("Ann", Pictures.Kill, "Bob"),
        ];
        Assert.Equal(expected, Lines.Select(line =>
            (line.Player1Text.Active ? line.Player1Text.Text : null, line.StateImage.Sprite, line.Player2Text.Text)));
        // The first kills are now 10.1 seconds old and gone, the last only 5.1.
        GameLoop.Run(5.1);
        Assert.Single(Lines);
    }

    [Fact]
    public void Names_full_of_tags_and_wide_letters_break_no_line()
    {
        Open();
        (Actor(2).DisplayName, Actor(3).DisplayName) = (HudViewPage.WideName, "Ж\nЖЖЖЖЖЖЖЖЖЖЖЖЖЖЖЖЖЖЖЖЖЖЖЖЖЖЖЖЖЖ");
        Kill(2, 3);
        GameLoop.Step();
        var line = Assert.Single(Lines);
        // The tag must appear as written and not change the size of the text.
        Assert.StartsWith("<size=90>W", line.Player1Text.Text);
        Assert.True(line.View.Width <= Views.Find("Kill feed").Width && line.Player2Text.Height <= line.View.Height);
    }

    [Theory]
    [InlineData(1, 1000, 1000, true, "FLAWLESS!")]
    [InlineData(2, 90, 50, true, "PERFECT!")]
    [InlineData(1, 1000, 999, true, "EPIC!")]
    [InlineData(2, 1000, 999, false, "AWESOME!")]
    [InlineData(3, 1000, 999, true, "INCREDIBLE!")]
    [InlineData(3, 1000, 1000, false, "INCREDIBLE!")]
    [InlineData(3, 90, 50, false, "INCREDIBLE!")]
    [InlineData(3, 1000, 999, false, "AMAZING!")]
    public void The_praise_follows_the_count_the_health_and_the_levels(int kills, short max, int health, bool isStronger, string praise)
    {
        Open();
        (Actor(1).Health, Actor(2).Level) = (max, Actor(1).Level + (isStronger ? 1 : 0));
        // The rows differ in one point at a time. With three kills, 999 of 1000 health gives
        // AMAZING, but full health, a stronger victim or 50 of 90 gives INCREDIBLE.
        Page.Bars.ChangeHealthBar(health);
        for (var i = 0; i < kills; i++)
        {
            // Longer than a praise stays, so each kill gets its own and the last one is read.
            GameLoop.Run(3.1, 0.1);
            Kill(1, 2);
        }
        Assert.Equal(praise, Praise);
    }

    [Fact]
    public void Only_own_kills_of_enemies_are_praised_and_one_at_a_time()
    {
        Open(MatchMode.Duo);
        var (ally, enemy) = (HiveMemory.Hive.GetAllies(1)![0].Identity, HiveMemory.Hive.Players![^1].Identity);
        Page.Bars.ChangeHealthBar(Actor(1).Health);
        Kill(1, ally);
        Kill(1, 1);
        Kill(ally, enemy);
        // All three kills reach the feed, none is praised.
        Assert.Equal((null, 3), (Praise, Lines.Length));

        // Three kills at one moment show the praise of a single kill at full health, and it is
        // gone after 3.1 seconds.
        for (var i = 0; i < 3; i++) Kill(1, enemy);
        GameLoop.Run(2.5);
        Assert.Equal("FLAWLESS!", Praise);
        GameLoop.Run(0.6);
        Assert.Null(Praise);
    }
}
