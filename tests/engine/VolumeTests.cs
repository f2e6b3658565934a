/*
 * Checks when a body with a collider is told that it enters, stays in or leaves a volume. The body
 * carries a Feeler whose hooks write +name, =name, -name and off to the shared log, and Bush
 * places the volumes. Step moves the body, runs one physics step and returns the text from Log,
 * which empties the list, so an assertion sees only what came since the last one.
 */
using GameEngine;

namespace Tests.Engine;

public class VolumeTests : EngineTest
{
    readonly List<string> log = [];
    readonly SceneObject body;

    sealed class Feeler(List<string> log) : Component
    {
        protected override void TriggerEnter(Volume volume) => log.Add($"+{volume.Object.Name}");
        protected override void TriggerStay(Volume volume) => log.Add($"={volume.Object.Name}");
        protected override void TriggerLeave(Volume volume) => log.Add($"-{volume.Object.Name}");
        protected override void Disabled() => log.Add("off");
    }

    public VolumeTests()
    {
        body = new SceneObject("body") { PhysicsLayer = 10 };
        body.Add(new Feeler(log));
        body.Add(new CapsuleCollider(0.5f, 1.8f));
        Scene.Add(body);
    }

    SceneObject Bush(string name, float x)
    {
        var bush = Scene.Add(new SceneObject(name) { PhysicsLayer = 15, Position = new(x, 0.5f, 0) });
        bush.Add(new Volume(new(2, 1, 2)));
        return bush;
    }

    /// <summary>
    /// Without an x the body stays where it is.
    /// </summary>
    string Step(float? x = null)
    {
        if (x is { } place) body.Position = new(place, 0, 0);
        GameLoop.Step(Physics.StepSeconds);
        return Log();
    }

    string Log()
    {
        var text = string.Join(' ', log);
        log.Clear();
        return text;
    }

    [Fact]
    public void A_body_enters_stays_a_step_at_a_time_and_leaves()
    {
        Bush("a", 5);
        Bush("b", 6.5f);
        Assert.Equal("", Step(0));
        // A volume reaches 1 to each side and the capsule 0.5, so they meet below 1.5. From 3.6 it
        // is 1.4 to "a" but 2.9 to "b"; from 6.8 it is 1.8 to "a", which is left, and 0.3 to "b".
        Assert.Equal("+a", Step(3.6f));
        // One frame as long as three physics steps must bring three stays, not one.
        GameLoop.Step(Physics.StepSeconds * 3);
        Assert.Equal("=a =a =a", Log());
        Assert.Equal("=a +b", Step(5.5f));
        Assert.Equal("=b -a", Step(6.8f));
        Assert.Equal("-b", Step(100)); // a jump
        Assert.Equal("", Step());
    }

    [Fact]
    public void Whoever_is_switched_off_or_destroyed_leaves_at_once_and_while_he_can_still_hear_it()
    {
        var a = Bush("a", 0);
        Assert.Equal("+a", Step());
        body.Get<CapsuleCollider>()!.IsEnabled = false;
        Assert.Equal("-a", Log());
        body.Get<CapsuleCollider>()!.IsEnabled = true;
        Assert.Equal("+a", Step());
        a.Active = false;
        Assert.Equal("-a", Log());
        a.Active = true;
        Assert.Equal("+a", Step());
        body.Active = false;
        Assert.Equal("-a off", Log());
        body.Active = true;
        Assert.Equal("+a", Step());
        a.Destroy();
        Assert.Equal("-a", Log());
        Bush("b", 0);
        Assert.Equal("+b", Step());
        body.Destroy();
        Assert.Equal("-b", Log());
        // Leaving is heard at once, but for a destroyed body Disabled comes only with the next
        // frame.
        Assert.Equal("off", Step());
    }

    [Fact]
    public void Everyone_else_can_listen_too_and_a_controller_move_counts()
    {
        Bush("a", 2);
        var heard = new List<Trigger>();
        body.Get<CapsuleCollider>()!.Triggers.Subscribe(heard.Add);
        // The controller moves the body to x = 2, into the volume, without Position being set
        // here.
        body.Add(new CharacterController(0.5f, 1.8f)).Move(new(2, 0, 0));
        Step();
        Step();
        Assert.Equal([TriggerKind.Enter, TriggerKind.Stay], heard.Select(t => t.Kind));
        Assert.Equal(15, heard[0].Volume.Layer);
        // The line runs straight through the volume and asks for its layer, yet a volume is
        // nothing that it can hit.
        Assert.False(Physics.CastLine(new(2, 5, 0), new(2, -5, 0), 1 << 15));
    }

    [Fact]
    public void A_hook_may_switch_the_body_off()
    {
        Bush("a", 0);
        Bush("b", 0);
        // Switching off inside the hook changes the body while the step is still telling it about
        // both volumes.
        body.Get<CapsuleCollider>()!.Triggers.Subscribe(t => { if (t.Kind == TriggerKind.Enter) body.Active = false; });
        Assert.Matches(@"^\+(.) -\1 off$", Step()); // whichever was first, the other is never entered
        Assert.Equal("", Step());
    }
}
