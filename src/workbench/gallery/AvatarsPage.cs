/*
 * Stands sample players on the battle ground, gives them different states once, and replays shots
 * and effects every three seconds. Open calls AddField first, as it sets up the definitions and
 * the render world that the avatars need, then AddAvatars, Pose and Act. An avatar is known by its
 * place in the list: 0 is the local player, 2 the one shot at. The world field holds the
 * server-side players and items behind them.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>Real avatars without rules, each in another state, through the battle's camera.</summary>
public sealed class AvatarsPage : BattleGroundPage
{
    const float RepeatSeconds = 3;

    /// <summary>
    /// Matched to the sorted players by index. Zip stops at the shorter list, so at most eight
    /// avatars appear, and Pose needs all eight because it reaches index 7.
    /// </summary>
    static readonly Vector3[] places =
    [
        new(0, 0, 0), new(-3.5f, 0, 0), new(6, 0, 0), new(-7.5f, 0, 3),
        new(-8, 0, -5), new(-3, 0, -4.5f), new(2, 0, -4.5f), new(8, 0, -3),
    ];

    readonly EntireWorld world = new();
    MatchMode mode = MatchMode.Duo;

    public override string About => "avatars with their bars, rings, icons, notices and effects";

    public override IEnumerable<PageOption> Options =>
        [.. base.Options, new("--mode", "NAME", "duo or deathmatch", value => mode = Enum.Parse<MatchMode>(value, ignoreCase: true))];

    public override void Open(Scene scene)
    {
        AddField(scene);
        var avatars = AddAvatars();
        Pose(avatars);
        Act(avatars);
        Timers.Every(TimeSpan.FromSeconds(RepeatSeconds), () => Act(avatars)).EndWith(avatars[0]);
    }

    /// <summary>
    /// The world is registered before the avatars are created. False sorts before true, so both
    /// sort keys are negated to bring identity 1 and then its allies to the front.
    /// </summary>
    List<RenderPlayer> AddAvatars()
    {
        var hive = SampleMatches.Generate(mode, new() { Zombies = 0 });
        HiveMemory.CreateOnClient(hive, localIdentity: 1);
        HiveMemory.SetWorldOnEmbeddedServer(world);

        // The local player, then the allies.
        var actors = hive.Players!.OrderBy(actor => actor.Identity != 1).ThenBy(actor => !hive.IsAllies(1, actor.Identity)).ToList();
        // Set before the avatars are made from the actors; the end lies a day ahead so that the
        // status outlasts the viewing.
        actors[3].Statuses = [new() { Name = "gold", FinishAt = Clock.UtcNow.AddDays(1).ToString("O") }];
        return [.. actors.Zip(places, AddAvatar)];
    }

    RenderPlayer AddAvatar(HiveActor actor, Vector3 place)
    {
        // Adds the server's player with the same identity before the avatar is created for it.
        world.GetAllPlayers().Add(new() { Identity = actor.Identity, Health = actor.Health, Orientation = new() });
        var avatar = RenderWorld.CreateRenderPlayer(actor, place, Directions.Yaw(actor.Identity == 1 ? 90 : 200));
        avatar.InitializePlayerInfo(avatar.IsLocalPlayer, avatar.IsAllyOfLocalPlayer);
        return avatar;
    }

    void Pose(List<RenderPlayer> avatars)
    {
        // The local player gets an assault rifle and the others take the gun types in order; Zip
        // leaves avatars beyond the last type without a new weapon.
        foreach (var (avatar, type) in avatars.Zip([ItemDef.TypeAssault, .. ItemDef.GunTypes]))
            avatar.SetActiveWeapon(new(DollSlotType.Gun1, world.CreateItem(DefOf(type).Id)!));
        avatars[0].IsAimState = avatars[0].HasBullets = true;
        avatars[0].Player!.Armor = 300;
        avatars[1].SetActiveNoAmmoIndicator(true);
        avatars[3].SetActiveMvpIcon(true);
        avatars[3].UpdatePlayerStatistics(12);
        avatars[6].RenderCraftItem(ProgressState.Start);
        avatars[7].Player!.Orientation = new(default, default, Orientation.State.Immortal);
    }

    static void Act(List<RenderPlayer> avatars)
    {
        var (local, target) = (avatars[0], avatars[2]);
        const GunMechanicType mechanics = GunMechanicType.KillHealing | GunMechanicType.CriticalDamageUp;
        for (var i = 0; i < 2; i++)
            local.AddShotToQueue(new(local.Identity, target.Identity, ShotParam.Player, 800, 180, 1, i, mechanics), target);
        // At 0.6 seconds the follow-up is done well before the next round at 3.
        Timers.After(TimeSpan.FromSeconds(0.6), () => FollowUp(avatars)).EndWith(local);
        // Undoes the 360 that FollowUp took in the round before; without it the target's health
        // would sink further with every repeat.
        target.Player!.Health = target.HiveActor.Health;
    }

    static void FollowUp(List<RenderPlayer> avatars)
    {
        avatars[0].RenderTakeNotice(DefOf(ItemDef.TypeArmor));
        avatars[2].Player!.Health -= 360;
        avatars[4].RenderDamageOverTimeEffect(DefOf(ItemDef.TypeFlameGun));
        avatars[5].RenderDamageOverTimeEffect(DefOf(ItemDef.TypeHeal));
    }

    /// <summary>
    /// Several items can share a type; the last one wins, and a type with no item throws.
    /// </summary>
    static ItemDef DefOf(string type) => GameMeta.SettingsDef.Items.Last(item => item.Type == type);
}
