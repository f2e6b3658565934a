/*
 * Each builder makes a new effect object out of particle systems, lines, discs or meshes, and adds
 * last a Render component that holds the parts it has to reach later. The builders only set things
 * up: placing, turning and playing an effect is left to the code that uses it. Emitters point
 * along an axis of the root, so turning the root aims the effect. Where an effect has variants,
 * the type that shaped it is also stored on its component, so that a finished object can be told
 * apart from its siblings.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Content;
using Game.Ui;
using static Game.Battle.Render.Emitters;

namespace Game.Battle.Render;

/// <summary>Builds the pooled effects of shots, throws and wounds.</summary>
public static class EffectTemplates
{
    static readonly Color gunSmoke = new(225, 225, 230, 120), dust = new(190, 170, 135, 170), soot = new(62, 60, 68, 190);

    /// <summary>
    /// Made on first use and then kept, so that the damage labels share one atlas.
    /// </summary>
    static GlyphAtlas Digits => field ??= new(Style.TitleFont, "0123456789+!");

    public static SceneObject Bullet()
    {
        var root = new SceneObject("Bullet");
        // The initializer runs before the outer Add, so the three parts are already on the root
        // when RenderBullet joins them. They are layered by sorting order: glow, bullet, flare.
        root.Add(new RenderBullet
        {
            Glow = root.Add(new WorldLine { Edge = 1, SortingOrder = 1 }),
            Bullet = root.Add(new WorldLine { Outline = Style.Ink.Fade(0.3f), SortingOrder = 2 }),
            Flare = root.Add(new Halo { SortingOrder = 3 }),
        });
        return root;
    }

    public static SceneObject MuzzleFlare()
    {
        var root = new SceneObject("Muzzle flare");
        var flame = new Particles
        {
            Burst = 10, Lifetime = (0.06f, 0.11f), Size = (0.25f, 0.45f), EndSize = 0.6f, Streak = 0.07f, Edge = 4, FollowsObject = true,
            ColorOverLife = new((0, Color.White), (0.4f, Color.Rgb(0xFFE45C)), (1, Color.Rgb(0xFF8A1F))),
        };
        var smoke = Smoke(1, 0.45f, 5, 22, 0.6f, gunSmoke);
        // A gun mounts it pitched upwards, so the barrel's direction is its down axis.
        root.AddEmitter(Down, 0, flame, smoke, Flash(0.75f, 0.06f, Color.Rgb(0xFFF2B8)), Glimmer(3.6f, 0.08f, 70));
        root.Add(new RenderBulletMuzzleFlare { Flame = flame, Smoke = smoke });
        return root;
    }

    public static SceneObject Impact()
    {
        var root = new SceneObject("Impact");
        // As with the muzzle flare, particles leave along the root's down axis, so that axis has
        // to point away from the surface that was hit.
        root.AddEmitter(Down, 0, Sparks(7, 8, 60), Smoke(3, 0.55f, 2.4f, 55, 0.8f, dust), Flash(0.5f, 0.06f, Color.Rgb(0xFFF2B8)));
        root.Add<RenderBulletImpact>();
        return root;
    }

    public static SceneObject Shell()
    {
        var root = new SceneObject("Shell");
        var casing = Debris(1, 0.15f, 5, 15, Color.Rgb(0xF2B632));
        casing.Streak = 0.03f;
        // A negative pitch points upwards, as Up is -90: the casing leaves 35 degrees above the
        // horizontal, sideways and 10 degrees to the rear.
        root.AddEmitter(-35, 100, casing);
        root.Add<RenderBulletShell>();
        return root;
    }

    public static SceneObject ThrowableAim()
    {
        var root = new SceneObject("Throw ring");
        // With a radius of 0 the discs cover nothing until they are given a size.
        GroundDisc Disc(float alpha, float hole) =>
            root.Add(new GroundDisc { Radius = 0, Color = EffectColors.Danger.Fade(alpha), Hole = hole, SortingOrder = PaintOrder.Rings });
        var aim = new RenderThrowableAim { Area = Disc(0.18f, 0), Inner = Disc(0.4f, 0), Outer = Disc(1, 0.94f) };
        aim.Outer.Outline = Style.Ink.Fade(0.7f);
        aim.Area.Height = aim.Inner.Height = aim.Outer.Height = 0.1f;
        root.Add(aim);
        return root;
    }

    public static SceneObject Projectile(ThrowableBulletType type)
    {
        var root = new SceneObject($"Projectile {type}");
        var isShell = type == ThrowableBulletType.GunGrenade;
        // The prop for ThrowableDefId must exist, since its mesh is read without a null check.
        var mesh = isShell ? shell : Props.Find(ItemDef.ThrowableDefId)!.Mesh;
        // A child of its own, so that the tumbling, almost two turns a second, leaves the trail
        // and the sound on the root unturned. The gun's shell does not spin and keeps its nose
        // forward.
        var grenade = root.AddChild("Grenade", new MeshView(mesh) { Outline = Figure.BattleOutline });
        grenade.LocalScale = new(2.4f);
        if (isShell) grenade.Add(new Halo { Color = Color.Rgb(0xFF8A2B), Radius = 0.7f });
        else grenade.Add(new Spin { Axis = Vector3.UnitX, DegreesPerSecond = 700 });

        var trail = isShell
            ? new Trail { Color = Color.Rgb(0xFF9A3D), Width = 0.45f, Duration = 0.35f }
            : new Trail { Color = Color.Rgb(0xFFF3D0).Fade(0.8f), Width = 0.26f, Duration = 0.3f };
        root.Add(trail);
        root.Add(new RenderThrowableBullet { Id = type, Grenade = grenade, Trail = trail, AudioSource = root.Add<AudioSource>() });
        return root;
    }

    /// <summary>A grenade makes a wide ball of fire; a trap a narrow column, with shrapnel.</summary>
    public static SceneObject Explosion(ExplosionType type)
    {
        var root = new SceneObject($"Explosion {type}");
        var isTrap = type == ExplosionType.Trap;
        var fire = new Particles
        {
            Burst = 24, Lifetime = (0.3f, 0.65f), Speed = (3, isTrap ? 22 : 20), Size = (1.2f, 2.4f), EndSize = 0.7f,
            Spread = isTrap ? 30 : 90, Drag = 5, Edge = 3, ColorOverLife = EffectColors.Fire,
        };
        // Smoke that keeps to the ground becomes a ring of dust, thrown outwards at speeds from
        // 4.8 to 16.
        var wave = Smoke(16, 1.4f, 16, 100, 0.8f, dust);
        wave.LiesOnGround = true;
        // Thin spots that overlap unevenly, so that the ground shows through and the mark is not taken for a hole.
        var scorch = Stains(9, 2.4f, 1.7f, 5.8f, new(66, 46, 34, 52));
        scorch.Edge = 2.2f;
        var smoke = Smoke(12, 1.6f, isTrap ? 11 : 6, isTrap ? 25 : 80, 1.9f, soot);
        var flash = Flash(4.2f, 0.09f, Color.Rgb(0xFFFBE0));
        fire.ClearsGround = smoke.ClearsGround = flash.ClearsGround = true;
        // Lifetimes differ widely: the flash lasts 0.09 seconds, the fire up to 0.65, the scorch
        // up to 5.8. An explosion taken away earlier than that loses its mark on the ground.
        var emitter = root.AddEmitter(Up, 0,
            scorch,
            wave,
            Glimmer(10, 0.25f, 150),
            smoke,
            Debris(16, 0.3f, 13, 55, Color.Rgb(0x4A3A2C)),
            Sparks(isTrap ? 44 : 18, 22, 85),
            fire,
            flash);
        // Raises the source above the root; AddEmitter sets only the rotation.
        emitter.LocalPosition = new(0, 0.5f, 0);
        root.Add(new RenderExplosion { Id = type, AudioSource = root.Add<AudioSource>() });
        return root;
    }

    /// <summary>Players bleed red, zombies violet: both differ from every ground.</summary>
    public static SceneObject Blood(BloodType type, bool isPlayer)
    {
        var root = new SceneObject($"Blood {type}");
        var color = Color.Rgb(isPlayer ? 0xE02440u : 0xB03FD6u);
        var stain = color.Shade(0.6f).Fade(0.8f);
        if (type == BloodType.Arterial)
        {
            // It is played at a quarter to three quarters of its size.
            var fountain = Debris(16, 0.6f, 12, 45, color);
            // Adds to the burst of 16 a stream of about 30 * 0.7 = 21 drops, so the wound keeps
            // spurting.
            fountain.Rate = 30;
            fountain.Duration = 0.7f;
            root.AddEmitter(Up, 0, fountain, Stains(7, 2.8f, 3, 4.8f, stain));
        }
        else
        {
            // One factor scales the whole hit. At 1 it gives 2 stains and 8 drops of size 0.23 at
            // speed 6 within 40 degrees; at 2, 4 stains and 16 drops of size 0.3 at speed 8 within
            // 55.
            var force = type == BloodType.Smash ? 2 : 1;
            root.AddEmitter(-25, 0,
                Stains(2 * force, 0.4f, 1.8f, 2.8f, stain),
                Debris(8 * force, 0.16f + 0.07f * force, 4 + 2 * force, 25 + 15 * force, color),
                Flash(0.5f + 0.45f * force, 0.07f, Color.White));
        }
        root.Add(new RenderBlood { BloodType = type, IsPlayerBlood = isPlayer });
        return root;
    }

    public static SceneObject DamageText()
    {
        var root = new SceneObject("Damage text");
        // The font must stay the one that Digits was built from.
        var label = new WorldLabel
        {
            Font = Style.TitleFont, Glyphs = Digits, IsPlain = true, IsOnTop = true, SortingOrder = PaintOrder.Numbers,
        };
        root.Add(new RenderDamageText { Text = root.Add(label), AudioSource = root.Add<AudioSource>() });
        return root;
    }

    /// <summary>
    /// Two rods that meet at z = 0.05, green behind and gold at the nose, since +Z is forward.
    /// Projectile enlarges it 2.4 times, from a length of 0.28 to about 0.67.
    /// </summary>
    static readonly Mesh shell = new MeshBuilder()
        .Rod(new(0, 0, -0.12f), new(0, 0, 0.05f), 0.07f, Color.Rgb(0x5E7A46), 8)
        .Rod(new(0, 0, 0.05f), new(0, 0, 0.16f), 0.07f, Color.Rgb(0xF2B632), 8, 0.02f)
        .Build();
}
