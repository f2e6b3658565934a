using System.Reactive;
using System.Reactive.Subjects;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The panel of nearby loot: one pooled row for each item within reach.</summary>
public sealed class DropBoxLayout : ViewBehaviour
{
    public const float ButtonHeight = 150, FirstRowY = -85;

    const int ButtonsCount = 30;

    readonly Subject<Unit> openSubject = new(), closeSubject = new(), leftSubject = new();
    readonly Subject<OverlapItem> clickSubject = new();
    readonly List<DropBoxButton> usedButtons = new(ButtonsCount), unusedButtons = new(ButtonsCount);

    public required Template<Element> BoxInventoryButtonTemplate { get; init; }
    public required Label NearbyText { get; init; }
    public required Button CloseButton { get; init; }
    public required ScrollView ScrollRect { get; init; }

    /// <summary>The panel was opened or refreshed.</summary>
    public IObservable<Unit> OpenListener => openSubject;

    /// <summary>The panel was closed.</summary>
    public IObservable<Unit> LeftListener => leftSubject;

    /// <summary>Never raised by the panel itself; see <see cref="LeftListener"/>.</summary>
    public IObservable<Unit> CloseListener => closeSubject;

    public IObservable<OverlapItem> ClickListener => clickSubject;

    /// <summary>The rows of the current list, in its order.</summary>
    public IReadOnlyList<DropBoxButton> Rows => usedButtons;

    public bool IsOpened { get; private set; }

    public void SetActive(bool active, IReadOnlyList<OverlapItem>? items)
    {
        if (active) Open(items ?? []);
        else Close();
    }

    /// <summary>Does what a tap on the item's row does, also while the panel is closed.</summary>
    public void Take(OverlapItem loot)
    {
        clickSubject.OnNext(loot);
        HiveAudio.Play(Sound.ButtonClick);
    }

    /// <summary>Activates the panel unseen for a few frames, so that its rows exist before it first opens.</summary>
    public void Prepare() => LayOutUnseen().Forget();

    protected override void Created()
    {
        NearbyText.Text = GetString("Nearby").ToUpper();
        CloseButton.Clicked.Listen(this, _ => Close());
        while (usedButtons.Count + unusedButtons.Count < ButtonsCount) AddButton();
    }

    void Open(IReadOnlyList<OverlapItem> items)
    {
        EndLayOutUnseen();
        View.Active = IsOpened = true;
        View.Height = items.Count switch { <= 1 => 265, 2 => 425, _ => 515 };
        ScrollRect.Content.Height = items.Count * ButtonHeight;
        unusedButtons.AddRange(usedButtons);
        usedButtons.Clear();
        for (var i = 0; i < items.Count; i++)
        {
            var row = TakeRow(items[i], FirstRowY - i * ButtonHeight);
            row.KeyCap.Active = i == 0;
            usedButtons.Add(row);
        }
        foreach (var row in unusedButtons) row.Hide();
        // The key takes the first row, so that one must be in sight.
        ScrollRect.ContentPosition = default;
        openSubject.OnNext(default);
    }

    /// <summary>Prefers a spare row that already shows this kind of item, because it needs no redrawing.</summary>
    DropBoxButton TakeRow(OverlapItem loot, float y)
    {
        var row = unusedButtons.Find(spare => spare.HasData && spare.Id == loot.Item.ItemDefIndex);
        if (row != null) row.Initialize(loot.Item, loot.DropBox, y);
        else
        {
            if (unusedButtons.Count == 0) AddButton();
            row = unusedButtons.Find(static spare => !spare.HasData) ?? unusedButtons[0];
            row.Render(loot.Item, loot.DropBox, y);
        }
        unusedButtons.Remove(row);
        return row;
    }

    void Close()
    {
        if (!IsOpened) return;
        leftSubject.OnNext(default);
        View.Active = IsOpened = false;
    }

    void AddButton()
    {
        var row = BoxInventoryButtonTemplate.Clone(ScrollRect.Content).Get<DropBoxButton>()!;
        row.Construct(0, FirstRowY);
        row.ClickListener.Listen(this, Take);
        unusedButtons.Add(row);
    }
}
