/*
 * Lays a gold arc covering 0.3 of a circle over a full ring, and a nested component turns the arc
 * at each update.
 */
namespace Game.Ui;

/// <summary>A rotating busy indicator.</summary>
public sealed class Spinner : Element
{
    const float TurnsPerSecond = 0.9f;

    public Spinner(string name = "Spinner") : base(name)
    {
        Size = new(96, 96);
        Ring arc;
        Children.Add(new Ring("Track") { Anchor = Anchor.Fill, Thickness = 12, Color = Style.Track.Top });
        Children.Add(arc = new("Arc") { Anchor = Anchor.Fill, Thickness = 12, Color = Style.Gold, Fill = 0.3f, HasOwnLayer = true });
        Add(new Turning(arc));
    }

    sealed class Turning(Element arc) : Component
    {
        /// <summary>
        /// The angle comes from the clock, not from a running sum. % 1 keeps only the fraction of a
        /// turn: 0.5 s gives 0.45, so -162 degrees.
        /// </summary>
        protected override void Update() => arc.Angle = -360 * (float)(Clock.RealSeconds * TurnsPerSecond % 1);
    }
}
