using Game.Actors;

namespace Game.Battle.Core;

public static class GunSkillFactory
{
    /// <summary>Creates the skills of a gun at its level. The result always has at least one element.</summary>
    public static GunSkill[] Create(Player emitter, Item gun, ItemDef gunDef)
    {
        var defs = GameMeta.GetGunSkills(gunDef);
        return defs.Length == 0
            ? [Create(null, emitter, gun, gunDef)]
            : Array.ConvertAll(defs, def => Create(def, emitter, gun, gunDef));
    }

    public static GunSkill Create(GunSkillDef? def, Player emitter, Item gun, ItemDef gunDef) =>
        GunMechanic.Find(def?.MechanicId)?.Create(emitter, gun, gunDef, def) ?? new DefaultGunSkill(emitter, gun, gunDef, def);
}
