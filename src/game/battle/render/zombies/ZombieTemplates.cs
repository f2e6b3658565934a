using Game.Battle.Core;
using Game.Battle.Server;
using Game.Content;
using Game.Ui;

namespace Game.Battle.Render;

/// <summary>The scene objects of the three zombie types.</summary>
public static class ZombieTemplates
{
    public static AssetsStorage.ZombieData[] All =>
    [
        Of(ZombieType.Man, radius: 0.45f, height: 1.8f),
        Of(ZombieType.Woman, radius: 0.42f, height: 1.8f),
        Of(ZombieType.Tank, radius: 0.85f, height: 2.3f),
    ];

    static AssetsStorage.ZombieData Of(ZombieType type, float radius, float height) =>
        new(type, new(() => Build(type, radius, height)) { Name = $"Zombie {type}" });

    static SceneObject Build(ZombieType type, float radius, float height)
    {
        var figure = Zombies.Create(type, Chance.Int(0, int.MaxValue));
        var bloodRoot = new SceneObject("Blood") { LocalPosition = new(0, height * 0.65f, 0) };
        var textRoot = new SceneObject("Damage texts") { LocalPosition = new(0, height + 0.8f, 0) };
        var fire = new SceneObject("Fire") { Active = false }; // PENDING
        var zombie = new SceneObject($"Zombie {type}")
        {
            PhysicsLayer = BattleLayers.Bodies,
            Children = { figure, bloodRoot, textRoot, fire },
        };
        zombie.Add(new RenderZombie
        {
            Figure = figure,
            MainCollider = zombie.Add(new CapsuleCollider(radius, height)),
            VoiceAudioSource = zombie.Add<AudioSource>(),
            AttackAudioSource = zombie.Add<AudioSource>(),
            DamageBloodRoot = bloodRoot,
            KillBloodRoot = figure[Bone.Head],
            DamageTextRoot = textRoot,
            FiringEffectObject = fire,
            SimpleShadow = figure.Find(Zombies.ShadowName)!,
        });
        AiRenderZombie.AddTo(zombie);
        return zombie;
    }
}
