namespace Game.Social;

/// <summary>One toast. Exactly one of its subjects is set.</summary>
public sealed class FriendNewData
{
    public Meta.Player? Friend { get; init; }
    public Invite? GetInvate { get; init; }
    public Invite? RejectInvate { get; init; }

    /// <summary>Whether a view has shown it already.</summary>
    internal bool IsAnnounced { get; set; }
}

/// <summary>Announces new friends, friend requests and refusals with toasts. Those that find no room wait for their turn.</summary>
public sealed class FrendsNewsShowerBehaviour : Component
{
    public const int MaxVisibleItems = 3;

    /// <summary>Seconds that each kind of toast can be seen. A request needs time for an answer.</summary>
    public const float DelayVisibleFriend = 4, DelayVisibleInvite = 8, DelayVisibleRejectInvite = 4;

    readonly List<FriendNewData> visibleNews = [];
    readonly Queue<FriendNewData> nextNews = [];
    readonly List<FriendNewsViewBehaviour> views = [];

    public required Func<FriendNewsViewBehaviour> NewsItemTemplate { get; init; }

    // Not at the start: the first poll may be answered before that.
    protected override void Created()
    {
        var data = FriendsMonitorBehaviour.FriendsData;
        data.NewFriend.Listen(this, friend => Offer(new() { Friend = friend }));
        data.NewGettingInvites.Listen(this, invite => Offer(new() { GetInvate = invite }));
        data.NewRejectInvites.Listen(this, invite => Offer(new() { RejectInvate = invite }));
    }

    void Offer(FriendNewData news)
    {
        if (visibleNews.Count >= MaxVisibleItems) nextNews.Enqueue(news);
        else Show(news).Forget();
    }

    async Task Show(FriendNewData news)
    {
        visibleNews.Add(news);
        Refresh();
        var secondsLeft = news switch
        {
            { Friend: not null } => DelayVisibleFriend,
            { GetInvate: not null } => DelayVisibleInvite,
            _ => DelayVisibleRejectInvite,
        };
        while (secondsLeft > 0 && visibleNews.Contains(news))
        {
            await Wait.NextFrame();
            if (IsInSight(news)) secondsLeft -= Clock.Delta;
        }
        Clear(news);
    }

    /// <summary>False while a popup covers the toast.</summary>
    bool IsInSight(FriendNewData news) => visibleNews.IndexOf(news) is >= 0 and var index && views[index].View.IsReachable;

    void Clear(FriendNewData news)
    {
        if (!visibleNews.Remove(news)) return;
        if (nextNews.TryDequeue(out var next)) Show(next).Forget();
        else Refresh();
    }

    void Refresh()
    {
        while (views.Count < visibleNews.Count)
        {
            var view = NewsItemTemplate();
            view.Answered.Listen(this, Clear);
            Object.Children.Add(view.Object);
            views.Add(view);
        }
        foreach (var (index, view) in views.Index())
        {
            view.Object.Active = index < visibleNews.Count;
            if (view.Object.Active) view.SetValue(visibleNews[index]);
        }
    }
}
