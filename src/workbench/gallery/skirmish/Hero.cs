/*
 * Turns the player's sticks and buttons into walking, aiming, firing, rolling, stabbing, throwing
 * and healing, and keeps his stocks and score. Button methods check whether they are allowed and
 * mostly just set a time; Update then carries on what runs over several frames, ends it when its
 * time is up, and moves and aims him. The number of bullets in hand lives in Bullets, those of the
 * other guns in an array, and each change of gun has to carry the number across. Kills reach him
 * through Fight.Happened.
 */
using System.Numerics;
using Game.Content;
using GameEngine;

namespace Workbench.Gallery.Skirmish;

/// <summary>He does what the sticks and buttons say.</summary>
sealed class Hero : Shooter
{
    public const int GrenadeSlot = 3, MedkitSlot = 4, MostGrenades = 3, MostMedkits = 3;
    public const float RollPause = 3, FlameSeconds = 6, MostArmour = 300;

    const float Speed = 5.65f, AimPace = 0.66f, RollWay = 6.5f, RestSeconds = 3, FreshSeconds = 2,
        KnifeSeconds = 0.42f, KnifeReach = 2, KnifeDamage = 150;
    const float MedkitSeconds = 3, MedkitHealth = 450, FarthestThrow = 11, StreakSeconds = 2.2f, KillsForFlames = 8;

    public static readonly Prop Knife = Props.Find("1100")!;

    readonly CharacterController controller = new(0.42f, 1.8f);
    readonly AimZone zone;
    /// <summary>
    /// Bullets per slot. The entry of the chosen slot is out of date while that gun is in hand,
    /// because Bullets counts then; it is written back before another gun is taken.
    /// </summary>
    readonly int[] bullets;
    Vector3 rollWay;
    bool aimsAlone, isLed;
    /// <summary>
    /// All are times of Clock.Seconds. For knife, flames and healing zero means that nothing is
    /// running; the -10 makes the roll ready at the start and keeps him from counting as freshly
    /// risen.
    /// </summary>
    double rolledAt = -10, knifeUntil, flamesUntil, healsUntil, backAt = -10, streakAt = -10, heartAt;

    public Hero(Fight fight) : base(fight, "You", Team.Friends, 1000, Gun.Rifle)
    {
        bullets = [.. Guns.Select(g => g.Magazine)];
        zone = new(this);
        // Handlers run in the order they were added. The Hud is given a finished hero, so it
        // subscribes later and finds Streak already counted.
        fight.Happened += Count;
    }

    public static Gun[] Guns { get; } = [Gun.Rifle, Gun.Shotgun, Gun.Machinegun];

    /// <summary>The one that walks, and the one that aims and fires.</summary>
    public Stick? Walk { get; set; }

    /// <inheritdoc cref="Walk"/>
    public Stick? Aim { get; set; }

    /// <summary>Somebody looks at the results: the fight leaves him alone.</summary>
    public bool IsAway { get; set; }

    public int Chosen { get; private set; }
    public int Grenades { get; private set; } = MostGrenades;
    public int Medkits { get; private set; } = MostMedkits;
    public int Kills { get; private set; }
    public int Deaths { get; private set; }
    public int BestStreak { get; private set; }
    public float Charge { get; private set; }

    /// <summary>Takes what comes, until it is used up.</summary>
    public float Armour { get; private set; } = MostArmour;

    /// <summary>Kills in quick succession.</summary>
    public int Streak { get; private set; }

    public float RollReady => Math.Clamp((float)(Clock.Seconds - rolledAt) / RollPause, 0, 1);
    public double SecondsToRise => FellAt + RestSeconds - Clock.Seconds;

    public override bool IsHidden => IsAway || Clock.Seconds - backAt < FreshSeconds;
    public override bool IsSafe => IsHidden || IsRolling;

    bool IsRolling => Clock.Seconds - rolledAt < PlayerMotions.RollSeconds;

    protected override bool IsBack => SecondsToRise <= 0;

    /// <summary>
    /// With the flamethrower in hand Bullets belongs to the flames, so the stored number is given
    /// for the chosen slot too.
    /// </summary>
    public int BulletsOf(int slot) => slot == Chosen && !Gun.IsFlame ? Bullets : bullets[slot];

