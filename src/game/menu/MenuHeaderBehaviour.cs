/*
 * Binds fields of the player to the header's labels and counters through the inherited Init, once,
 * at creation. The bindings are in place before the reload that follows a battle is started, so
 * its result reaches them.
 */
using Game.Backend;
using Game.Battle.Server;
using Game.Ui;

namespace Game.Menu;

/// <summary>Shows the player's name, level and purse. After a battle it loads the player anew, so that the rewards count up.</summary>
public sealed class MenuHeaderBehaviour : MetaReflectorBehaviour
{
    public required Label Name { get; init; }
    public required Label Level { get; init; }
    public required CurrencyCounter Corn { get; init; }
    public required CurrencyCounter Soft { get; init; }
    public required CurrencyCounter Hard { get; init; }

    protected override void Created()
    {
        Init(p => p.UserName, p => p.UserName ?? "", text => Name.Text = text);
        Init(p => p.Level, p => p.Level, value => Level.Text = $"{value}");
        Init(p => p.Corn, p => p.Corn, value => Corn.Amount = value);
        // The purse shows a scaled figure, not the stored one: 50 with a multiplier of 10 reads
        // 500.
        Init(p => p.Soft, p => p.Soft * Remotes.Instance.SoftVisualMultiplier, value => Soft.Amount = value);
        Init(p => p.Hard, p => p.Hard * Remotes.Instance.HardVisualMultiplier, value => Hard.Amount = value);
        // A remaining Hive marks the return from a battle; otherwise no request is sent from here.
        if (HiveMemory.Hive != null) MetaManager.Instance.InitializeAsync(AuthorizationManager.Instance.CurrentAccount, false).Forget();
    }
}
