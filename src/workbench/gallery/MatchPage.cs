/*
 * Hosts a match on this machine and brings it to a chosen moment. The command line fills the
 * properties through Options; Prepare then generates the match from them, opens it and, if asked,
 * plays ahead, moves the player and kills. Open has little left to do but let the clock run on.
 * The helpers all work on the one HostedMatch behind Match, which is made at its first use and
 * which Dispose ends.
 */
using System.Globalization;
using System.Numerics;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Content;
using Game.Loadout;
using GameEngine;
using Workbench.Match;

namespace Workbench.Gallery;

/// <summary>A real hosted match, without the menu and the search. Its options play ahead to the moment that is to be looked at.</summary>
public sealed class MatchPage : GalleryPage, IDisposable
{
    /// <summary>How far from its landmark the player is put: well within view, and out of a zombie's reach.</summary>
    const float LandmarkDistance = 6;

    /// <summary>
    /// The step while playing ahead; a larger one means fewer steps for the same stretch of the
    /// match.
    /// </summary>
    const double SkippedFrameSeconds = 1 / 30.0;

    /// <summary>
    /// Stays null until Match is first read, so Dispose on a page that was listed but not run does
    /// not create a match just to end it.
    /// </summary>
    HostedMatch? match;

    public enum Landmark { Zombie, Player, Loot, Box, Border }

    public enum Victims { Me, Enemies }

    public override string About => "a real match against bots; `--help` shows how to choose it and play ahead";

    public MatchMode Mode { get; set; } = MatchMode.Classic;
    public string Map { get; set; } = MapPlans.NorthPoint;
    public int Seed { get; set; } = 1;

    /// <summary>Seconds of the match that pass before it is shown. Without any, it opens at the drop zone.</summary>
    public double? After { get; set; }

    public Vector2? Land { get; set; }
    public Landmark? Near { get; set; }
    public string[] Give { get; set; } = [];
    public string? Ability { get; set; }
    public string[] Wear { get; set; } = [];
    public bool IsImmortal { get; set; }
    public Victims? Kill { get; set; }

    /// <summary>Seconds from the first drawn frame to the screenshot.</summary>
    public double Pause { get; set; } = 1.5;

    public override double SecondsBeforeScreenshot => Pause;

    public HostedMatch Match => match ??= new();

    public override bool IsScreen => false;

    /// <summary>
    /// Bad input fails as PageOption demands: Enum.Parse throws ArgumentException, while numbers,
    /// points and unknown maps give FormatException. The seed is read as a float and cut to an
    /// integer, so 7.9 becomes 7.
    /// </summary>
    public override IEnumerable<PageOption> Options =>
    [
        new("--mode", "NAME", "classic, duo, squad, arena, duel or deathmatch", value => Mode = Enum.Parse<MatchMode>(value, true)),
        new("--map", "ID", string.Join(", ", MapPlans.Ids), value => Map = MapPlans.Find(value)?.Id ?? throw new FormatException(value)),
        new("--seed", "N", "another match on the same map", value => Seed = (int)Number(value)),
        new("--after", "SECONDS", "skips the drop zone and so much of the match", value => After = Number(value)),
        new("--land", "X,Z", "where the player lands", value => Land = Point(value)),
        new("--near", "WHAT", "then goes to a zombie, player, loot, box or border", value => Near = Enum.Parse<Landmark>(value, true)),
        new("--give", "ID,ID", "items that the player starts with, such as 100101,3000", value => Give = value.Split(',')),
        new("--ability", "ID", "a super ability, 100 to 104; it charges in a second", value => Ability = value),
        new("--wear", "NAME,NAME", "skins and a bullet colour, such as Suit-Suit7:True,Spray-Spray9,red", value => Wear = value.Split(',')),
        new("--immortal", "true", "heals the player in every frame", value => IsImmortal = bool.Parse(value)),
        new("--kill", "WHOM", "me or enemies: shows the end, or the death screen", value => Kill = Enum.Parse<Victims>(value, true)),
        new("--pause", "SECONDS", "from the first drawn frame to the screenshot", value => Pause = Number(value)),
    ];

    static RenderPlayer Avatar => RenderWorld.GetRenderPlayer(HiveMemory.LocalIdentity, ignoreKill: true)!;

    /// <summary>
    /// The order matters: clock and seed are set before the match is generated, the person is
    /// changed before Match.Open takes the hive, and items are given once it is open.
    /// </summary>
    public override void Prepare()
    {
        Clock.SetUtc(new(2026, 5, 4, 12, 0, 0));
        Chance.Seed(Seed);
        var hive = SampleMatches.Generate(Mode, new() { Map = Map }, Seed);
        // Throws if the generated match holds no human actor.
        var person = hive.Players!.First(actor => !actor.IsAi);
        if (Ability != null) person.SuperAbilityIds = [Ability];
        foreach (var name in Wear) Dress(person, name);
        if (Land is { } point) person.Point = new(point.X, point.Y);
        Match.Open(hive);
        // Filling the whole charge in one second means a rate equal to the total: a total of 300
        // charges at 300 a second. This changes the looked-up definition itself, not a setting of
        // this player.
        if (GameMeta.GetSuperAbilityDef(Ability) is { } ability) ability.ActivationPointsPerSecond = ability.TotalActivationPoints;
        // A zero interval stands for every frame. The timer is set up even for a mortal player,
        // since Heal checks the flag each time, and it ends with the server.
        Timers.Every(TimeSpan.Zero, Heal).EndWith(Match.Server);
        Match.Give(Give);
        // Landmarks and victims need a match under way, so --near or --kill alone also skips the
        // drop zone, with zero further seconds.
        if (After != null || Near != null || Kill != null) PlayAhead(After ?? 0);
        if (Near is { } landmark) GoTo(landmark);
        if (Kill is { } victims) KillOff(victims);
    }