    protected override void Created()
    {
        base.Created();
        Object.Add(controller);
        Object.Add(zone);
    }

    // ---- what buttons ask for

    public void Choose(int slot)
    {
        // The chosen slot may be chosen again while the flamethrower is in hand: that is how the
        // flames end and the gun returns.
        if (!IsAlive || slot == Chosen && !Gun.IsFlame) return;
        // Must happen before Chosen changes, or the number would land in the wrong slot.
        if (!Gun.IsFlame) bullets[Chosen] = Bullets;
        flamesUntil = 0;
        Chosen = slot;
        Equip(Guns[slot]);
        Bullets = bullets[slot];
        Fight.Noises.Play(Sounds.DryTrigger, Object.Position);
    }

    public void Roll()
    {
        if (!IsAlive || RollReady < 1) return;
        rolledAt = Clock.Seconds;
        var pull = Walk?.Pull ?? default;
        // A pull longer than 0.2 (0.04 is its square) gives the way, with the stick's Y as the
        // world's Z; otherwise he rolls where he looks.
        rollWay = pull.LengthSquared() > 0.04f ? Vector3.Normalize(new(pull.X, 0, pull.Y)) : Directions.OnGround(Object.Yaw);
        Object.Yaw = Directions.YawOf(rollWay);
        Animator.Fire("Flip");
        Fight.Noises.Play(Sounds.Rolled, Object.Position);
    }

    public void Stab()
    {
        if (!IsAlive || IsRolling || Clock.Seconds < knifeUntil) return;
        knifeUntil = Clock.Seconds + KnifeSeconds;
        // Looks one further than the knife reaches, so he also turns to somebody just out of
        // range. The loop below then strikes every living enemy within 2 and 65 degrees to either
        // side.
        if (Fight.Nearest(this, KnifeReach + 1) is { } near) Object.Yaw = Directions.YawOf(near.Object.Position - Object.Position);
        Hold(Knife);
        Animator.Fire("Shoot");
        Fight.Noises.Play(Sounds.Strike, Object.Position);
        foreach (var victim in Fight.Fighters)
        {
            var way = victim.Object.Position - Object.Position;
            if (victim.Team == Team || !victim.IsAlive || way.Length() > KnifeReach
                || MathF.Abs(Directions.DeltaAngle(Object.Yaw, Directions.YawOf(way))) > 65)
                continue;
            Fight.Effects.Wound(victim.Chest, Vector3.Normalize(way), victim.Team == Team.Dead);
            Fight.Noises.Play(Sounds.Stab, victim.Object.Position);
            Struck(victim, KnifeDamage, false);
            victim.Hurt(KnifeDamage, Vector3.Normalize(way), this, Knife, 2500);
        }
    }

    public void Throw()
    {
        if (!IsAlive || IsRolling || Grenades == 0) return;
        Grenades--;
        Animator.Fire("ThrowGrenade");
        Fight.Noises.Play(Sounds.Throw, Object.Position);
        // To where the mouse is; without one, to whom he would shoot at.
        var to = Object.Position + Directions.OnGround(Object.Yaw) * 7;
        // Later choices win: 7 ahead of him, then the nearest enemy in throwing range, then the
        // place under the mouse. Whatever is farther than 11 is pulled back along the same line.
        if (Fight.Nearest(this, FarthestThrow) is { } enemy) to = enemy.Object.Position;
        if (Pointers.Mouse is { } mouse && Camera.Main?.RayThrough(mouse).AtHeight(0) is { } pointed) to = pointed;
        var way = to - Object.Position;
        if (way.Length() > FarthestThrow) to = Object.Position + Vector3.Normalize(way) * FarthestThrow;
        Object.Yaw = Directions.YawOf(way);
        Grenade.Throw(Fight, Chest, to with { Y = 0 });
    }

    public void TakeMedkit()
    {
        if (!IsAlive || Medkits == 0 || Clock.Seconds < healsUntil || Health >= Most) return;
        Medkits--;
        healsUntil = Clock.Seconds + MedkitSeconds;
        Animator.Fire("HealStart");
        Fight.Noises.Play(Sounds.Healed, Object.Position);
    }

