/*
 * Updates the HUD from world snapshots, entering at RenderDynamicWorld. It first compares the
 * local player with previousPlayer and redraws the parts that differ, then handles the countdown,
 * and then shows either death match or safe zone figures. previousPlayer is replaced last, because
 * RenderInventory still needs the old guns to see which one was laid down. That finding feeds
 * laidDownGunId and laidDownPause, which CanTake reads.
 */
using Game.Actors;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Ui;

namespace Game.Battle.Hud;

// What the HUD takes from each world snapshot. A view is redrawn only when its value differs from the previous snapshot's.
public sealed partial class HiveUiBehaviour
{
    const int CriticalHealthCount = 500;
    const int FirstTipDelaySeconds = 5;

    /// <summary>How long a gun that was exchanged cannot be taken up again. A double click would undo the exchange.</summary>
    const float LaidDownSeconds = 0.5f;

    /// <summary>
    /// The player as of the last snapshot with a change; null before the first one.
    /// </summary>
    Player? previousPlayer;
    RenderPlayer? mvpRenderPlayer;
    Action<bool>? onDeathState;
    /// <summary>
    /// isPlayHeartBeat means that the heartbeat has sounded for the present spell of low health.
    /// </summary>
    bool isGameStarted, isPlayHeartBeat;
    int laidDownGunId;
    Countdown laidDownPause;

    public void RenderDynamicWorld(DynamicWorld world)
    {
        if (LocalRenderPlayer is not { Player: { } player } avatar) return;
        // Runs during the countdown too, so the bars and inventory are filled before the match
        // starts.
        var hasChanged = RenderPlayerChanges(avatar, player);
        if (!isGameStarted)
        {
            MatchOnboardingLayout.Render(world.SimplePlayers, world.Timeline.StartsAfter, MapManager.ChunksGenerationTime);
            // The onboarding view gets the final value first; StartGame then hides it and sets the
            // flag that ends this branch.
            if (world.Timeline.StartsAfter <= 0) StartGame();
        }
        if (HiveMemory.IsDeathMatch)
        {
            PlayersStatisticsLayout.UpdateDeathMatchView(world.PlayersStatistics, world.Timeline.Slice);
            // The delegate is created once and kept, which spares an allocation per snapshot.
            // Death hides the controls, and a return to life shows them.
            DeathMatchResultLayout.Render(player, world, onDeathState ??= isDead => SetControlsActive(!isDead));
            if (world.PlayersStatistics is { } statistics) RenderKillCounts(statistics);
        }
        else
        {
            PlayersStatisticsLayout.UpdateSimpleView(world.AlivePlayersCount, world.KilledPlayersCount);
            ZoneBehaviour.UpdateTimer(world.Timeline.Slice);
        }
        // A host's record is the server's live object, which would always equal itself.
        if (hasChanged) previousPlayer = HiveMemory.IsHost ? player.Copy() : player;
    }

    /// <returns>Whether anything that the HUD compares has changed.</returns>
    bool RenderPlayerChanges(RenderPlayer avatar, Player player)
    {
        // All comparisons are made before any drawing and kept in variables, so a change in health
        // cannot skip the check of the others.
        var health = player.IsActorHealthChanged(previousPlayer);
        var armor = player.IsActorArmorChanged(previousPlayer);
        var inventory = player.IsActorInventoryChanged(previousPlayer) || player.IsActorActiveWeaponChanged(previousPlayer);
        var resources = player.IsActorResourcesChanged(previousPlayer);
        if (health) RenderHealth(player.Health);
        if (armor) BarsLayout.ChangeArmorBar(player.Armor);
        if (inventory) RenderInventory(avatar, player);
        if (resources) CraftingLayout.UpdateResources(player);
        return health || armor || inventory || resources;
    }

    void RenderHealth(short health)
    {
        BarsLayout.ChangeHealthBar(health);
        // Exactly 500 neither sounds nor rearms, which avoids repeats at the border: 600 to 480
        // plays the sound, 480 to 500 and back to 480 is silent, and 501 rearms it.
        if (health > CriticalHealthCount) isPlayHeartBeat = false;
        if (health >= CriticalHealthCount || isPlayHeartBeat) return;
        isPlayHeartBeat = true;
        HiveAudio.Play(Sound.Heartbeat);
    }

    void RenderInventory(RenderPlayer avatar, Player player)
    {
        var isOutOfAmmo = player.HasActiveWeaponWithoutBullets();
        avatar.SetActiveNoAmmoIndicator(isOutOfAmmo);
        avatar.HasBullets = !isOutOfAmmo;
        InventoryLayout.UpdateLayout(player);
        SetInteractableWeaponButtons(!IsBlockedBySuperAbility, player);
        // Finds a gun that the previous record held and the present one lacks. The first snapshot
        // has no previous record and so starts no pause.
        if (previousPlayer?.DollGuns().Find(gun => player.GetItem(gun.Item.Id) == null) is { } laidDown)
        {
            laidDownGunId = laidDown.Item.Id;
            laidDownPause.Start(LaidDownSeconds);
        }
    }

    void StartGame()
    {
        MatchOnboardingLayout.Object.Active = false;
        var map = MatchOnboardingLayout.MapLayout;
        // The player's map takes over the picture and labels of the onboarding map, so that one
        // must have been rendered already.
        PlayerMapLayout.Construct(map.GetMapSprite(), map.GeTextLayout());
        GameTipLayout.Show(GameTipType.SearchWeapon, FirstTipDelaySeconds);
        isGameStarted = true;
    }

    /// <summary>Shows each player's kills over the avatar, and the MVP icon over the first one with the most.</summary>
    void RenderKillCounts(List<PlayerStatistics> statistics)
    {
        PlayerStatistics? mvp = null;
        foreach (var entry in statistics)
        {
            RenderWorld.GetRenderPlayer(entry.Identity)?.UpdatePlayerStatistics(entry.KillsCount);
            // Strictly greater, so a tie keeps the earlier entry: kills of 2, 3 and 3 choose the
            // second. With no kills at all, mvp stays null and the icons are left alone.
            if (entry.KillsCount > (mvp?.KillsCount ?? 0)) mvp = entry;
        }
        if (mvp == null) return;
        var avatar = RenderWorld.GetRenderPlayer(mvp.Identity, ignoreKill: true);
        // The old avatar may have been destroyed since the last snapshot, so its existence is
        // checked before its icon is removed.
        if (mvpRenderPlayer.Exists() && mvpRenderPlayer != avatar) mvpRenderPlayer.SetActiveMvpIcon(false);
        avatar?.SetActiveMvpIcon(true);
        // Becomes null when the MVP has no avatar, and then no icon is remembered.
        mvpRenderPlayer = avatar;
    }
}
