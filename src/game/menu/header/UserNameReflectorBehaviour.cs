using Game.Backend;
using Game.Ui;

namespace Game.Menu;

/// <summary>Shows the player's nickname in the label that it is added to.</summary>
public sealed class UserNameReflectorBehaviour : MetaReflectorBehaviour
{
    PlayerNameText UserNameText => (PlayerNameText)Object;

    protected override void Started() => Init(p => p.UserName, p => p.UserName, UserNameText.Show);
}