    public void TakeFlames()
    {
        if (!IsAlive || Charge < 1) return;
        Charge = 0;
        // Chosen stays as it is, so this number is waiting in its slot when the flames are over.
        if (!Gun.IsFlame) bullets[Chosen] = Bullets;
        flamesUntil = Clock.Seconds + FlameSeconds;
        Equip(Gun.Flamethrower);
        Bullets = Gun.Magazine;
        Fight.Noises.Play(Sounds.FlameReady, Object.Position);
    }

    /// <summary>False when he has enough of it.</summary>
    public bool Take(LootKind kind)
    {
        switch (kind)
        {
            case LootKind.Grenade when Grenades < MostGrenades: Grenades++; return true;
            case LootKind.Medkit when Medkits < MostMedkits: Medkits++; return true;
            case LootKind.Armour when Armour < MostArmour: Armour = Math.Min(MostArmour, Armour + 120); return true;
            case LootKind.Bullets:
                // Stored numbers and the gun in hand are filled separately, since Bullets is the
                // one that counts for the latter. Flames keep what they have.
                for (var i = 0; i < Guns.Length; i++) bullets[i] = Guns[i].Magazine;
                if (!Gun.IsFlame) Bullets = Gun.Magazine;
                return true;
            default: return false;
        }
    }

    // ---- what he does by himself

    protected override void Update()
    {
        // The base may let him rise in this call, so whether he is alive is asked afterwards.
        base.Update();
        zone.IsShown = false;
        if (!IsAlive) return;
        LookAfterHimself();
        if (IsRolling)
        {
            Go(rollWay * (RollWay / PlayerMotions.RollSeconds));
            return;
        }
        var pull = Walk?.Pull ?? default;
        var run = pull.LengthSquared() > 0.02f ? new Vector3(pull.X, 0, pull.Y) : default;
        var aim = Clock.Seconds < knifeUntil || healsUntil > 0 ? null : FindAim(); // both hands are needed
        // Gun and aim both slow him: with the machine gun he aims at 5.65 * 0.85 * 0.66, about
        // 3.2.
        var velocity = run * (Speed * Gun.Pace * (aim != null ? AimPace : 1));
        Go(velocity);
        ShowMove(velocity, aim != null);
        if (aim is { } way)
        {
            zone.IsShown = true;
            // Fire is not even called until less than 5 degrees are missing, so he doesn't shoot
            // sideways while turning.
            if (TurnTo(Directions.YawOf(way), 900) < 5 && Fire()) Fight.Camera.Shake(Gun.Kick);
        }
        else if (run != default) TurnTo(Directions.YawOf(run), 720);
    }

    /// <summary>
    /// The steady pull of 4 downwards keeps him on the ground; it does not build up as a real fall
    /// would.
    /// </summary>
    void Go(Vector3 velocity) => controller.Move((velocity + new Vector3(0, -4, 0)) * Clock.Delta);

    /// <summary>Where the stick points. Held in its middle, it leaves the aim to him, and he is no master.</summary>
    Vector3? FindAim()
    {
        aimsAlone = false;
        // Until somebody takes the sticks he fights by himself.
        isLed |= Aim?.IsHeld == true || Walk?.IsHeld == true;
        // Once a stick has been held, isLed stays true and he aims only while the aim stick is
        // held. A clear pull gives the direction; a stick held in its middle gives the nearest
        // enemy within 85 percent of the range, for the rifle 15.3 of 18.
        if (isLed && Aim is not { IsHeld: true }) return null;
        if (Aim is { } stick && stick.Pull.LengthSquared() > 0.06f) return new Vector3(stick.Pull.X, 0, stick.Pull.Y);
        if (isLed && Aim?.HeldFor < 0.08f) return null; // the thumb has only just come down
        aimsAlone = true;
        return Fight.Nearest(this, Gun.Range * 0.85f) is { } enemy ? enemy.Object.Position - Object.Position : null;
    }

    protected override float Force => aimsAlone ? 0.8f : 1;

