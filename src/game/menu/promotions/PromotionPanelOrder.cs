using Game.Backend;

namespace Game.Menu;

/// <summary>The queue of promotion panels. It shows them one after another, a moment after the menu has opened.</summary>
/// <param name="life">Ends the showing with the menu.</param>
public sealed class PromotionPanelOrder(CancellationToken life)
{
    /// <summary>A queue that is longer than this takes no more.</summary>
    const int MaxPanelCount = 3;

    /// <summary>In milliseconds.</summary>
    const int StartDelay = 1500, DelayBetweenPanels = 300;

    /// <summary>A player with fewer matches is left in peace.</summary>
    const int LeastGameCount = 3;

    readonly List<PromotionPanel> panels = [];
    bool isShowing, withRepeat, isFirstDelay = true;

    /// <summary>Queues a panel, also one that is queued already: it is then set up anew.</summary>
    public void Add(PromotionPanelBehaviour panel)
    {
        if (panels.Count > MaxPanelCount || MetaManager.Instance.MetaPlayer.GameCount < LeastGameCount) return;
        panels.Add(new(panel));
        ShowPanels().Forget();
    }

    /// <summary>Removes a panel's first entry and hides the panel.</summary>
    public void Remove(PromotionPanelBehaviour panel)
    {
        if (panels.Find(entry => entry.Panel == panel) is not { } first) return;
        panels.Remove(first);
        first.IsShowed = true; // a pass that is running has its own copy of the queue
        panel.Object.Active = false;
    }

    async Task ShowPanels()
    {
        withRepeat = true;
        if (isShowing) return;
        isShowing = true;
        if (isFirstDelay) await Wait.Ms(StartDelay, life);
        while (withRepeat)
        {
            withRepeat = false;
            foreach (var entry in panels.ToArray())
            {
                if (entry.IsShowed) continue;
                entry.Panel.Show();
                entry.IsShowed = true;
                await Wait.Ms(DelayBetweenPanels, life);
            }
        }
        isShowing = isFirstDelay = false;
    }

    sealed class PromotionPanel(PromotionPanelBehaviour panel)
    {
        public PromotionPanelBehaviour Panel => panel;
        public bool IsShowed { get; set; }
    }
}
