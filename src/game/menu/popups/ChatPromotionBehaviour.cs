/*
 * Runs the chat invitation: Created sets the texts and listens to the buttons, which lead to Join
 * or PutOff. Both change the stored ChatPromotionShowCount and then close the item.
 * LicenseBehaviour compares that count with its limit when it queues the popup.
 */
using Game.Backend;
using Game.Shell;
using Game.Storage;
using Game.Ui;

namespace Game.Menu;

/// <summary>Invites the player to the chat. It stops after a join or after three dismissals.</summary>
public sealed class ChatPromotionBehaviour : Component
{
    public required UiNavogationItemBehaviour NavigationItem { get; init; }
    public required Label Title { get; init; }
    public required Label Description { get; init; }
    public required Label JoinText { get; init; }
    public required Label LaterText { get; init; }
    public required IReadOnlyList<Button> JoinButtons { get; init; }
    public required IReadOnlyList<Button> LaterButtons { get; init; }

    protected override void Created()
    {
        LaterText.Text = GetString("Later").ToUpper();
        JoinText.Text = GetString("Join now").ToUpper() + "!";
        Title.Text = GetString("Join the game chat").ToUpper();
        // The five lines are a single key for GetString, so any edit here changes the key. The
        // colour tag is added after ToUpper and keeps its lower case.
        Description.Text = HighlightFirstLine(GetString("- Events and gifts\n- Talk with other players\n- Find a party to play\n"
            + "- Quick chat with developers\n- Discuss new features").ToUpper());
        foreach (var button in JoinButtons) button.Clicked.Listen(this, _ => Join());
        foreach (var button in LaterButtons) button.Clicked.Listen(this, _ => PutOff());
        NavigationItem.Opened += static _ => AnalyticsWrapper.Event(Analytics.Views.ChatPromotion);
    }

    /// <summary>
    /// "A\nB" has its break at 1, so "A" is coloured and "\nB" follows unchanged. A text without a
    /// break stays plain.
    /// </summary>
    static string HighlightFirstLine(string text) =>
        text.IndexOf('\n') is var end and >= 0 ? $"<color=#FFBE27>{text[..end]}</color>{text[end..]}" : text;

    void Join()
    {
        LicenseBehaviour.ApplyLink(Links.DiscordUrl);
        AnalyticsWrapper.Event(Analytics.Taps.JoinChat);
        // Jumps straight to the limit, so the test for a count below it fails from the next
        // registration on.
        PrefsStorage.Instance.Promotions.ChatPromotionShowCount = LicenseBehaviour.ChatPromotionMaxShowCount;
        NavigationItem.Close();
    }

    void PutOff()
    {
        PrefsStorage.Instance.Promotions.ChatPromotionShowCount++;
        NavigationItem.Close();
    }
}
