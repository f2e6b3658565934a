using Game.Ui;

namespace Game.Shop;

/// <summary>Says near a price in dollars that nothing real is paid.</summary>
public sealed class StoreNote : BodyText
{
    public StoreNote() : base("Store note")
    {
        Size = new(880, 32);
        FontSize = Style.SmallSize;
        Color = Style.Dim;
        Wraps = false;
        Text = GetString("Test store: nothing real is paid");
    }

    /// <summary>Puts the note below a popup's window.</summary>
    public static StoreNote Below(MenuPopup popup)
    {
        var note = new StoreNote
        {
            Anchor = Anchor.Bottom with { Pivot = new(0.5f, 1) }, Y = -12, Align = Align.Middle, Color = Style.Text,
        };
        popup.Window.Children.Add(note);
        return note;
    }
}
