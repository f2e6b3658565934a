using System.Reactive.Linq;
using System.Reactive.Subjects;
using Game.Backend;
using Game.Storage;
using Game.Ui;

namespace Game.Social;

/// <summary>
/// The player's friends and invitations. A list is null until it is known, and every update replaces it with a new array. The streams
/// report what differs from the list before; the friend lists are kept on the device, so that includes what happened between two runs.
/// </summary>
public sealed class FriendsData : BaseNotifyPropertyChanged
{
    readonly Subject<Meta.Player> newFriend = new();
    readonly Subject<Invite> newGettingInvites = new(), newRejectInvites = new();
    readonly Subject<PartyInvite> newPartyInvites = new(), removedParty = new();
    Meta.Player[]? friends;
    Invite[]? sendInvites, getInvites;

    public IObservable<Meta.Player> NewFriend => newFriend;

    /// <summary>Friend invitations that have arrived.</summary>
    public IObservable<Invite> NewGettingInvites => newGettingInvites;

    /// <summary>Sent friend invitations that were refused.</summary>
    public IObservable<Invite> NewRejectInvites => newRejectInvites;

    public IObservable<PartyInvite> NewPartyInvites => newPartyInvites;

    /// <summary>Received party invitations that have disappeared.</summary>
    public IObservable<PartyInvite> RemovedParty => removedParty;

    public Meta.Player[]? Friends
    {
        get => friends;
        private set
        {
            (var old, friends) = (friends, value);
            Announce(old, value, friend => friend.UserName, newFriend);
            NotifyAndStore(nameof(Friends));
        }
    }

    public Invite[]? SendInvites
    {
        get => sendInvites;
        private set
        {
            (var old, sendInvites) = (sendInvites, value);
            if (old != null && value != null) CheckRejections([.. old.Except(value).Where(invite => !invite.IsCanceled)]);
            NotifyAndStore(nameof(SendInvites));
        }
    }

    public Invite[]? GetInvites
    {
        get => getInvites;
        private set
        {
            (var old, getInvites) = (getInvites, value);
            Announce(old, value, invite => invite.Id, newGettingInvites);
            NotifyAndStore(nameof(GetInvites));
        }
    }

    public PartyInvite[]? GetPartyInvites
    {
        get;
        private set
        {
            (var old, field) = (field ?? [], value);
            foreach (var invite in (value ?? []).Except(old)) newPartyInvites.OnNext(invite);
            foreach (var invite in old.Except(value ?? [])) removedParty.OnNext(invite);
            OnPropertyChanged(nameof(GetPartyInvites));
        }
    }

    public PartyInvite[]? SendPartyInvites
    {
        get;
        private set
        {
            field = value;
            OnPropertyChanged(nameof(SendPartyInvites));
        }
    }

    /// <summary>Restores the lists that are kept on the device, without any notification.</summary>
    public void Initialize()
    {
        if (PrefsStorage.Instance.FriendStatus is { } kept)
        {
            friends = kept.Friends;
            sendInvites = kept.SendInvites;
            getInvites = kept.GetInvites;
        }
    }

    /// <summary>Forgets the friend lists without any notification, for a change of account.</summary>
    public void ClearStatus()
    {
        PrefsStorage.Instance.FriendStatus = null;
        friends = null;
        sendInvites = null;
        getInvites = null;
    }

    public void UpdateValue(GetFriends? reply) =>
        Friends = [.. (reply?.Friends ?? []).OrderBy(friend => friend.IsOnline).ThenBy(friend => friend.UserName)];

    public void UpdateValue(Invites? reply)
    {
        SendInvites = Array.FindAll(reply?.SendInvites ?? [], invite => !invite.IsCanceled);
        GetInvites = Array.FindAll(reply?.GetInvites ?? [], invite => !invite.IsCanceled);
    }

    public void UpdateValue(PartyInvites? reply)
    {
        SendPartyInvites = Array.FindAll(reply?.SendInvites ?? [], invite => !invite.IsCanceled);
        GetPartyInvites = Array.FindAll(reply?.GetInvites ?? [], invite => !invite.IsCanceled);
    }

    public void UpdateValue(DeletedFriend? reply)
    {
        if (reply?.FriendRemoved is { } removed && Friends != null)
            Friends = Array.FindAll(Friends, friend => friend.PlayerId != removed.PlayerId);
    }

    /// <summary>Drops an invitation that the player has withdrawn.</summary>
    public void UpdateDeleteInvate(InviteStatus? reply)
    {
        if (reply?.Invite is not { } withdrawn || SendInvites == null) return;
        // Marked here and not by the row, whose copy a poll may have replaced while the confirmation was open.
        Array.Find(SendInvites, invite => invite.Id == withdrawn.Id)?.Canceled();
        SendInvites = Array.FindAll(SendInvites, invite => invite.Id != withdrawn.Id);
    }

    public void UpdateDeclineInvate(Invite? declined)
    {
        if (declined != null && GetInvites != null) GetInvites = Array.FindAll(GetInvites, invite => invite.Id != declined.Id);
    }

    /// <summary>Appends the sender to the friends, unless a poll was faster. The next poll removes the invitation.</summary>
    public void UpdateConfirmInvate(Invite? accepted)
    {
        if (accepted?.Sender is { } sender && Friends != null && !IsFriend(sender)) Friends = [.. Friends, sender];
    }

    public void UpdateUnconfirmPartyInvate(SimplePartyInvate? refused)
    {
        if (refused != null && GetPartyInvites?.Any(invite => invite.Id == refused.Id) == true)
            GetPartyInvites = Array.FindAll(GetPartyInvites, invite => invite.Id != refused.Id);
    }

    static void Announce<T>(T[]? old, T[]? current, Func<T, string?> key, Subject<T> stream)
    {
        if (old == null || current == null || old.Length == current.Length) return;
        foreach (var added in current.ExceptBy(old.Select(key), key)) stream.OnNext(added);
    }

    /// <summary>An invitation also vanishes when it is accepted. Only the next list of friends tells which it was.</summary>
    void CheckRejections(Invite[] vanished)
    {
        if (vanished.Length == 0) return;
        this.OnPropertyChanges(data => data.Friends, _ => vanished)
            .Take(1)
            .SelectMany(invites => invites)
            .Where(invite => !IsFriend(invite.Recipient))
            .Listen(newRejectInvites.OnNext);
    }

    bool IsFriend(Meta.Player? player) => Friends?.Any(friend => friend.PlayerId == player?.PlayerId) == true;

    void NotifyAndStore(string property)
    {
        OnPropertyChanged(property);
        PrefsStorage.Instance.FriendStatus = new() { Friends = friends, SendInvites = sendInvites, GetInvites = getInvites };
    }
}
