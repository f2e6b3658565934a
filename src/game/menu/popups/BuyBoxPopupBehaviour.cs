/*
 * Fills the chest popup from a ShopBox and reports the player's answer through an observable.
 * BuyBox writes the texts, opens the popup and returns a new subject. The two buttons, listened to
 * since Created, go through Answer, which emits into that subject and then closes. Close drops the
 * subject, so an answer reaches the caller of the current opening and no earlier one.
 */
using System.Reactive.Subjects;
using Game.Backend;
using Game.Progression;
using Game.Shop;
using Game.Ui;

namespace Game.Menu;

/// <summary>Shows what a chest of the shop holds at least, and asks whether to buy it.</summary>
public sealed class BuyBoxPopupBehaviour : UiNavogationItemBehaviour
{
    Subject<bool>? subjectButtonsHandler;

    public required Label TitleText { get; init; }
    public required Label MoneyCounText { get; init; }
    public required Label BlueprintCounText { get; init; }
    public required Label UncommonCounText { get; init; }
    public required Label RareCounText { get; init; }
    public required Label PriceText { get; init; }
    public required Label TopLevelText { get; init; }
    public required Label BottomLevelText { get; init; }
    public required Image BoxImage { get; init; }
    public required Button GoToShopButton { get; init; }
    public required Button ClosePopupButton { get; init; }

    /// <summary>Emits true for the buy button and false for the close button; nothing when something else closes the popup.</summary>
    public IObservable<bool> BuyBox(ShopBox box)
    {
        Fill(box);
        Open();
        // Created after Open, so a Close that runs during the opening cannot clear it. A Subject
        // replays nothing: the caller must subscribe before the player clicks.
        return subjectButtonsHandler = new();
    }

    public override void Close()
    {
        base.Close();
        // No OnCompleted is sent, so a subscriber must not wait for the end of the sequence.
        subjectButtonsHandler = null;
    }

    protected override void Created()
    {
        GoToShopButton.Clicked.Listen(this, _ => Answer(true));
        ClosePopupButton.Clicked.Listen(this, _ => Answer(false));
    }

    void Answer(bool isBought)
    {
        // Emits before Close, which sets the field to null and would lose the answer.
        subjectButtonsHandler?.OnNext(isBought);
        Close();
    }

    void Fill(ShopBox box)
    {
        var level = MetaManager.Instance.MetaPlayer.Level;
        TopLevelText.Text = LevelProgressRoot.Instance.GetNameByLevel(level).ToUpper();
        // The key begins with a Cyrillic letter.
        BottomLevelText.Text =
            string.Format(GetString("Сontent for the current player level : {0}"), $"<color=#FFBE26>{level}</color>").ToUpper();
        BoxImage.Sprite = MenuItemStorageBehaviour.GetProductIcon(box.Type, box.Capacity);
        TitleText.Text = ShopNames.GetTitleShopItem(box).ToUpper();
        MoneyCounText.Text = $"x{Currency.Soft.AmountText(box.Def.SoftCount)}";
        BlueprintCounText.Text = $"x{box.Def.CommonCardCount}";
        UncommonCounText.Text = $"x{box.Def.UncommonCardCount}";
        RareCounText.Text = $"x{box.Def.RareCardCount}";
        // The box must have a Cost. A null one throws here, and since Fill runs first, BuyBox then
        // never reaches Open.
        PriceText.Text = Currency.Hard.AmountText((long)box.Cost!.Value);
    }
}
