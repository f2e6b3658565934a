/*
 * Pins down when components get their hooks and how objects behave in the tree: order of siblings,
 * poses, cloning and destruction. A Recorder writes each hook it receives into the shared log, and
 * Log() returns what has gathered and empties it, so every comparison covers only what happened
 * since the one before. Some hooks run inside the call that causes them and others wait for
 * GameLoop.Step, which is why many tests look at the log both before and after a step.
 */
using System.Numerics;
using GameEngine;

namespace Tests.Engine;

public class SceneObjectTests : EngineTest
{
    sealed class Recorder(List<string> log, string name = "") : Component
    {
        public bool Fails;
        void Note(string hook) => log.Add(name + hook);
        /// <summary>
        /// Noted before it throws, so the log shows that the hook was entered even when it fails.
        /// </summary>
        protected override void Created() { Note("created"); if (Fails) throw new InvalidOperationException("on purpose"); }
        protected override void Enabled() => Note("enabled");
        protected override void Started() => Note("started");
        protected override void Update() => Note("update");
        protected override void LateUpdate() => Note("late");
        protected override void Disabled() => Note("disabled");
        protected override void Destroyed() => Note("destroyed");
    }

    readonly List<string> log = [];

    string Log()
    {
        var text = string.Join(' ', log);
        log.Clear();
        return text;
    }

    [Fact]
    public void Hooks_follow_the_life_of_an_object()
    {
        var parent = Scene.Add(new SceneObject("parent") { Active = false });
        var child = new SceneObject("child");
        child.Add(new Recorder(log));
        child.SetParent(parent);
        GameLoop.Step();
        Assert.Equal("", Log());

        parent.Active = true;
        // Both hooks have run by the time the setter returns, while Started waits for the next
        // frame.
        Assert.Equal("created enabled", Log());
        GameLoop.Step();
        Assert.Equal("started update late", Log());

        parent.Active = false;
        parent.Active = true;
        // Created and Started come once in a lifetime; hiding and showing repeats only this pair.
        Assert.Equal("disabled enabled", Log());
        GameLoop.Step();
        Assert.Equal("update late", Log());

        child.Destroy();
        // The object counts as gone right after the call, and its parent no longer lists it,
        // before any frame has passed.
        Assert.False(child.Exists());
        Assert.Empty(parent.Children);
        GameLoop.Step();
        Assert.Equal("disabled destroyed", Log());
    }

    [Fact]
    public void All_are_created_before_any_is_enabled_and_started_before_any_is_updated()
    {
        var parent = new SceneObject("parent");
        parent.Add(new Recorder(log, "a."));
        parent.Children.Add(new SceneObject("child"));
        parent.Children[0].Add(new Recorder(log, "b."));
        Scene.Add(parent);
        GameLoop.Step();
        // Each phase passes through the whole tree, parent before child, before the next begins. A
        // hook may therefore rely on the earlier phase being done in all the objects added
        // together.
        Assert.Equal("a.created b.created a.enabled b.enabled a.started b.started a.update b.update a.late b.late", Log());
    }

    [Fact]
    public void A_switched_off_component_rests_while_its_object_goes_on()
    {
        var o = Scene.Add(new SceneObject());
        var recorder = o.Add(new Recorder(log) { IsEnabled = false });
        GameLoop.Step();
        // A switched off component is still created, but Enabled and Started are held back until
        // it is switched on.
        Assert.Equal("created", Log());
        recorder.IsEnabled = true;
        GameLoop.Step();
        Assert.Equal("enabled started update late", Log());
    }

    [Fact]
    public void An_error_in_a_hook_is_logged_and_the_others_go_on()
    {
        var o = new SceneObject("o");
        o.Add(new Recorder(log, "a.") { Fails = true });
        o.Add(new Recorder(log, "b."));
        Scene.Add(o);
        // The component that failed in Created is enabled all the same, and its neighbour misses
        // nothing.
        Assert.Equal("a.created b.created a.enabled b.enabled", Log());
        Assert.Contains("on purpose", Assert.Single(Errors));
        Errors.Clear();
    }

    sealed class Does(Action? created = null, Action? disabled = null) : Component
    {
        protected override void Created() => created?.Invoke();
        protected override void Disabled() => disabled?.Invoke();
    }

