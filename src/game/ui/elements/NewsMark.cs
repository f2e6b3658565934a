namespace Game.Ui;

/// <summary>A red, pulsing exclamation mark for the corner of something that can be taken now. It begins hidden.</summary>
public class NewsMark : Plate
{
    public NewsMark(string name = "NewsMark") : base(name)
    {
        Look = Style.Alert;
        Anchor = Anchor.TopRight with { Pivot = new(0.5f, 0.5f) };
        Size = new(38, 38);
        AnchoredPosition = new(-8, -4);
        BlocksTouches = false;
        HasOwnLayer = true;
        Active = false;
        Children.Add(new Heading("Mark") { Anchor = Anchor.Fill, Align = Align.Middle, FontSize = 26, Text = "!" });
        Add(new Pulse());
    }

    /// <summary>It only points at something new: there is nothing to take. It is blue and keeps still.</summary>
    public bool IsHint
    {
        get;
        init
        {
            field = value;
            if (value) Look = Style.Alert with { Top = Style.Plain.Top, Bottom = Style.Plain.Bottom };
        }
    }

    sealed class Pulse : Component
    {
        const double PauseSeconds = 2.4;

        protected override void Enabled()
        {
            if (Object is NewsMark { IsHint: false }) Beat().Forget();
        }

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
