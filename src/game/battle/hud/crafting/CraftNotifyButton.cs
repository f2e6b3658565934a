using System.Reactive.Subjects;
using Game.Battle.Core;
using Game.Extensions;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The notice that slides in when a weapon has become affordable. One tap crafts it.</summary>
public sealed class CraftNotifyButton : Component
{
    public const float OpenX = -30, ClosedX = -360;

    const float OpenCloseTime = 0.4f, AutoCloseTime = 6;

    readonly Subject<RootFormula> assembleSubject = new();
    Formula? shown;
    Tween? tweener;
    IDisposable? disposeClose;

    public required Button Button { get; init; }
    public required FormulaCard Card { get; init; }
    public required Label CraftText { get; init; }

    public IObservable<RootFormula> AssembleListener => assembleSubject;

    public bool IsOpened { get; private set; }

    /// <summary>The formula that it shows or is about to show; null once it closes.</summary>
    public Formula? Offer { get; private set; }

    /// <summary>A notice that is still in sight slides out first, then returns with the new formula.</summary>
    public void Open(Formula? formula)
    {
        if (formula == null) return;
        Offer = formula;
        if (IsOpened) SlideOut();
        else if (!Object.Active) SlideIn(formula);
    }

    public void Close()
    {
        Offer = null;
        if (IsOpened) SlideOut();
    }

    protected override void Created()
    {
        CraftText.Text = GetString("CRAFT");
        Button.Clicked.Listen(this, _ =>
        {
            if (!IsRunning || shown is not { } formula) return;
            shown = null; // the second half of a double click would start the crafting over
            assembleSubject.OnNext(formula);
        });
    }

    protected override void Destroyed() => disposeClose?.Dispose();

    void SlideIn(Formula formula)
    {
        shown = formula;
        Card.Show(formula, AssetsStorage.GetItemRarityIcon(formula.Rarity()));
        Object.Active = IsOpened = true;
        SlideTo(OpenX);
        disposeClose = Timers.After(TimeSpan.FromSeconds(AutoCloseTime), Close);
    }

    void SlideOut()
    {
        disposeClose?.Dispose();
        IsOpened = false;
        // It leaves slowly at first, so that it still catches the second half of a double click. On the field that would be a shot.
        SlideTo(ClosedX, Curves.InCubic).Then(() =>
        {
            Object.Active = false;
            if (Offer != null) SlideIn(Offer);
        });
    }

    Tween SlideTo(float x, Func<float, float>? curve = null)
    {
        tweener?.Kill();
        return tweener = Tween.To(Button, () => Button.X, value => Button.X = value, x, OpenCloseTime, curve);
    }
}
