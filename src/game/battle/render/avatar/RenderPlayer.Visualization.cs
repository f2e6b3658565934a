using Game.Battle.Core;
using Game.Battle.Server;
using Game.Ui;

namespace Game.Battle.Render;

// What the avatar shows besides its figure: the over-head block, the ring on the ground, effects, damage numbers and notices.
public sealed partial class RenderPlayer
{
    static readonly Color localPlayerColor = Style.Gold, allyColor = Color.Rgb(0x4FE3D0);

    bool isForceFieldEnabled;

    public required OverHeadDisplay OverHead { get; init; }
    public required GroundDisc GroundIndicator { get; init; }

    /// <summary>Holds the five effects below, so that they vanish with a hidden avatar.</summary>
    public required SceneObject EffectsRoot { private get; init; }

    public required SceneObject HeroEffect { get; init; }
    public required SceneObject InvisibilityEffect { get; init; }

    public required SceneObject AccelerationEffect { get; init; }
    public required TimedDisplay FiringEffect { get; init; }
    public required TimedDisplay HealingEffect { get; init; }
    public required ForceShieldEffect ForceShield { get; init; }

    public bool IsImmortal => Player?.Orientation.IsImmortal == true;

    /// <summary>While it is set, the HUD ignores the action buttons and the inventory.</summary>
    public bool IsBlockPlayerUi => OverHead.Cooldown.IsBlocking;

    /// <summary>Dresses the over-head block and the ring for the avatar's relation to the local player, and shows them.</summary>
    public void InitializePlayerInfo(bool localPlayer, bool isAllyOfLocalPlayer)
    {
        if (HiveMemory.IsDeathMatch)
            GroundIndicator.Color = HiveMemory.Hive.IsRedTeamPlayer(HiveActor) ? AssetsStorage.RedTeamColor : AssetsStorage.BlueTeamColor;
        else GroundIndicator.Color = localPlayer ? localPlayerColor : allyColor;

        OverHead.Initialize(HiveActor, localPlayer, isAllyOfLocalPlayer);
        SetActiveVisualization(true);
    }

    /// <summary>Starts the local player's cooldown ring. A time of 0 ends a running one.</summary>
    public void RenderProgress(float time, bool isBlockPlayerUi)
    {
        if (IsLocalPlayer) OverHead.Cooldown.RenderProgress(time, isBlockPlayerUi);
    }

    /// <summary>Blocks the local player's controls for a time, without the ring.</summary>
    public void BlockPlayerUi(float time)
    {
        if (IsLocalPlayer) OverHead.Cooldown.Block(time);
    }

    public void SetActiveNoAmmoIndicator(bool active) => OverHead.NoAmmoIndicator.Active = active;

    public void SetActiveMvpIcon(bool active) => OverHead.MvpIcon.Active = active;

    public void UpdatePlayerStatistics(int killsCount) => OverHead.KillsText.Text = IntToStringBuffer.Get(killsCount);

    /// <summary>Tells the local player what was just picked up.</summary>
    public void RenderTakeNotice(ItemDef itemDef)
    {
        OverHead.TakeNotices.Show(itemDef);
        PlayGunTypeSound(itemDef);
    }

    public override void RenderActiveDamage(SceneObject? emitter, DamageType type, int damage)
    {
        if (IsInDisplayRange)
        {
            Figure.Flash();
            RenderBloodDefault(emitter, type == DamageType.Critical);
        }
        var isByZone = emitter == null && type == DamageType.Base; // it ticks instead
        if (IsLocalPlayer && !isByZone) PlayWound(emitter);
        RenderDamageText(type, damage, emitter);
    }

    public override void RenderMissDamage() => RenderDamageText(DamageType.Miss, 0);

    public override void RenderDamageOverTimeEffect(ItemDef itemDef)
    {
        if (!itemDef.IsFlameDoT() && !itemDef.IsHealDoT()) return;
        var (type, effect) = itemDef.IsFlameDoT() ? (DamageType.DotDamage, FiringEffect) : (DamageType.DotHealth, HealingEffect);
        RenderDamageText(type, itemDef.DotHealth);
        effect.Show(itemDef.DotInterval + DamageOverTimeOverlap);
    }

    void RenderDamageText(DamageType type, int damage, SceneObject? emitter = null)
    {
        // Healing must not give a hidden enemy away.
        if (type == DamageType.DotHealth && IsInvisibleState && !IsOnLocalSide) return;
        SetVisibleVisualizationAfterDamage();
        if (OverHead.Object.ActiveInTree)
            RenderWorld.RentDamageText().Render(OverHead.DamageTextRoot, type, damage, RoleInHitBy(emitter));
    }

    void SetActiveVisualization(bool active)
    {
        if (OverHead.PlayerInfoRoot.Active == active) return;
        OverHead.PlayerInfoRoot.Active = active;
        SetActiveGroundIndicator(active);
        EffectsRoot.Active = active;
        HeroEffect.Active = active && HiveActor.Statuses.HasGold();
    }

    void SetActiveGroundIndicator(bool active) => GroundIndicator.Object.Active = active && (HiveMemory.IsDeathMatch || IsOnLocalSide);

    void UpdateVisualization()
    {
        OverHead.Object.Active = IsInDisplayRange;
        if (!OverHead.Object.Active || Player is not { } player) return;
        OverHead.SetBars(player.Health, HiveActor.Health, player.Armor, ActorDef.MaxArmor);

        var hasShield = player.Orientation.IsImmortal && !IsKilled && !isInvisibleVisualization;
        if (isForceFieldEnabled == hasShield) return;
        isForceFieldEnabled = hasShield;
        ForceShield.SetActive(hasShield);
    }

    void CancelVisualization()
    {
        FiringEffect.Hide();
        HealingEffect.Hide();
        InvisibilityEffect.Active = false;
        SetActiveVisualization(false);
        ForceShield.Deactivate();
        isForceFieldEnabled = false;
    }
}
