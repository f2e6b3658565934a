/*
 * Runs the screen on which the player looks at the super abilities and equips one. Created sorts
 * the definitions, Started builds a cell for each and then watches the player's level and
 * abilities, and each change leads to UpdateCells. A click on a cell only selects it and hands it
 * to the info panel; a click in that panel equips the ability or, if it is still locked, leads to
 * its level in the level progress. The cells read their state from Player, which EquipAbility
 * changes only after the server's answer.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Menu;
using Game.Storage;
using Game.Ui;

namespace Game.Loadout;

/// <summary>The skills screen: the player chooses the super ability for the next battles.</summary>
public sealed class SuperAbilitiesBehaviour : MetaReflectorBehaviour
{
    public enum AbilityStatus { None, Lock, Equipped }

    /// <summary>Milliseconds after a refresh in which further ones are dropped.</summary>
    public const int NextUpdateDelay = 500;

    /// <summary>
    /// Completed once the cells exist, so that Open can be called before Started has run.
    /// </summary>
    readonly TaskCompletionSource initializedSource = new();
    readonly List<SuperAbilityCellBehaviour> abilityCells = [];
    SuperAbilityDef[] abilityDefs = [];
    /// <summary>
    /// Null until the first refresh or Open; from then on exactly this cell is marked.
    /// </summary>
    SuperAbilityCellBehaviour? selectedCell;
    bool isUpdating;

    public required UiNavogationItemBehaviour NavigationItem { get; init; }
    public required Func<SuperAbilityCellBehaviour> AbilityTemplate { get; init; }
    public required Element AbilitySpawnPoint { get; init; }
    public required SuperAbilityInfoBehaviour AbilityInfo { get; init; }

    /// <summary>Opens the screen with this ability selected.</summary>
    public async Task Open(SuperAbilityType type)
    {
        NavigationItem.Open();
        // Before this point there may be no cells to search. A type without a cell leaves the
        // selection as it is.
        await initializedSource.Task.EndWith(this);
        if (abilityCells.Find(cell => cell.AbilityDef.GetAbilityType() == type) is { } found) SelectAbility(found);
    }

    /// <summary>
    /// The order matters beyond the look: SetNotifiedSkill takes the first level above the
    /// player's, which is the nearest one only in a sorted list. With levels 3, 7 and 12, a player
    /// at 5 gets 7.
    /// </summary>
    protected override void Created() => abilityDefs = [.. GameMeta.SettingsDef.SuperAbilities.OrderBy(def => def.ProgressLevel)];

    protected override void Enabled() => SetNotifiedSkill();

    protected override void Started()
    {
        // The cells come first, since the handlers below go through them.
        Initialize();
        Init(p => p.Level, p => p, _ => UpdateCells());
        Init(p => p.SuperAbilities, p => p, _ => UpdateCells());
    }

    void Initialize()
    {
        CreatePanels();
        AbilityInfo.ClickListener.Listen(this, cell =>
        {
            MenuSound.Play(Sound.ButtonClick);
            OnInfoClick(cell);
        });
        // SetResult throws on a second call, so Initialize may run only once.
        initializedSource.SetResult();
    }

    void CreatePanels()
    {
        foreach (var def in abilityDefs)
        {
            var cell = AbilityTemplate();
            cell.Initialize(def);
            AbilitySpawnPoint.Children.Add(cell.Object);
            abilityCells.Add(cell);
            cell.ClickListener.Listen(this, _ =>
            {
                MenuSound.Play(Sound.ButtonClick);
                SelectAbility(cell);
            });
        }
    }

    void UpdateCells()
    {
        // Level and abilities that change together cost one refresh, drawn from Player as it is at
        // the first of them.
        if (isUpdating) return;
        isUpdating = true;
        foreach (var cell in abilityCells) cell.UpdateStatus(StatusOf(cell.AbilityDef));
        // The statuses must be up to date here, as the search reads them. The player's own choice
        // goes first, then the equipped ability, then the one with the lowest level; without
        // definitions nothing is selected.
        var shown = selectedCell ?? abilityCells.Find(cell => cell.Status == AbilityStatus.Equipped) ?? abilityCells.FirstOrDefault();
        if (shown != null) SelectAbility(shown);
        Timers.After(TimeSpan.FromMilliseconds(NextUpdateDelay), () => isUpdating = false).EndWith(this);
    }

    /// <summary>
    /// The lock is tested first, so an ability above the player's level shows as locked even if it
    /// is in his list. At level 4 an ability of level 5 is locked, at level 5 it is not.
    /// </summary>
    AbilityStatus StatusOf(SuperAbilityDef def) =>
        Player.Level < def.ProgressLevel ? AbilityStatus.Lock
        : Player.SuperAbilities?.Contains(def.Id) == true ? AbilityStatus.Equipped
        : AbilityStatus.None;

    void SelectAbility(SuperAbilityCellBehaviour cell)
    {
        // Off before on: when the same cell is selected again, as a refresh does, it must end up
        // marked.
        selectedCell?.UpdateSelectPanel(false);
        selectedCell = cell;
        cell.UpdateSelectPanel(true);
        AbilityInfo.Initialize(cell);
    }

    void OnInfoClick(SuperAbilityCellBehaviour cell)
    {
        var def = cell.AbilityDef;
        if (Player.Level >= def.ProgressLevel) EquipAbility(def).Forget();
        else RootMenuNavigationBehaviour.Instance?.LevelProgress?.ScrollToReward(def.ProgressLevel).Forget();
    }

    /// <summary>A failure shows no message: the old ability stays equipped.</summary>
    async Task EquipAbility(SuperAbilityDef def)
    {
        // The list holds this one id, so the request names a single ability and not an addition to
        // the old ones.
        var request = new PutSuperAbilityRequest(new() { Abilities = [def.Id] });
        if (await Executor.Execute<Meta.AuthResult>(request).WhileBusy(withTimer: true) is not { Player: { } player }) return;
        // The server's list is taken over, not the id that was sent; StatusOf reads it at the next
        // refresh.
        Player.SuperAbilities = player.SuperAbilities;
        MenuSound.Play(Sound.LootClip);
    }

    /// <summary>Stores the level of the next locked ability, which turns the town's badge off until then.</summary>
    void SetNotifiedSkill() => PrefsStorage.Instance.Rewards.NextAvailableSkill =
        Array.Find(abilityDefs, def => def.ProgressLevel > Player.Level)?.ProgressLevel ?? int.MaxValue;
}