    [Fact]
    public void What_a_hook_hides_stays_asleep_and_what_it_shows_again_wakes_up()
    {
        SceneObject page = new("page"), panel = new("panel");
        // Hides the panel while the page is waking up, before the panel has had its turn, so the
        // panel's recorder is not even created.
        page.Add(new Does(created: () => panel.Active = false));
        page.Children.Add(panel);
        panel.Add(new Recorder(log));
        Scene.Add(page);
        Assert.Equal("", Log());

        panel.Active = true;
        var again = true;
        // Shows the page again from within its own hiding. The first call turns again to false and
        // sets Active to true; a second call would turn it back and leave the page hidden, so the
        // last check also proves that the hook ran just once.
        page.Add(new Does(disabled: () => page.Active = !(again = !again)));
        page.Active = false;
        Assert.Equal("created enabled disabled enabled", Log());
        Assert.True(page.ActiveInTree);
    }

    [Fact]
    public void A_second_copy_that_removes_itself_never_acts()
    {
        SceneObject copy = new("copy");
        copy.Add(new Does(created: copy.Destroy));
        // Stands behind the component that destroys the object, so an empty log means that the
        // rest of the object was skipped.
        copy.Add(new Recorder(log));
        Scene.Add(copy);
        // What is put under an object already destroyed goes with it, as the check on late shows.
        copy.Children.Add(new SceneObject("late"));
        var late = copy.Children[0];
        GameLoop.Step();
        Assert.Equal("", Log());
        Assert.False(late.Exists());
    }

    [Fact]
    public void Places_among_siblings_pass_over_what_was_destroyed()
    {
        var parent = Scene.Add(new SceneObject());
        foreach (var name in "abcd") parent.Children.Add(new SceneObject($"{name}"));
        parent.Children[0].Destroy();
        // With "a" gone, the children count as b, c, d, so index 2 is "d". Set to 1 it gives b d
        // c, then to the front d b c, and sending index 1, the "b", to the end gives d c b.
        var d = parent.Children[2];
        d.SiblingIndex = 1;
        Assert.Equal("bdc", string.Concat(parent.Children.Select(c => c.Name)));
        Assert.Equal(1, d.SiblingIndex);
        d.ToFirst();
        parent.Children[1].ToLast();
        Assert.Equal("dcb", string.Concat(parent.Children.Select(c => c.Name)));
    }

    [Fact]
    public void A_clone_is_created_within_the_call_also_under_an_inactive_parent()
    {
        var hidden = Scene.Add(new SceneObject { Active = false });
        var template = new Template<SceneObject>(() =>
        {
            var o = new SceneObject("clone");
            o.Add(new Recorder(log));
            return o;
        });
        // A child merely placed under an inactive parent waits for Created until the parent is
        // shown, but a clone gets it within this call, so the caller receives an object that is
        // set up. Only Enabled waits for the parent.
        template.Clone(hidden);
        Assert.Equal("created", Log());
        hidden.Active = true;
        Assert.Equal("enabled", Log());
    }

    [Fact]
    public void Poses_pass_down_the_tree_and_survive_a_change_of_parent()
    {
        var parent = Scene.Add(new SceneObject { LocalPosition = new(10, 0, 0), Yaw = 90 });
        var child = new SceneObject { LocalPosition = new(0, 0, 2) };
        child.SetParent(parent);
        // A yaw of 90 degrees turns +z into +x, so 2 ahead of a parent at x = 10 is x = 12.
        Near(new(12, 0, 0), child.Position);
        Near(Vector3.UnitX, child.Forward);

        child.SetParent(null);
        Scene.Add(child);
        Near(new(0, 0, 2), child.Position);
        child.SetParent(parent, keepWorldPose: true);
        Near(new(0, 0, 2), child.Position);
        Assert.Equal(0, child.Yaw, 3);
        parent.LocalPosition = new(0, 0, 0);
        // The child was fixed at (0, 0, 2) in the world while the parent stood at x = 10, so
        // moving the parent by -10 takes it along to x = -10.
        Near(new(-10, 0, 2), child.Position);

        var small = Scene.Add(new SceneObject { LocalScale = new(0.5f) });
        child.SetParent(small, keepWorldPose: true);
        Near(new(2, 2, 2), child.LocalScale); // as large as before
        // Unlike the child moved above, a clone keeps the template's local scale of 1, even with
        // keepWorldPose, and so appears half as large here.
        Assert.Equal(Vector3.One, new Template<SceneObject>(() => new()).Clone(small, keepWorldPose: true).LocalScale);
        Near(new(-10, 0, 2), child.Position);
    }

    static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-4f, $"{expected} expected, {actual} found");
}