    public override void Open(Scene scene)
    {
        // Without a window the clock stays under the control that Prepare gave it.
        if (GameWindow.IsOpen) Clock.ContinueLive();
    }

    public void Dispose() => match?.Dispose();

    /// <summary>Puts the player beside the nearest landmark of a kind.</summary>
    public void GoTo(Landmark landmark)
    {
        var here = Avatar.Position;
        var zone = Match.Engine.ZoneSystem;
        var center = zone.Center.ToVector3();
        // The queries are lazy and run once, in MinBy below. The border has one candidate: from
        // the zone's centre, go towards the player as far as the radius. With the centre at 0, a
        // radius of 100 and the player 30 east, that is 100 east.
        var places = landmark switch
        {
            Landmark.Zombie => RenderWorld.GetRenderZombies().Select(zombie => zombie.Position),
            Landmark.Player => RenderWorld.GetRenderPlayers().Where(p => p != Avatar && !p.IsAlly(Avatar)).Select(p => p.Position),
            Landmark.Loot => Match.World.GetAllWorldItems().Select(item => item.Position.ToVector3()),
            Landmark.Box => Match.World.GetDropBoxes().Select(box => box.Position.ToVector3()),
            _ => [center + Directions.OnGround(Directions.YawOf(here - center)) * zone.Radius],
        };
        // If there is no such landmark, the player's own position stands in, so he just moves 6
        // units. The offset has a fixed heading of 235 degrees, whichever side he came from, and
        // the next line may shift the spot to reach the mesh.
        var place = places.DefaultIfEmpty(here).MinBy(p => Vector3.Distance(p, here)) + Directions.OnGround(235) * LandmarkDistance;
        MapNavMesh.PutPointOnNavMesh(ref place);
        Avatar.MoveTo(place);
    }

    void PlayAhead(double seconds)
    {
        // Kept so that the match goes on at its usual step after the skip.
        var usual = Match.FrameSeconds;
        Match.FrameSeconds = SkippedFrameSeconds;
        Match.RunToStart();
        // The first snapshot after the start still has to be shown: until then the player is held at the landing point.
        Match.Run(seconds + 2 * SkippedFrameSeconds);
        Match.FrameSeconds = usual;
    }

    void KillOff(Victims victims)
    {
        // Must come first: otherwise Heal could restore the player's health in the next frame.
        IsImmortal = false;
        var me = HiveMemory.LocalIdentity;
        // ToList takes the names before anyone dies, because each kill changes the set of the
        // living that this query reads.
        var enemies = Match.World.GetAlivePlayerIdentities().Where(other => other != me && !HiveMemory.Hive.IsAllies(me, other)).ToList();
        // The victim comes first, the killer second. Killing the player needs at least one living
        // enemy, or the index throws.
        if (victims == Victims.Me) Match.Kill(me, enemies[0]);
        else enemies.ForEach(enemy => Match.Kill(enemy, me));
    }

    void Heal()
    {
        if (IsImmortal) Match.LocalPlayer.SetHealth(short.MaxValue);
    }

    /// <summary>
    /// The part before the first dash picks the slot, and the whole name is stored: "Spray-Spray9"
    /// goes to SpraySkin. A name of no listed type, such as "red", falls through to the bullet
    /// colour. The discard is there because a switch expression must yield a value.
    /// </summary>
    static void Dress(HiveActor actor, string name) => _ = SkinTypeExtensions.GetTypeByName(name.Split('-')[0]) switch
    {
        SkinType.Head => actor.HeadSkin = name,
        SkinType.Body => actor.BodySkin = name,
        SkinType.Legs => actor.LegsSkin = name,
        SkinType.Spray => actor.SpraySkin = name,
        SkinType.Backpack => actor.BackpackSkin = name,
        SkinType.Suit => actor.SuitSkin = name,
        _ => actor.ChoosedBullet = name,
    };

    /// <summary>
    /// The invariant culture keeps the point as decimal sign on every machine, which leaves the
    /// comma free to part the values of --land.
    /// </summary>
    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// Takes exactly two parts: "12,-40" gives (12, -40), while "12" and "1,2,3" throw.
    /// </summary>
    static Vector2 Point(string text) =>
        text.Split(',') is [var x, var z] ? new(Number(x), Number(z)) : throw new FormatException($"{text} is no point.");
}
