using Game.Ui;

namespace Game.Loadout;

/// <summary>Greets a card's new level with confetti over the screen, rays behind the gun and a banner before it.</summary>
public sealed class UpgradeCelebration : Element
{
    const float Seconds = 2.6f, RiseSeconds = 0.45f, FadeSeconds = 0.5f, DegreesPerSecond = 40;

    Tween? playing;

    public UpgradeCelebration() : base("Celebration")
    {
        Anchor = Anchor.Fill;
        BlocksTouches = false;
        Active = false;
        this.WhenFirstShown(() => Children.Add(new Confetti(pace: 3.5f)));
    }

    /// <summary>To be placed behind the gun.</summary>
    public Image Rays { get; } = new("Rays")
    {
        Sprite = Sunburst.White, Color = Style.Gold,
        Size = new(700, 700), BlocksTouches = false, HasOwnLayer = true, Active = false,
    };

    /// <summary>To be placed before the gun.</summary>
    public Heading Banner { get; } = new("Banner")
    {
        Y = -170, Size = new(720, 120), Align = Align.Middle, FontSize = 96, MinFontSize = Style.TitleSize, Wraps = false,
        Color = Style.Gold, BlocksTouches = false, HasOwnLayer = true, Active = false,
    };

    public void Play(string text)
    {
        Stop();
        Banner.Text = text;
        Active = Rays.Active = Banner.Active = true;
        Show(0); // it may begin after this frame's tweens have run
        playing = Tween.Run(this, Seconds, t => Show(t * Seconds), Curves.Linear).Then(Stop);
    }

    public void Stop()
    {
        playing?.Kill();
        Active = Rays.Active = Banner.Active = false;
    }

    void Show(float seconds)
    {
        var rise = Curves.OutBack(Math.Min(1, seconds / RiseSeconds));
        Rays.Scale = Banner.Scale = float.Lerp(0.3f, 1, rise);
        Rays.Angle = seconds * DegreesPerSecond;
        Opacity = Rays.Opacity = Banner.Opacity = Math.Min(1, (Seconds - seconds) / FadeSeconds);
    }
}
