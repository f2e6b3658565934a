/*
 * Follows the player's victory points and next chest type, and shows either the progress or the
 * offer to take a chest. ShowPoints compares the points with the target from the settings and
 * keeps the answer in enoughForClaim, which CreateBox reads on a tap.
 */
using Game.Backend;
using Game.Menu;
using Game.Ui;

namespace Game.Shop;

/// <summary>The button that turns victory points into the next chest.</summary>
public sealed class SpawnBoxButtonBehaviour : MetaReflectorBehaviour
{
    /// <summary>
    /// Also the number of slots that ChestsView builds. ChestsBehaviour ignores a list with more
    /// chests than slots, so the two must agree.
    /// </summary>
    public const int MaxBoxes = 4;

    bool enoughForClaim;

    public required Button CreateBoxButton { get; init; }
    public required Label CountVictoryPointsText { get; init; }
    public required Image NextChestImage { get; init; }
    public required Element CanTakeObject { get; init; }
    public required Bar CannotTakeBar { get; init; }
    public required Element SpawnerObject { get; init; }
    public required BounceWithBlinkAnimation Animation { get; init; }

    /// <summary>
    /// Too few points end the tap silently, while a full row gives a message. Only a tap that
    /// passes both checks asks for a chest.
    /// </summary>
    public void CreateBox()
    {
        if (!enoughForClaim) return;
        if (ChestBehaviour.Boxes.Count >= MaxBoxes)
        {
            MessageControllerBehaviour.ShowMessage(GetString("You don’t have enough space for a new box"));
            return;
        }
        Manager.BoxSpawn();
        MenuSound.Click();
        AnalyticsWrapper.Event(Analytics.Taps.TakeBox, null, AnalyticsWrapper.Default);
    }

    protected override void Created()
    {
        Init(p => p.VictoryPoints, p => p.VictoryPoints, ShowPoints);
        Init(p => p.NextBoxType, p => p.NextBoxType, type => NextChestImage.Sprite = MenuItemStorageBehaviour.GetBoxIcon(type, false));
        CreateBoxButton.Clicked.Listen(this, _ => CreateBox());
    }

    /// <summary>
    /// With a target of 10, 7 points fill the bar to 7 of 10, and 10 points already bring the
    /// "TAKE" state.
    /// </summary>
    void ShowPoints(int points)
    {
        var target = Meta.MetaSettings.Settings!.CommonSettings!.PlayerSpawnBoxPoints;
        enoughForClaim = points >= target;
        CountVictoryPointsText.Text =
            enoughForClaim ? GetString("TAKE").ToUpper() : string.Format(Strings.VictoryPointsFormatP2, points, target);
        SpawnerObject.Active = CanTakeObject.Active = enoughForClaim;
        CannotTakeBar.Active = !enoughForClaim;
        CannotTakeBar.Max = target;
        CannotTakeBar.Value = points;
        Animation.SetState(enoughForClaim);
    }
}
