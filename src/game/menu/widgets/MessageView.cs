/*
 * Builds the canvas with a column at its top, and describes the toast that
 * MessageControllerBehaviour clones when it has no idle one.
 */
using Game.Ui;

namespace Game.Menu;

/// <summary>The toasts' canvas. It lies above the screens and takes no touches.</summary>
public static class MessageView
{
    const int Order = 90;

    public static Canvas Build()
    {
        var list = new Column("Messages")
        {
            Anchor = Anchor.Top, Y = -190, Gap = 16, FitWidth = true, FitHeight = true, BlocksTouches = false,
        };
        // The controller clones into its own object, so new toasts become rows of this column.
        list.Add(new MessageControllerBehaviour { MessageTemplate = new(Toast) { Name = "Toast" } });
        return new("Toasts") { Order = Order, Children = { list } };
    }

    static Element Toast()
    {
        var text = new Heading("Text") { Align = Align.Middle, FitWidth = true, FitHeight = true, MaxWidth = 1300, IsRich = false };
        // The plate ignores the layout: it fills the row, whose size comes from the text and the
        // padding.
        var toast = new Row("Toast")
        {
            Padding = 26, FitWidth = true, FitHeight = true, HasOwnLayer = true, Active = false,
            Children = { new Plate { Anchor = Anchor.Fill, Look = Style.Inset with { Edge = Style.Gold }, IgnoresLayout = true }, text },
        };
        toast.Add(new MessageTextBehaviour { MessageText = text });
        return toast;
    }
}
