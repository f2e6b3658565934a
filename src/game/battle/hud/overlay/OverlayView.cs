/*
 * Builds the overlay's tree and the OverlayLayoutBehaviour that drives it. The parts are made as
 * locals first, because the same references go both into the tree and into the behaviour. The
 * root, both tips, the loading row and the quit button start inactive, so nothing shows until the
 * root is activated, and then the lone spinner is what turns at the bottom.
 */
using Game.Shell;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element tree of the connection overlay: the message above a tip, and below it a spinner or the way out.</summary>
public static class OverlayView
{
    public static OverlayLayoutBehaviour Build()
    {
        Element crafting = TipPanels.Crafting(), controls = TipPanels.Controls();
        crafting.Active = controls.Active = false;
        var message = HudStyle.Line("Message", Anchor.Top, -36, new(1700, 84), Style.HugeSize);
        var notice = new BodyText("Notice")
        {
            Anchor = Anchor.Top, Y = -120, Size = new(1700, 76), Align = Align.Middle, Color = Style.Dim, IsRich = false, FontSize = 30,
            MinFontSize = Style.SmallSize,
        };
        // Kept outside the row's initializer because the behaviour needs it as LoadingStatusText.
        var status = new Heading("Status") { FitWidth = true, FitHeight = true };
        var loading = new Row("Loading")
        {
            Anchor = Anchor.Bottom, Y = 70, Gap = 28, FitWidth = true, FitHeight = true, Active = false,
            Children = { new Spinner(), status },
        };
        // The loading row, this spinner and the quit button share one place, 70 above the bottom
        // edge, so two of them active together would overlap.
        var spinner = new Spinner { Anchor = Anchor.Bottom, Y = 70 };
        var quit = new PlateButton("Quit", Style.Main)
        {
            Anchor = Anchor.Bottom, Y = 70, Size = new(414, 96), FontSize = Style.TitleSize, Text = GetString("Quit").ToUpper(),
            Active = false,
        };
        var view = new Element("Overlay")
        {
            Anchor = Anchor.Fill, Active = false,
            Children = { new Backdrop(), crafting, controls, message, notice, loading, spinner, quit.WithKey(GameAction.Confirm) },
        };
        return view.Add(new OverlayLayoutBehaviour
        {
            MessageText = message, NoticeText = notice, LoadingStatusText = status, CraftTutorialObject = crafting,
            ControlsTutorialObject = controls, MenuButton = quit, LoadingPanel = loading, Spinner = spinner,
        });
    }
}
