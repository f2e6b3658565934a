/*
 * Fills a player figure's animator with poses computed from the progress of the moment. The base
 * layer moves the whole body and picks running, aiming or idling from parameters. A second layer
 * moves the arms and upper body, and gives way while the base layer plays something that needs the
 * hands. The static Install makes one instance for a figure and hands its methods to the animator
 * as callbacks. Those callbacks share one changing value, grip, which carries the place of the
 * hands from frame to frame.
 */
using System.Numerics;
using static Game.Content.Course;

namespace Game.Content;

/// <summary>
/// How players move. Legs and body follow what they do, the arms what they hold. States that nobody asks for by a parameter
/// are played by name: "death", "victory", "sit", "wave".
/// </summary>
public sealed class PlayerMotions
{
    /// <summary>Of a roll; whoever moves the player moves him as long.</summary>
    public const float RollSeconds = 0.804f;

    readonly Figure figure;
    readonly string holdParameter;
    /// <summary>
    /// Where the hands hold the weapon, without the recoil. The zero vector means that no place is
    /// set yet, and Hold then starts right at its goal.
    /// </summary>
    Vector3 grip;

    PlayerMotions(Figure figure, string holdParameter)
    {
        this.figure = figure;
        this.holdParameter = holdParameter;
    }

    /// <summary>Teaches a figure to move. The parameter tells the number of its <see cref="HoldPose"/>.</summary>
    public static void Install(Figure figure, string holdParameter = "WeaponType") => new PlayerMotions(figure, holdParameter).Install();

    void Install()
    {
        var animator = figure.Animator;
        // Zero, a negative number or NaN counts as a pace of 1, so the parameter cannot stop the
        // cycle or turn it backwards.
        static float Pace(Animator a) => a.Float("RunMultiplier") is > 0 and var pace ? pace : 1;
        // Marks are fractions of the cycle, not seconds: 0.78 lies beyond the 0.56 seconds of a
        // run. They come just after lift crosses zero at 0.25 and 0.75, where Run has straightened
        // the right knee, then the left. Aiming quickens less than running does: a pace of 1 gives
        // 1.15, a pace of 2 gives 1.75.
        animator.Base
            .Add(new("idle", 2.6f, Idle) { End = AnimationEnd.Loops })
            .Add(new AnimationState("run", 0.56f, Run) { End = AnimationEnd.Loops, KeepsStep = true, SpeedMultiplier = Pace }
                .Mark(0.28f, () => figure.Step(false))
                .Mark(0.78f, () => figure.Step(true)))
            .Add(new AnimationState("aim", 0.62f, Aim)
            {
                End = AnimationEnd.Loops, KeepsStep = true, SpeedMultiplier = a => 0.55f + 0.6f * Pace(a),
            }
                .Mark(0.3f, () => StepWhileAiming(false)).Mark(0.8f, () => StepWhileAiming(true)))
            .Add(new("roll", RollSeconds, Roll) { End = AnimationEnd.Leaves })
            .Add(new("kneel", 0.7f, Kneel) { End = AnimationEnd.Loops })
            .Add(new("death", 0.9f, Death))
            .Add(new("victory", 0.9f, Victory) { End = AnimationEnd.Loops })
            .Add(new("sit", 3, Sit) { End = AnimationEnd.Loops })
            .Add(new("wave", 1, Wave) { End = AnimationEnd.Loops })
            .While(a => a.Is("IsRun"), "run", 0.12f).While(a => a.Is("IsAim"), "aim", 0.12f).Otherwise("idle", 0.2f)
            .On("Flip", "roll").On("TrapStart", "kneel", 0.2f).On("TrapEnd", null, 0.2f);

        // The busy states are matched by the names given to them above. Rename one there and not
        // here, and the arms hold the gun out right through it.
        bool HasGun(Animator a) => a.Int(holdParameter) > 0;
        // Whoever rolls on the floor, cheers or works with his hands holds nothing out.
        bool HandsAreBusy(Animator a) => a.Base.State?.Name is "roll" or "kneel" or "death" or "victory" or "sit" or "wave";
        // The Shoot rules go from the narrowest condition to the widest, because a shotgun meets
        // all three; the last one is left for empty hands. Busy hands likewise stand before the
        // gun. In the pump, the recoil is gone at 0.29 of the time and the left hand pulls from
        // 0.4 to 0.95, so kick and pull do not overlap.
        animator.AddLayer()
            .Add(new("hold", 1, (in Moment m) => Hold(m, 0, 0)) { End = AnimationEnd.Loops })
            .Add(new("shoot", 0.17f, (in Moment m) => Hold(m, 1 - Curves.OutQuad(m.Progress), 0)) { End = AnimationEnd.Leaves })
            .Add(new("pump", 0.6f, (in Moment m) => Hold(m, Math.Max(0, 1 - m.Progress * 3.4f),
                MathF.Sin(Math.Clamp((m.Progress - 0.4f) / 0.55f, 0, 1) * MathF.PI)))
            { End = AnimationEnd.Leaves })
            .Add(new("strike", 0.4f, Strike) { End = AnimationEnd.Leaves })
            .Add(new("aimThrow", 0.3f, AimThrow))
            .Add(new("throw", 0.45f, Throw) { End = AnimationEnd.Leaves })
            .Add(new("heal", 0.9f, Heal) { End = AnimationEnd.Loops })
            .While(HandsAreBusy, null, 0.1f).While(HasGun, "hold")
            .On("SwitchWeapon", null, 0.1f)
            .On("Shoot", "pump", 0.02f, a => HasGun(a) && a.Is("IsShotgun"))
            .On("Shoot", "shoot", 0.02f, HasGun)
            .On("Shoot", "strike", 0.04f)
            .On("AimGrenade", "aimThrow", 0.15f).On("ThrowGrenade", "throw", 0.04f).On("CancelAimGrenade", null, 0.15f)
            .On("HealStart", "heal", 0.15f).On("HealEnd", null, 0.15f);
    }

