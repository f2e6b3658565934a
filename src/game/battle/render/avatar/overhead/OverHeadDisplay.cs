using Game.Battle.Core;
using Game.Battle.Server;

namespace Game.Battle.Render;

/// <summary>The block above an avatar, turned to the camera: name, bars, icons, the cooldown ring and pickup notices.</summary>
public sealed class OverHeadDisplay : Component
{
    static readonly Color enemyHealthColor = new(255, 61, 26), vipNameColor = Color.Parse("yellow");

    int lastSyncHealth, lastSyncArmor;

    /// <summary>All that vanishes with a hidden or killed avatar. Damage numbers and notices lie outside it.</summary>
    public required SceneObject PlayerInfoRoot { get; init; }

    public required SceneObject DamageTextRoot { get; init; }
    public required WorldLabel NameText { get; init; }
    public required WorldLabel KillsText { get; init; }
    public required ValueProgressItem HealthBar { get; init; }
    public required ValueProgressItem ArmorBar { get; init; }
    public required SceneObject LocalPlayerIcon { get; init; }
    public required SceneObject MvpIcon { get; init; }
    public required SceneObject NoAmmoIndicator { get; init; }

    /// <summary>Tells a developer the real players from the bots.</summary>
    public required SceneObject DebugMarker { get; init; }

    public required MechanicImage[] MechanicImages { get; init; }
    public required CooldownIndicator Cooldown { get; init; }
    public required TakeNoticeQueue TakeNotices { get; init; }

    public void Initialize(HiveActor actor, bool isLocalPlayer, bool isAlly)
    {
        LocalPlayerIcon.Active = isLocalPlayer;
        if (!isLocalPlayer && !isAlly) HealthBar.SetColor(enemyHealthColor);
        NameText.Text = actor.DisplayName;
        NameText.Color = actor.IsVip() ? vipNameColor : Color.White;
        NameText.Prepare();
        KillsText.Object.Active = HiveMemory.IsDeathMatch;
        DebugMarker.Active = HiveConfig.DebugPlayerEnabled && !HiveMemory.IsHost && !actor.IsAi && !isLocalPlayer;
        if (!isLocalPlayer) return;
        TakeNoticeQueue.PrepareIcons();
        foreach (var icon in (SceneObject[])[MvpIcon, NoAmmoIndicator]) icon.Get<WorldSprite>()!.Prepare();
    }

    public void SetBars(int health, int maxHealth, int armor, int maxArmor)
    {
        if (health != lastSyncHealth) HealthBar.SetValue(health / (float)Math.Max(maxHealth, 1));
        if (armor != lastSyncArmor) ArmorBar.SetValue(armor / (float)Math.Max(maxArmor, 1));
        lastSyncHealth = health;
        lastSyncArmor = armor;
    }

    /// <summary>Shows the icon of a mechanic that acted on a shot, unless all slots are taken by others.</summary>
    public void ShowGunMechanicIcon(GunMechanicType type) => (FindSlot(type) ?? FindSlot(GunMechanicType.None))?.Render(type);

    protected override void LateUpdate()
    {
        if (Camera.Main is { } camera) Object.Rotation = camera.Object.Rotation;
    }

    MechanicImage? FindSlot(GunMechanicType type)
    {
        foreach (var slot in MechanicImages)
            if (slot.MechanicType == type) return slot;
        return null;
    }
}
