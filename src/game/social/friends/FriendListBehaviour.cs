using Game.Ui;

namespace Game.Social;

/// <summary>The list of the friends screen: the friends, then the sent and the received invitations.</summary>
public sealed class FriendListBehaviour : BaseScrollContentBehaviour<FriendCellData, FriendCellBehaviour>
{
    public required Label NoFriendsText { get; init; }

    static FriendsData Data => FriendsMonitorBehaviour.FriendsData;

    protected override void Started() => NoFriendsText.Text = GetString("You haven't got friends yet").ToUpper();

    protected override void Enabled()
    {
        Data.PropertyChanged += OnDataChanged;
        Rebuild();
    }

    protected override void Disabled() => Data.PropertyChanged -= OnDataChanged;

    void OnDataChanged(object sender, string property)
    {
        if (property is nameof(Data.Friends) or nameof(Data.SendInvites) or nameof(Data.GetInvites)) Rebuild();
    }

    void Rebuild()
    {
        NoFriendsText.Active = Data is { Friends: [], SendInvites: [], GetInvites: [] };
        Items =
        [
            .. (Data.Friends ?? []).Select(friend => new FriendCellData { Friend = friend }),
            .. (Data.SendInvites ?? []).Select(invite => new FriendCellData { SendInvate = invite }),
            .. (Data.GetInvites ?? []).Select(invite => new FriendCellData { GetInvate = invite }),
        ];
    }
}
