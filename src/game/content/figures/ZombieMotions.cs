/*
 * Fills a zombie figure's animator with poses computed from the progress of the moment, on the
 * base layer alone. The static Install makes one instance for the figure, notes whether it is a
 * tank, and registers the pose methods as states with the triggers that start them. The animator
 * then calls back into those methods, which hand a finished pose to the figure; nothing in the
 * instance changes from frame to frame. The tank shares the methods but gets slower steps and
 * other numbers for its arms and its fall.
 */
using Game.Battle.Core;
using static Game.Content.Course;

namespace Game.Content;

/// <summary>
/// How the dead move: by the triggers "idle", "walk", "run", "attack", "attack_2" and "scream"; "death" is played by name.
/// A strike lands after 0.4 of its second.
/// </summary>
public sealed class ZombieMotions
{
    readonly Figure figure;
    readonly bool isTank;

    ZombieMotions(Figure figure, bool isTank)
    {
        this.figure = figure;
        this.isTank = isTank;
    }

    public static void Install(Figure figure, ZombieType type) => new ZombieMotions(figure, type == ZombieType.Tank).Install();

    void Install()
    {
        // A tank walks in 1.375 seconds instead of 1.1 and runs in 0.7 instead of 0.56. The
        // attacks are not stretched, so a strike lands at the same moment for both kinds.
        var slow = isTank ? 1.25f : 1;
        figure.Animator.Base
            .Add(new("idle", 3.4f, Idle) { End = AnimationEnd.Loops })
            .Add(new AnimationState("walk", 1.1f * slow, Walk) { End = AnimationEnd.Loops }
                .Mark(0.28f, () => figure.Step(false))
                .Mark(0.78f, () => figure.Step(true)))
            .Add(new AnimationState("run", 0.56f * slow, Run) { End = AnimationEnd.Loops }
                .Mark(0.28f, () => figure.Step(false))
                .Mark(0.78f, () => figure.Step(true)))
            .Add(new("attack", 1, Swipe) { End = AnimationEnd.Leaves })
            .Add(new("attack_2", 1, Smash) { End = AnimationEnd.Leaves })
            .Add(new("scream", 1.4f, Scream) { End = AnimationEnd.Leaves })
            .Add(new("death", 1.1f, Death))
            .Otherwise("idle", 0.25f)
            .On("idle", "idle", 0.25f).On("walk", "walk", 0.2f).On("run", "run", 0.15f)
            .On("attack", "attack", 0.1f).On("attack_2", "attack_2", 0.1f).On("scream", "scream", 0.15f);
    }

    void Idle(in Moment m)
    {
        // The twitch runs three times as fast as the sway. Max drops the negative half, which the
        // even power would turn into further jerks, and the power of 12 leaves just the peaks: 0.9
        // becomes 0.28, while 0.5 all but vanishes.
        float sway = Swing(m.Progress), twitch = MathF.Pow(Math.Max(0, Swing(m.Progress * 3)), 12);
        var arm = isTank ? -22 : -30;
        figure.Apply(m, new()
        {
            Shift = new(0.015f * sway, -0.03f, 0), Hips = new(0, 0, 2 * sway), Body = new(16 + 3 * sway, 4 * sway, -3 * sway),
            Head = new(-4 + 8 * twitch, -10 * sway, 14 + 12 * twitch),
            ArmRight = new(arm + 6 * sway, 0, 6), HandRight = new(-26, 0, 0), ArmLeft = new(arm * 0.4f - 6 * sway, 0, -10),
            HandLeft = new(-14, 0, 0),
            LegRight = new(-14, 10, 4), FootRight = new(20, 0, 0), LegLeft = new(-4, -16, -5), FootLeft = new(12, 0, 0),
        });
    }

    /// <summary>One leg steps, the other is dragged along.</summary>
    void Walk(in Moment m)
    {
        // The right leg swings by 34 and its knee bends by up to 48 more; the left one has 20 and
        // 12. An arm at -78 reaches forward, whereas the tank's -26 lets it hang.
        float swing = Swing(m.Progress), lift = MathF.Cos(m.Progress * MathF.Tau);
        var arm = isTank ? -26 : -78;
        figure.Apply(m, new()
        {
            Shift = new(0.05f * swing, -0.04f + 0.03f * MathF.Abs(lift), 0), Hips = new(2, -9 * swing, 7 * swing),
            Body = new(17, 12 * swing, -9 * swing), Head = new(-12, 0, 13 + 8 * swing),
            LegRight = new(-34 * swing - 6, 0, 4), FootRight = new(12 + 48 * Math.Max(0, lift), 0, 0),
            LegLeft = new(20 * swing - 2, -14, -5), FootLeft = new(10 + 12 * Math.Max(0, -lift), 0, 0),
            ArmRight = new(arm + 7 * swing, 0, 4), HandRight = new(-14 - 6 * swing, 0, 0),
            ArmLeft = new(arm * 0.8f - 9 * swing, 0, -6), HandLeft = new(-30, 0, 0),
        });
    }

    void Run(in Moment m)
    {
        // The arms of a tank swing by 34 around -40, like those of a runner. The others hold
        // theirs out at -96, a little above level, and swing them by 16.
        float swing = Swing(m.Progress), lift = MathF.Cos(m.Progress * MathF.Tau);
        var arm = isTank ? -40 : -96;
        figure.Apply(m, new()
        {
            Shift = new(0, 0.06f * MathF.Abs(lift) - 0.04f, 0), Hips = new(12, -10 * swing, 4 * lift),
            Body = new(22, 16 * swing, -6 * lift), Head = new(-28, -6 * swing, 9 * swing),
            LegRight = new(-52 * swing - 10, 0, 4), FootRight = new(16 + 70 * Math.Max(0, lift), 0, 0),
            LegLeft = new(52 * swing - 10, 0, -4), FootLeft = new(16 + 70 * Math.Max(0, -lift), 0, 0),
            ArmRight = new(arm + (isTank ? 34 : 16) * swing, 0, 10 + 14 * lift), HandRight = new(-12 - 14 * lift, 0, 0),
            ArmLeft = new(arm - (isTank ? 34 : 16) * swing, 0, -10 + 14 * lift), HandLeft = new(-12 + 14 * lift, 0, 0),
        });
    }

