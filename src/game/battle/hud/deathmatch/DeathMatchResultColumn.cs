using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>One team's side of the scoreboard. Rows are found by display name and stay for the whole match.</summary>
public sealed class DeathMatchResultColumn : ViewBehaviour
{
    readonly Dictionary<string, DeathMatchResultColumnItem> items = [];

    public required Template<Element> ItemTemplate { get; init; }
    public required Element Container { get; init; }

    public void Render(string displayName, int kills, int deaths, bool isLocal)
    {
        if (!items.TryGetValue(displayName, out var item))
        {
            item = items[displayName] = ItemTemplate.Clone(Container).Get<DeathMatchResultColumnItem>()!;
            item.Construct(displayName, isLocal);
        }
        item.Render(kills, deaths);
    }
}
