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
    Formula? currentFormula;
    Tween? tweener;
    IDisposable? disposeClose;

    public required Button Button { get; init; }
    public required FormulaCard Card { get; init; }
    public required Label CraftText { get; init; }

    public IObservable<RootFormula> AssembleListener => assembleSubject;

    public bool IsOpened { get; private set; }

    /// <summary>A notice that is already open slides out first, then returns with the new formula.</summary>
    public void Open(Formula? formula)
    {
        if (formula == null) return;
        if (IsOpened)
        {
            Close(() => Open(formula));
            return;
        }
        currentFormula = formula;
        Card.Show(formula, AssetsStorage.GetItemRarityIcon(formula.Rarity()));
        Object.Active = true;
        SlideTo(OpenX);
        disposeClose = Timers.After(TimeSpan.FromSeconds(AutoCloseTime), () => Close());
        IsOpened = true;
    }

    public void Close(Action? completion = null)
    {
        if (!IsOpened) return;
        disposeClose?.Dispose();
        SlideTo(ClosedX).Then(() =>
        {
            Object.Active = false;
            completion?.Invoke();
        });
        IsOpened = false;
    }

    protected override void Created()
    {
        CraftText.Text = GetString("CRAFT");
        Button.Clicked.Listen(this, _ =>
        {
            if (IsRunning && currentFormula != null) assembleSubject.OnNext(currentFormula);
        });
    }

    protected override void Destroyed() => disposeClose?.Dispose();

    Tween SlideTo(float x)
    {
        tweener?.Kill();
        return tweener = Tween.To(Button, () => Button.X, value => Button.X = value, x, OpenCloseTime);
    }
}
