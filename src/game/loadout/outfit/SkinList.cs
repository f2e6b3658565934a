namespace Game.Loadout;

/// <summary>A scrolling list of skins whose cells are recycled from tab to tab.</summary>
public sealed class SkinList(Template<Element> cellTemplate, ScrollView spawnPoint, int bufferSize)
{
    readonly ObjectBuffer<Element> cellBuffer = new(cellTemplate, bufferSize);
    readonly List<SkinItemBehaviour> skinItemBehaviours = [];

    public IReadOnlyList<SkinItemBehaviour> Cells => skinItemBehaviours;

    /// <summary>Replaces the cells and scrolls to the top.</summary>
    /// <param name="withStatus">Whether the cells show prices and locks.</param>
    public void Show(Skin[] skins, bool withStatus, Action<Skin> onClick)
    {
        foreach (var cell in skinItemBehaviours) cellBuffer.Destroy(cell.Object);
        skinItemBehaviours.Clear();
        foreach (var skin in skins)
        {
            var view = cellBuffer.Instantiate(spawnPoint.Content)!;
            view.Scale = 1;
            view.ToLast();
            var cell = view.Get<SkinItemBehaviour>()!;
            cell.SetSkin(skin, withStatus);
            cell.ButtonDisposable.Disposable = cell.SkinButton.Clicked.Subscribe(_ => onClick(skin));
            skinItemBehaviours.Add(cell);
        }
        spawnPoint.Stop();
        spawnPoint.ContentPosition = default;
    }

    /// <summary>Marks the cells of this skin as selected, and no others.</summary>
    public void Select(Skin skin)
    {
        foreach (var cell in skinItemBehaviours) cell.UpdateStyle(cell.Skin!.RawName == skin.RawName);
    }
}
