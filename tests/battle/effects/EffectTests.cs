/*
 * Runs the battle's visual and sound effects on simulated time and compares them with values
 * worked out from speed, duration and size. The constructor begins a battle for each test; an
 * effect is then rented or started, Run lets time pass, and Shown lists what is visible at that
 * moment. Many effects come from pools, so the tests also check that they end, go inactive and can
 * be used again.
 */
using System.Numerics;
using Game.Battle.Render;
using Game.Content;
using Game.Ui;
using GameEngine;
using Tests.Battle.Avatar;

namespace Tests.Battle.Effects;

public class EffectTests : AvatarTest
{
    public EffectTests() => Begin();

    /// <summary>
    /// Leaves out inactive objects, so an effect that has gone back to its pool no longer counts as
    /// shown.
    /// </summary>
    static List<T> Shown<T>() where T : Component => [.. RenderWorld.Root.GetAllInChildren<T>(alsoInactive: false)];

    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_tracer_stops_at_what_it_meets_and_leaves_a_puff_only_on_scenery(bool meetsPlayer)
    {
        if (meetsPlayer) Avatar(2).Root.Position = new(5, 0, 10.4f);
        else AddSolid(new(5, 1, 10.5f), new(2, 2, 1));
        var colors = AssetsStorage.GetColoredBulletsSettings().ColoredBullets[0];
        RenderBulletSystem.Add(BulletObjectType.Sniper, colors, new(5, 1, 0), new(5, 1, 0), new(5, 1, 30));
        Run(0.1);
        // 6 units in 0.1 seconds makes 60 a second. The next 0.1 would carry the tracer to 12,
        // past the obstacle, so it has to be gone by then.
        Assert.Equal(6, Assert.Single(Shown<RenderBullet>()).Object.Position.Z, 0.01);
        Run(0.1);
        Assert.Empty(Shown<RenderBullet>());
        Assert.Equal(meetsPlayer ? 0 : 1, Shown<RenderBulletImpact>().Count);
        Assert.All(Shown<RenderBulletImpact>(), puff => Assert.True(puff.Object is { Position.Z: > 9.9f and < 10.1f, Up.Z: > 0.99f }));
        Run(2.05);
        Assert.Empty(Shown<RenderBulletImpact>());
    }

    [Theory]
    [InlineData(0.3f)] // the barrel reaches through the wall
    [InlineData(1.3f)] // the muzzle looks past a corner that covers the enemy
    public void A_tracer_stops_at_the_cover_that_stops_the_shot(float muzzleX)
    {
        // The wall's front is at 0.8 - 0.1 = 0.7 and it reaches to x = 1. Both muzzles are behind
        // it at z = 1.5, so a tracer drawn from the muzzle alone would miss it. The impact at 0.7
        // shows that the line from the first point, the one before the wall, decides.
        AddSolid(new(0, 1, 0.8f), new(2, 2, 0.2f));
        var colors = AssetsStorage.GetColoredBulletsSettings().ColoredBullets[0];
        RenderBulletSystem.Add(BulletObjectType.Sniper, colors, new(0, 1, 0), new(muzzleX, 1, 1.5f), new(0, 1, 30));
        Run(2 * Frame);
        Assert.Empty(Shown<RenderBullet>());
        Assert.Equal(0.7, Assert.Single(Shown<RenderBulletImpact>()).Object.Position.Z, 0.05);
    }

