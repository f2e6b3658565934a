/*
 * Supplies the looks of a drop-down list, while the base class calls the overrides here. The
 * closed box is a plate with the selected text and an arrow, the opened list gets its frame from
 * MakeFrame, and each entry comes from MakeOption as an Option.
 */
namespace Game.Ui;

/// <summary>The game's styled drop-down list.</summary>
public class ChoiceBox : DropDown
{
    readonly Plate face;
    readonly BodyText value;

    public ChoiceBox(string name = "") : base(name)
    {
        Size = new(420, 68);
        Children.Add(face = new("Face") { Anchor = Anchor.Fill, Look = Style.Quiet });
        // The text ends 64 before the right edge to leave room for the arrow, and shrinks rather
        // than wraps.
        face.Children.Add(value = new("Value")
        {
            Anchor = Anchor.Fill, OffsetMin = new(22, 0), OffsetMax = new(-64, 0), MinFontSize = Style.SmallSize, Wraps = false,
        });
        face.Children.Add(new IconView("plain-arrow", 34) { Anchor = Anchor.Right, X = -20 });
    }

    protected override float FramePadding => 10;

    protected override void ShowValue() => value.Text = SelectedText;

    protected override void StateChanged()
    {
        Style.ShowUsable(this);
        Style.ShowTouch(this, face);
    }

    protected override Element MakeFrame() => new Plate("Frame") { Look = Style.Inset };

    protected override Button MakeOption(string text, bool isSelected) => new Option(text, isSelected);

    sealed class Option : Button
    {
        readonly Plate ground;
        readonly bool isSelected;

        public Option(string text, bool isSelected) : base(text)
        {
            // Stored before StateChanged runs at the end of this constructor, because that method
            // reads it.
            this.isSelected = isSelected;
            Height = 60;
            Children.Add(ground = new("Ground")
            {
                Anchor = Anchor.Fill,
                Look = new() { Top = Style.Quiet.Top, Bottom = Style.Quiet.Top, Radius = 14 },
            });
            Children.Add(new BodyText
            {
                Anchor = Anchor.Fill, OffsetMin = new(18, 0), Text = text, Color = isSelected ? Style.Gold : Style.Text,
            });
            // Applies the visibility rule at once, so that a new option does not wait for a first
            // hover or press.
            StateChanged();
        }

        /// <summary>
        /// The selected option keeps its ground without the pointer; the others show it only while
        /// hovered or pressed.
        /// </summary>
        protected override void StateChanged() => ground.Visible = IsHovered || IsPressed || isSelected;
    }
}
