namespace Game.Ui;

/// <summary>A pulsing exclamation mark for the corner of something that wants attention. It begins hidden.</summary>
public class NewsMark : Plate
{
    public NewsMark(string name = "NewsMark") : base(name)
    {
        Look = Style.Alert;
        Anchor = Anchor.TopRight with { Pivot = new(0.5f, 0.5f) };
        (Size, AnchoredPosition) = (new(38, 38), new(-8, -4));
        (BlocksTouches, HasOwnLayer, Active) = (false, true, false);
        Children.Add(new Heading("Mark") { Anchor = Anchor.Fill, Align = Align.Middle, FontSize = 26, Text = "!" });
        Add(new Pulse());
    }

    sealed class Pulse : Component
    {
        const double PauseSeconds = 2.4;

        protected override void Enabled() => Beat().Forget();

        async Task Beat()
        {
            while (true)
            {
                Style.Pop((Element)Object, 0.3f);
                await WaitWhileRunning.Seconds(PauseSeconds);
            }
        }
    }
}
