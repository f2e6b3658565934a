/*
 * Turns a received party invitation into a single answer. OpenIvate shows the sender and starts
 * the countdown; the buttons, the timer, CancelInvate and Close then all end in CloseWith, which
 * hands its value to the subject that OpenIvate made. PartyReceived outlives a None result only,
 * so the caller can tell a popup that was pushed aside from one that was answered.
 */
using System.Reactive.Subjects;
using Game.Menu;
using Game.Progression;
using Game.Ui;

namespace Game.Social;

public enum PartyInvateResult { None, Accept, Refuse, Cancel, TimeOut }

/// <summary>The popup that shows a received party invitation with its countdown.</summary>
public sealed class GroupInvitePopupBehaviour : UiNavogationItemBehaviour
{
    /// <summary>
    /// Null while no answer is awaited. CloseWith takes the subject out before it closes, so a
    /// repeated close finds null and delivers nothing.
    /// </summary>
    AsyncSubject<PartyInvateResult>? result;

    public required Label TitleText { get; init; }
    public required Label BodyText { get; init; }
    public required Label AcceptText { get; init; }
    public required Label RefuseText { get; init; }
    public required PlayerNameText FriendNameText { get; init; }
    public required Image FriendImage { get; init; }
    public required TimerBehaviour TimerBehaviour { get; init; }
    public required Button AcceptButton { get; init; }
    public required IReadOnlyList<Button> RefuseButtons { get; init; }

    /// <summary>The invitation shown. It stays set when another popup closes this one.</summary>
    public PartyInvite? PartyReceived { get; private set; }

    /// <summary>Gives one result; <see cref="PartyInvateResult.None"/> when the navigation closes the popup.</summary>
    public IObservable<PartyInvateResult> OpenIvate(PartyInvite invite)
    {
        // A countdown left from an earlier invitation must not time out this one.
        TimerBehaviour.TurnOffTimer();
        PartyReceived = invite;
        var answer = result = new();
        FriendNameText.Show(invite.Sender?.UserName);
        FriendImage.Sprite = LevelProgressRoot.Instance.GetRankSpriteByLevel(invite.Sender?.Level ?? 1);
        if (!IsOpen) Open();
        MenuSound.Play(Sound.Notification);
        // An expired invitation, with LeftTime 0, closes before the caller can listen. The answer
        // still arrives, because an AsyncSubject replays its value to late listeners, and the
        // local variable keeps the subject that CloseWith has already cleared from the field.
        if (invite.LeftTime <= 0) CloseWith(PartyInvateResult.TimeOut);
        else
            TimerBehaviour.StartTimer(Clock.UtcNow.AddMilliseconds(invite.LeftTime), Strings.TimerInvate)
                .Listen(this, _ => CloseWith(PartyInvateResult.TimeOut));
        return answer;
    }

    public void CancelInvate() => CloseWith(PartyInvateResult.Cancel);

    public override void Close() => CloseWith(PartyInvateResult.None);

    protected override void Created()
    {
        TitleText.Text = GetString("Invite to party").ToUpper();
        BodyText.Text = GetString("Invite to party sent by");
        AcceptText.Text = GetString("Accept").ToUpper();
        RefuseText.Text = GetString("Refuse").ToUpper();
        AcceptButton.Clicked.Listen(this, _ => CloseWith(PartyInvateResult.Accept));
        foreach (var button in RefuseButtons) button.Clicked.Listen(this, _ => CloseWith(PartyInvateResult.Refuse));
    }

    // Delivers last, so that a listener can open the popup again at once.
    void CloseWith(PartyInvateResult value)
    {
        (var answer, result) = (result, null);
        TimerBehaviour.TurnOffTimer();
        base.Close();
        if (value != PartyInvateResult.None) PartyReceived = null;
        answer?.OnNext(value);
        answer?.OnCompleted();
    }
}
