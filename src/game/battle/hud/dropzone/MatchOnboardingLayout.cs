using System.Numerics;
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>
/// The screen before a match, on which every player picks where to land. In a death match there is no choice: it shows the two teams,
/// their bases and the zone.
/// </summary>
public sealed class MatchOnboardingLayout : ViewBehaviour
{
    readonly HashSet<byte> loadedPlayers = [];
    bool isInitialized, isPositionResent;

    public required Label HeaderText { get; init; }
    public required MapLayout MapLayout { get; init; }
    public required PlayersListLayout LeftPlayerListLayout { get; init; }

    /// <summary>The blue team of a death match.</summary>
    public required PlayersListLayout RightPlayerListLayout { get; init; }

    /// <summary>Explains the pointers, where a death match has its second list.</summary>
    public required DropLegend Legend { get; init; }

    public required PositionSelectTimerLayout PositionSelectTimerLayout { get; init; }
    public required GameStartTimerLayout GameStartTimerLayout { get; init; }
    public required Color SelfColor { get; init; }
    public required Color AllyColor { get; init; }
    public required Color EnemyColor { get; init; }

    /// <summary>The positions that the local player picks, as (x, z) in map units.</summary>
    public IObservable<Vector2> PositionListener => MapLayout.PositionListener;

    /// <summary>Shows the screen with the local player's pointer at his spawn point, in map units. Later calls do nothing.</summary>
    public void Initialize(float x, float y)
    {
        if (isInitialized) return;
        isInitialized = true;
        RenderHeader();
        var playersCount = HiveMemory.Hive.Players!.Count;
        RightPlayerListLayout.View.Active = HiveMemory.IsDeathMatch;
        Legend.Active = !HiveMemory.IsDeathMatch;
        if (HiveMemory.IsDeathMatch)
        {
            LeftPlayerListLayout.Initialize(playersCount / 2, GetString("TEAM RED"), AssetsStorage.RedTeamColor);
            RightPlayerListLayout.Initialize(playersCount / 2, GetString("TEAM BLUE"), AssetsStorage.BlueTeamColor);
            MapLayout.InitializeDeathMatch();
        }
        else
        {
            LeftPlayerListLayout.Initialize(playersCount, GetString("READY PLAYERS"), Style.Text);
            MapLayout.Initialize(x, y);
            Legend.Show(HiveMemory.Hive.IsGameWithAllies(), !HiveMemory.Hive.IsArenaMode(), MapLayout.TextLayout.HasRichPlaces);
        }
        View.Active = true;
        AnalyticsWrapper.Event(Analytics.Views.PositionSelect, null, AnalyticsWrapper.Default);
    }

    /// <param name="startsAfter">Milliseconds until the match starts.</param>
    /// <param name="chunksGenerationTime">The last milliseconds before the start, in which the choice is closed and the map loads.</param>
    public void Render(List<SimplePlayer>? simplePlayers, long startsAfter, long chunksGenerationTime)
    {
        if (simplePlayers != null) RenderPlayers(simplePlayers);
        RenderTimer(startsAfter, chunksGenerationTime);
    }

    protected override void Enabled() => HiveAudio.Play(Sound.Landing);

    protected override void Disabled() => HiveAudio.Stop(Sound.Landing);

    void RenderHeader()
    {
        HeaderText.Text = GetString(HiveMemory.IsDeathMatch ? "TEAM BATTLE" : "SELECT DROP ZONE");
        if (HiveConfig.DebugPlayerEnabled) HeaderText.Text += $" (real players: {HiveMemory.Hive.GetRealPlayerCount()})";
    }

    void RenderPlayers(List<SimplePlayer> simplePlayers)
    {
        foreach (var player in simplePlayers)
        {
            if (loadedPlayers.Add(player.Identity)) InitializeNewPlayer(player);
            if (player.Identity != HiveMemory.LocalIdentity) MapLayout.UpdatePlayerPosition(player);
        }
    }

    void InitializeNewPlayer(SimplePlayer player)
    {
        var hive = HiveMemory.Hive;
        if (hive.GetPlayer(player.Identity) is not { } actor) return;
        var isLocal = actor.Identity == HiveMemory.LocalIdentity;
        var isAlly = hive.GetAllies(HiveMemory.LocalIdentity)?.Contains(actor) == true;
        var isBlue = HiveMemory.IsDeathMatch && !hive.IsRedTeamPlayer(actor);
        var list = isBlue ? RightPlayerListLayout : LeftPlayerListLayout;
        list.RenderNewPlayer(actor, isLocal ? SelfColor : isAlly ? AllyColor : EnemyColor);
        if (!HiveMemory.IsDeathMatch && !isLocal)
            MapLayout.RenderNewPlayer(actor.Identity, player.Position.ToVector2(), isAlly, isEnemy: !isAlly);
    }

    void RenderTimer(long startsAfter, long chunksGenerationTime)
    {
        if (startsAfter > chunksGenerationTime)
        {
            PositionSelectTimerLayout.UpdateTime(TimeSpan.FromMilliseconds(startsAfter - chunksGenerationTime));
            return;
        }
        GameStartTimerLayout.UpdateTime((int)(startsAfter / 1000));
        PositionSelectTimerLayout.View.Active = false;
        if (isPositionResent) return;
        isPositionResent = true;
        MapLayout.SendLastPosition();
    }
}
