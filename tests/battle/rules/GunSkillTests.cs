/*
 * Checks the bonuses that gun skills give for damage, critical chance and speed, and how a gun
 * gathers its skills. Create builds one skill from a mechanic id and its parameters and aims it at
 * player 2 or the zombie. The tests then ask the skill directly. Each question also takes flags by
 * reference, in which the skill marks its kind, so number and mark are checked together. Skills
 * that depend on time follow the match clock, which Match.Run moves on.
 */
using Game.Battle.Core;
using Game.I18n;
using Game.Ui;
using Workbench;
using Workbench.Bench.Battle;

namespace Tests.Battle.Rules;

public class GunSkillTests : RulesTest
{
    const int BaseDamage = 10;

    // The gun: 20 bullets at first, 60 at most, critical rate 0.1. Both players can have 100 health.
    GunSkill Create(string mechanic, float p1, float p2 = 0, float p3 = 0, bool zombie = false)
    {
        // A match that has already begun is kept, so a test may prepare its own before it calls
        // this.
        if (Match == null) Begin(zombies: 1);
        var def = new GunSkillDef { MechanicId = mechanic, Param1 = p1, Param2 = p2, Param3 = p3 };
        var item = GiveInHand(1, BareDefinitions.Pistol);
        var skill = GunSkillFactory.Create(def, Player(1), item, Def(BareDefinitions.Pistol));
        // Health and armor of both players may still be changed after this, as the skill looks at
        // them when it is asked.
        skill.SetTarget(zombie ? Match!.Scene.Zombie(1) : Match!.Scene.Player(2));
        return skill;
    }

    /// <summary>
    /// The values come sorted, so leaving out the first leaves out None.
    /// </summary>
    public static TheoryData<GunMechanicType> Kinds => [.. Enum.GetValues<GunMechanicType>().Skip(1)];

    /// <summary>What a new kind of skill is easily left without.</summary>
    [Theory]
    [MemberData(nameof(Kinds))]
    public void Every_kind_has_an_effect_texts_an_icon_and_figures(GunMechanicType kind)
    {
        var mechanic = Assert.Single(GunMechanic.All, mechanic => mechanic.Type == kind);
        var skill = Create(mechanic.Id, p1: 1.5f, p2: 0.3f, p3: 1);
        // The flags gather over all calls below. Equality at the end means the skill marked its
        // own kind at least once and no other.
        var shown = GunMechanicType.None;
        // A weak shooter, an armored target and critical shots, together with the parameters
        // above, meet the conditions of every kind in one of the two rounds.
        Player(1).Health = 5;
        Player(2).Armor = 1;
        foreach (short targetHealth in (short[])[5, 100]) // some need a weak target, one a strong one
        {
            Player(2).Health = targetHealth;
            skill.GetDamage(BaseDamage, isCritical: true, ref shown);
            skill.GetHealth(ref shown);
            skill.GetBullets(ref shown);
            skill.GetCriticalRate(1, ref shown);
            skill.GetExtraAttackInterval(1, ref shown);
        }
        Assert.Equal(kind, shown);

        var (name, description) = Strings.GetGunMechanicName(kind);
        Assert.NotEmpty(name);
        // Format throws if the text asks for more than three figures.
        Assert.NotEmpty(string.Format(description, 1f, 1f, 1f));
        Assert.NotNull(AssetsStorage.GetGunMechanicIcon(kind));
        // A kind must also be used by at least one skill in the sample settings.
        Assert.Contains(SampleMatches.Definitions.Settings.GunSkills, def => def.MechanicId == mechanic.Id);
    }

    /// <summary>
    /// After the mechanic and its three parameters come the shooter's health, the target's health
    /// and armor, and whether the shot is critical. A limit of 0.5 means below half: 49 of 100
    /// counts, 50 does not. The limit of lethal_health includes its edge, so 25 counts and 26 does
    /// not; its 70 and the base 10 leave the target 20 of 100. A quarter of 10 is 2.5 and comes out
    /// as 3. crit_damage_up marks itself even when a plain shot gains nothing.
    /// </summary>
    [Theory]
    [InlineData("attackup_health", 0.1f, 0.5f, 0, 49, 100, 0, false, 1, GunMechanicType.AttackUpHealth)] // a tenth of 10 is 1, not 2
    [InlineData("attackup_health", 0.1f, 0.5f, 0, 50, 100, 0, false, 0, GunMechanicType.None)]
    [InlineData("attackup_healthOpponent", 0.25f, 0.5f, 0, 100, 49, 0, false, 3, GunMechanicType.AttackUpHealthTarget)]
    [InlineData("attackup_healthOpponent", 0.25f, 0.5f, 0, 100, 50, 0, false, 0, GunMechanicType.None)]
    [InlineData("bulletlow_attackup", 1.5f, 0, 0, 100, 100, 0, false, 15, GunMechanicType.BulletLowAttackUp)]
    [InlineData("bulletlow_attackup", 0.5f, 0, 0, 100, 100, 0, false, 0, GunMechanicType.None)]
    [InlineData("crit_damage_up", 0.5f, 0, 0, 100, 100, 0, true, 5, GunMechanicType.CriticalDamageUp)]
    [InlineData("crit_damage_up", 0.5f, 0, 0, 100, 100, 0, false, 0, GunMechanicType.CriticalDamageUp)]
    [InlineData("crit_damage_up_health", 0.5f, 0.5f, 0, 100, 49, 0, false, 5, GunMechanicType.CriticalDamageUpHealth)]
    [InlineData("attackup_for_armor", 0.5f, 0, 0, 100, 100, 1, false, 5, GunMechanicType.AttackForArmor)]
    [InlineData("attackup_for_armor", 0.5f, 0, 0, 100, 100, 0, false, 0, GunMechanicType.None)]
    [InlineData("lethal_health", 1, 0.2f, 0.25f, 25, 100, 0, false, 70, GunMechanicType.LethalHealth)]
    [InlineData("lethal_health", 1, 0.2f, 0.25f, 25, 45, 0, false, 0, GunMechanicType.None)]
    [InlineData("lethal_health", 1, 0.2f, 0.25f, 26, 100, 0, false, 0, GunMechanicType.None)]
    [InlineData("something else", 1, 1, 1, 1, 1, 1, true, 0, GunMechanicType.None)]
    public void Extra_damage(string mechanic, float p1, float p2, float p3, short health, short targetHealth, short targetArmor,
        bool isCritical, int expected, GunMechanicType flag)
    {
        // This must come first, because it begins the match to which both players belong.
        var skill = Create(mechanic, p1, p2, p3);
        (Player(1).Health, Player(2).Health, Player(2).Armor) = (health, targetHealth, targetArmor);
        var flags = GunMechanicType.None;
        Assert.Equal((expected, flag), (skill.GetDamage(BaseDamage, isCritical, ref flags), flags));
    }

