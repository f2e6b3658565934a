namespace Game.Ui;

/// <summary>Coloured paper that tumbles down the whole window for as long as the element is active.</summary>
public sealed class Confetti : Element
{
    const int Count = 56;

    static readonly Color[] colors = [Style.Gold, Style.Green, Style.Red, Color.Rgb(0x57B4FF), Style.Gold, Color.Rgb(0xC084FF), Style.Text];

    /// <param name="pace">Above 1 for a short shower, which must fill the window sooner.</param>
    public Confetti(float pace = 1) : base("Confetti")
    {
        Anchor = Anchor.Fill;
        BlocksTouches = false;
        var pieces = new Piece[Count];
        for (var i = 0; i < Count; i++)
        {
            var paper = new Image
            {
                Anchor = Anchor.TopLeft with { Pivot = new(0.5f) }, Size = new(Chance.Float(10, 16), Chance.Float(20, 30)),
                Color = colors[i % colors.Length], HasOwnLayer = true,
            };
            Children.Add(paper);
            pieces[i] = new(paper, Across: (i + Chance.Float()) / Count, Phase: Chance.Float(),
                Speed: pace * Chance.Float(0.12f, 0.26f));
        }
        Add(new Falling(pieces));
    }

    /// <param name="Across">Its column, as a share of the width.</param>
    /// <param name="Speed">Window heights a second.</param>
    readonly record struct Piece(Element Paper, float Across, float Phase, float Speed);

    sealed class Falling(Piece[] pieces) : ViewBehaviour
    {
        const float Overscan = 40, Sway = 36;

        float seconds;

        protected override void Enabled() => seconds = 0;

        protected override void LateUpdate()
        {
            seconds += Clock.Delta;
            foreach (var (paper, across, phase, speed) in pieces)
            {
                // Negative until the piece has come in from above.
                var fallen = (seconds * speed - 0.9f * phase) % 1;
                var swing = seconds * speed * 14 + phase * 40;
                paper.X = across * View.Width + MathF.Sin(swing) * Sway;
                paper.Y = Overscan - fallen * (View.Height + 2 * Overscan);
                paper.Angle = swing * (phase < 0.5f ? 70 : -70);
            }
        }
    }
}
