/*
 * Builds a tab's rows from two requests in sequence: the player's position, then the top. A failed
 * position request doesn't fail the tab, because it becomes null and OwnRow then uses the stored
 * player. When a tab does fail, OnFailed moves to the other edition, and hasFallenBack limits that
 * to one try for each enabling.
 */
using System.Reactive.Linq;
using Game.Backend;
using static Game.Progression.OlympiadRequests;

namespace Game.Progression;

/// <summary>Loads an edition's board: its top, and the player's own row below it while the edition runs.</summary>
public sealed class OlympiadBoardFilterBehaviour : BoardFilterBehaviour<OlympiadType, OlympiadPlayer>
{
    bool hasFallenBack;

    /// <summary>
    /// With three top rows and an unlisted own row, the current edition gives five entries: places
    /// 1 to 3, a null for the gap, and own with the position that OwnRow gave it. The previous
    /// edition gives just the three.
    /// </summary>
    internal static OlympiadPlayer?[] Compose(OlympiadPlayer[] top, OlympiadPlayer own)
    {
        var listed = Array.Find(top, row => row.Id == own.Id);
        // A row that stands in for a failed request knows no points.
        if (own.Position != int.MaxValue) listed?.ResetPoints(own.Points);
        // Sorting has to follow the update of the listed row's points, or its place would rest on
        // the old ones. Rows with equal points keep the reply's order.
        OlympiadPlayer[] rows = [.. top.OrderByDescending(row => row.Points)];
        foreach (var (index, row) in rows.Index())
        {
            row.Position = index + 1;
            row.OlympiadType = own.OlympiadType;
        }
        if (listed != null || own.OlympiadType == OlympiadType.Previous) return rows;
        return [.. rows, null, own];
    }

    protected override void Enabled()
    {
        hasFallenBack = false;
        base.Enabled();
    }

    protected override void ReportView(OlympiadType filter) =>
        AnalyticsWrapper.Event(Analytics.Views.OlympiadScreen, ("type", $"{filter}"));

    protected override IObservable<OlympiadPlayer?[]> Load(OlympiadType filter)
    {
        var isCurrent = filter == OlympiadType.Current;
        return Executor.Execute<PlayerPositionDef>(new GetPositionRequest(isCurrent))
            .Catch(Observable.Return<PlayerPositionDef?>(null))
            .SelectMany(_ => Executor.Execute<TopPlayersWrapper>(new GetPlayersRequest(isCurrent)),
                (position, top) => Compose(top?.OlympiadPlayers ?? [], OwnRow(position, filter)));
    }

    /// <summary>Switches to another edition, but only once for each opening: two failing tabs must not switch without end.</summary>
    protected override void OnFailed(OlympiadType filter)
    {
        if (hasFallenBack) return;
        hasFallenBack = true;
        var fallback = filter == OlympiadType.Previous ? OlympiadType.Current : OlympiadType.Previous;
        var tab = Toggles.First(toggle => toggle.FilterType == fallback).FiterTogle;
        // When the other tab is inactive, the tabs stay as they are, but the one try is used up.
        if (!tab.Active) return;
        foreach (var other in Toggles.Where(toggle => toggle.FilterType != fallback))
        {
            other.FiterTogle.Active = false;
            other.TitleText.Text = GetString("Starts soon");
        }
        tab.IsOn = true;
    }

    static OlympiadPlayer OwnRow(PlayerPositionDef? reply, OlympiadType type)
    {
        var row = reply?.OlympiadPlayer ?? MetaManager.Instance.MetaPlayer.AsOlympiadPlayer();
        // Compose reads this value as "points unknown", and the board's row shows it as "100+".
        row.Position = reply?.OlympiadPlayer == null ? int.MaxValue : reply.Position;
        row.OlympiadType = type;
        return row;
    }
}