    void StepWhileAiming(bool isLeft)
    {
        // The aiming cycle runs on while the player stands, and so do its marks. The limit is a
        // squared length: an axis of 0.2 or less makes no step.
        if (Axis(figure.Animator).LengthSquared() > 0.04f) figure.Step(isLeft);
    }

    static Vector2 Axis(Animator a)
    {
        // A diagonal of (1, 1) becomes about (0.71, 0.71), while a slight (0.3, 0) stays as it is
        // and gives small steps. Leaving short axes alone also keeps a zero axis from being
        // normalized into NaN.
        var axis = new Vector2(a.Float("AxisX"), a.Float("AxisY"));
        return axis.LengthSquared() > 1 ? Vector2.Normalize(axis) : axis;
    }

    // ---- the whole body

    void Idle(in Moment m)
    {
        var breath = Swing(m.Progress);
        figure.Apply(m, new()
        {
            Shift = new(0, -0.012f + 0.008f * breath, 0),
            Body = new(2 + 1.5f * breath, 0, 0), Head = new(-1 - breath, 5 * Swing(m.Progress, 0.2f), 0),
            ArmLeft = new(4, 0, -9 - breath * 2), HandLeft = new(-16, 0, 0), ArmRight = new(4, 0, 9 + breath * 2),
            HandRight = new(-16, 0, 0),
            LegLeft = new(-2, -8, -4), FootLeft = new(3, 0, 2), LegRight = new(-2, 8, 4), FootRight = new(3, 0, -2), Grip = new(60, 0, 0),
        });
    }

    void Run(in Moment m)
    {
        // The right arm goes by 50 * swing against -52 * swing for the right leg, and the left
        // side mirrors this. The absolute value of lift raises the body twice a cycle, while its
        // sign picks the knee that bends.
        float swing = Swing(m.Progress), lift = MathF.Cos(m.Progress * MathF.Tau);
        figure.Apply(m, new()
        {
            Shift = new(0, 0.055f * MathF.Abs(lift) - 0.025f, 0),
            Hips = new(7, -7 * swing, 3 * lift), Body = new(9, 14 * swing, -3 * lift), Head = new(-9, -7 * swing, 0),
            LegRight = new(-52 * swing - 6, 0, 2), FootRight = new(14 + 74 * Math.Max(0, lift), 0, 0),
            LegLeft = new(52 * swing - 6, 0, -2), FootLeft = new(14 + 74 * Math.Max(0, -lift), 0, 0),
            ArmRight = new(50 * swing - 4, 0, 16), HandRight = new(-74, 0, 0), ArmLeft = new(-50 * swing - 4, 0, -16),
            HandLeft = new(-74, 0, 0),
            Grip = new(60, 0, 0),
        });
    }

