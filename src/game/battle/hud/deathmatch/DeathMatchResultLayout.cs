using Game.Battle.Core;
using Game.Battle.Server;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The screen that a player of a death match sees while he is dead: the scoreboard, his killer, and when he is back.</summary>
public sealed class DeathMatchResultLayout : ViewBehaviour
{
    const float FadeInSeconds = 1, FadeOutSeconds = 0.5f;

    State state;
    Tween? fade;

    /// <summary>The match's remaining seconds when the restore countdown started; null until it has.</summary>
    int? syncRestoreTime;

    enum State { Off, Showing, Closing, Finished }

    public required PlayerInfoResultLayout PlayerInfoResultLayout { get; init; }
    public required TeamScore Score { get; init; }
    public required SimpleText RestoreTimerText { get; init; }
    public required DeathMatchResultColumn RedTeamColumn { get; init; }
    public required DeathMatchResultColumn BlueTeamColumn { get; init; }

    public void Prepare() => LayOutUnseen().Forget();

    /// <param name="onDeathState">Called with true when the screen opens, and with false when it has closed.</param>
    public void Render(Actors.Player player, DynamicWorld dynamicWorld, Action<bool> onDeathState)
    {
        if (state == State.Off && player.IsDead()) Open(dynamicWorld, onDeathState);
        else if (state == State.Showing && !player.IsDead()) Close(onDeathState);
    }

    /// <summary>A null killer hides the card.</summary>
    public void RenderKiller(HiveActor? killer, int weaponDefIndex)
    {
        if (killer == null) PlayerInfoResultLayout.SetActive(false);
        else PlayerInfoResultLayout.InitializeSimpleKillerPlayer(killer, weaponDefIndex);
    }

    public void SetTeamsKillsCount(int red, int blue) => Score.SetKills(red, blue);

    public void SetTimerText(string text) => Score.TimerText.Text = text;

    /// <param name="seconds">The seconds left in the match, by which the countdown runs.</param>
    public void SetRestoreText(int seconds)
    {
        if (!IsRunning) return;
        syncRestoreTime ??= seconds;
        var left = seconds - syncRestoreTime.Value + HiveConfig.RestorePlayerTime;
        if (left >= 0 && RestoreTimerText.Set(left)) Style.Pop(RestoreTimerText);
    }

    /// <summary>Hides the screen for the rest of the match.</summary>
    public void Deactivate()
    {
        state = State.Finished;
        fade?.Kill();
        View.Active = false;
    }

    protected override void Disabled() => syncRestoreTime = null;

    void Open(DynamicWorld world, Action<bool> onDeathState)
    {
        EndLayOutUnseen();
        UpdateResult(world);
        RestoreTimerText.Set(HiveConfig.RestorePlayerTime);
        fade = View.FadeIn(FadeInSeconds);
        state = State.Showing;
        onDeathState(true);
    }

    void Close(Action<bool> onDeathState)
    {
        state = State.Closing;
        fade?.Kill();
        fade = View.FadeTo(0, FadeOutSeconds).Then(() =>
        {
            View.Active = false;
            PlayerInfoResultLayout.SetActive(false);
            state = State.Off;
            onDeathState(false);
        });
    }

    void UpdateResult(DynamicWorld world)
    {
        var hive = HiveMemory.Hive;
        foreach (var entry in world.PlayersStatistics ?? [])
        {
            if (hive.GetPlayer(entry.Identity) is not { } actor) continue;
            var column = hive.IsRedTeamPlayer(actor) ? RedTeamColumn : BlueTeamColumn;
            column.Render(actor.DisplayName, entry.KillsCount, entry.DeathsCount, isLocal: actor.Identity == HiveMemory.LocalIdentity);
        }
    }
}
