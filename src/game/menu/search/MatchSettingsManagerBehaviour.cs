using System.Reactive.Linq;
using System.Reactive.Subjects;
using Game.Backend;
using Game.Battle.Core;
using ModeSettings = System.Collections.Generic.IReadOnlyDictionary<Game.Battle.Core.MatchMode, Game.Backend.MatchSettingsDef?>;

namespace Game.Menu;

/// <summary>Fetches the queue settings of a mode, and can keep those of all modes fresh.</summary>
public sealed class MatchSettingsManagerBehaviour : Component
{
    /// <summary>Seconds between two refreshes.</summary>
    public const int LoopDelay = 180;

    static readonly MatchMode[] modes = Enum.GetValues<MatchMode>();
    static Subject<ModeSettings> refreshed = new();

    readonly Dictionary<MatchMode, MatchSettingsDef?> matchSettingsDefs = [];
    IDisposable? refreshTimer;

    static MatchSettingsManagerBehaviour() => GameLoop.ResetParts += () =>
    {
        Instance = null;
        refreshed = new();
    };

    public static MatchSettingsManagerBehaviour? Instance { get; private set; }

    /// <summary>The settings of all modes, after each complete refresh.</summary>
    public static IObservable<ModeSettings> SettingsObservable => refreshed;

    public static IObservable<MatchSettingsDef?> GetSettings(MatchMode mode) =>
        Executor.Execute<MatchSettingsDef>(new GetMatchSettings(mode));

    /// <summary>The settings of all modes: at once when they are known, otherwise after the next complete refresh.</summary>
    public IObservable<ModeSettings> GetSettings() =>
        matchSettingsDefs.Count == modes.Length ? Observable.Return(matchSettingsDefs) : SettingsObservable;

    /// <summary>Refreshes now, and then every <see cref="LoopDelay"/> seconds for as long as the component is shown.</summary>
    public void UpdateSettings()
    {
        refreshTimer?.Dispose();
        Refresh().Forget();
    }

    protected override void Created() => Instance = this;

    protected override void Disabled() => refreshTimer?.Dispose();

    async Task Refresh()
    {
        try
        {
            await Task.WhenAll(modes.Select(async mode => matchSettingsDefs[mode] = await GetSettings(mode)));
            refreshed.OnNext(matchSettingsDefs);
        }
        catch (HttpException e) { Serilog.Log.Warning(Logger.Events.Exception, e); }
        finally
        {
            refreshTimer?.Dispose();
            if (IsRunning) refreshTimer = Timers.After(TimeSpan.FromSeconds(LoopDelay), UpdateSettings);
        }
    }
}