    [Fact]
    public void A_grenade_flies_its_arc_waits_for_its_fuse_and_explodes()
    {
        var grenade = RenderWorld.RentRenderThrowableBullet(ThrowableBulletType.Grenade);
        // 18 units at speed 18 take 1 second, and the fuse adds 0.4, so the blast is due at 1.4
        // seconds. The checks fall at 0.5, 1.2 and 1.5.
        var flight = grenade.Process(Vector3.Zero, new(0, 0, 18), speed: 18, radius: 3, fuse: 0.4f);
        var ring = Assert.Single(Shown<RenderThrowableAim>());
        Run(0.5);
        Assert.True(Vector3.Distance(new(0, 2.72f, 9), grenade.Object.Position) < 0.05f);
        // The outer ring has the full radius from the start and fills during the flight. The inner
        // one stays at 0 until the landing.
        Assert.Equal((3, 0), (ring.Outer.Radius, ring.Inner.Radius));
        Assert.Equal(0.5, ring.Outer.Fill, 0.02);

        Run(0.7);
        // 0.2 of the 0.4 seconds of fuse are over, so the inner ring has grown to half of the
        // radius of 3.
        Assert.Equal(1.5, ring.Inner.Radius, 0.2);
        Assert.Empty(Shown<RenderExplosion>());
        Run(0.3);
        Assert.True(flight.IsCompletedSuccessfully && !grenade.Object.Active && !ring.Object.Active);
        Assert.Equal(new(0, 0, 18), Assert.Single(Shown<RenderExplosion>()).Object.Position);
        Run(6);
        Assert.Empty(Shown<RenderExplosion>());
    }

    [Fact]
    public void A_throw_without_length_or_fuse_ends_and_so_does_one_whose_battle_is_left()
    {
        Task Throw(Vector3 end, float fuse) =>
            RenderWorld.RentRenderThrowableBullet(ThrowableBulletType.GunGrenade).Process(Vector3.Zero, end, 10, 3, fuse);
        // The first throw has neither way nor fuse and must end at once instead of dividing by its
        // zero length. The second needs 20 / 10 + 1 = 3 seconds, so it is still in the air when
        // the root is destroyed.
        Task dropped = Throw(Vector3.Zero, 0), far = Throw(new(0, 0, 20), 1);
        Run(0.1);
        Assert.True(dropped.IsCompletedSuccessfully);
        RenderWorld.Root.Destroy();
        Run(0.1);
        // Whoever awaits the throw is released by the cancellation and does not wait for a landing
        // that cannot come.
        Assert.True(far.IsCanceled);
    }

    [Theory]
    [InlineData(DamageType.Base, "120", 4), InlineData(DamageType.Critical, "120!", 4.8), InlineData(DamageType.Miss, "MISS", 3.2)]
    [InlineData(DamageType.DotDamage, "120", 4.4), InlineData(DamageType.DotHealth, "+120", 6), InlineData((DamageType)9, "", 4)]
    public void A_number_has_the_text_and_size_of_its_kind_and_lasts_a_second(DamageType type, string text, double size)
    {
        var number = RenderWorld.RentDamageText();
        number.Render(Local.Root, type, 120);
        Run(0.95);
        Assert.Equal((text, true), (number.Text.Text, number.Object.Active));
        Assert.Equal(size, number.Text.FontSize / RenderDamageText.UnitsPerPoint, 0.01);
        Run(0.1);
        Assert.False(number.Object.Active);
    }

    [Fact]
    public void Damage_taken_is_told_from_damage_dealt_and_no_number_covers_a_name()
    {
        (float Size, Color Outline) Hit(RenderPlayer avatar)
        {
            avatar.RenderActiveDamage(null, DamageType.Base, 120);
            var number = Assert.Single(avatar.OverHead.DamageTextRoot.GetAllInChildren<RenderDamageText>(alsoInactive: false)).Text;
            for (var frame = 0; frame < 50; frame++)
            {
                Run(Frame);
                var overHead = avatar.OverHead.NameText;
                // The text is centred on its position, so half of the font size leads to its lower
                // edge. The name's upper edge is found the same way, and the two are compared in
                // each frame because the number moves.
                var bottom = avatar.OverHead.DamageTextRoot.LocalPosition.Y + number.Object.LocalPosition.Y - number.FontSize / 2;
                Assert.True(bottom > overHead.Object.LocalPosition.Y + overHead.FontSize / 2);
            }
            return (number.FontSize, number.Outline);
        }
        var (dealt, taken) = (Hit(Avatar(2)), Hit(Local));
        Assert.True(taken.Size > 1.3f * dealt.Size);
        Assert.NotEqual(dealt.Outline, taken.Outline);
    }

