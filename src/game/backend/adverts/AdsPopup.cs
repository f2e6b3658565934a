using System.Reactive.Linq;
using Game.Menu;
using Game.Shell;
using Game.Ui;

namespace Game.Backend;

/// <summary>
/// The flow behind the menu's watch-an-advert buttons. It pauses a running match search, since the two cannot run together.
/// </summary>
public static class AdsPopup
{
    static AdsPopup() => GameLoop.ResetParts += () => MatchSearch = null;

    /// <summary>The menu's search for a match; none outside the menu.</summary>
    public static IMatchSearch? MatchSearch { get; set; }

    /// <summary>True when the player has earned the reward.</summary>
    public static async Task<bool> WatchAds(AdUnitType unit)
    {
        if (!await MakeSureIsPauseMatchSearch()) return false;
        var isWatched = false;
        async Task Watch() => isWatched = await WatchVideo(unit);
        await (MatchSearch?.PauseSearchForCallback(Watch) ?? Watch());
        return isWatched;
    }

    /// <summary>True when no search runs, or when the player lets it stop for the advert.</summary>
    public static async Task<bool> MakeSureIsPauseMatchSearch()
    {
        if (MatchSearch is not { IsRunning: true }) return true;
        var (sure, no) = (GetString("Sure").ToUpper(), GetString("No thanks").ToUpper());
        return await new MakeSurePopupObservable(SceneType.Menu, popup =>
        {
            popup.TitleText = GetString("Are you sure?").ToUpper();
            popup.BodyText = GetString("Game search will stop, but will resume after watching").ToUpper();
            popup.DescriptionText = "";
            popup.OutSideTapClose = false;
            popup.InitButtons(sure, no);
            popup.CancelButton = no;
        }, sure).DefaultIfEmpty();
    }

    /// <summary>Shows the advert under the busy overlay, or says that there is none. A running search goes on.</summary>
    public static async Task<bool> WatchVideo(AdUnitType unit)
    {
        SharedUiPresenterBehaviour.ShowProcess(SceneType.Menu, withTimer: false);
        try
        {
            await AdsWrapper.Instance.VideoAsync(unit);
            return true;
        }
        catch (Exception e)
        {
            await ShowNoAds(e);
            return false;
        }
        finally
        {
            SharedUiPresenterBehaviour.HideProcess(SceneType.Menu);
        }
    }

    static async Task ShowNoAds(Exception cause)
    {
        try { await AdsWrapper.Instance.RenderError(cause); }
        catch (Exception e) { Serilog.Log.Error(Logger.Events.Exception, e); }
    }
}
