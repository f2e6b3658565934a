/*
 * Feeds the received party invitations to one popup. Offer opens the popup if its PartyReceived is
 * null and otherwise queues the invitation; OnResult acts on the answer, and ShowNext brings the
 * next one after a refusal, a cancel or a timeout. OnRemoved drops an invitation that has gone,
 * whether it is queued or shown.
 */
using Game.Menu;

namespace Game.Social;

/// <summary>Shows the received party invitations one at a time, and acts on their answers.</summary>
public sealed class GroupRequestsHandlerBehaviour(GroupInvitePopupBehaviour groupInvitePopup) : Component
{
    /// <summary>
    /// The invitations that wait for the popup. PartyInvite compares by id, so the same one
    /// arriving twice is queued once.
    /// </summary>
    readonly List<PartyInvite> partyInvites = [];

    static FriendsData Data => FriendsMonitorBehaviour.FriendsData;

    protected override void Created()
    {
        Data.NewPartyInvites.Listen(this, Offer);
        Data.RemovedParty.Listen(this, OnRemoved);
    }

    void Offer(PartyInvite invite)
    {
        if (groupInvitePopup.PartyReceived == null) groupInvitePopup.OpenIvate(invite).Listen(this, result => OnResult(invite, result));
        else if (!partyInvites.Contains(invite)) partyInvites.Add(invite);
    }

    void OnRemoved(PartyInvite invite)
    {
        partyInvites.Remove(invite);
        if (!invite.Equals(groupInvitePopup.PartyReceived)) return;
        groupInvitePopup.CancelInvate();
        ShowNext(); // a popup that the navigation had closed gives no second result
    }

    void OnResult(PartyInvite invite, PartyInvateResult result)
    {
        switch (result)
        {
            case PartyInvateResult.None:
                // PartyReceived is still set here, so Offer queues the invitation and does not
                // reopen the popup that was just closed.
                Offer(invite);
                return;
            case PartyInvateResult.Accept:
                SearchMatchBehaviour.Instance?.SearchCoopMatch(invite, static () => { });
                return;
            case PartyInvateResult.Refuse:
                Refuse(invite).Forget();
                break;
        }
        ShowNext();
    }

    static async Task Refuse(PartyInvite invite) =>
        Data.UpdateUnconfirmPartyInvate(await new GetPartyRejectRequest(invite.Id).Send<SimplePartyInvate>());

    void ShowNext()
    {
        // The one with the least time left goes first: of 9000 and 4000 ms, the second.
        if (groupInvitePopup.PartyReceived != null || partyInvites.MinBy(invite => invite.LeftTime) is not { } next) return;
        partyInvites.Remove(next);
        Offer(next);
    }
}
