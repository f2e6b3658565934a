namespace Game.Battle.Render;

/// <summary>What tells the shots of one kind of gun from those of the others.</summary>
/// <param name="Scale">The size of the tracer.</param>
/// <param name="TracerLength">The length of its streak, in map units.</param>
/// <param name="FlareLength">How far the muzzle flare reaches, relative to an assault rifle's.</param>
/// <param name="FlareSpread">Half the flare's angle, in degrees.</param>
/// <param name="Smoke">The puffs of smoke that a shot leaves.</param>
sealed record GunLook(float Scale, float TracerLength, float FlareLength, float FlareSpread, int Smoke)
{
    static readonly GunLook pistol = new(0.9f, 1.5f, 0.6f, 30, 1), assault = new(1, 3, 1, 14, 1), machinegun = new(1.1f, 4, 1.2f, 38, 2);
    static readonly GunLook shotgun = new(0.7f, 1.1f, 1.7f, 26, 6), smg = new(0.9f, 0.9f, 0.5f, 65, 0), sniper = new(1.3f, 14, 2.3f, 5, 4);

    public static GunLook Of(BulletObjectType type) => type switch
    {
        BulletObjectType.Pistol => pistol,
        BulletObjectType.Machinegun => machinegun,
        BulletObjectType.Shotgun => shotgun,
        BulletObjectType.SMG => smg,
        BulletObjectType.Sniper => sniper,
        _ => assault,
    };
}