    /// <summary>One arm comes from far out and sweeps across.</summary>
    void Swipe(in Moment m)
    {
        // The arm is drawn out to 78, sweeps to -40 between 0.3 and 0.46, and goes back to 0 from
        // 0.62 on, as hold fades. The sweep has to span 0.4, the moment when the strike lands;
        // move these bounds and the blow no longer fits the hit.
        float draw = Between(m.Progress, 0, 0.26f), cut = Between(m.Progress, 0.3f, 0.46f), back = Between(m.Progress, 0.62f, 1);
        var hold = 1 - back;
        figure.Apply(m, new()
        {
            Shift = new(0, -0.05f, 0.1f * cut * hold), Hips = new(0, (22 * draw - 40 * cut) * hold, 0),
            Body = new(12 + 16 * cut * hold, (34 * draw - 72 * cut) * hold, 0), Head = new(-14, (-30 * draw + 60 * cut) * hold, 10),
            ArmRight = new(-84, 0, (78 * draw - 118 * cut) * hold), HandRight = new(-30 + 24 * cut, 0, 0),
            ArmLeft = new(-30 + 40 * cut * hold, 0, -22), HandLeft = new(-40, 0, 0),
            LegRight = new(16 - 40 * cut * hold, 0, 6), FootRight = new(16, 0, 0),
            LegLeft = new(-18 + 26 * cut * hold, 0, -6), FootLeft = new(24, 0, 0),
        });
    }

    /// <summary>Both arms come down from above.</summary>
    void Smash(in Moment m)
    {
        // The arms go from -30 up to -172, come down to -64 and return to -30 as hold fades. The
        // fall lies between 0.31 and 0.43, so that it too is under way at 0.4.
        float draw = Between(m.Progress, 0, 0.28f), fall = Between(m.Progress, 0.31f, 0.43f), back = Between(m.Progress, 0.65f, 1);
        var hold = 1 - back;
        var arms = -30 - 142 * draw * hold + 108 * fall * hold;
        figure.Apply(m, new()
        {
            Shift = new(0, (0.04f * draw - 0.14f * fall) * hold, 0.08f * fall * hold),
            Body = new(14 + (-28 * draw + 62 * fall) * hold, 0, 0), Head = new(-8 + (-8 * draw - 18 * fall) * hold, 0, 8),
            ArmRight = new(arms, 0, 8), HandRight = new(-30 + 16 * fall, 0, 0), ArmLeft = new(arms, 0, -8),
            HandLeft = new(-30 + 16 * fall, 0, 0),
            LegRight = new(-10 - 26 * fall * hold, 0, 8), FootRight = new(18 + 42 * fall * hold, 0, 0),
            LegLeft = new(-4 - 20 * fall * hold, 0, -8), FootLeft = new(14 + 34 * fall * hold, 0, 0),
        });
    }

    void Scream(in Moment m)
    {
        // Full rises until 0.24, stays, and sinks from 0.82. The shake is multiplied by it and so
        // starts and ends at rest. It runs on Time and not on Progress, so a longer scream would
        // not tremble more slowly.
        var full = Between(m.Progress, 0.06f, 0.24f) - Between(m.Progress, 0.82f, 1);
        var shake = MathF.Sin(m.Time * 52) * full;
        figure.Apply(m, new()
        {
            Shift = new(0.008f * shake, -0.05f, 0), Body = new(16 - 34 * full, 3 * shake, 0),
            Head = new(-4 - 30 * full, 5 * shake, 4 * shake),
            ArmRight = new(-30 + 54 * full, 0, 8 + 62 * full + 4 * shake), HandRight = new(-26 - 26 * full, 0, 0),
            ArmLeft = new(-30 + 54 * full, 0, -8 - 62 * full + 4 * shake), HandLeft = new(-26 - 26 * full, 0, 0),
            LegRight = new(-14, 10, 9), FootRight = new(20, 0, 0), LegLeft = new(-8, -10, -9), FootLeft = new(14, 0, 0),
        });
    }

    void Death(in Moment m)
    {
        // First the knees give way, then from 0.35 on the body tips forward onto its face. The
        // shift goes from -0.24 down to -0.38, but for a tank up to -0.08, which leaves room for
        // its much thicker body.
        float knees = Between(m.Progress, 0, 0.35f), fall = Between(m.Progress, 0.35f, 0.75f);
        figure.Apply(m, new()
        {
            Shift = new(0, -0.24f * knees - (isTank ? -0.16f : 0.14f) * fall, 0.1f * fall),
            Hips = new(84 * fall, 0, 0), Body = new(20 - 18 * fall, 0, 6), Head = new(10 - 20 * fall, 30 * fall, 10),
            ArmRight = new(-20 - (isTank ? 84 : 130) * fall, 0, 18 + (isTank ? 50 * fall : 0)),
            HandRight = new(-20, 0, 0), ArmLeft = new(-10 - 60 * fall, 0, -24), HandLeft = new(-50 * fall, 0, 0),
            LegRight = new(4 * knees, 0, 8), FootRight = new(84 * knees - 70 * fall, 0, 0),
            LegLeft = new(4 * knees, 0, -8), FootLeft = new(84 * knees - 40 * fall, 0, 0),
        });
    }
}
