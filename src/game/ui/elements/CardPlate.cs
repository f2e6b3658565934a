/*
 * Builds a button whose face carries a picture, a level text and a progress bar. The owner fills
 * it through Art and Level, while Show writes the bar's range, value, text and colour together so
 * that they agree. The parts are children of Face, the plate that the base class sinks and scales
 * while the button is pressed.
 */
namespace Game.Ui;

/// <summary>A collection card with its picture, level and progress towards the next level.</summary>
public class CardPlate : PlateButton
{
    readonly Heading level;
    readonly Image picture;

    public CardPlate(string name, PlateLook look) : base(name, look)
    {
        Size = new(177, 225);
        Face.Children.Add(picture = new("Picture")
        {
            Anchor = Anchor.Top, Y = -34, Size = new(142, 142), Color = Style.Text, Shadow = Style.IconShadow, BlocksTouches = false,
        });
        Face.Children.Add(level = new("Level")
        {
            Anchor = Anchor.TopLeft, AnchoredPosition = new(15, -12), FitWidth = true, FitHeight = true,
            FontSize = Style.SmallSize, Font = Style.TextFont,
        });
        Face.Children.Add(
            Progress = new("Progress")
            {
                Anchor = Anchor.BottomEdge, OffsetMin = new(16, 20), OffsetMax = new(-16, 46), FontSize = Style.SmallSize,
            });
    }

    public Sprite? Art { get => picture.Sprite; set => picture.Sprite = value; }

    public string Level { get => level.Text; set => level.Text = value; }

    public Bar Progress { get; }

    /// <summary>How many cards of how many needed.</summary>
    public void Show(int have, int need)
    {
        // At least 1, so that the range is not empty when nothing is needed: Show(3, 0) sets Max
        // to 1, writes "3/0" and turns the bar gold.
        Progress.Max = Math.Max(1, need);
        Progress.Value = have;
        Progress.Text = $"{have}/{need}";
        Progress.Color = have >= need ? Style.Gold : Style.Green;
    }
}
