namespace Game.Backend;

public static class WeaponTypeExtensions
{
    /// <summary>The name of one class, in the player's language and in capitals.</summary>
    public static string GetWeaponName(this WeaponTypes type) => GetString(type switch
    {
        WeaponTypes.Pistol => "Pistol",
        WeaponTypes.Shotgun => "Shotgun",
        WeaponTypes.Smg => "Smg",
        WeaponTypes.Assault => "Assault rifle",
        WeaponTypes.Sniper => "Sniper rifle",
        WeaponTypes.Machinegun => "Machine Gun",
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    }).ToUpper();
}
