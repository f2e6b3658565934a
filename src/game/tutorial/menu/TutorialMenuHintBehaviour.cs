using System.Numerics;
using Game.Content;
using Game.Ui;

namespace Game.Tutorial;

/// <summary>The menu tutorial's speech bubble with its mentor. Its object also holds the dimming and the tutorial's two buttons.</summary>
public sealed class TutorialMenuHintBehaviour : ViewBehaviour
{
    /// <summary>Milliseconds.</summary>
    public const int FadeAnimationDelay = 450;

    /// <summary>From the target's edge to the bubble's centre.</summary>
    public const float UpDownHintOffset = 200, LeftRightHintOffset = 280;

    const float AnimationSpeed = 1.5f, HiddenScale = 0.7f, WindowMargin = 12, ArrowInset = 56, MentorRise = 60, PulsesPerSecond = 1.2f;

    Tween? animation;
    bool isActive;

    /// <summary>The parent of everything visible. It fades with <see cref="IsDimming"/>.</summary>
    public required Element Content { get; init; }

    public required Element Dimming { get; init; }

    /// <summary>The pulsing frame behind a lifted button.</summary>
    public required Element Halo { get; init; }

    /// <summary>The light line around <see cref="Building"/>, and its parent.</summary>
    public required Image BuildingRim { get; init; }

    public required Image Building { get; init; }
    public required Element HintPanel { get; init; }
    public required Label HintText { get; init; }
    public required Element ArrowLeft { get; init; }
    public required Element ArrowRight { get; init; }
    public required Element ArrowTop { get; init; }
    public required Element ArrowBottom { get; init; }
    public required Image MentorLeft { get; init; }
    public required Image MentorRight { get; init; }

    /// <summary>While it plays, the tutorial fades to let it be seen, but still keeps touches from the menu.</summary>
    public required Element Celebration { get; init; }

    /// <summary>While it is false, the tutorial takes no touches and fades away.</summary>
    public bool IsDimming { get => Content.BlocksTouches; set => Content.BlocksTouches = value; }

    /// <summary>What a touch at this pixel would hit without the tutorial.</summary>
    public Element? ElementBehind(Vector2 pixel) => Interface.ElementAt(pixel, without: View.Canvas!);

    /// <summary>Whether the player could tap the button if the tutorial were not there.</summary>
    public bool IsUsable(Button button) =>
        button.IsInteractable && ElementBehind(button.ToScreen(button.Center)) is { } top
        && (top == button || top.IsDescendantOf(button));

    public async Task ShowHint(TutorialHint hint)
    {
        Object.Active = true;
        if (isActive) await HideHint();
        SetPosition(hint);
        SetHintMessage(hint.Message);
        Animate(1, Curves.OutBack);
        isActive = true;
    }

    public async Task HideHint()
    {
        if (isActive)
        {
            Animate(0, Curves.OutQuad);
            await Wait.Ms(FadeAnimationDelay);
        }
        isActive = false;
    }

    /// <summary>Puts the bubble on the hint's side of the target. Without room there it takes the opposite side, or else the top.</summary>
    public void SetPosition(TutorialHint hint)
    {
        if (!HasRoom(hint)) hint = hint with { Type = Opposite(hint.Type) };
        if (!HasRoom(hint)) hint = hint with { Type = TutorialHintType.Top, Offset = hint.Offset with { X = 0 } };
        HintPanel.AnchoredPosition = PlaceOf(hint);
        var reach = HintPanel.Size / 2 - new Vector2(ArrowInset);
        var toTarget = Vector2.Clamp(hint.Position - HintPanel.AnchoredPosition, -reach, reach);
        ArrowTop.X = ArrowBottom.X = toTarget.X;
        ArrowLeft.Y = ArrowRight.Y = toTarget.Y;
        SetArrowDirection(hint.Type);
        SetMentorPosition(hint.Type);
    }

    public void SetHintMessage(string message) => HintText.Text = message.ToUpper();

    public void SetArrowDirection(TutorialHintType type)
    {
        ArrowBottom.Active = type == TutorialHintType.Top;
        ArrowTop.Active = type == TutorialHintType.Bottom;
        ArrowRight.Active = type == TutorialHintType.Left;
        ArrowLeft.Active = type == TutorialHintType.Right;
    }

    /// <summary>Places the mentor, who is taller than the bubble, clear of the target and of the window's edge.</summary>
    public void SetMentorPosition(TutorialHintType type)
    {
        MentorLeft.Active = type != TutorialHintType.Right;
        MentorRight.Active = type == TutorialHintType.Right;
        var wanted = HintPanel.Y + (type == TutorialHintType.Bottom ? -MentorRise : MentorRise);
        var margin = MentorLeft.Height / 2 + WindowMargin;
        MentorLeft.Y = MentorRight.Y = Math.Clamp(wanted, margin, View.Height - margin) - HintPanel.Y;
    }

    protected override void Created() => MentorLeft.Sprite = MentorRight.Sprite = FigurePictures.Mentor;

    protected override void Update()
    {
        Content.Opacity += (IsDimming && !Celebration.ActiveInTree ? Clock.Delta : -Clock.Delta) / Style.AppearSeconds;
        Content.Active = IsDimming || Content.Opacity > 0;
        Halo.Opacity = 0.7f + 0.3f * (float)Math.Sin(Clock.RealSeconds * PulsesPerSecond * Math.Tau);
    }

    static Vector2 OffsetToBubble(TutorialHint hint) => hint.Type switch
    {
        TutorialHintType.Top => hint.Offset / 2 + new Vector2(0, UpDownHintOffset),
        TutorialHintType.Bottom => -(hint.Offset / 2 + new Vector2(0, UpDownHintOffset)),
        TutorialHintType.Left => -(hint.Offset / 2 + new Vector2(LeftRightHintOffset, 0)),
        _ => hint.Offset / 2 + new Vector2(LeftRightHintOffset, 0),
    };

    static TutorialHintType Opposite(TutorialHintType type) => type switch
    {
        TutorialHintType.Top => TutorialHintType.Bottom,
        TutorialHintType.Bottom => TutorialHintType.Top,
        TutorialHintType.Left => TutorialHintType.Right,
        _ => TutorialHintType.Left,
    };

    /// <summary>Whether the window's edge leaves the bubble its distance from the target.</summary>
    bool HasRoom(TutorialHint hint)
    {
        var offset = OffsetToBubble(hint);
        return Vector2.Dot(PlaceOf(hint) - hint.Position, Vector2.Normalize(offset)) > offset.Length() - WindowMargin;
    }

    /// <summary>The bubble's centre, moved as far as it takes to keep it in the window with its mentor beside it.</summary>
    Vector2 PlaceOf(TutorialHint hint)
    {
        var half = HintPanel.Size / 2 + new Vector2(WindowMargin);
        var withMentor = half with { X = MentorRight.X + MentorRight.Width / 2 + WindowMargin };
        var (before, after) = hint.Type == TutorialHintType.Right ? (half, withMentor) : (withMentor, half);
        return Vector2.Clamp(hint.Position + OffsetToBubble(hint), before, View.Size - after);
    }

    void Animate(float end, Func<float, float> curve)
    {
        animation?.Kill();
        animation = Tween.To(HintPanel, () => HintPanel.Opacity,
            shown =>
            {
                HintPanel.Opacity = shown;
                HintPanel.Scale = float.Lerp(HiddenScale, 1, shown);
            },
            end, FadeAnimationDelay / 1000f / AnimationSpeed, curve);
    }
}
