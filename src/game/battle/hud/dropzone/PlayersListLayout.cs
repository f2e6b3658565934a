/*
 * Adds a row for each player who joins and keeps the "joined/total" count. Initialize should run
 * before the first RenderNewPlayer, because the total decides the row size and appears in the
 * count.
 */
using Game.Battle.Core;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The list of the players who have joined the match, the newest on top.</summary>
public sealed class PlayersListLayout : ViewBehaviour
{
    /// <summary>
    /// Ten large rows of 72 need 720, which is the height inside the list: 818 - 14 - 72 - 2 * 6.
    /// </summary>
    const int MostLargeItems = 10;

    readonly HashSet<byte> listed = [];
    int totalPlayersCount;

    public required Template<Element> PlayerListItemTemplate { get; init; }

    /// <summary>Larger rows, for a list that has room for them.</summary>
    public required Template<Element> LargeItemTemplate { get; init; }

    public required Label HeaderText { get; init; }
    public required Label PlayersCountText { get; init; }
    public required Element Container { get; init; }
    public required Element EmptyText { get; init; }

    public void Initialize(int total, string header, Color color)
    {
        HeaderText.Text = header;
        HeaderText.Color = color;
        totalPlayersCount = total;
    }

    public void RenderNewPlayer(HiveActor actor, Color color)
    {
        // Add returns false for an identity already listed, so repeated calls for one player
        // neither add a row nor raise the count.
        if (!listed.Add(actor.Identity)) return;
        var item = (totalPlayersCount <= MostLargeItems ? LargeItemTemplate : PlayerListItemTemplate).Clone(Container);
        item.ToFirst();
        EmptyText.Active = false;
        item.Get<PlayerListItem>()!.Render(actor, color);
        PlayersCountText.Text = $"{listed.Count}/{totalPlayersCount}";
    }
}
