/*
 * Checks which battle clips are audible after hits, dropped bags, opened boxes and zone stages.
 * Tests open a match with Begin, place avatars through Show where they need them, and then call
 * the render methods directly, without a server. Heard polls the playing sources anew at every
 * read, so a read reflects the moment between two calls.
 */
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Content;
using GameEngine;

namespace Tests.Battle.Presenter;

/// <summary>What the local player hears of the events of a match.</summary>
public sealed class BattleSoundTests : PresenterTest
{
    static List<SoundClip> Heard =>
        [.. Scenes.AllComponents<AudioSource>().Where(source => source.IsPlaying).Select(source => source.Clip!)];

    static DropBox Bag(int id) => new() { Id = id, Type = DropBoxType.Player, Items = [] };

    /// <summary>
    /// The columns are attacker, target and expected clip. Intersect narrows Heard to the three hit
    /// clips, so a second one of them playing alongside the expected one fails the test too.
    /// </summary>
    [Theory]
    [InlineData(2, Me, nameof(Sounds.Wounded))]
    [InlineData(Me, 2, nameof(Sounds.HitMark))]
    [InlineData(3, 2, nameof(Sounds.Hit))]
    public void A_hit_tells_whether_one_is_its_victim_its_author_or_a_bystander(byte attacker, byte target, string sound)
    {
        Begin();
        Show([PlayerAt(Me), PlayerAt(2, x: 15), PlayerAt(3, x: 18)]);
        GameLoop.Run(0.2);
        Avatar(target).RenderActiveDamage(Avatar(attacker).Root, DamageType.Base, 50);
        Assert.Equal([Sounds.All[sound]], Heard.Intersect([Sounds.Wounded, Sounds.HitMark, Sounds.Hit]));
    }

    [Fact]
    public void A_wound_is_heard_from_the_attackers_side_however_the_avatar_turns()
    {
        Begin();
        Show([PlayerAt(Me), PlayerAt(2, x: -15)]);
        GameLoop.Run(0.2);
        Avatar(Me).RenderActiveDamage(Avatar(2).Root, DamageType.Base, 50);
        // The turn comes after the hit: a source that rotated with the avatar would swing from -X
        // to +X.
        Avatar(Me).Root.Rotation = Directions.Yaw(180);
        GameLoop.Step();
        var source = Scenes.AllComponents<AudioSource>().Single(source => source.Clip == Sounds.Wounded);
        Assert.True(source.Object.Position.X - Avatar(Me).Position.X < -3);
    }

    [Fact]
    public void A_bag_is_heard_when_it_is_dropped_and_not_when_something_is_taken_from_it()
    {
        Begin();
        RenderWorld.UpdateRenderDropBoxes([Bag(1)], null);
        Assert.Contains(Sounds.Dropped, Heard);
        // Bag 2 replaces bag 1 within one call, which stands for changed contents. No frame runs
        // in between, so the clip of bag 1 must end with its removal.
        RenderWorld.UpdateRenderDropBoxes([Bag(2)], [1]);
        Assert.DoesNotContain(Sounds.Dropped, Heard);
    }

    [Fact]
    public void A_box_is_heard_for_as_long_as_somebody_opens_it()
    {
        Begin();
        RenderWorld.UpdateRenderDropBoxes([new() { Id = 1, Type = DropBoxType.Chest, Items = [] }], null);
        RenderWorld.UpdateRenderDropBoxProgress(1, ProgressState.Start);
        Assert.Contains(Sounds.Prised, Heard);
        RenderWorld.UpdateRenderDropBoxProgress(1, ProgressState.Cancel);
        Assert.DoesNotContain(Sounds.Prised, Heard);
    }

    [Fact]
    public void The_last_circle_has_drums_until_the_match_ends()
    {
        Begin();
        Hud.ZoneBehaviour.RenderStage(ZoneStageType.Start, new() { Radius = 85 }, new() { Radius = 34 });
        Assert.DoesNotContain(Sounds.BattleDrone, Heard);
        // A next radius of 0 marks the last circle; the step from 85 to 34 stays silent.
        Hud.ZoneBehaviour.RenderStage(ZoneStageType.Start, new() { Radius = 34 }, new() { Radius = 0 });
        GameLoop.Run(30, 0.1);
        Assert.Contains(Sounds.BattleDrone, Heard);
        Hud.ZoneBehaviour.EndMatch();
        Assert.DoesNotContain(Sounds.BattleDrone, Heard);
    }
}
