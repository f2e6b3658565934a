using System.Reactive.Subjects;
using Game.Battle.Core;
using Game.Battle.Render;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>One row of the nearby loot. A hidden row keeps its data, so that it can show the same kind of item again.</summary>
public sealed class DropBoxButton : Component
{
    readonly Subject<OverlapItem> clickSubject = new();
    readonly string levelString = GetString("Level");
    ItemDef? itemDef;

    public required Button LayoutButton { get; init; }
    public required Image RarityIcon { get; init; }
    public required Image IconImage { get; init; }
    public required Label ProjectilesCountText { get; init; }

    /// <summary>Marks a gun without bullets.</summary>
    public required Element OutlineImage { get; init; }

    public required Label NoticeText { get; init; }
    public required Label TypeText { get; init; }
    public required Label LevelText { get; init; }
    public required Element KeyCap { get; init; }

    public IObservable<OverlapItem> ClickListener => clickSubject;

    /// <summary>The item that the row shows, and the box that holds it.</summary>
    public OverlapItem? Loot { get; private set; }

    public Item? Item => Loot?.Item;

    /// <summary>The index of the shown item's definition, or -1.</summary>
    public int Id => Item?.ItemDefIndex ?? -1;

    public bool HasData => Id != -1;

    public void Construct(float x, float y)
    {
        LayoutButton.AnchoredPosition = new(x, y);
        Hide();
    }

    public void Render(Item item, DropBox? box, float y)
    {
        itemDef = GameMeta.GetItemDef(item);
        NoticeText.Text = ItemsNamesStorage.GetItemName(itemDef?.RootId).ToUpper();
        TypeText.Text = ItemsNamesStorage.GetTypeName(itemDef?.Type).ToUpper();
        IconImage.Sprite = AssetsStorage.GetIconByDefId(itemDef?.RootId);
        // An item without a card gets the plain ground: a reused row must not lend it the rarity of its last gun.
        RarityIcon.Sprite = AssetsStorage.GetItemBackgroundRarityIcon(GameMeta.GetRarity(itemDef?.RootId ?? ""));
        LevelText.Active = itemDef is { Level: not 0 };
        if (LevelText.Active) LevelText.Text = $"{levelString} {itemDef!.Level}";
        Initialize(item, box, y);
    }

    /// <summary>Takes another item of the kind that the row already shows.</summary>
    public void Initialize(Item item, DropBox? box, float y)
    {
        Object.Active = true;
        Loot = new(item, box);
        SetPosition(y);
        RenderBullets(item);
    }

    public void Hide() => Object.Active = false;

    public void SetPosition(float y) => LayoutButton.Y = y;

    public void RenderBullets(Item item)
    {
        var isGun = itemDef?.IsGun() == true;
        ProjectilesCountText.Active = isGun && item.HasBullets();
        OutlineImage.Active = isGun && !item.HasBullets();
        if (ProjectilesCountText.Active) ProjectilesCountText.Text = IntToStringBuffer.Get(item.DynamicValue);
    }

    protected override void Created() => LayoutButton.Clicked.Listen(this, _ => OnClick());

    void OnClick()
    {
        if (IsRunning && Loot is { } loot) clickSubject.OnNext(loot);
    }
}
