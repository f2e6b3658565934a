using System.Reactive.Disposables;
using Game.Backend;
using Game.Menu;

namespace Game.Social;

/// <summary>Polls the backend for friends and invitations while the menu is idle.</summary>
public sealed class FriendsMonitorBehaviour : Component
{
    /// <summary>The pause between a poll's end and its next request.</summary>
    public static readonly TimeSpan LoopFriendTime = TimeSpan.FromSeconds(2), LoopInvitesTime = TimeSpan.FromSeconds(2),
        LoopPartyInviteTime = TimeSpan.FromSeconds(2);

    readonly SerialDisposable loopFriends = new(), loopInvites = new(), loopParties = new();
    bool isStarted;

    static FriendsMonitorBehaviour() => GameLoop.ResetParts += () =>
    {
        Instance = null;
        FriendsData = new();
    };

    public static FriendsMonitorBehaviour? Instance { get; private set; }

    /// <summary>The one store, which outlives the menu.</summary>
    public static FriendsData FriendsData { get; private set; } = new();

    public required WaitingForFriendBehaviour PartyWaiterBehaviour { get; init; }

    /// <summary>Sends all three polls at once. Does nothing while they run already.</summary>
    public void StartLoop()
    {
        if (isStarted || !IsRunning) return;
        isStarted = true;
        Poll<GetFriends>(loopFriends, new GetFriendsRequest(), LoopFriendTime, FriendsData.UpdateValue);
        Poll<Invites>(loopInvites, new GetFriendsInvitesRequest(), LoopInvitesTime, FriendsData.UpdateValue);
        Poll<PartyInvites>(loopParties, new GetPartyInvitesRequest(), LoopPartyInviteTime, FriendsData.UpdateValue);
    }

    /// <summary>A reply that is still on its way is dropped.</summary>
    public void StopLoop()
    {
        loopFriends.Disposable = loopInvites.Disposable = loopParties.Disposable = null;
        isStarted = false;
    }

    /// <summary>Waits for an invited friend, and hands the party's match to the search, which restarts the polls when it ends.</summary>
    public void WaitingForGroup(SimplePartyInvate invite, Meta.Player friend)
    {
        StopLoop();
        PartyWaiterBehaviour.WaitForParty(invite, friend).Listen(this, party =>
        {
            if (party?.MatchId is { } matchId) SearchMatchBehaviour.Instance?.SearchCoopMatch(matchId);
            else StartLoop();
        });
    }

    protected override void Created()
    {
        Instance = this;
        FriendsData.Initialize();
    }

    protected override void Enabled() => StartLoop();

    protected override void Disabled() => StopLoop();

    /// <param name="step">Holds the request on its way, or the pause after it.</param>
    static void Poll<T>(SerialDisposable step, BaseHttpRequest request, TimeSpan pause, Action<T?> apply)
    {
        void PollLater() => step.Disposable = Timers.After(pause, () => Poll(step, request, pause, apply));

        // In place before the subscription, because a reply may come within that call.
        var reply = new SingleAssignmentDisposable();
        step.Disposable = reply;
        reply.Disposable = Executor.Execute<T>(request).Subscribe(apply, _ => PollLater(), PollLater);
    }
}
