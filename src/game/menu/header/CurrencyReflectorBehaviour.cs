/*
 * Follows three purse amounts and shows each in its own counter. Created binds every amount to
 * Show, which remembers the last target per panel and either writes the number at once or counts
 * to it.
 */
using Game.Backend;
using Game.Shop;
using Game.Ui;

namespace Game.Menu;

/// <summary>Keeps the header's three counters in step with the player's purse. A changed amount counts to its new value.</summary>
public sealed class CurrencyReflectorBehaviour : MetaReflectorBehaviour
{
    const long NothingShown = -1;

    public sealed class CurrencyPanel(CurrencyCounter counter)
    {
        public CurrencyCounter Counter => counter;

        /// <summary>The amount last shown, or being counted to.</summary>
        public long CurrentValue { get; set; } = NothingShown;
    }

    public required CurrencyPanel HardPanel { get; init; }
    public required CurrencyPanel SoftPanel { get; init; }
    public required CurrencyPanel CornPanel { get; init; }

    protected override void Created()
    {
        Init(p => p.Soft, p => Currency.Soft.Shown(p.Soft), value => Show(SoftPanel, value));
        Init(p => p.Hard, p => Currency.Hard.Shown(p.Hard), value => Show(HardPanel, value));
        Init(p => p.Corn, p => p.Corn, value => Show(CornPanel, value));
    }

    void Show(CurrencyPanel panel, long value)
    {
        var (from, label) = (panel.CurrentValue, panel.Counter.Number);
        // Stored before the counting starts, so a further change counts from this target.
        panel.CurrentValue = value;
        // The first amount, a component that isn't running and amounts beyond the int range skip
        // the counting, which takes ints.
        if (from == NothingShown || !IsRunning || Math.Max(from, value) > int.MaxValue)
        {
            label.Text = Strings.GetFormatedNumber(value);
            return;
        }
        DynamicRecounting.Recounting(label, (int)value, (int)from).Forget();
        // Going from 100 to 250 pops the icon; going from 250 to 100 only counts down.
        if (value > from) Style.Pop(panel.Counter.Icon);
    }
}