    void LookAfterHimself()
    {
        if (knifeUntil > 0 && Clock.Seconds > knifeUntil)
        {
            knifeUntil = 0;
            Equip(Gun);
        }
        // Gets past the check in Choose because the flamethrower is still in hand, and brings back
        // the gun with its stored bullets.
        if (flamesUntil > 0 && Clock.Seconds > flamesUntil) Choose(Chosen);
        if (healsUntil > 0)
        {
            // 450 over 3 seconds is 150 a second, scaled by the frame time so that the frame rate
            // doesn't matter.
            Heal(MedkitHealth / MedkitSeconds * Clock.Delta);
            if (Clock.Seconds > healsUntil || Health >= Most) StopHealing();
        }
        var burns = Fight.Zone.Damage(Object.Position);
        // Goes through Hurt, so armour takes it first. Without an attacker WasHurt neither shakes
        // the camera nor plays the hit.
        if (burns > 0) Hurt(burns, Vector3.UnitY, null, null);
        if (Health < Most * 0.35f && Clock.Seconds > heartAt)
        {
            // The next beat waits for the length of the clip, so the sounds don't pile up.
            heartAt = Clock.Seconds + Sounds.HeartBeats.Seconds;
            Fight.Noises.Play(Sounds.HeartBeats, Object.Position);
        }
    }

    void StopHealing()
    {
        if (healsUntil <= 0) return;
        healsUntil = 0;
        Animator.Fire("HealEnd");
    }

    protected override void Struck(Fighter victim, float damage, bool isLucky)
    {
        if (Fight.Effects.Count(victim, damage, isLucky)) Fight.Noises.Play(Sounds.Hit, victim.Object.Position, 0.5f);
    }

    protected override float Absorb(float damage)
    {
        // With 40 armour left a blow of 100 uses up the 40 and 60 reach his health.
        var taken = Math.Min(Armour, damage);
        Armour -= taken;
        return damage - taken;
    }

    protected override void WasHurt(float damage, Fighter? by)
    {
        if (by == null) return;
        Fight.Camera.Shake(Math.Min(0.16f, damage / 700));
        Fight.Noises.Play(Sounds.Hit, Object.Position, 0.7f);
    }

    void Count(Fall fall)
    {
        if (fall.By != this || fall.Who == this) return;
        Kills++;
        // KillsForFlames is a float, so each kill adds 0.125 and the eighth fills the charge; an
        // integer division would add nothing.
        Charge = Math.Min(1, Charge + 1 / KillsForFlames);
        // Measured from the last kill, not from the first, so a streak goes on as long as each gap
        // is under 2.2 seconds.
        Streak = Clock.Seconds - streakAt < StreakSeconds ? Streak + 1 : 1;
        streakAt = Clock.Seconds;
        BestStreak = Math.Max(BestStreak, Streak);
        // The second kill takes the first praise; streaks longer than the list stay with its last.
        if (Streak > 1) Fight.Noises.Play(Sounds.Praises[Math.Min(Streak - 2, Sounds.Praises.Count - 1)], Object.Position, 0.8f);
    }

    protected override void Fell()
    {
        // Stops the walking animation, as Update leaves early while he is down. The timers are
        // cleared below for the same reason: nothing begun before the fall may go on when he
        // rises.
        ShowMove(default, false);
        Deaths++;
        (healsUntil, flamesUntil, knifeUntil) = (0, 0, 0);
        Fight.Noises.Play(Sounds.OwnDeath, Object.Position);
        Fight.Camera.Shake(0.3f);
    }

    protected override void ComeBack()
    {
        base.ComeBack();
        // Starts the two seconds in which he is hidden and can't be hurt.
        backAt = Clock.Seconds;
        // He rises where he lay, moved into the zone if it has wandered off meanwhile.
        Object.Position = Fight.OnGround(Fight.Zone.Inside(Object.Position, 4));
        for (var i = 0; i < Guns.Length; i++) bullets[i] = Guns[i].Magazine;
        Equip(Guns[Chosen]);
        Bullets = Gun.Magazine;
        (Grenades, Medkits, Armour) = (MostGrenades, MostMedkits, MostArmour);
    }
}