    /// <summary>Walks wherever it must while it looks at its target: the legs go along the axes, the body does not.</summary>
    void Aim(in Moment m)
    {
        var axis = Axis(m.Animator);
        var step = axis.Length();
        float swing = Swing(m.Progress), lift = MathF.Cos(m.Progress * MathF.Tau);
        // Hips take 0.3 of the twist and the body 0.7; the head takes the whole back, and the legs
        // take back the share of the hips. A twist of 40 gives 12, 28 and -40, which add up to
        // zero, so the shoulders turn and the face does not.
        var twist = HoldStyle.Of(m.Animator.Int(holdParameter)).Twist;
        float ahead = 36 * axis.Y * swing, aside = 24 * axis.X * swing;
        figure.Apply(m, new()
        {
            Shift = new(0, -0.035f + 0.02f * step * MathF.Abs(lift), 0),
            Hips = new(3 * axis.Y, twist * 0.3f, -3 * axis.X), Body = new(5, twist * 0.7f, 0), Head = new(-3, -twist, 0),
            LegRight = new(-ahead - 12, -twist * 0.3f + 8, aside + 7), FootRight = new(20 + 34 * step * Math.Max(0, lift), 0, -4),
            LegLeft = new(ahead - 12, -twist * 0.3f - 8, -aside - 7), FootLeft = new(20 + 34 * step * Math.Max(0, -lift), 0, 4),
            ArmRight = new(-30, 0, 14), HandRight = new(-60, 0, 0), ArmLeft = new(-30, 0, -14),
            HandLeft = new(-60, 0, 0), Grip = new(80, 0, 0),
        });
    }

    void Roll(in Moment m)
    {
        // He curls up in the first fifth and opens again from 0.78. The turn ends at 360, which
        // looks like 0, so nothing has to unwind. Fully tucked, the shift is -0.2 when upright and
        // 0.34 when upside down.
        var tuck = Between(m.Progress, 0, 0.2f) - Between(m.Progress, 0.78f, 1);
        var turn = 360 * Between(m.Progress, 0.04f, 0.9f);
        figure.Apply(m, new()
        {
            // Head over heels he needs more room below him.
            Shift = new(0, tuck * (0.07f - 0.27f * MathF.Cos(turn * MathF.PI / 180)), 0), Hips = new(turn, 0, 0),
            Body = new(58 * tuck, 0, 0), Head = new(34 * tuck, 0, 0),
            LegRight = new(-112 * tuck, 0, 6), FootRight = new(118 * tuck, 0, 0), LegLeft = new(-104 * tuck, 0, -6),
            FootLeft = new(112 * tuck, 0, 0),
            ArmRight = new(-78 * tuck, 0, 12), HandRight = new(-70 * tuck, 0, 0), ArmLeft = new(-78 * tuck, 0, -12),
            HandLeft = new(-70 * tuck, 0, 0),
            Grip = new(30, 0, 0),
        });
    }

    void Kneel(in Moment m)
    {
        // Abs must come first, since a negative number to the power of 0.6 is NaN. The power also
        // lifts middle values, 0.5 to about 0.66.
        var hammer = MathF.Pow(MathF.Abs(Swing(m.Progress * 0.5f)), 0.6f);
        figure.Apply(m, new()
        {
            Shift = new(0, -0.25f, 0), Body = new(26 + 4 * hammer, 8, 0), Head = new(6, -4, 0),
            LegLeft = new(-88, -12, -4), FootLeft = new(88, 0, 0), LegRight = new(6, 10, 4), FootRight = new(84, 0, 0),
            ArmRight = new(-88 + 42 * hammer, 0, -4), HandRight = new(-62 + 30 * hammer, 0, 0),
            ArmLeft = new(-40, 0, 6), HandLeft = new(-28, 0, 0),
            Grip = new(20, 0, 0),
        });
    }

