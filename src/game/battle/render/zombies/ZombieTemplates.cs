/*
 * Builds the scene objects behind the zombie bodies: each type gets a template whose factory
 * assembles figure, fire, collider, sounds and attachment points around one RenderZombie. Identity
 * and position are left to RenderZombie.Initialize, which runs on every rent.
 */
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Content;
using Game.Ui;

namespace Game.Battle.Render;

/// <summary>The scene objects of the three zombie types.</summary>
public static class ZombieTemplates
{
    const float HumanRadius = 0.45f;

    /// <summary>
    /// Each read creates new templates, so keep the array to reuse them.
    /// </summary>
    public static AssetsStorage.ZombieData[] All =>
    [
        Of(ZombieType.Man, HumanRadius, height: 1.8f),
        Of(ZombieType.Woman, HumanRadius, height: 1.8f),
        Of(ZombieType.Tank, radius: 0.85f, height: 2.3f),
    ];

    static AssetsStorage.ZombieData Of(ZombieType type, float radius, float height) =>
        new(type, new(() => Build(type, radius, height)) { Name = $"Zombie {type}" });

    static SceneObject Build(ZombieType type, float radius, float height)
    {
        var figure = Zombies.Create(type, Chance.Int(0, int.MaxValue));
        figure.Outline = Figure.BattleOutline;
        var fire = StatusEffects.Fire();
        // Scales the fire with the body's girth: 1 for Man and Woman, 0.85 / 0.45 ≈ 1.89 for Tank.
        fire.LocalScale = new(radius / HumanRadius);
        var zombie = new SceneObject(figure.Name) { PhysicsLayer = BattleLayers.Bodies, Children = { figure, fire } };
        // Attachment heights follow the body: at 1.8 high, blood sits at 1.17 and damage texts at
        // 2.0, just overhead.
        zombie.Add(new RenderZombie
        {
            Figure = figure,
            MainCollider = zombie.Add(new CapsuleCollider(radius, height)),
            VoiceAudioSource = zombie.Add<AudioSource>(),
            AttackAudioSource = zombie.Add<AudioSource>(),
            DamageBloodRoot = zombie.AddChild("Blood", new Vector3(0, height * 0.65f, 0)),
            KillBloodRoot = figure[Bone.Head],
            DamageTextRoot = zombie.AddChild("Damage texts", new Vector3(0, height + 0.2f, 0)),
            FiringEffect = fire.Add<TimedDisplay>(),
            SimpleShadow = figure.Find(Zombies.ShadowName)!,
        });
        // AiZombiesManager looks this component up on the body and skips a zombie without it.
        AiRenderZombie.AddTo(zombie);
        return zombie;
    }
}
