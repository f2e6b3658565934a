/*
 * Builds the settings and lookups of the game, or throws a DefinitionException that names the file
 * and entry at fault. The constructor works in a fixed order: it reads the files, expands each gun
 * into its levels, assembles Settings and Meta, runs the checks, and at last writes the JSON and
 * the checksum. Its steps share the fields and properties, so each may use only what an earlier
 * one has set. Afterwards the public methods answer questions about levels, health, chests and
 * cards.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Settings;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace LocalBackend.Definitions;

/// <summary>
/// The game's balance data, read from a folder of JSON files. Guns are expanded into items, cards, formulas and models; a dangling
/// reference fails the start.
/// </summary>
sealed partial class GameDefinitions
{
    const string NoFrame = "-1";

    /// <summary>
    /// The constructor names the same four one by one for tokens and patterns, so a new rarity has
    /// to be added there too.
    /// </summary>
    static readonly string[] rarities = ["common", "uncommon", "rare", "legendary"];

    /// <summary>
    /// A key that no member takes is an error, which catches typing mistakes. A member missing from
    /// a file is by itself none: it stays at its default, so the checks have to find the 0 or null.
    /// </summary>
    static readonly JsonSerializer reader = JsonSerializer.Create(new JsonSerializerSettings
    {
        MissingMemberHandling = MissingMemberHandling.Error,
        ContractResolver = new DefaultContractResolver { NamingStrategy = new SnakeCaseNamingStrategy() },
    });

    readonly string folder;
    readonly GunsFile guns;

    public GameDefinitions(string folder)
    {
        this.folder = folder;
        guns = Read<GunsFile>("guns.json");
        var items = Read<ItemsFile>("items.json");
        var skills = Read<SkillsFile>("skills.json");
        var battle = Read<BattleFile>("battle.json");
        var cards = Read<CardsFile>("cards.json");
        Common = Read<CommonSettingsDef>("common.json");
        Chests = Read<ChestsFile>("chests.json");
        Town = Read<TownFile>("town.json");
        Player = Read<PlayerFile>("player.json");
        Skins = ReadSkins();
        Consumables = battle.Consumables;
        modes = Read<ModesFile>("modes.json");
        Olympiad = ReadOlympiad();
        Zone = Read<ZoneFile>("zone.json");
        Loot = Read<LootFile>("loot.json");
        Zombies = Read<ZombiesFile>("zombies.json").Zombies;
        Bots = Read<BotsFile>("bots.json");
        Population = Read<PopulationFile>("population.json");

        var weapons = guns.Guns.Select(LevelsOf).ToArray();
        Settings = new SettingsDef
        {
            Actors = battle.Actors,
            Items =
            [
                .. items.Items,
                .. guns.Frames.Select(frame => Frame(frame.Key, frame.Value)),
                .. weapons.SelectMany(levels => levels),
            ],
            GunSkills = skills.Skills,
            SuperAbilities = battle.Abilities,
            Formulas = [.. battle.Consumables, .. guns.Guns.Select(FormulaOf)],
            DynamicRules = new() { Rules = battle.Drops },
            PopupOrder = new() { Windows = [.. battle.Popups.Select(id => new PopupWindow { Id = id })] },
            RarityTokens = new()
            {
                Common = ModelsOf("common"),
                Uncommon = ModelsOf("uncommon"),
                Rare = ModelsOf("rare"),
                Legendary = ModelsOf("legendary"),
            },
            RarityPatterns = new()
            {
                Common = PatternOf(cards, "common"),
                Uncommon = PatternOf(cards, "uncommon"),
                Rare = PatternOf(cards, "rare"),
                Legendary = PatternOf(cards, "legendary"),
            },
            CommonSettingsDef = Common,
        };
        Meta = new MetaSettings
        {
            Items = [.. Settings.Items],
            RootFormulas = [.. battle.Consumables],
            BoxesProperties = new()
            {
                BoxesSettings = [.. Chests.Chests.Select(c => new BoxSettingsDef { ChestType = c.Type, TimeToOpen = c.UnlocksInMs })],
            },
            CommonSettings = Common,
        };
        CheckEquipment(skills, battle);
        // This takes the common pattern and its ten steps for granted, because PatternOf has
        // demanded them above.
        CheckMenuTutorial(cards);
        ReadGifts();
        ReadSeasons();
        ReadTasks();
        Shop = ReadShop();
        CheckMatches();
        CheckFirstBattle();

        // Written last, so a later change to Settings would not reach these bytes. The checksum
        // covers Meta, not Settings.
        SettingsJson = Json.AsJson(Settings);
        Checksum = RichCrypto.Sha256(Json.AsJsonString(Meta));
    }

    public SettingsDef Settings { get; }
    public MetaSettings Meta { get; }
    public CommonSettingsDef Common { get; }
    public ChestsFile Chests { get; }
    public TownFile Town { get; }
    public PlayerFile Player { get; }
    public RootFormula[] Consumables { get; }

    /// <summary>The settings as they go over the wire, written once.</summary>
    public byte[] SettingsJson { get; }

    public string Checksum { get; }

    public int LevelAt(int experience)
    {
        // With 100 experience per level, level 2 begins at 300 and level 3 at 800, so 500 gives
        // level 2. The loop stops at Player.Levels however high the experience is.
        var level = 1;
        while (level < Player.Levels && experience >= ExperienceOf(level + 1)) level++;
        return level;
    }

    /// <summary>
    /// The total since the start, not the step from the level before; level 1 gives 0.
    /// </summary>
    public int ExperienceOf(int level) => Player.ExperiencePerLevel * (level * level - 1);

    public int HealthAt(int level) => Player.Health + (level - 1) * Player.HealthPerLevel;

    /// <summary>
    /// Gives null for an unknown type in spite of the "!"; the shop's checks compare the result
    /// with null for that reason.
    /// </summary>
    public ChestEntry Chest(string type) => Array.Find(Chests.Chests, c => c.Type == type)!;

    /// <summary>The basic cards of the guns that a player of this level may own, of one rarity.</summary>
    public string[] CardsOpenAt(int level, string rarity) =>
        [.. guns.Guns.Where(g => g.Rarity == rarity && g.OpensAt <= level).Select(g => g.Model + "00")];

    // ---- from the files to the records of the game

    ItemDef[] LevelsOf(GunEntry gun) => [.. Enumerable.Range(1, guns.Levels).Select(level =>
    {
        // Growth is linear on the base damage: 20 with 0.1 per level gives 24 at level 3, not
        // 24.2.
        var damage = gun.Damage * (1 + guns.DamagePerLevel * (level - 1));
        // Health carries the gun's damage, rounded, and has to fit a short. The skill is found by
        // the level's place in SkillLevels: with [3, 6], level 6 gets the second skill, while
        // level 4 gives index -1 and so none.
        var item = new ItemDef
        {
            Id = gun.ItemId(level),
            RootId = gun.Model + "01",
            Level = level,
            SkillId = gun.Skills.ElementAtOrDefault(Array.IndexOf(guns.SkillLevels, level)),
            Type = gun.Type,
            Health = (short)MathF.Round(damage),
            BulletsCount = gun.Clip,
            MaxBullets = gun.Max,
            Distance = gun.Range,
            AccuracyRate = gun.Accuracy,
            CriticalRate = gun.Critical,
            CriticalMultiplier = gun.CriticalDamage,
            AutoFireMultiplier = guns.AutoFireDamage,
            MaxAngle = gun.Cone,
            TargetAngle = gun.Cone,
            FirstAttackDelay = gun.First,
            AttackInterval = gun.Interval,
            BurstInterval = gun.BurstInterval,
            BurstCount = gun.Burst,
            ReloadTime = gun.Interval,
            IsAutoShoot = true,
            AimSpeedMultiplier = gun.Aim,
            RunSpeedMultiplier = gun.Run,
            AnimationKey = gun.Pose,
        };
        if (gun.Flame is not { } flame) return item;
        item.DotType = ItemDef.TypeDotFlame;
        item.DotTime = flame.Seconds;
        item.DotHealth = flame.Damage;
        item.DotInterval = flame.Interval;
        return item;
    })];

    /// <summary>The half-built gun of a class.</summary>
    ItemDef Frame(string type, string id)
    {
        // The first gun of the type in the file lends the frame its figures, so the order in
        // guns.json matters.
        var gun = guns.Guns.FirstOrDefault(g => g.Type == type)
            ?? throw new DefinitionException("guns.json", $"frame \"{type}\"", "there is no gun of this type");
        // LevelsOf makes new items on each call, so the changes below leave the gun's own level 1
        // as it is.
        var frame = LevelsOf(gun)[0];
        frame.Id = frame.RootId = id;
        frame.Level = 0;
        // The level 1 damage is already rounded and is rounded again, halves going to the even
        // number: 21 with a factor of 0.5 gives 10.
        frame.Health = (short)MathF.Round(frame.Health * guns.FrameDamage);
        frame.DotType = null;
        return frame;
    }

    FormulaDef FormulaOf(GunEntry gun) => new()
    {
        Id = gun.Model,
        FrameDefId = guns.Frames.GetValueOrDefault(gun.Type, NoFrame),
        RootItemDefId = gun.Model + "01",
        Resource1 = gun.Scrap.ElementAtOrDefault(0),
        Resource2 = gun.Scrap.ElementAtOrDefault(1),
        AssemblesAfter = gun.BuildsIn,
        ClipSize = gun.Clip,
    };

    /// <summary>
    /// Each model lists one id more than the gun has levels: "00", the basic card that CardsOpenAt
    /// gives, and then "01" up to the last level.
    /// </summary>
    List<TokenModelDef> ModelsOf(string rarity) => [.. guns.Guns.Where(g => g.Rarity == rarity).Select(gun => new TokenModelDef
    {
        Id = gun.Model + "01",
        UpgradePattern = rarity,
        PlayerLevelAvailable = gun.OpensAt,
        Items = [.. Enumerable.Range(0, guns.Levels + 1).Select(level => $"{gun.Model}{level:00}")],
    })];

    static PatternSteps PatternOf(CardsFile cards, string rarity)
    {
        var pattern = Array.Find(cards.Patterns, p => p.Rarity == rarity)
            ?? throw new DefinitionException("cards.json", $"rarity \"{rarity}\"", "it has no pattern");
        // The steps below index 0 to 9 directly, so a shorter list would otherwise fail without
        // naming the rarity.
        if (pattern.Cards.Length != 10 || pattern.Soft.Length != 10)
            throw new DefinitionException("cards.json", $"rarity \"{rarity}\"", "it needs ten steps of each kind");
        var (c, s) = (pattern.Cards, pattern.Soft);
        return new()
        {
            CardsStep1 = c[0], CardsStep2 = c[1], CardsStep3 = c[2], CardsStep4 = c[3], CardsStep5 = c[4],
            CardsStep6 = c[5], CardsStep7 = c[6], CardsStep8 = c[7], CardsStep9 = c[8], CardsStep10 = c[9],
            SoftStep1 = s[0], SoftStep2 = s[1], SoftStep3 = s[2], SoftStep4 = s[3], SoftStep5 = s[4],
            SoftStep6 = s[5], SoftStep7 = s[6], SoftStep8 = s[7], SoftStep9 = s[8], SoftStep10 = s[9],
        };
    }

    // ---- checks

    T Read<T>(string file)
    {
        // Bad JSON and input errors both become a DefinitionException, so the caller meets one
        // kind of error. A JsonSerializationException knows the path of the bad entry; other JSON
        // errors name just "the file".
        try
        {
            using var text = new JsonTextReader(File.OpenText(Path.Combine(folder, file)));
            return reader.Deserialize<T>(text) ?? throw new DefinitionException(file, "the whole file", "it is empty");
        }
        catch (JsonException e) { throw new DefinitionException(file, (e as JsonSerializationException)?.Path ?? "the file", e.Message); }
        catch (IOException e) { throw new DefinitionException(file, "the file", e.Message); }
    }

    /// <summary>
    /// The pattern demands two bounds before they are indexed. [2, 2] passes, [3, 1] does not.
    /// </summary>
    static bool IsRange(int[] bounds) => bounds is [>= 0, _] && bounds[0] <= bounds[1];

    /// <summary>
    /// Throws at once, so each check may rely on those before it. The compiler cannot see that,
    /// hence the "!" after values already tested.
    /// </summary>
    static void Demand(bool holds, string file, string entry, string reason)
    {
        if (!holds) throw new DefinitionException(file, entry, reason);
    }
}
