/*
 * Of builds a scene object for a Prop in two steps: PartsOf lays out the shared tree of model,
 * handle, mesh, bullet origin and ground ring, then a switch adds the component that drives it.
 * The knife, flame gun and trap get extra effects first, which start hidden until their component
 * shows them.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Content;
using Game.Ui;
using static Game.Battle.Render.Emitters;

namespace Game.Battle.Render;

/// <summary>Builds the models of items, each with the component of its kind.</summary>
public static class ItemTemplates
{
    /// <summary>The radius, in map units, to which a model on the ground is scaled.</summary>
    const float GunRadius = 1, ThingRadius = 0.5f;

    /// <summary>From above a gun is a sliver: in the hand it is drawn larger, and above all wider.</summary>
    static readonly Vector3 heldGunScale = new(2.3f, 1.8f, 1.55f), heldThingScale = new(1.7f);

    /// <summary>
    /// The first matching arm wins, so the ids and the grenade and flame holds stand before
    /// IsHeldLong, which would otherwise take any long item among them. PartsOf comes first because
    /// the component's Created records the poses of model and handle, to restore them on the
    /// ground.
    /// </summary>
    public static SceneObject Of(Prop prop)
    {
        var root = new SceneObject(prop.Name);
        var parts = PartsOf(prop, root);
        root.Add(prop switch
        {
            { RootId: ItemDef.MeleeDefId } => Knife(parts),
            { RootId: ItemDef.ThrowableDefId } => new RenderThrowableWeapon(parts),
            { RootId: ItemDef.TrapDefId } => Trap(parts, root),
            { Hold: HoldPose.GrenadeGun } => new RenderGrenadeGun(parts),
            { Hold: HoldPose.FlameGun } => FlameGun(parts, root),
            { IsHeldLong: true } => new RenderGunWeapon(parts, BulletOf(prop.Hold), SoundOf(prop)),
            _ => new RenderWeapon(parts),
        });
        return root;
    }

    static ItemParts PartsOf(Prop prop, SceneObject root)
    {
        // A gun hovers on its side, so that the camera sees its profile all the way round. Short ones stay the shortest.
        var mesh = prop.Mesh;
        var model = root.AddChild("Model");
        model.LocalPosition = new(0, 0.5f, 0);
        model.LocalRotation = prop.IsHeldLong ? Directions.Euler(0, 70, 90) : Directions.Euler(0, 20);
        // A long item's shown radius grows with the square root of its mesh radius: 0.62 is shown
        // as 1, and four times that, 2.48, as 2. Other items are all brought to exactly
        // ThingRadius.
        model.LocalScale = new(prop.IsHeldLong ? GunRadius / MathF.Sqrt(mesh.Radius * 0.62f) : ThingRadius / mesh.Radius);

        var handle = model.AddChild("Handle");
        // Puts the mesh's centre on the model's origin, so that it spins about its middle.
        handle.LocalPosition = -mesh.Center;
        var view = new MeshView(mesh) { Outline = Figure.BattleOutline };
        handle.AddChild("Mesh", view);
        var origin = handle.AddChild("Bullet origin");
        origin.LocalPosition = prop.Muzzle;

        var ground = LootRing.Build(prop);
        // The ring hangs on the root, beside the model, so it neither spins nor scales with it.
        root.Children.Add(ground);
        var heldScale = prop.IsHeldLong ? heldGunScale : heldThingScale;
        return new(prop.RootId, model, handle, view, heldScale, prop.Muzzle, origin, ground);
    }

    static RenderMeleeWeapon Knife(ItemParts parts)
    {
        var slash = new Trail { Color = Color.Rgb(0xE4F6FF), Width = 0.6f, Duration = 0.22f, IsShown = false };
        // As a child of the mesh the tip follows the held scale: at 1.7, a tip at 0.5 moves to
        // 0.85.
        parts.Mesh.Object.AddChild("Tip", slash).LocalPosition = new(0, 0, parts.Mesh.Mesh.Max.Z);
        return new(parts, slash);
    }

    static RenderFlameWeapon FlameGun(ItemParts parts, SceneObject root)
    {
        var flames = new Particles
        {
            Lifetime = (0.35f, 0.6f), Speed = (13, 18), Size = (0.35f, 0.6f), EndSize = 3, Spread = 11, Drag = 1.2f, Weight = -3,
            Edge = 2.5f, ColorOverLife = EffectColors.Fire,
        };
        var sparks = Sparks(0, 20, 18);
        // BlockedBy takes a mask, so the layer's number is shifted into a bit.
        flames.BlockedBy = sparks.BlockedBy = 1 << BattleLayers.Walls;
        var flame = parts.BulletOrigin.AddChild("Flame", flames.Looping(120), sparks.Looping(25));
        flame.AddChild("Light", Glimmer(7, 0.2f, 50).Looping(14)).LocalPosition = new(0, 0, 3);
        // Must start inactive, since Shoot returns early while the flame is active and would not
        // start its sound.
        flame.Active = false;
        return new(parts) { FlameSystemObject = flame, AudioSource = root.Add<AudioSource>() };
    }

    static RenderTrapWeapon Trap(ItemParts parts, SceneObject root)
    {
        // Circles hang on the root because SetVisible switches the model off, and a hidden trap
        // must still show its blast. Scale zero hides them until StartDetonation.
        SceneObject Circle(float alpha)
        {
            var disc = new GroundDisc { Color = EffectColors.Danger.Fade(alpha), SortingOrder = PaintOrder.Rings };
            var circle = root.AddChild("Circle", disc);
            circle.LocalScale = Vector3.Zero;
            return circle;
        }
        var blast = Circle(0.18f);
        // Shares the object of the faint fill, so one scale sizes both. The rim is 6% of the
        // radius: 0.18 for a blast of radius 3.
        blast.Add(new GroundDisc { Color = EffectColors.Danger, Hole = 0.94f, Outline = Style.Ink.Fade(0.7f) });

        var blink = root.AddChild("Blink", Flash(0.9f, 0.25f, EffectColors.Danger).Looping(2));
        blink.LocalPosition = new(0, 0.45f, 0);
        blink.Active = false;
        return new(parts)
        {
            BlastCircle = blast, TimerCircle = Circle(0.4f), BlinkEffect = blink,
            AudioSource = root.Add(new AudioSource { Clip = AssetsStorage.GetSoundData(Sound.BombTimer)?.Clip, MaxDistance = 10 }),
        };
    }

    /// <summary>
    /// Called only for long items that are neither grenade nor flame guns; other holds fall back to
    /// Assault.
    /// </summary>
    static BulletObjectType BulletOf(HoldPose hold) => hold switch
    {
        HoldPose.Pistol => BulletObjectType.Pistol,
        HoldPose.Smg => BulletObjectType.SMG,
        HoldPose.Shotgun => BulletObjectType.Shotgun,
        HoldPose.Sniper => BulletObjectType.Sniper,
        HoldPose.Machinegun => BulletObjectType.Machinegun,
        _ => BulletObjectType.Assault,
    };

    /// <summary>Every model has a voice of its own. A half-built gun has that of its kind, and rattles.</summary>
    static BulletSoundType SoundOf(Prop prop) => GunModels.All.FirstOrDefault(gun => gun.RootId == prop.RootId)?.Sound ?? prop.Hold switch
    {
        HoldPose.Pistol => BulletSoundType.RustyPistol,
        HoldPose.Smg => BulletSoundType.SMG,
        HoldPose.Shotgun => BulletSoundType.RustyShotgun,
        HoldPose.Sniper => BulletSoundType.Rifle,
        HoldPose.Machinegun => BulletSoundType.MachineGun,
        _ => BulletSoundType.RustyRifle,
    };
}
