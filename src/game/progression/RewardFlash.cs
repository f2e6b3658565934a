using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>Something that the player has got.</summary>
/// <param name="Amount">Empty for a thing that is not counted, such as a skin.</param>
public readonly record struct Gain(Sprite? Picture, string Amount = "");

/// <summary>Shows for a moment what was just received: it bursts out in the middle of its parent, then rises and fades.</summary>
public sealed class RewardFlash : Element
{
    const float BurstSeconds = 0.3f, StaySeconds = 0.6f, StaySecondsForEach = 0.4f, RiseSeconds = 0.4f;
    const float FirstScale = 0.3f, Rise = 360, Side = 280;

    readonly Image band = new("Band") { Size = new(4000, 560), Color = Style.Shade };
    readonly Row things = new("Things") { Gap = 50, FitWidth = true, FitHeight = true };
    Tween? playing;

    public RewardFlash() : base("RewardFlash")
    {
        BlocksTouches = false;
        HasOwnLayer = true;
        Active = false;
        Children.Add(band);
        Children.Add(new Image("Rays") { Size = new(760), Sprite = Sunburst.Of(Style.Gold) });
        Children.Add(things);
    }

    /// <summary>Several things stand side by side on a dark band, and stay a little longer.</summary>
    public void Show(Sound? sound, params IReadOnlyList<Gain> gains)
    {
        if (sound != null) MenuSound.Play(sound.Value);
        playing?.Kill();
        band.Active = gains.Count > 1;
        things.DestroyChildren();
        foreach (var gain in gains) things.Children.Add(PictureOf(gain));
        Y = 0;
        Opacity = 1;
        Scale = FirstScale;
        Active = true;
        playing = new Sequence()
            .Then(BurstSeconds, t => Scale = float.Lerp(FirstScale, 1, t), Curves.OutBack)
            .Wait(StaySeconds + StaySecondsForEach * (gains.Count - 1))
            .Then(RiseSeconds, t =>
            {
                Y = Rise * t * t;
                Opacity = 1 - t;
            }, Curves.Linear)
            .Then(() => Active = false)
            .Run(this);
    }

    static Element PictureOf(Gain gain) => new("Thing")
    {
        Size = new(Side, Side + 180),
        Children =
        {
            new IconView("Picture", gain.Picture, Side, Color.White),
            new Heading("Amount")
            {
                Y = -180, Size = new(Side + 40, 90), Align = Align.Middle, FontSize = 76, MinFontSize = Style.HeadingSize, Wraps = false,
                Color = Style.Gold, Text = gain.Amount == "" ? "" : $"+{gain.Amount}",
            },
        },
    };
}
