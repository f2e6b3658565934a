using Game.Backend;

namespace Game.Menu;

/// <summary>Shows the player's level in the label that it is added to.</summary>
public sealed class LevelReflectorBehaviour : MetaReflectorBehaviour
{
    Label LevelText => (Label)Object;

    protected override void Started() =>
        Init(p => p.Level, p => p.Level, level => LevelText.Text = string.Format(GetString("Level {0}"), level));
}
