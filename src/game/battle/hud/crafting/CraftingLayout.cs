using System.Reactive;
using System.Reactive.Subjects;
using Game.Actors;
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Settings;
using Game.Storage;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The crafting panel. It lists the player's formulas, shows the resources and announces affordable weapons.</summary>
public sealed class CraftingLayout : ViewBehaviour
{
    const float FadeTime = 0.25f;

    readonly Dictionary<string, WeaponAssembleButton> weaponFrameButtons = [];
    readonly Subject<RootFormula> assembleSubject = new();
    readonly Subject<Formula?> assembleNotifySubject = new();
    readonly Subject<Unit> closeSubject = new();
    readonly HashSet<string> showedFrames = [];
    Tween? tweener;
    double openedAt;

    public required Template<Element> WeaponFrameTemplate { get; init; }
    public required Element WeaponsContent { get; init; }
    public required Label CraftingTitleText { get; init; }
    public required Label Resource1Text { get; init; }
    public required Label Resource2Text { get; init; }

    /// <summary>The same counts outside the panel, where they are always in sight.</summary>
    public required Label Resource1UiPanelText { get; init; }

    /// <inheritdoc cref="Resource1UiPanelText"/>
    public required Label Resource2UiPanelText { get; init; }

    public required ConsumableAssembleButton MedkitButton { get; init; }
    public required ConsumableAssembleButton GrenadeButton { get; init; }
    public required ConsumableAssembleButton TrapButton { get; init; }

    /// <summary>The player's formulas in panel order.</summary>
    public IReadOnlyList<Formula> Formulas { get; private set; } = [];

    public bool IsOpened { get; private set; }

    /// <summary>The formula that the craft notice offers now, if any.</summary>
    public Func<Formula?>? CurrentOffer { get; set; }

    /// <summary>The formula that the player chose.</summary>
    public IObservable<RootFormula> AssembleListener => assembleSubject;

    /// <summary>A weapon formula that has become affordable, or null when none is affordable.</summary>
    public IObservable<Formula?> AssembleNotifyListener => assembleNotifySubject;

    /// <summary>Asks the HUD to close the panel.</summary>
    public IObservable<Unit> CloseListener => closeSubject;

    public static bool IsConsumable(string rootItemDefId) =>
        rootItemDefId is ItemDef.MedKitDefId or ItemDef.ThrowableDefId or ItemDef.TrapDefId;

    /// <summary>How many more of this consumable the player may craft in this match.</summary>
    public static int GetConsumableCount(string rootItemDefId) => rootItemDefId switch
    {
        ItemDef.MedKitDefId => PrefsStorage.Instance.CurrentMedkitCount,
        ItemDef.ThrowableDefId => PrefsStorage.Instance.CurrentThrowableCount,
        ItemDef.TrapDefId => PrefsStorage.Instance.CurrentTrapCount,
        _ => 0,
    };

    public ConsumableAssembleButton? GetConsumableButton(string rootItemDefId) => rootItemDefId switch
    {
        ItemDef.MedKitDefId => MedkitButton,
        ItemDef.ThrowableDefId => GrenadeButton,
        ItemDef.TrapDefId => TrapButton,
        _ => null,
    };

    public void Construct(Player player)
    {
        Formulas = HiveMemory.Hive.GetActorFormulas(player.Identity)
            .OrderByDescending(formula => formula.OutputItemLevel())
            .ThenByDescending(formula => formula.WeaponKey())
            .ToList();
        foreach (var formula in Formulas.Where(formula => !IsConsumable(formula.RootItemDefId)))
        {
            var button = WeaponFrameTemplate.Clone(WeaponsContent).Get<WeaponAssembleButton>()!;
            button.Construct(player, formula);
            button.ActionListener.Listen(button, assembleSubject.OnNext);
            weaponFrameButtons[formula.Id] = button;
        }
        Render(player);
    }

    /// <summary>Activates the panel unseen for one frame, so that its first real opening costs no more than a later one.</summary>
    public async Task Prepare()
    {
        View.Active = true;
        await Wait.NextFrame();
        if (!IsOpened) Hide();
    }

    public void Open(Player player)
    {
        if (IsOpened) return;
        Render(player);
        View.Active = View.BlocksTouches = true;
        FadeTo(1);
        IsOpened = true;
        openedAt = Clock.Seconds;
    }

    public void Close()
    {
        if (!IsOpened) return;
        FadeTo(0).Then(() => HideAfterPress().Forget());
        IsOpened = false;
    }

    public void Render(Player player)
    {
        foreach (var formula in Formulas)
        {
            var id = formula.RootItemDefId;
            if (GetConsumableButton(id) is { } consumable) consumable.Initialize(formula, player, GetConsumableCount(id));
            else weaponFrameButtons.GetValueOrDefault(formula.Id)?.Render(player);
        }
    }

    /// <summary>
    /// Each weapon formula is announced once, and again only after a moment in which none was affordable. While one is on offer, only a
    /// better one is announced.
    /// </summary>
    public void UpdateResources(Player player)
    {
        Resource1Text.Text = Resource1UiPanelText.Text = player.Resource1.ToString();
        Resource2Text.Text = Resource2UiPanelText.Text = player.Resource2.ToString();
        var affordable = Formulas.Where(formula => !IsConsumable(formula.RootItemDefId) && player.CanAfford(formula)).ToList();
        if (affordable.Count == 0)
        {
            showedFrames.Clear();
            assembleNotifySubject.OnNext(null);
        }
        else if (BetterThan(CurrentOffer?.Invoke()).FirstOrDefault(formula => !showedFrames.Contains(formula.Id)) is { } fresh)
        {
            showedFrames.Add(fresh.Id);
            assembleNotifySubject.OnNext(fresh);
        }

        // The best come first.
        IEnumerable<Formula> BetterThan(Formula? offer) => affordable.TakeWhile(formula => formula != offer);
    }

    protected override void Created()
    {
        CraftingTitleText.Text = GetString("Crafting").ToUpper();
        foreach (var button in new[] { MedkitButton, GrenadeButton, TrapButton })
            button.ActionListener.Listen(button, assembleSubject.OnNext);
    }

    protected override void Update()
    {
        // While the panel fades in, a press is the second half of the double click that opened it.
        var isPressed = Pointers.AnyBegan && Clock.Seconds - openedAt > FadeTime;
        if (IsOpened && (isPressed || Keyboard.Use(KeyBindings.KeyOf(GameAction.Back)))) closeSubject.OnNext(default);
    }

    Tween FadeTo(float opacity)
    {
        tweener?.Kill();
        return tweener = View.FadeTo(opacity, FadeTime);
    }

    // The press on a formula already closes the panel. A slow click outlasts the fade and must still count.
    async Task HideAfterPress()
    {
        await Wait.Until(() => !Pointers.Touches.Any(touch => touch.Target?.IsDescendantOf(View) == true));
        if (!IsOpened) Hide();
    }

    void Hide() => View.Active = View.BlocksTouches = false;
}
