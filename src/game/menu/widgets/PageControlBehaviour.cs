namespace Game.Menu;

/// <summary>Steps through pages in a ring, with two optional buttons.</summary>
public class PageControlBehaviour<TPage> : Component where TPage : PageBehaviour
{
    int lastPageId;

    public required IReadOnlyList<TPage> Pages { get; init; }

    /// <summary>Covers the pages while they change.</summary>
    public required SceneObject LockPanel { get; init; }

    /// <summary>Pushes the page towards its own side, so that the next one comes in.</summary>
    public Button? PrevButton { get; init; }

    /// <summary>Pushes the page towards its own side, so that the previous one comes in.</summary>
    public Button? NextButton { get; init; }

    public int CurrentPageId { get; private set; }

    protected override void Created()
    {
        PrevButton?.Clicked.Listen(this, _ => ShowNextPage());
        NextButton?.Clicked.Listen(this, _ => ShowPrevPage());
    }

    public void ShowNextPage() => ShowPage(CurrentPageId + 1);

    public void ShowPrevPage() => ShowPage(CurrentPageId - 1);

    public void Lock(bool status) => LockPanel.Active = status;

    void ShowPage(int id)
    {
        Lock(true);
        CurrentPageId = id >= Pages.Count ? 0 : id < 0 ? Pages.Count - 1 : id;
        Pages.ElementAtOrDefault(lastPageId)?.Hide(true);
        Pages.ElementAtOrDefault(CurrentPageId)?.Hide(false);
        lastPageId = CurrentPageId;
        Lock(false);
    }
}
