/*
 * Fills one row of the joined players' list, which PlayersListLayout clones from a template and
 * renders as it adds the player.
 */
using Game.Battle.Core;
using Game.Battle.Server;
using Game.Menu;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>A player's flag and name in the list of those who have joined.</summary>
public sealed class PlayerListItem : ViewBehaviour
{
    public required PlayerNameText TitleText { get; init; }
    public required Image FlagImage { get; init; }

    public void Render(HiveActor actor, Color color)
    {
        // In debug mode a human player gets a suffix and green in place of the caller's colour;
        // bots look as usual.
        var isMarked = HiveConfig.DebugPlayerEnabled && !actor.IsAi;
        TitleText.Show(isMarked ? actor.DisplayName + " (REAL)" : actor.DisplayName);
        TitleText.Color = isMarked ? Style.Green : color;
        FlagImage.Sprite = MenuItemStorageBehaviour.GetFlagIcon(actor.CountryCode);
    }
}
