/*
 * Checks three helpers of the battle view: the cache of integer texts, the sound switch and the
 * reuse of pooled tracers. The sound test works on bare sources, while the tracer test needs a
 * match from Begin.
 */
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Storage;
using Game.Ui;
using GameEngine;

namespace Tests.Battle.Presenter;

public sealed class BattleUtilityTests : PresenterTest
{
    [Fact]
    public void Integer_texts_are_made_once()
    {
        Assert.Equal(["", "0", "1000", "1001"], new[] { -1, 0, 1000, 1001 }.Select(IntToStringBuffer.Get));
        Assert.Same(IntToStringBuffer.Get(54321), IntToStringBuffer.Get(54321));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Battle_sounds_play_only_while_sound_is_on(bool isOn)
    {
        // The preferences are set before HiveConfig.Initialize, and the sources play after it.
        PrefsStorage.Instance.MusicEnabled = PrefsStorage.Instance.SoundsEnabled = isOn;
        HiveConfig.Initialize();
        var place = Scene.Add(new SceneObject("Sources"));
        AudioSource[] sources = [place.Add<AudioSource>(), place.Add<AudioSource>(), place.Add<AudioSource>()];
        sources[2].Clip = AssetsStorage.GetSoundData(Sound.HitClip)!.Clip;

        sources[0].PlaySound(Sound.HitClip, 7);
        sources[1].PlayShoot(BulletSoundType.Pistol);
        sources[2].PlayDefault();

        Assert.All(sources, source => Assert.Equal(isOn, source.IsPlaying));
        // With sound off the range stays at 20, so PlaySound must leave the source untouched.
        Assert.Equal(isOn ? 7 : 20, sources[0].MaxDistance);
    }

    [Fact]
    public void A_tracer_that_is_rented_again_in_the_frame_it_ended_in_is_moved_once_a_frame()
    {
        Begin();
        GameLoop.Run(4); // the pool is full
        var look = AssetsStorage.GetColoredBulletsSettings().ColoredBullets[0];
        // These tracers fly one unit and the loop stops in the frame the last one ends, so the
        // next Add rents in that same frame.
        for (var i = 0; i < 200; i++) RenderBulletSystem.Add(BulletObjectType.Pistol, look, default, default, new(0, 0, 1));
        while (Shown<RenderBullet>().Count > 0) GameLoop.Step();

        RenderBulletSystem.Add(BulletObjectType.Pistol, look, default, default, new(0, 0, 60));
        GameLoop.Run(0.25);
        // 15 units in 0.25 s are 60 a second; a tracer moved twice a frame would be near 30.
        Assert.Equal(15, Shown<RenderBullet>().Single().Object.Position.Z, 1.5);
    }
}
