/*
 * Checks that a scene is built in slices spread over the frames and comes alive only when it is
 * complete. Load registers Build under the name "Place" and starts it; Build uses up a frame's
 * whole share of time before every yield, so each GameLoop.Step finishes one piece. The lists
 * progress and heard record the reports, hooks and events, which the tests compare with the number
 * of steps taken.
 */
using GameEngine;

namespace Tests.Engine;

public class SceneLoadingTests : EngineTest
{
    readonly List<float> progress = [];
    readonly List<string> heard = [];

    sealed class Inhabitant(List<string> heard) : Component
    {
        protected override void Created() => heard.Add("created");
        protected override void Destroyed() => heard.Add("destroyed");
    }

    /// <summary>Ten pieces of work, each of which takes a whole frame's share.</summary>
    IEnumerable<float> Build(SceneObject root)
    {
        for (var i = 1; i <= 10; i++)
        {
            root.Add(new Inhabitant(heard));
            // The number behind the priority counts as milliseconds, and the loop below burns just
            // that long.
            var end = Clock.RealSeconds + (int)Scenes.LoadingPriority / 1000.0;
            while (Clock.RealSeconds < end) { }
            yield return i / 10f;
        }
    }

    Task<Scene> Load(CancellationToken cancel = default)
    {
        Clock.FollowMachine(); // only real time limits the work of a frame
        Scenes.LoadingPriority = LoadingPriority.Low;
        Scenes.Register("Place", Build);
        Scenes.Loaded += Note;
        return Scenes.LoadAsync("Place", progress.Add, cancel);
    }

    void Note(Scene scene) => heard.Add($"loaded {scene.Name}");

    public override void Dispose()
    {
        // The event belongs to the static Scenes, so a handler left on it would also hear the
        // loads of later tests.
        Scenes.Loaded -= Note;
        base.Dispose();
    }

    [Fact]
    public void A_scene_is_built_over_many_frames_and_wakes_up_as_a_whole()
    {
        var loading = Load();
        for (var i = 0; i < 9; i++) GameLoop.Step();
        Assert.Empty(heard);
        Assert.Null(Scenes.Find("Place"));
        GameLoop.Step();

        // Twelve reports in all: 0 at the start, one after each of the ten pieces, and a closing
        // 1.
        Assert.Equal([0, .. Enumerable.Range(1, 10).Select(i => i / 10f), 1], progress);
        Assert.Equal([.. Enumerable.Repeat("created", 10), "loaded Place"], heard);
        Assert.Same(Scenes.Find("Place"), loading.Result);
        Scenes.Unload(loading.Result);
        Assert.Equal(10, heard.Count(h => h == "destroyed"));
    }

    [Fact]
    public void A_cancelled_one_leaves_nothing()
    {
        var cancel = new CancellationTokenSource();
        var loading = Load(cancel.Token);
        GameLoop.Step();
        cancel.Cancel();
        for (var i = 0; i < 12; i++) GameLoop.Step();
        Assert.True(loading.IsCanceled);
        // The first piece was added before the cancel but never created, so no "destroyed" is due
        // for it either.
        Assert.Empty(heard);
        Assert.Equal(["Test"], Scenes.All.Select(s => s.Name));
    }
}
