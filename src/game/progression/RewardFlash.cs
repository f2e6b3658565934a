using Game.Menu;
using Game.Ui;

namespace Game.Progression;

/// <summary>Shows for a moment what was just received: it bursts out in the middle of its parent, then rises and fades.</summary>
public sealed class RewardFlash : Element
{
    const float BurstSeconds = 0.3f, StaySeconds = 0.6f, RiseSeconds = 0.4f, Rise = 360;

    readonly IconView picture = new("Picture", null, 280, Color.White);
    readonly Heading amount = new("Amount") { Y = -180, Size = new(600, 90), Align = Align.Middle, FontSize = 76, Color = Style.Gold };
    Tween? playing;

    public RewardFlash() : base("RewardFlash")
    {
        (BlocksTouches, HasOwnLayer, Active) = (false, true, false);
        Children.Add(new Image("Rays") { Size = new(760), Sprite = Sunburst.Of(Style.Gold) });
        Children.Add(picture);
        Children.Add(amount);
    }

    /// <param name="count">Null for a thing that is not counted, such as a skin.</param>
    public void Show(Sprite? sprite, long? count, Sound sound = Sound.PassReward)
    {
        MenuSound.Play(sound);
        playing?.Kill();
        (picture.Sprite, amount.Text) = (sprite, count == null ? "" : $"+{count}");
        (Y, Opacity, Active) = (0, 1, true);
        playing = new Sequence()
            .Then(BurstSeconds, t => Scale = 0.3f + 0.7f * t, Curves.OutBack)
            .Wait(StaySeconds)
            .Then(RiseSeconds, t => (Y, Opacity) = (Rise * t * t, 1 - t), Curves.Linear)
            .Then(() => Active = false)
            .Run(this);
    }
}
