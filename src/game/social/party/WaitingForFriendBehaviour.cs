/*
 * Runs the inviter's side of a party invitation. WaitForParty opens the popup, starts RunWait and
 * returns the subject for the result; RunWait polls the invitation and then the party, while the
 * cancel button goes to Withdraw. Both paths end in Finish, and partyInvite marks the wait that is
 * current, so the first to get there delivers and the other does nothing.
 */
using System.Reactive.Subjects;
using Game.Backend;
using Game.Menu;
using Game.Progression;
using Game.Ui;
using Serilog;

namespace Game.Social;

/// <summary>The inviter's popup: polls the invitation until the friend accepts, and then the party until it has a match.</summary>
public sealed class WaitingForFriendBehaviour : UiNavogationItemBehaviour
{
    /// <summary>Milliseconds between two polls.</summary>
    public const int LoopPartyInviteUpdateDelay = 1000, LoopPartyUpdateDelay = 1000;

    /// <summary>
    /// The current wait, or null. It is set and cleared together with waitSubject, and compared by
    /// reference, since SimplePartyInvate defines no equality of its own.
    /// </summary>
    SimplePartyInvate? partyInvite;
    AsyncSubject<Party?>? waitSubject;

    public required Label TitleText { get; init; }
    public required Label BodyText { get; init; }
    public required Label TemerText { get; init; }
    public required Image FriendImage { get; init; }
    public required Button CancelButton { get; init; }

    /// <summary>Gives one result: a party that has its match, or null when the wait has ended without one.</summary>
    public IObservable<Party?> WaitForParty(SimplePartyInvate invite, Meta.Player friend)
    {
        var result = waitSubject = new();
        partyInvite = invite;
        TitleText.Text = GetString("Party invite").ToUpper();
        BodyText.Text = string.Format(GetString("Waiting for {0} to accept invitation"), SocialTexts.Highlight(friend.UserName));
        TemerText.Text = Strings.TimerInvate(invite.LeftTime);
        FriendImage.Sprite = LevelProgressRoot.Instance.GetRankSpriteByLevel(friend.Level);
        Open();
        // Both fields must be set before this call, because the polling loops end as soon as
        // partyInvite is not their invitation.
        RunWait(invite).Forget();
        return result;
    }

    protected override void Created() => CancelButton.Clicked.Listen(this, _ => Withdraw().Forget());

    /// <summary>
    /// An exception in either poll is logged and leaves the party null, so the wait ends without
    /// one. A cancellation is not caught and skips Finish.
    /// </summary>
    async Task RunWait(SimplePartyInvate invite)
    {
        Party? party = null;
        try
        {
            if (await PollInvite(invite) is { } partyId) party = await PollParty(invite, partyId);
        }
        catch (Exception e) when (e is not OperationCanceledException) { Log.Warning(Logger.Events.Exception, e); }
        Finish(invite, party);
    }

    /// <summary>Returns the id of the party, or null when there will be none.</summary>
    async Task<string?> PollInvite(SimplePartyInvate invite)
    {
        while (partyInvite == invite)
        {
            var reply = await Executor.ExecuteAsync<PartyModel.InviteStatus>(new GetInviteRequest(invite.Id)).EndWith(this);
            // The wait may have ended during the request, so it is checked again before the popup
            // is touched. A reply without an invitation is passed over until the next poll.
            if (reply?.Invite is { } state && partyInvite == invite)
            {
                TemerText.Text = Strings.TimerInvate(state.LeftTime);
                // Tested before the time: an accepted invitation with a party id counts even at
                // LeftTime 0. Accepted but still without an id, it is polled again while time is
                // left.
                if (state is { IsAccept: true, PartyId.Length: > 0 }) return state.PartyId;
                if (state.IsDenied || state.IsCanceled || state.LeftTime <= 0) break;
            }
            await Wait.Ms(LoopPartyInviteUpdateDelay);
        }
        return null;
    }

    async Task<Party?> PollParty(SimplePartyInvate invite, string partyId)
    {
        while (partyInvite == invite)
        {
            var reply = await Executor.ExecuteAsync<PartyWrapper>(new GetPartyRequest(partyId)).EndWith(this);
            // A party without a MatchId is still searching, so the loop asks again.
            if (reply?.Party is { MatchId.Length: > 0 } party) return party;
            await Wait.Ms(LoopPartyUpdateDelay);
        }
        return null;
    }

    /// <summary>After a failure the wait goes on.</summary>
    async Task Withdraw()
    {
        // A click after the wait has ended finds no invitation and does nothing.
        if (partyInvite is not { } invite) return;
        MenuSound.Click();
        var withdrawal = Executor.ExecuteAsync<PartyModel.InviteStatus>(new DeletePartyRequest(invite.Id));
        if (await withdrawal.Succeeds().EndWith(this)) Finish(invite, null);
    }

    void Finish(SimplePartyInvate invite, Party? party)
    {
        // Drops the late end of a wait that is over or has been replaced. Below, the fields are
        // cleared before the result is delivered, so a listener can start a new wait at once.
        if (partyInvite != invite) return;
        var result = waitSubject!;
        partyInvite = null;
        waitSubject = null;
        Close();
        result.OnNext(party);
        result.OnCompleted();
    }
}
