using System.Numerics;
using Game.Battle.Hud;
using Game.Ui;

namespace Game.Tutorial;

/// <summary>The overlay of the first battle: its loading screen, hints, teaching pictures, pointers and victory text.</summary>
public sealed class TutorialUiBehaviour : Component
{
    public const int HintHideTime = 500;

    const float StickHeight = 124, LabelGap = 12;

    readonly string[] hints = BattleHints.Texts();
    readonly string moveString = GetString("Press and move").ToUpper(), tapString = GetString("Press! Press!").ToUpper();

    /// <summary>The parent of all hints, pictures and pointers.</summary>
    public required Element Lessons { get; init; }

    public required SlidingView HintPanel { get; init; }
    public required Label HintText { get; init; }

    /// <summary>One picture for each <see cref="BattleHint"/>.</summary>
    public required Element[] HintPictures { get; init; }

    public required SlidingView MainMission { get; init; }
    public required SlidingView HoldDeviceTutorial { get; init; }
    public required Element PositionTutorial { get; init; }
    public required Element RotationTutorial { get; init; }
    public required Element RotationMoveDemo { get; init; }
    public required Element RotationTapDemo { get; init; }
    public required Label RotationHintText { get; init; }
    public required Element RotationTapBigHint { get; init; }
    public required PointerHint WeaponPickupHint { get; init; }

    /// <summary>Circles the middle of the window, where the player is.</summary>
    public required DirectionArrow WayToGun { get; init; }

    public required PointerHint InventoryTapHint { get; init; }
    public required PointerHint WeaponCraftHint { get; init; }
    public required FocusFrame FocusPanel { get; init; }
    public required SlidingView EndPanel { get; init; }
    public required SlidingView LoadingScreen { get; init; }
    public required TenClickButton SkipButton { get; init; }

    /// <summary>Null while the panel is hidden or hiding.</summary>
    public BattleHint? CurrentHint { get; private set; }

    /// <summary>Replaces a hint that is on show at once.</summary>
    public void ShowHint(BattleHint hint)
    {
        CurrentHint = hint;
        HintText.Text = hints[(int)hint].ToUpper();
        for (var i = 0; i < HintPictures.Length; i++) HintPictures[i].Active = i == (int)hint;
        // The path and the zombies are in the upper half, so the panel stays at the bottom until the inventory appears there.
        HintPanel.Anchor = hint is BattleHint.Craft or BattleHint.Boss or BattleHint.Farewell ? Anchor.TopLeft : Anchor.Bottom;
        HintPanel.IsShown = true;
    }

    public async Task HideHint(CancellationToken cancel = default)
    {
        CurrentHint = null;
        HintPanel.IsShown = false;
        await GameEngine.Wait.Ms(HintHideTime, cancel).EndWith(this);
    }

    public void HideLoadingScreen() => LoadingScreen.IsShown = false;

    /// <summary>Covers the battle with the loading screen again.</summary>
    public void HideCanvas() => LoadingScreen.IsShown = true;

    public void ShowMainMission(bool isShown) => MainMission.IsShown = isShown;

    public void ShowHoldDeviceTutorial(bool isShown) => HoldDeviceTutorial.IsShown = isShown;

    /// <param name="position">The stick's middle, in pixels.</param>
    public void ShowPositionTutorial(bool isShown, Vector2 position)
    {
        PositionTutorial.CenterInWindow(position);
        PositionTutorial.Active = isShown;
    }

    /// <param name="isMove">Shows aiming; otherwise automatic fire.</param>
    /// <param name="position">The stick's middle, in pixels.</param>
    public void ShowRotationTutorial(bool isMove, Vector2 position)
    {
        RotationTutorial.CenterInWindow(position);
        RotationMoveDemo.Active = isMove;
        RotationTapDemo.Active = !isMove;
        RotationTutorial.Active = true;
        RotationHintText.Y = RotationTutorial.Height + LabelGap;
    }

    /// <summary>The label comes down to the stick's own picture.</summary>
    public void HideRotationTutorial()
    {
        RotationTutorial.Active = false;
        RotationHintText.Y = StickHeight + LabelGap;
    }

    public void ShowRotationHint(bool isShown, bool isMove)
    {
        RotationHintText.Active = isShown;
        RotationHintText.Text = isMove ? moveString : tapString;
    }

    public void SetRotationTapHint(bool isShown) => RotationTapBigHint.Active = isShown;

    public void ShowWeaponPickupHint(bool isShown, Element? target)
    {
        WeaponPickupHint.Show(isShown, target);
        SetFocus(target);
    }

    public void ShowInventoryButtonHint(bool isShown, Element? target) => InventoryTapHint.Show(isShown, target);

    public void ShowWeaponCraftHint(bool isShown, Element? target)
    {
        WeaponCraftHint.Show(isShown, target);
        SetFocus(target);
    }

    /// <summary>Lays the focus frame over a button; null hides it.</summary>
    public void SetFocus(Element? target) => FocusPanel.Show(target != null, target);

    public void SetEndPanel(bool isShown) => EndPanel.IsShown = isShown;
}
