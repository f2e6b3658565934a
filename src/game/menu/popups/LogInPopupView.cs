/*
 * Builds the reminder and returns its behaviour. The caller must run Initialize, which sets the
 * title and decides whether the popup is visible.
 */
using Game.Content;
using Game.Ui;

namespace Game.Menu;

/// <summary>The hint to connect the account.</summary>
static class LogInPopupView
{
    public static LogInPopUpBehaviour Build()
    {
        var popup = new NoticePopup("LogInPopup", Pictures.Sign("id-card", Style.Gold));
        popup.Description.Text = GetString("To save your progress across devices connect your account");
        var ok = popup.AddButton("Ok", isMain: true);
        ok.Text = GetString("Ok").ToUpper();
        // Ok closes the popup just as the close button does.
        return popup.Add(new LogInPopUpBehaviour { TitleText = popup.Title, CloseButtons = [ok, popup.CloseButton] });
    }
}
