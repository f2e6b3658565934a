/*
 * Identifies sounds for the clip tables that SoundsManagerBehaviour searches.
 */
namespace Game.Ui;

/// <summary>The sound ids. Their numbers are fixed, and some are no longer used.</summary>
public enum Sound
{
    /// <summary>
    /// Values count up from None = 0 to ZombieDeath = 57, so inserting or removing a name shifts
    /// all that follow it in the run. Count is an ordinary id, 53, and not the number of sounds.
    /// </summary>
    None, UpgradeDraft, NewDraft, OpenBox, MenuBackground, ButtonClick, LevelUp, AlarmClip, HitClip, HitKnifeClip, DeathClip,
    GeigerClip1, GeigerClip2, GeigerClip3, GeigerClip4, LootClip, DropLootClip, HealthClip, NoAmoClip, KnifeClip, KnifeMissClip,
    PlayerFlip, ShotgunClip, RifleClip, MachinegunClip, ExplosionClip, StepOneClip1, StepOneClip2, StepTwoClip1, StepTwoClip2,
    StepOneHouseClip, StepTwoHouseClip, StepOneBushClip, StepTwoBushClip, ThrowClip, SmgClip, DeathBulletClip, FinishAssemble,
    WinSound, LoseSound, LoadingBackground, BuyСlothes, Heartbeat, BuyMedkit, BuyMoney, BuyGems, CoreBackground, SprayDraw,
    BombTimer, Notification, FadeIn, FadeOut, PassReward, Count, BattlePass, ZombieActivation1, ZombieActivation2, ZombieDeath,

    /// <summary>
    /// Restarts at 60 and runs to Landing = 72, leaving 58 and 59 free.
    /// </summary>
    Map1Background = 60, Map2Background, SplashIn, SplashOut, AccelerationAbility, HealAbility, InvisibilityAbility,
    GrenadeLauncherActivation, FlameLauncherActivation, FlameLauncherIdle, MenuBackgroundV2, WinSoundV2, Landing,

    /// <summary>
    /// Runs from 80 to NoAmmo = 88; a new id appended here moves no other.
    /// </summary>
    AirDropNotification = 80, AirDropOpen, ChestIdle, TakeGreenGun, TakeBlueGun, TakeVioletGun, ShotMiss, AnyNotification, NoAmmo,
}