    void Death(in Moment m)
    {
        // The fall is over at 0.62. Half a sine then lifts the body by up to 0.05, highest at
        // 0.745, and from 0.87 on the pose stands still.
        var fall = Between(m.Progress, 0, 0.62f);
        var bounce = MathF.Sin(Math.Clamp((m.Progress - 0.62f) / 0.25f, 0, 1) * MathF.PI);
        figure.Apply(m, new()
        {
            Shift = new(0, -0.36f * fall + 0.05f * bounce, -0.35f * fall), Hips = new(-88 * fall, 12 * fall, 0),
            Body = new(4 * fall - 6 * bounce, 0, 0), Head = new(-4, 24 * fall, 0),
            ArmRight = new(-20, 0, 84 * fall), HandRight = new(-20, 0, 0), ArmLeft = new(-30, 0, -100 * fall), HandLeft = new(-34, 0, 0),
            LegRight = new(-14 * bounce, 0, 16 * fall), FootRight = new(20 * fall, 0, 0),
            LegLeft = new(-34 * fall, 0, -10 * fall), FootLeft = new(52 * fall, 0, 0),
            Grip = new(60, 0, 0),
        });
    }

    void Victory(in Moment m)
    {
        // The crouch is full on the ground and gone once jump reaches a third, so it fills about a
        // ninth of the cycle at either end. The height is -0.1 at both ends, which lets the loop
        // close without a jolt.
        var jump = MathF.Abs(MathF.Sin(m.Progress * MathF.PI));
        var land = Math.Max(0, 1 - jump * 3);
        figure.Apply(m, new()
        {
            Shift = new(0, 0.34f * jump - 0.1f * land, 0), Hips = new(0, 10 * Swing(m.Progress), 0),
            Body = new(-8 + 16 * land, 0, 0), Head = new(-14 + 10 * land, 0, 5 * Swing(m.Progress)),
            ArmRight = new(-168 + 30 * land, 0, 22), HandRight = new(-18, 0, 0), ArmLeft = new(-168 + 30 * land, 0, -22),
            HandLeft = new(-18, 0, 0),
            LegRight = new(-16 * jump - 34 * land, 0, 8), FootRight = new(58 * jump + 62 * land, 0, 0),
            LegLeft = new(-30 * jump - 34 * land, 0, -8), FootLeft = new(44 * jump + 62 * land, 0, 0),
            Grip = new(90, 0, 0),
        });
    }

    /// <summary>On something as high as its knees.</summary>
    void Sit(in Moment m)
    {
        var sway = Swing(m.Progress);
        figure.Apply(m, new()
        {
            Shift = new(0, -0.2f, 0), Body = new(-4 + sway, 0, 0), Head = new(2, 9 * sway, 3 * sway),
            LegRight = new(-84, 6, 6), FootRight = new(70 + 16 * sway, 0, 0), LegLeft = new(-84, -6, -6),
            FootLeft = new(70 - 16 * sway, 0, 0),
            ArmRight = new(26, 0, 16), HandRight = new(-12, 0, 0), ArmLeft = new(26, 0, -16),
            HandLeft = new(-12, 0, 0), Grip = new(60, 0, 0),
        });
    }

    void Wave(in Moment m)
    {
        var wave = Swing(m.Progress);
        figure.Apply(m, new()
        {
            Shift = new(0, -0.01f, 0), Hips = new(0, 0, -2), Body = new(0, 0, -4), Head = new(-4, 0, -7 + 2 * wave),
            ArmRight = new(0, 0, 132 + 4 * wave), HandRight = new(0, 0, 24 + 26 * wave), ArmLeft = new(6, 0, -24),
            HandLeft = new(-62, 0, 0),
            LegLeft = new(0, -8, -5), FootLeft = new(2, 0, 0), LegRight = new(-8, 10, 6), FootRight = new(14, 0, 0), Grip = new(60, 0, 0),
        });
    }

    // ---- the arms

