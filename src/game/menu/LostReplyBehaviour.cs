using Game.Backend;

namespace Game.Menu;

/// <summary>
/// Reloads the player in the background after a request got no reply. The backend may have carried it out, and the menu would go on
/// showing the purse, the chests and the cards from before.
/// </summary>
public sealed class LostReplyBehaviour : Component
{
    const double PauseSeconds = 2;

    bool isReloadDue;

    public static void AddTo(MenuFrame menu) => menu.Services.Add(new LostReplyBehaviour());

    protected override void Created() => Executor.NetworkErrors.Listen(this, _ => Reload().Forget());

    async Task Reload()
    {
        if (isReloadDue) return;
        isReloadDue = true;
        await Wait.Seconds(PauseSeconds);
        isReloadDue = false;
        if (!await MetaManager.Instance.ReloadAsync().Succeeds().EndWith(this)) Reload().Forget();
    }
}
