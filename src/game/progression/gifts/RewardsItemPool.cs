namespace Game.Progression;

/// <summary>The cards of the rewards screen. Its three pages share them, so only the current page has any.</summary>
/// <param name="parking">The parent of the cards that are not in use.</param>
public sealed class RewardsItemPool(Func<RewardCard> template, SceneObject parking)
{
    readonly List<RewardCard> cards = [];
    int nextFree;

    public RewardCard GetPoolBonus(SceneObject parent)
    {
        if (nextFree == cards.Count) cards.Add(template());
        var card = cards[nextFree++];
        card.Object.SetParent(parent);
        card.Object.Active = true;
        return card;
    }

    public void Clear()
    {
        foreach (var card in cards) card.Clear(parking);
        nextFree = 0;
    }
}