    void Hold(in Moment m, float recoil, float pump)
    {
        var a = m.Animator;
        var style = HoldStyle.Of(a.Int(holdParameter));
        // Firing from the hip looks like firing all the same.
        var isAimed = a.Is("IsAim") || recoil > 0;
        // Below, the grip covers 16 * Delta of the way that is left, about 0.27 in a sixtieth of a
        // second. The Min makes a frame longer than a sixteenth arrive at the goal instead of
        // overshooting it.
        var goal = isAimed ? style.Aim : style.Carry;
        // The hands glide from one hold to the other, wherever the fade of the legs stands.
        grip = m.Time == 0 || grip == default ? goal : Vector3.Lerp(grip, goal, Math.Min(1, Clock.Delta * 16));
        // How far the grip has come from Carry to Aim. Where both are the same point the division
        // would be zero by zero, so that counts as aimed. The clamp catches a grip that lies
        // farther out, as after a change of style.
        var aimed = style.Aim == style.Carry
            ? 1
            : Math.Clamp(Vector3.Distance(grip, style.Carry) / Vector3.Distance(style.Aim, style.Carry), 0, 1);
        // The kick is added for drawing and not stored in grip, or it would pull on the glide of
        // the next frame and on aimed.
        var kick = new Vector3(0, 0.015f, -0.07f) * recoil;
        var left = isAimed ? style.AimLeft : style.CarryLeft;
        if (left != null) left -= new Vector3(0, 0, 0.11f * pump);
        figure.Hold(m, grip + kick, style.CarryTurn * (1 - aimed) - new Vector3(9 * recoil, 0, 0), left, aimed);
    }

    void Strike(in Moment m)
    {
        // The body turns from 24 to -50 with the cut and rests at -10, while the head goes the
        // other way, from -20 to 30 and back to 6.
        var back = 1 - Between(m.Progress, 0, 0.35f);
        var cut = Between(m.Progress, 0.12f, 0.5f);
        var rest = Between(m.Progress, 0.7f, 1);
        figure.ApplyUpper(m, new()
        {
            Body = new(10 * cut, 34 - 84 * cut + 40 * rest - 10 * back, 0), Head = new(0, -20 + 50 * cut - 24 * rest, 0),
            ArmRight = new(-96 + 24 * rest, 0, 58 - 92 * cut + 30 * rest), HandRight = new(-34 + 22 * cut, 0, 0),
            ArmLeft = new(24, 0, -26), HandLeft = new(-70, 0, 0), Grip = new(64, 0, 0),
        });
    }

    /// <summary>
    /// Throw begins with these same numbers while its cast is 0, so one passes into the other
    /// without a jump. Change both together.
    /// </summary>
    void AimThrow(in Moment m) => figure.ApplyUpper(m, new()
    {
        Body = new(-8, 28, 0), Head = new(4, -26, 0), ArmRight = new(-150, 0, 44), HandRight = new(-78, 0, 0),
        ArmLeft = new(-84, 0, -8), HandLeft = new(-8, 0, 0), Grip = new(20, 0, 0),
    });

    void Throw(in Moment m)
    {
        // The cast is done after 0.45 of 0.45 seconds, about 0.2; the arm then stays at -54 until
        // the state ends.
        var cast = Between(m.Progress, 0, 0.45f);
        figure.ApplyUpper(m, new()
        {
            Body = new(-8 + 30 * cast, 28 - 56 * cast, 0), Head = new(4 - 14 * cast, -26 + 48 * cast, 0),
            ArmRight = new(-150 + 96 * cast, 0, 44 - 52 * cast), HandRight = new(-78 + 70 * cast, 0, 0),
            ArmLeft = new(-84 + 108 * cast, 0, -8 - 14 * cast), HandLeft = new(-8 - 40 * cast, 0, 0), Grip = new(20 + 60 * cast, 0, 0),
        });
    }

    void Heal(in Moment m)
    {
        var wind = Swing(m.Progress);
        figure.ApplyUpper(m, new()
        {
            Body = new(10, -8, 0), Head = new(16, -14, 0), ArmLeft = new(-62, 0, 12), HandLeft = new(-58, 0, 0),
            ArmRight = new(-58 + 9 * wind, 0, -26 + 6 * MathF.Cos(m.Progress * MathF.Tau)),
            HandRight = new(-72 + 12 * wind, 0, 0), Grip = new(20, 0, 0),
        });
    }
}