    [Fact]
    public void All_numbers_of_a_shotguns_hit_can_be_read()
    {
        for (var shot = 0; shot < 9; shot++)
        {
            var numbers = new RenderDamageText[6];
            // The loop variable is a reference into the array, so the assignment fills the slots
            // with the rented numbers.
            foreach (ref var number in numbers.AsSpan()) (number = RenderWorld.RentDamageText()).Render(Local.Root, DamageType.Base, 107);
            Run(0.4);
            // Compares each number with those before it, so each pair is checked once: 15 pairs
            // for 6 numbers.
            foreach (var (index, number) in numbers.Index())
                Assert.All(numbers[..index], other =>
                {
                    var apart = Vector3.Abs(number.Object.LocalPosition - other.Object.LocalPosition);
                    Assert.True(apart.X > 1.3f || apart.Y > number.Text.FontSize, $"{apart}");
                });
            // Together with the 0.4 above this exceeds the one second a number lasts, so the next
            // shot starts with none left over.
            Run(0.7);
        }
    }

    [Fact]
    public void A_number_returns_to_its_pool_when_its_actor_is_hidden()
    {
        var number = RenderWorld.RentDamageText();
        number.Render(Avatar(2).Root, DamageType.Base, 1);
        RenderWorld.OccludeRenderPlayer(2);
        // Getting the same object back proves that hiding the actor returned the number, though
        // its second was not over.
        Assert.Same(number, RenderWorld.RentDamageText());
        Assert.True(number.Text.IsRunning);
    }

    [Fact]
    public void The_shield_hides_in_the_share_of_a_second_that_it_was_shown_and_can_be_raised_meanwhile()
    {
        var shield = ForceShieldEffect.AddTo(RenderWorld.Root);
        shield.SetActive(true);
        Run(1);
        // Showing takes 2 seconds from 1 down to 0, so half is left after one.
        Assert.Equal(0.5, shield.DissolveValue, 0.02);
        shield.SetActive(false);
        Run(0.25);
        // Hiding runs twice as fast, 1 per second, and starts from the value reached: 0.5 + 0.25 =
        // 0.75. A shield half shown is thus gone in half a second.
        Assert.Equal(0.75, shield.DissolveValue, 0.03);

        shield.SetActive(true);
        Run(2.05);
        Assert.Equal((0, true), (shield.DissolveValue, shield.Object.Active));
        shield.SetActive(false);
        Run(1.05);
        Assert.False(shield.Object.Active);
    }

    [Fact]
    public void A_new_fade_takes_over_from_the_running_one_and_includes_the_weapon()
    {
        MeshView body = new(), weapon = new();
        var dissolve = new PlayerDissolve(body, () => weapon);
        var fadeOut = dissolve.Dissolve(isInvisible: true, 3);
        Run(1);
        Assert.Equal(0.33, weapon.Dissolve, 0.02);

        var fadeIn = dissolve.Dissolve(isInvisible: false, 1);
        Run(0.5);
        // The new fade starts from the 0.33 reached, not from 1, and takes its own duration: half
        // of 1 second leaves 0.165.
        Assert.Equal(0.165, body.Dissolve, 0.02);
        Run(0.55);
        Assert.Equal((0, 0, true, true), (body.Dissolve, weapon.Dissolve, fadeOut.IsCanceled, fadeIn.IsCompletedSuccessfully));
    }

    [Fact]
    public void Interface_sounds_are_dropped_when_all_sources_are_busy_and_stopped_one_at_a_time()
    {
        AudioSource[] sources = [new(), new(), new()];
        RenderWorld.Root.AddChild("Audio", [.. sources, new HiveAudio(sources)]);
        foreach (var sound in new[] { Sound.LoseSound, Sound.Heartbeat, Sound.Heartbeat, Sound.WinSound }) HiveAudio.Play(sound);
        // The fourth sound finds the three sources taken and is dropped; it does not replace a
        // running one.
        Assert.Equal([Sounds.Defeat, Sounds.HeartBeats, Sounds.HeartBeats], sources.Select(source => source.Clip));
        HiveAudio.Stop(Sound.Heartbeat);
        // Only the first of the two heartbeats stops.
        Assert.Equal([true, false, true], sources.Select(source => source.IsPlaying));
    }
}
