/*
 * Plays the entrance and exit of the large card, one item at a time. UpdatedItem shows the first
 * item at once, and fades the card out before each later one. Show fills the views while the back
 * is up, then runs one sequence: fly from the chest's mouth, turn, reveal, fade in the details and
 * fill the progress bar. Hide and Show both call Stop first, so that two tweens do not fight over
 * the same views.
 */
using Game.Backend;
using Game.Loadout;
using Game.Menu;
using Game.Ui;

namespace Game.Shop;

/// <summary>The large card of an opening chest. It flies out of the chest face down, and turns.</summary>
public sealed class LootCardBehaviour(CardParts parts) : BaseCardBehaviour(parts)
{
    public const float HideAnimationTime = 0.15f;

    const float FlySeconds = 0.3f, TurnSeconds = 0.14f, InfoSeconds = 0.25f, FillSeconds = 0.35f, SmallestScale = 0.15f;
    const float CornerRadius = 32;

    Tween? hiding, showing;

    public required ChestStage Stage { get; init; }
    public required Element Card { get; init; }
    public required Element Back { get; init; }
    public required Element Info { get; init; }
    public required IReadOnlyList<Element> ViewsForCard { get; init; }
    public required Label BottomText { get; init; }
    public required Label CountText { get; init; }

    /// <summary>Whether the card before is still leaving.</summary>
    public bool IsAnimating => hiding is { IsRunning: true };

    Plate Front => Parts.Background;

    public void UpdatedItem(LootItem item, bool isFirst)
    {
        if (isFirst) Show(item);
        else Hide().Then(() => Show(item));
    }

    /// <summary>Takes the card away for the summary.</summary>
    public void ShowAllCards() => Hide().Then(() => View.Active = false);

    /// <summary>
    /// Style.Of brings its own corner radius, so the large card's radius is put back on each change
    /// of colour.
    /// </summary>
    public override void SetColor(Color color)
    {
        Front.Look = Style.Of(color) with { Radius = CornerRadius };
        BottomText.Color = AssetsStorage.GetRarityTextColor(color);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        Stop();
    }

    Tween Hide()
    {
        Stop();
        return hiding = View.FadeTo(0, HideAnimationTime);
    }

    void Stop()
    {
        hiding?.Kill();
        showing?.Kill();
    }

    void Show(LootItem item)
    {
        Stop();
        Fill(item);
        View.Active = true;
        View.Opacity = 1;
        Back.Active = true;
        Front.Active = false;
        Info.Opacity = 0;
        Fly(0);
        Stage.Recoil();
        // Read after Fill, which sets up the item's progress, and before the bar is emptied. The
        // last step counts up to it: a value of 0.6 stands at 0.3 when t is 0.5.
        var progress = Parts.Progress.Value;
        Parts.Progress.Value = 0;
        // The card narrows to an edge, Reveal swaps the sides while it is thinnest, and it widens
        // again. OutBack overshoots, so it is briefly wider than its full size.
        showing = new Sequence()
            .Then(FlySeconds, Fly, Curves.OutCubic)
            .Then(TurnSeconds, t => Turn(1 - t), Curves.Linear)
            .Then(() => Reveal(item))
            .Then(2 * TurnSeconds, Turn, Curves.OutBack)
            .With(InfoSeconds, t => Info.Opacity = t)
            .Then(FillSeconds, t => Parts.Progress.Value = progress * t, Curves.OutQuad)
            .Run(View);
    }

    /// <summary>
    /// At 0 the card sits on the chest's mouth at scale 0.15, tilted by 25; at 1 it is centred,
    /// full size and upright. The mouth is read on each step, so the path follows a chest that is
    /// still moving. The view's own position is subtracted because the card is placed relative to
    /// it.
    /// </summary>
    void Fly(float t)
    {
        Card.AnchoredPosition = (Stage.MouthOnCanvas - View.AnchoredPosition) * (1 - t);
        Card.Scale = float.Lerp(SmallestScale, 1, t);
        Card.Angle = 25 * (1 - t);
    }

    /// <summary>
    /// The floor of 0.05 keeps the scale above zero at the middle of the turn.
    /// </summary>
    void Turn(float width) => Card.LocalScale = new(Math.Max(width, 0.05f), 1, 1);

    void Reveal(LootItem item)
    {
        Back.Active = false;
        Front.Active = true;
        // Soft currency is matched first, since without a blueprint its rarity falls back to
        // Common and it would get the sound of a common weapon.
        var (sound, sparks) = item switch
        {
            { LootType: LootItemType.Soft } => (Sound.BuyMoney, 30),
            { Rarity: RarityToken.Rare } => (Sound.TakeVioletGun, 140),
            { Rarity: RarityToken.Uncommon } => (Sound.TakeBlueGun, 70),
            _ => (Sound.TakeGreenGun, 30),
        };
        Stage.Celebrate(item.Color, sparks);
        MenuSound.Play(sound);
    }

    void Fill(LootItem item)
    {
        var isCard = item.LootType == LootItemType.Card;
        foreach (var view in ViewsForCard) view.Active = isCard;
        CountText.Text = item.CountText;
        if (isCard) ShowWeaponCard(item);
        else
        {
            ShowSoftCard();
            SetColor(item.Color);
            // Clears the rarity line that an earlier weapon card may have left.
            BottomText.Text = "";
        }
    }

    void ShowWeaponCard(LootItem item)
    {
        SetCard(item.Blueprint);
        // Set after SetCard, so that the large picture is the one that stays.
        Parts.Art.Sprite = item.LargeIcon;
        BottomText.Text = (item.Rarity switch
        {
            RarityToken.Uncommon => GetString("Uncommon Weapon"),
            RarityToken.Rare => GetString("Rare Weapon"),
            _ => GetString("Common Weapon"),
        }).ToUpper();
    }
}
