using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Hud;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Ui;

namespace Game.Tutorial;

// The phases in which the player fights: the two waves, and the boss.
public sealed partial class TutorialManager
{
    const int LowBullets = 9, FullBullets = 10000;
    const int PraiseTime = 1400;

    /// <summary>The share of its remaining turn towards the player that a zombie makes in a tick.</summary>
    const float ZombieTurnShare = 0.05f;

    async Task Phase4RotationJoystick()
    {
        Timers.Every(TimeSpan.Zero, FillAmmo).EndWith(this);
        tutorialUiBehaviour.ShowMainMission(true);
        await Enter(triggers.ExitTrigger);
        tutorialUiBehaviour.ShowMainMission(false);
        await Wait.Ms(settings.Phase4StartDelay);

        await FightWave(settings.ZombieWave1, cancel => ShowRotationMoveTutorial(cancel).Forget());
        tutorialUiBehaviour.HideHint().Forget();
        HideAimLesson();
        await Wait.Ms(settings.Phase4ZombieDelay);

        await FightWave(settings.ZombieWave2, ShowRotationTapTutorial);
        await tutorialUiBehaviour.HideHint();
        HideAimLesson();
    }

    async Task Phase6Boss()
    {
        // Counting starts before the boss fades in, because it can be killed during the fade.
        var killing = Phase4ZombieWave(settings.ZombieWave3.Length);
        await ShowZombies(settings.ZombieWave3, settings.ZombieAppearanceTime);
        using (var bossHint = NewCancellation())
        {
            ShowBossHint(bossHint.Token).Forget();
            uiBehaviour.BarsLayout.Object.Active = true;
            await killing;
            bossHint.Cancel();
        }
        tutorialUiBehaviour.HideHint().Forget();
        uiBehaviour.RenderPraise(PraiseType.Epic);
        await Wait.Ms(PraiseTime);
        uiBehaviour.PraiseBehaviour.Hide();

        tutorialUiBehaviour.ShowHint(BattleHint.Farewell);
        await Wait.Ms(settings.EndHint);
        await tutorialUiBehaviour.HideHint();

        uiBehaviour.HideUi();
        RenderWorld.ResetAllActors();
        HiveAudio.Play(Sound.WinSound);
        tutorialUiBehaviour.SetEndPanel(true);
        await Wait.Ms(settings.EndDelay);
    }

    async Task FightWave(TutorialSettings.TutorialZombieArg[] wave, Action<CancellationToken> teach)
    {
        using var lesson = NewCancellation();
        teach(lesson.Token);
        ShowZombies(wave, settings.ZombieAppearanceTime).Forget();
        await Phase4ZombieWave(wave.Length);
        lesson.Cancel();
    }

    void HideAimLesson()
    {
        tutorialUiBehaviour.ShowRotationHint(false, isMove: true);
        tutorialUiBehaviour.HideRotationTutorial();
        tutorialUiBehaviour.SetRotationTapHint(false);
        AimStick.View.Active = true; // a wave can be dead before the blinking has ended
    }

    async Task ShowBossHint(CancellationToken cancel)
    {
        tutorialUiBehaviour.ShowHint(BattleHint.Boss);
        await GameEngine.Wait.Ms(settings.BossHintDelay, cancel);
        await tutorialUiBehaviour.HideHint();
    }

    /// <summary>Refills the guns. This process hosts the match, so it writes straight into the server's world.</summary>
    void FillAmmo()
    {
        foreach (var entry in Player.GetAllDollItems())
            if (entry is { SlotType: DollSlotType.Gun1 or DollSlotType.Gun2, Item.DynamicValue: <= LowBullets })
                entry.Item.DynamicValue = FullBullets;
    }

    async Task ShowZombies(TutorialSettings.TutorialZombieArg[] wave, float seconds)
    {
        var zombies = Array.ConvertAll(wave, entry => Reveal(entry, seconds));
        await Wait.Seconds(seconds);
        foreach (var zombie in zombies)
            if (zombie is { IsKilled: false, HiveZombie.Type: not ZombieType.Tank }) zombie.ScreamAnimation();
        HiveAudio.Play(Sound.ZombieActivation1);
    }

    RenderZombie Reveal(TutorialSettings.TutorialZombieArg entry, float seconds)
    {
        var zombie = RenderWorld.GetRenderZombie(entry.Id)!;
        var position = new Vector3(entry.Position.X, 0, entry.Position.Y);
        zombie.InitializeTransform(position, FacingPlayer(position));
        zombie.Object.Active = true;
        zombie.Object.Get<AiRenderZombie>()!.Launch(); // hiding stops an AI that was already launched
        zombie.Dissolve(invisible: false, seconds);
        return zombie;
    }

    /// <summary>Turns the living zombies towards the player until that number of them has been killed.</summary>
    async Task Phase4ZombieWave(int kills)
    {
        var zombies = RenderWorld.GetRenderZombies();
        await Wait.Until(() =>
        {
            var (dead, turn) = (0, 1 - MathF.Pow(1 - ZombieTurnShare, Clock.Ticks));
            foreach (var zombie in zombies)
            {
                if (zombie.IsKilled) dead++;
                else zombie.Root.Rotation = Quaternion.Slerp(zombie.Root.Rotation, FacingPlayer(zombie.Position), turn);
            }
            return dead >= kills;
        });
    }
}
