namespace Game.Ui;

/// <summary>A looping animation that teaches a control without words. It is drawn for a dark background and takes no touches.</summary>
public abstract class ControlDemo : Element
{
    public const float DemoWidth = 300, DemoHeight = 200;

    readonly float period;

    protected ControlDemo(string name, float periodSeconds) : base(name)
    {
        period = periodSeconds;
        Size = new(DemoWidth, DemoHeight);
        BlocksTouches = false;
        Add(new Playback(this));
    }

    /// <summary>Poses the parts for a moment of the loop, from 0 to 1.</summary>
    protected abstract void Show(float progress);

    /// <summary>A zombie to aim at.</summary>
    protected static IconView Target(float side) => new("shambling-zombie", side) { IsMirrored = true };

    /// <summary>Follows the game's clock, so that two demos of one control press the same key at the same time.</summary>
    sealed class Playback(ControlDemo demo) : Component
    {
        protected override void Enabled() => LateUpdate();

        protected override void LateUpdate() => demo.Show((float)(Clock.Seconds / demo.period % 1));
    }
}
