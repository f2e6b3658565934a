using System.Globalization;
using System.Reactive.Subjects;
using Game.Backend;
using Game.Shop;

namespace Game.Menu;

/// <summary>A town building that produces a currency. The backend owns its stock; this is an estimate that a timer advances.</summary>
public sealed class Build : IDisposable
{
    /// <summary>Puts the estimate's tick just after the backend's, so that what is shown can be collected.</summary>
    const int MarginSeconds = 3;

    readonly Subject<Build> updateSubject = new();
    IDisposable? updateDisposable;

    Build(BuildDef definition)
    {
        Id = definition.Id;
        Amount = definition.Amount;
        MaxAmount = definition.MaxAmount;
        PeriodInSec = definition.Period / 1000;
        ResourceType = CurrencyExtensions.GetCurrencyFromString(definition.ResourceType);
    }

    public int Id { get; }
    public Currency ResourceType { get; }

    /// <summary>What each period adds.</summary>
    public int Amount { get; }

    public int PeriodInSec { get; }
    public int MaxAmount { get; }
    public int Count { get; private set; }

    /// <summary>In local time, like the other dates.</summary>
    public DateTime CreatedAt { get; private set; }

    public DateTime LastCollectAt { get; private set; }

    /// <summary>When the stock grows next, or <see cref="DateTime.MinValue"/> when it does not.</summary>
    public DateTime NextUpdateAt { get; private set; }

    /// <summary>Emits the building after every change.</summary>
    public IObservable<Build> UpdateListener => updateSubject;

    /// <summary>Updates a building in place, so that its listeners stay, or creates one.</summary>
    public static Build UpdateOrCreate(BuildDef definition, Build? build = null)
    {
        build ??= new(definition);
        build.Count = definition.Count;
        build.CreatedAt = ToLocal(definition.CreatedAt);
        build.LastCollectAt = ToLocal(definition.LastCollectAt);
        build.UpdateNextDate();
        return build;
    }

    /// <summary>Stops the estimate's timer.</summary>
    public void Dispose() => updateDisposable?.Dispose();

    static DateTime ToLocal(string? text)
    {
        var time = DateTime.Parse(text!, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal);
        return time.Kind == DateTimeKind.Utc ? TimeZoneInfo.ConvertTimeFromUtc(time, Clock.Zone) : time;
    }

    void UpdateNextDate()
    {
        updateDisposable?.Dispose();
        NextUpdateAt = DateTime.MinValue;
        if (Count < MaxAmount && PeriodInSec > 0)
        {
            var now = Clock.Now;
            var periods = MathF.Ceiling((float)(now - LastCollectAt).TotalSeconds / PeriodInSec);
            var remaining = (int)Math.Floor((LastCollectAt.AddSeconds((double)periods * PeriodInSec) - now).TotalSeconds);
            var wait = TimeSpan.FromSeconds(remaining != 0 ? remaining + MarginSeconds : PeriodInSec);
            NextUpdateAt = now + wait;
            if (wait.TotalSeconds >= 1) updateDisposable = Timers.After(wait, Grow);
        }
        updateSubject.OnNext(this);
    }

    void Grow()
    {
        Count += Amount;
        UpdateNextDate();
    }
}

public static class BuildExtensions
{
    /// <summary>False only for food, while the player cannot hold more of it.</summary>
    public static bool IsReceiveAvailable(this Build build) =>
        build.ResourceType != Currency.Corn
        || MetaManager.Instance.MetaPlayer?.Corn < Meta.MetaSettings.Settings?.CommonSettings.MaxPlayerCorn;
}
