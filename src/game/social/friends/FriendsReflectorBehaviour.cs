using Game.Ui;

namespace Game.Social;

/// <summary>The base of views that bind to the <see cref="FriendsData"/>.</summary>
public abstract class FriendsReflectorBehaviour : BaseDataReflectorBehaviour<FriendsData>
{
    public override FriendsData Player => FriendsMonitorBehaviour.FriendsData;
}

/// <summary>Highlights the friends button while an invitation waits for an answer.</summary>
public sealed class FriendRequestCounterBehaviour(MenuButton button) : FriendsReflectorBehaviour
{
    protected override void Started() => Init(data => data.GetInvites, data => data.GetInvites?.Length > 0, button.SetHighlighted);
}