    /// <summary>
    /// Only the shooter's health is changed. The last row therefore gives nothing: that skill looks
    /// at the target, who is still unhurt.
    /// </summary>
    [Theory]
    [InlineData("critup_health", 100, 0)]
    [InlineData("critup_health", 10, 1)] // a whole number, so any bonus makes every shot critical
    [InlineData("critup_enemyhealth", 10, 0)]
    public void Extra_critical_chance(string mechanic, short health, float expected)
    {
        var skill = Create(mechanic, 1, 0.5f);
        Player(1).Health = health;
        var flags = GunMechanicType.None;
        Assert.Equal(expected, skill.GetCriticalRate(1, ref flags));
    }

    [Fact]
    public void The_first_shots_are_critical_more_often_and_so_are_those_soon_after()
    {
        var skill = Create("shoots_critup", 0.05f, 2, 1); // the first 3 of 60
        var flags = GunMechanicType.None;
        // The bonus is twice the gun's critical rate of 0.1.
        Assert.Equal(0.2f, skill.GetCriticalRate(2, ref flags));
        Assert.Equal(GunMechanicType.ShootCriticalUp, flags);
        Match.Run(0.9);
        // Shot 3 is no longer among the first ones but comes within 1 second of shot 2. It does
        // not prolong that second: at 1.1 the same question gives 0.
        Assert.Equal(0.2f, skill.GetCriticalRate(3, ref flags));
        Match.Run(0.2);
        Assert.Equal(0, skill.GetCriticalRate(3, ref flags));
    }

    [Fact]
    public void Every_shot_at_a_player_makes_the_gun_faster_until_a_pause()
    {
        var skill = Create("haste_up_aftershot", 0.02f, 0.5f, 1);
        var flags = GunMechanicType.None;
        // Two shots at 0.02 each make 0.04. Asking again with the same number changes nothing, as
        // the bonus follows the number given and not the number of calls.
        Assert.Equal(0.04f, skill.GetExtraAttackInterval(2, ref flags));
        Assert.Equal(0.04f, skill.GetExtraAttackInterval(2, ref flags));
        // Twenty shots would make 0.4, but the limit is half of the 0.3 interval.
        Assert.Equal(0.15f, skill.GetExtraAttackInterval(20, ref flags)); // half of the interval at most
        Match.Run(1.1);
        // After a pause of more than 1 second the first shot gets nothing, but it starts the time
        // anew, so shot 21 right after it has the full bonus again.
        Assert.Equal(0, skill.GetExtraAttackInterval(20, ref flags));
        Assert.Equal(0.15f, skill.GetExtraAttackInterval(21, ref flags));
        // A zombie as target gives no bonus, however many shots came before.
        skill.SetTarget(Match.Scene.Zombie(1));
        Assert.Equal(0, skill.GetExtraAttackInterval(22, ref flags));
    }

    [Fact]
    public void A_gun_gathers_the_skills_of_its_levels_and_a_kill_heals_and_loads()
    {
        Begin();
        var def = Def("100105");
        var gun = GiveInHand(1, def.Id);
        // Bullets and health both start 5 below their limits of 60 and 100 and must end exactly on
        // them.
        gun.DynamicValue = 55;
        Player(1).Health = 95;
        var system = new GunSystem(Match.Scene.Player(1), Player(1), gun, def, isAimFire: true, isAutoFire: false);
        Assert.Equal([typeof(AmmoUpGunSkill), typeof(KillHealingGunKill)], system.GunSkills.Select(s => s.GetType()));
        system.HealEmitter();
        system.AddBullets();
        Assert.Equal((100, 60), (Player(1).Health, gun.DynamicValue));
        Assert.Equal(GunMechanicType.AmmoUpGun | GunMechanicType.KillHealing, system.GetGunMechanicTypes());

        // Shooting at nothing still counts as a shot, with a range of 0.
        system.SetTarget(null, false);
        Assert.Equal((1, 0f), (system.ShotsCount, system.GetRelativeRangeToTarget()));
        // The burst count is read at each shot, so changing it now matters: 1 shot before and a
        // burst of 3 make 4.
        def.BurstCount = 3;
        system.SetTarget(null, false);
        Assert.Equal(4, system.ShotsCount);
        Assert.Equal(0.3f + 0.2f, system.GetTotalShotInterval(), 0.0001f);
    }
}
