/*
 * Assembles the object tree of one avatar in code: figure, colliders, sounds, aiming aids, ground
 * rings and status effects. The parts are created while the RenderPlayer's initializer runs, so
 * they hang on the root before that component joins it, and the component holds direct references
 * to them. The small helpers below build the ground markings, which start inactive.
 */
using System.Numerics;
using Game.Battle.Server;
using Game.Content;
using Game.Ui;

namespace Game.Battle.Render;

/// <summary>Builds an avatar's objects. <see cref="RenderPlayer.Construct"/> then makes it somebody's.</summary>
public static class AvatarTemplate
{
    /// <summary>
    /// Shared by the collider and the character controller, so that the body that is hit and the
    /// body that moves keep the same size.
    /// </summary>
    const float BodyRadius = 0.42f, BodyHeight = 1.8f;

    static readonly Color blastColor = Color.Rgb(0xFF9A3D);

    public static SceneObject Build()
    {
        // Shots and aim lines are cast against this layer, and the aim beam changes colour when it
        // meets it.
        var root = new SceneObject("Avatar") { PhysicsLayer = BattleLayers.Bodies };
        var figure = new Figure(FigureShape.Human, "Figure");
        PlayerMotions.Install(figure);
        root.Children.Add(figure);

        var effects = root.AddInactiveChild("Effects");
        SceneObject Effect(SceneObject effect)
        {
            // Returns its argument, so that an effect can be hung under the common parent and
            // assigned to a property in one expression.
            effects.Children.Add(effect);
            return effect;
        }

        // Kept in a variable because the wound sound below is attached to its damage text root.
        var overHead = OverHeadView.AddTo(root);
        root.Add(new RenderPlayer
        {
            Figure = figure,
            BloodRoot = figure[Bone.Body].AddChild("Blood", new Vector3(0, 0.45f, 0)),
            MainCollider = root.Add(new CapsuleCollider(BodyRadius, BodyHeight)),
            CharacterController = root.Add(new CharacterController(BodyRadius, BodyHeight)),
            FlipCurve = FlipCurve,

            MainAudioSource = root.Add<AudioSource>(),
            StepAudioSource = root.Add(new AudioSource { Rolloff = 0.7f }),
            TakeWeaponAudioSource = root.Add<AudioSource>(),
            SuperAbilityAudioSource = root.Add<AudioSource>(),
            WoundAudioSource = overHead.DamageTextRoot.AddChild("Wound").Add<AudioSource>(),
            AudioListener = root.Add(new AudioListener { IsEnabled = false }),

            FoW = FieldOfWeapon.AddTo(root),
            AimZone = AimZone(root),
            WeaponRangeIndicator = RangeRing(root),
            GroundIndicator = root.AddInactiveChild("Ground ring").Add(Ring(0.8f, hole: 0.84f, Color.White)),
            OverHead = overHead,

            EffectsRoot = effects,
            HeroEffect = Effect(StatusEffects.Gold()),
            InvisibilityEffect = Effect(StatusEffects.Invisibility()),
            AccelerationEffect = Effect(StatusEffects.Acceleration()),
            FiringEffect = Effect(StatusEffects.Fire()).Add<TimedDisplay>(),
            HealingEffect = Effect(StatusEffects.Healing()).Add<TimedDisplay>(),
            ForceShield = ForceShieldEffect.AddTo(root),
        });
        NpcRenderPlayer.AddTo(root);
        return root;
    }

    /// <summary>Starts with a burst and ends at about running speed, so that the run goes on without a jolt.</summary>
    static float FlipCurve(float share) => share + 0.3f * share * (1 - share);

    static SceneObject AimZone(SceneObject avatar)
    {
        // The constant is the full width of the zone, so half of it is the radius.
        const float radius = RenderPlayer.ThrowingTargetZoneSize / 2;
        var zone = avatar.AddInactiveChild("Aim zone");
        zone.Add(new GroundDisc { Radius = radius, Color = blastColor.Fade(0.25f), SortingOrder = PaintOrder.Rings });
        zone.Add(Ring(radius, hole: 0.96f, blastColor));
        // A small mark for the middle, with 8% of the zone's radius.
        zone.Add(Ring(radius * 0.08f, hole: 0.5f, Color.White));
        return zone;
    }

    static TimedDisplay RangeRing(SceneObject avatar)
    {
        var ring = avatar.AddInactiveChild("Range ring");
        // The reciprocal cancels the indicator's scale: at a scale of 4 the radius is 0.25, and 4
        // × 0.25 gives a ring of radius 1.
        ring.Add(Ring(1 / RenderPlayer.WeaponRangeIndicatorScale, hole: 0.99f, Color.White));
        return ring.Add<TimedDisplay>();
    }

    static GroundDisc Ring(float radius, float hole, Color color) =>
        new() { Radius = radius, Hole = hole, Color = color, Outline = Style.Ink, SortingOrder = PaintOrder.Rings };
}
