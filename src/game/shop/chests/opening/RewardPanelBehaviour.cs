namespace Game.Shop;

/// <summary>The cards of an opened chest's summary. The fewer they are, the larger they are shown.</summary>
public sealed class RewardPanelBehaviour : Component
{
    public const int EndCardsCount = 20;

    const int Columns = 10;
    const float MaxCardWidth = 270, RowWidth = 1800, CardShape = 1.3f, PopSeconds = 0.3f, PopStagger = 0.07f;

    readonly Queue<CardRewardBehaviour> cards = [];

    public required Grid ContentLayout { get; init; }
    public required Func<CardRewardBehaviour> CardTemplate { get; init; }

    /// <summary>Adds a card at the end. In a full panel it takes the view of the oldest one.</summary>
    public void AddCardToRewardPanel(LootItem item)
    {
        var card = cards.Count < EndCardsCount ? CardTemplate() : cards.Dequeue();
        cards.Enqueue(card);
        card.View.SetParent(ContentLayout);
        card.View.ToLast();
        card.Initialize(item.CountText, item.Icon, item.Color, item.LootType == LootItemType.Card);
        if (IsRunning) Pop(card.View, delay: 0);

        ContentLayout.Columns = Math.Min(cards.Count, Columns);
        var width = Math.Min(MaxCardWidth, RowWidth / ContentLayout.Columns - ContentLayout.Gap.X);
        ContentLayout.Cell = new(width, width * CardShape);
    }

    public void Clear()
    {
        while (cards.TryDequeue(out var card)) card.View.DestroyNow();
    }

    protected override void Enabled()
    {
        foreach (var (index, card) in cards.Index()) Pop(card.View, index * PopStagger);
    }

    static void Pop(Element card, float delay)
    {
        card.Scale = 0;
        Tween.Run(card, PopSeconds, t => card.Scale = t, Curves.OutBack, delay);
    }
}
