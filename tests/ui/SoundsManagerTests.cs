/*
 * Checks which audio source a sound request ends up on and whether it is heard. The constructor
 * sets up one manager for the menu and one for the battle scene; the tests then call the static
 * functions of SoundsManagerBehaviour, which pick a manager by scene type, and inspect the sources
 * below menu and hive. A settings switch is thrown in two steps: the value in PrefsStorage, then
 * the update call that tells the sources already in use.
 */
using Game.Content;
using Game.Shell;
using Game.Storage;
using Game.Ui;
using GameEngine;
using static Game.Ui.SoundsManagerBehaviour;

namespace Tests.Ui;

public class SoundsManagerTests : EngineTest
{
    readonly SceneObject menu, hive;

    public SoundsManagerTests()
    {
        menu = Scene.Add(new SceneObject("Menu sounds"));
        menu.Add(new SoundsManagerBehaviour(SceneType.Menu, menu));
        hive = Scene.Add(new SceneObject("Battle sounds"));
        hive.Add(new SoundsManagerBehaviour(SceneType.Hive, hive));
    }

    static int SourcesOf(SceneObject holder) => holder.GetAllInChildren<AudioSource>().Count();

    /// <summary>
    /// Evaluated lazily, so it reports what is playing when it is enumerated, not when it is
    /// called.
    /// </summary>
    static IEnumerable<AudioSource> Playing(SceneObject holder) => holder.GetAllInChildren<AudioSource>().Where(s => s.IsPlaying);

    [Fact]
    public void Effects_share_sources_and_each_piece_of_music_keeps_its_own()
    {
        var first = PlaySound(SceneType.Menu, Sound.Notification)!;
        // The first source is still busy, so a second one is taken. After the run below the first
        // is idle again and serves a different sound.
        var second = PlaySound(SceneType.Menu, Sound.Notification, distance: 5)!;
        Assert.NotSame(first, second);
        Assert.Equal((20, 5), (first.MaxDistance, second.MaxDistance));
        GameLoop.Run(3);
        Assert.Same(first, PlaySound(SceneType.Menu, Sound.LootClip));

        var music = PlaySound(SceneType.Menu, Sound.MenuBackground, isMusic: true, loop: true, useDefaultVolume: true)!;
        Assert.InRange(music.Volume, 0.1f, 0.9f);
        Assert.Same(music, PlaySound(SceneType.Menu, Sound.MenuBackground, isMusic: true, loop: true));
        Assert.NotSame(music, PlaySound(SceneType.Menu, Sound.MenuBackgroundV2, isMusic: true, loop: true));
        // Two sources shared by effects and one for each of the two pieces of music. Asking for
        // the same music again added none.
        Assert.Equal(4, SourcesOf(menu));
        Assert.Equal(0, SourcesOf(hive));
        // No manager was set up for this scene type, and the request yields null instead of
        // throwing.
        Assert.Null(PlaySound(SceneType.Root, Sound.ButtonClick));
    }

    [Fact]
    public void With_effects_off_a_source_is_taken_but_silent_and_stopped_effects_stay_so()
    {
        var loop = PlaySound(SceneType.Menu, Sound.MenuBackground, loop: true)!;
        PrefsStorage.Instance.SoundsEnabled = false;
        SettingsEffectsUpdate(false);
        Assert.False(loop.IsPlaying);
        // A caller still gets a source while effects are off, so it need not check for null; the
        // source has volume 0 and doesn't play.
        var silent = PlaySound(SceneType.Menu, Sound.ButtonClick, useDefaultVolume: true)!;
        Assert.False(silent.IsPlaying);
        Assert.Equal(0, silent.Volume);
        // Switching effects on again does not revive the loop that the switch stopped. Music
        // behaves differently, as the next test shows.
        SettingsEffectsUpdate(true);
        Assert.Empty(Playing(menu));
    }

    [Fact]
    public void Music_goes_on_where_the_switch_silenced_it_and_nowhere_else()
    {
        // Three cases: music stopped on request, music playing when the switch goes off, and music
        // asked for while it is off. Switching on starts the last two, in both scenes, and leaves
        // the first silent.
        var stopped = PlaySound(SceneType.Menu, Sound.MenuBackground, isMusic: true, loop: true)!;
        Stop(SceneType.Menu, Sound.MenuBackground, isMusic: true);
        var paused = PlaySound(SceneType.Menu, Sound.MenuBackgroundV2, isMusic: true, loop: true)!;
        PrefsStorage.Instance.MusicEnabled = false;
        SettingsSoundUpdate(false);
        var asked = PlaySound(SceneType.Hive, Sound.CoreBackground, isMusic: true, loop: true)!;
        Assert.False(paused.IsPlaying || asked.IsPlaying);

        SettingsSoundUpdate(true);
        Assert.True(paused.IsPlaying && asked.IsPlaying);
        Assert.Equal(1, asked.Volume);
        Assert.False(stopped.IsPlaying);
    }

    [Fact]
    public void A_click_is_not_doubled_in_any_scene_and_the_counter_ticks_once_at_a_time()
    {
        PlaySoundNotDuplicate(SceneType.Menu, Sound.ButtonClick);
        // The click in the menu still sounds, so this one is dropped although it is meant for
        // another scene.
        PlaySoundNotDuplicate(SceneType.Hive, Sound.ButtonClick);
        Assert.Empty(Playing(hive));
        TryPlayGeiger();
        TryPlayGeiger();
        // Single would throw if the second call had started another source. The clip is traced
        // back to its Sound through the table because any of four may have been picked.
        Assert.Contains(Sounds.Table.Single(e => e.Clip == Playing(hive).Single().Clip).Sound,
            new[] { Sound.GeigerClip1, Sound.GeigerClip2, Sound.GeigerClip3, Sound.GeigerClip4 });
    }

    [Fact]
    public void Sounds_play_on_a_given_source_too()
    {
        var source = Scene.Add(new SceneObject("Gun")).Add(new AudioSource());
        PlaySound(Sound.CoreBackground, source, isMusic: true);
        // Nobody asked for a loop here: being music is enough. The weapon sound that follows has
        // to reset it on the same source.
        Assert.True(source.IsPlaying && source.Loop);
        PlayWeaponSound("Ember1", source, 30);
        Assert.Equal((false, 30f), (source.Loop, source.MaxDistance));
        var gun = source.Clip;
        // An unknown weapon and Sound.None both leave the source with the clip it had.
        PlayWeaponSound("no such gun", source, 30);
        PlaySound(Sound.None, source);
        Assert.Same(gun, source.Clip);
    }

    [Fact]
    public void A_toggle_is_heard_both_ways_and_a_scene_that_ends_falls_silent()
    {
        var toggle = Scene.Add(new Toggle());
        toggle.Add(new ToggleSoundBehaviour(SceneType.Menu, Sound.ButtonClick));
        foreach (var state in new[] { true, false })
        {
            toggle.IsOn = state;
            Assert.Single(Playing(menu));
            // Lets the click end, so that the next round counts just its own.
            GameLoop.Run(1);
        }
        menu.Destroy();
        GameLoop.Run(0.1);
        Assert.Null(PlaySound(SceneType.Menu, Sound.ButtonClick));
    }
}
