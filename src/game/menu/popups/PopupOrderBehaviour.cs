using System.Numerics;
using Game.Backend;
using Game.Battle.Core;
using Game.Ui;

namespace Game.Menu;

/// <summary>Shows the greeting popups one at a time, in the backend's order, and only while the player looks at the main screen.</summary>
/// <remarks>A greeting that found no such moment is still due when the menu opens the next time.</remarks>
public sealed class PopupOrderBehaviour : Component
{
    public const string BoosterSubscription = "Booster Subscription";
    public const string StarterPack = "Starter Pack";
    public const string LevelUp = "Level Up";
    public const string BattlePassFeaturing = "Battle Pass Featuring";
    public const string BattlePassLevelUp = "Battle Pass Level Up";
    public const string BattlePassFinish = "Battle Pass Season End";
    public const string RateUs = "Rate Us";
    public const string ChatPromotion = "Chat Promotion";
    public const string OlympiadFinish = "Olympiad Finish";
    public const string WeaponSale = "Weapon Sale";
    public const string BoxSale = "Box Sale";

    /// <summary>Milliseconds. The first wait lets the screens of a new menu register their popups.</summary>
    public const int WaitAllPopupsDelay = 1500, DelayBetweenPopup = 100;

    const int MinGameCount = 2;

    readonly Dictionary<string, Popup> popups = [];
    string[]? order;
    bool isListening, isRepeat, isGameLaunch = true;

    static PopupOrderBehaviour() => GameLoop.ResetParts += () => Instance = null;

    public static PopupOrderBehaviour? Instance { get; private set; }

    public required UiNavogationItemBehaviour MainScreenV1 { get; init; }
    public required UiNavogationItemBehaviour MainScreenV2 { get; init; }

    /// <summary>Nothing covers the main screen, and no match search is about to replace it.</summary>
    bool IsMainScreenInFront
    {
        get
        {
            var main = Remotes.Instance.NewMenuEnabled ? MainScreenV2 : MainScreenV1;
            if (!main.IsActive || SearchMatchBehaviour.Instance is { IsSearching: true }) return false;
            // Every popup and overlay has a shade that fills the window. The labels of the town lie below the main screen.
            var (view, top) = ((Element)main.Object, Interface.ElementAt(new Vector2(Screen.Width, Screen.Height) / 2));
            return top == null || top.IsDescendantOf(view) || top.Canvas!.Order < view.Canvas!.Order;
        }
    }

    /// <summary>Queues the popup in place of an earlier one of its name, or opens it at once without any condition.</summary>
    public void Show(Popup popup, bool immediately = false)
    {
        if (immediately)
        {
            Open(popup).Forget();
            return;
        }
        popups[popup.Name] = popup;
        RequestPass();
    }

    /// <summary>Whether the backend's order has the popup. What it leaves out is never shown.</summary>
    public static bool IsOffered(string name) => GameMeta.SettingsDef.PopupOrder.Windows.Any(window => window.Id == name);

    public void DisablePopup(string name) => popups.Remove(name);

    protected override void Created() => Instance = this;

    void RequestPass()
    {
        order ??= [.. GameMeta.SettingsDef.PopupOrder.Windows.Select(window => window.Id)];
        if (isListening || MetaManager.Instance.MetaPlayer.GameCount < MinGameCount) isRepeat = true;
        else RunPass(order).Forget();
    }

    async Task RunPass(string[] names)
    {
        isListening = true;
        try
        {
            if (isGameLaunch) await Wait.Ms(WaitAllPopupsDelay);
            foreach (var name in names)
            {
                await Wait.Until(() => IsMainScreenInFront);
                if (popups.TryGetValue(name, out var popup) && popup.IsAvailable) await Open(popup);
            }
        }
        finally
        {
            isListening = isGameLaunch = false;
        }
        if (!isRepeat) return;
        isRepeat = false;
        RequestPass();
    }

    async Task Open(Popup popup)
    {
        var closed = new TaskCompletionSource();
        void OnClosed(UiNavogationItemBehaviour item)
        {
            item.Closed -= OnClosed;
            closed.SetResult();
        }

        popup.ExtraAction?.Invoke();
        // An item may close itself while it opens, and the queue must not wait for that one forever.
        popup.Item.Closed += OnClosed;
        popup.Item.Open();
        await closed.Task.EndWith(this);
        popup.EndAction?.Invoke();
        await Wait.Ms(DelayBetweenPopup);
        popup.IsAvailable = false;
    }
}
