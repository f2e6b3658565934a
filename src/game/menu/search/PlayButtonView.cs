/*
 * Builds the play button as an element tree and returns the behaviour that switches its state. The
 * plate's face holds two layers in the same area, a caption and a timer panel, while the cancel
 * button sits beside the plate under a common root. PlayFlowView puts that root on the home screen
 * through the behaviour's Object and passes the behaviour on to the search overlay.
 */
using Game.Ui;

namespace Game.Menu;

/// <summary>The menu's play button, with the timer and the cancel button of a search in the background.</summary>
public static class PlayButtonView
{
    public static PlayButtonStatusBehaviour Build(UiTextBehaviour texts)
    {
        Element timerPanel;
        Heading defaultPanel, timerText;
        PlateButton cancel;
        var play = new PlateButton("Play", Style.Main) { Anchor = Anchor.BottomEdge, Height = 140 };
        play.Add(new KeyClick(GameAction.Confirm));
        play.Face.Children.Add(defaultPanel = new Heading("Caption")
        {
            Anchor = Anchor.Fill, Margin = 24, Align = Align.Middle,
            FontSize = 78, MinFontSize = Style.TitleSize, Wraps = false,
        });
        // Both text slots point at the same heading, so whichever of them is written changes this
        // one caption.
        texts.PlayTextV1 = texts.PlayTextV2 = defaultPanel;
        // Starts inactive while the caption is active, the same state as SetStatus(false)
        // produces; otherwise both would be drawn over each other.
        play.Face.Children.Add(timerPanel = new("Timer")
        {
            Anchor = Anchor.Fill, Active = false,
            Children =
            {
                new Spinner { Anchor = Anchor.Left, X = 30, Size = new(80, 80) },
                new Heading("Title")
                {
                    Anchor = Anchor.TopEdge, OffsetMin = new(124, -56), OffsetMax = new(-20, -16), Align = Align.Middle,
                    Text = GetString("Finding match").ToUpper() + ":", FontSize = 30, MinFontSize = Style.SmallSize, Wraps = false,
                },
                (timerText = new("Time")
                {
                    Anchor = Anchor.BottomEdge, OffsetMin = new(124, 12), OffsetMax = new(-20, 80), Align = Align.Middle,
                    FontSize = Style.HugeSize,
                }),
            },
        });
        // Cancel is a child of the root and not of the play plate, so it is a separate button.
        var view = new Element("PlayButton")
        {
            Anchor = Anchor.BottomRight, AnchoredPosition = new(-Style.ScreenMargin, 36), Size = new(480, 326),
            Children =
            {
                play,
                (cancel = new("Cancel", Style.Danger) { Anchor = Anchor.TopRight, Text = GetString("Cancel").ToUpper(), Active = false }),
            },
        };
        return view.Add(new PlayButtonStatusBehaviour
        {
            PlayButton = play, CancelButton = cancel, DefaultPanel = defaultPanel, TimerPanel = timerPanel, TimerText = timerText,
        });
    }
}
