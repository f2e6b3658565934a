using Game.Backend;

namespace Game.Menu;

/// <summary>The line with the game's version and the account's id.</summary>
public sealed class VersionSettingsBehaviour : Component
{
    public required Label VersionText { get; init; }

    protected override void Started()
    {
        var id = AuthorizationManager.Instance.CurrentAccount is { } account ? $"Id: ({account.Id}, {account.AccountType})" : "Id: Unknown";
        VersionText.Text = $"{GetString("Version")}: {Device.Version} {id}";
    }
}
