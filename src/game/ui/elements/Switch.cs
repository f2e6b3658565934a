/*
 * Shows its on/off value by the track's look and by a knob that slides between two places, with
 * hover and press shown by light and scale.
 */
namespace Game.Ui;

/// <summary>The game's styled on/off switch.</summary>
public class Switch : Toggle
{
    readonly Plate track, knob;

    public Switch(string name = "") : base(name)
    {
        Size = new(112, 56);
        Children.Add(track = new("Track") { Anchor = Anchor.Fill });
        Children.Add(knob = new("Knob")
        {
            Anchor = Anchor.Left with { Pivot = new(0.5f, 0.5f) }, Size = new(50, 50),
            Look = Style.Knob with { Radius = 25 },
        });
        // The knob is put in place first, so that the tween begun by ShowValue starts at its
        // target and nothing slides on creation.
        knob.X = Place;
        ShowValue();
    }

    /// <summary>
    /// The knob's centre, measured from the left: 28 when off, and 112 - 28 = 84 when on at the
    /// default width.
    /// </summary>
    float Place => IsOn ? Width - 28 : 28;

    protected override void ShowValue()
    {
        base.ShowValue();
        // The knob is null until the constructor has made it, so an earlier call stops here.
        if (knob == null) return;
        track.Look = (IsOn ? Style.Main : Style.Track) with { Radius = 28, Lip = 0, Gloss = 0 };
        Tween.To(knob, () => knob.X, x => knob.X = x, Place, Style.PressSeconds, Curves.OutCubic);
    }

    protected override void StateChanged()
    {
        Style.ShowUsable(this);
        track.Light = IsHovered ? 1.1f : 1;
        knob.Scale = IsPressed ? 0.92f : 1;
    }
}
