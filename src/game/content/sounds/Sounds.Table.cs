/*
 * Ties the ids by which the game asks for a sound to the clips built in the other parts of the
 * class. An entry may carry a third value, its usual volume, such as 0.5 for the battle drone.
 * Adding a clip with Add does not put it here: HitMark, Wounded, ZombieMoan and ZombieBite, for
 * instance, can be found in All but have no entry. The voices of the gun models are listed apart,
 * in Guns, by BulletSoundType.
 */
using Game.Ui;

namespace Game.Content;

public static partial class Sounds
{
    /// <summary>
    /// Null until Table is first read, then kept, so all callers share one array. It is filled late
    /// because the entries read static fields from several files, and the language sets no order
    /// between the initialisers of different files. An array built by an initialiser here could
    /// pick up clips that are still null.
    /// </summary>
    static StorageAudio[]? table;

    /// <summary>What is heard under each id, and how loud it usually is where somebody asks for that.</summary>
    public static StorageAudio[] Table => table ??=
    [
        // ---- menu
        new(Sound.UpgradeDraft, Upgrade), new(Sound.NewDraft, Card), new(Sound.OpenBox, ChestOpens),
        new(Sound.ButtonClick, Click), new(Sound.LevelUp, LevelUp),
        new(Sound.BuyСlothes, BoughtClothes), new(Sound.BuyMedkit, BoughtMedkit), new(Sound.BuyMoney, BoughtMoney),
        new(Sound.BuyGems, BoughtGold),
        new(Sound.Notification, Notice), new(Sound.AnyNotification, Plink), new(Sound.FadeIn, PageIn),
        new(Sound.FadeOut, PageOut), new(Sound.Count, Tick),
        new(Sound.PassReward, Reward), new(Sound.BattlePass, Season), new(Sound.SplashIn, Plunge), new(Sound.SplashOut, Emerge),

        // ---- music and places
        new(Sound.MenuBackground, MenuHum, 0.8f), new(Sound.MenuBackgroundV2, MenuWhistle),
        new(Sound.LoadingBackground, Loading, 0.7f), new(Sound.CoreBackground, BattleDrone, 0.5f),
        new(Sound.Map1Background, Summer, 0.5f), new(Sound.Map2Background, Winter, 0.5f),
        new(Sound.WinSound, Victory), new(Sound.WinSoundV2, TeamVictory), new(Sound.LoseSound, Defeat),

        // ---- guns
        new(Sound.ShotgunClip, Shotgun), new(Sound.RifleClip, Assault), new(Sound.MachinegunClip, Machinegun),
        new(Sound.SmgClip, Smg), new(Sound.ExplosionClip, Explosion),
        new(Sound.ThrowClip, Throw), new(Sound.ShotMiss, Missed, 0.5f), new(Sound.NoAmoClip, Emptied),
        new(Sound.NoAmmo, DryTrigger), new(Sound.BombTimer, Beep),
        new(Sound.TakeGreenGun, TookGreen), new(Sound.TakeBlueGun, TookBlue), new(Sound.TakeVioletGun, TookViolet),
        new(Sound.FinishAssemble, Built),

        // ---- bodies
        new(Sound.HitClip, Hit, 0.5f), new(Sound.HitKnifeClip, Clang, 0.5f), new(Sound.KnifeClip, Stab),
        new(Sound.KnifeMissClip, Strike), new(Sound.DeathClip, OwnDeath), new(Sound.DeathBulletClip, Fallen),
        new(Sound.HealthClip, Healed), new(Sound.Heartbeat, HeartBeats), new(Sound.PlayerFlip, Rolled),
        new(Sound.StepOneClip1, StepLeft1), new(Sound.StepOneClip2, StepLeft2), new(Sound.StepTwoClip1, StepRight1),
        new(Sound.StepTwoClip2, StepRight2),
        new(Sound.StepOneHouseClip, FloorLeft), new(Sound.StepTwoHouseClip, FloorRight),
        new(Sound.StepOneBushClip, BushLeft), new(Sound.StepTwoBushClip, BushRight),
        new(Sound.ZombieActivation1, ZombieGrowl), new(Sound.ZombieActivation2, ZombieScream), new(Sound.ZombieDeath, ZombieDeath),

        // ---- abilities
        new(Sound.AccelerationAbility, Hurry), new(Sound.HealAbility, Plasma), new(Sound.InvisibilityAbility, Vanish),
        new(Sound.GrenadeLauncherActivation, LauncherReady),
        new(Sound.FlameLauncherActivation, FlameReady), new(Sound.FlameLauncherIdle, PilotFlame), new(Sound.SprayDraw, Sprayed),

        // ---- the match
        new(Sound.AlarmClip, ZoneWarning), new(Sound.GeigerClip1, Geiger1), new(Sound.GeigerClip2, Geiger2),
        new(Sound.GeigerClip3, Geiger3), new(Sound.GeigerClip4, Geiger4),
        new(Sound.LootClip, Loot), new(Sound.DropLootClip, Dropped), new(Sound.Landing, InThePlane),
        new(Sound.AirDropNotification, PlaneComes), new(Sound.AirDropOpen, CrateOpens), new(Sound.ChestIdle, ChestHums),
    ];
}
