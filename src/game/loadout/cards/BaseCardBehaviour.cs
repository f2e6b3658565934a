/*
 * SetCard writes a blueprint's texts, picture, progress and colour into the card's parts, and may
 * be called again whenever the view is reused. The Blueprint property holds the subscription that
 * keeps the new label current, and raises CardChanged. Derived cards extend SetCard and SetColor.
 */
using Game.Backend;
using Game.Menu;
using Game.Shop;
using Game.Ui;

namespace Game.Loadout;

/// <summary>Fills a card view with a weapon card.</summary>
public class BaseCardBehaviour(CardParts parts) : ViewBehaviour
{
    /// <summary>Raised when another card, or none, is shown.</summary>
    public event Action<BaseCardBehaviour>? CardChanged;

    public Label? Res1Text { get; init; }
    public Label? Res2Text { get; init; }

    public Blueprint? Blueprint
    {
        get;
        set
        {
            // Setting the same card again raises no event and adds no second subscription, yet
            // SetCard still redraws the parts.
            if (field == value) return;
            field?.UpdatedNewStatus -= UpdateNewLabel;
            field = value;
            field?.UpdatedNewStatus += UpdateNewLabel;
            CardChanged?.Invoke(this);
        }
    }

    protected CardParts Parts => parts;

    public virtual void SetCard(Blueprint? blueprint)
    {
        Blueprint = blueprint;
        // The event reports only later changes, so the label's first state is set here.
        UpdateNewLabel();
        if (blueprint == null)
        {
            // Picture, level and progress keep their last values for an empty card.
            parts.NameText.Text = GetString("Empty slot").ToUpper();
            return;
        }
        blueprint.ShowProgress(parts.Progress);
        // This must follow ShowProgress, whose text it replaces.
        if (blueprint is { IsBasic: true, CanUpdate: true }) parts.Progress.Text = GetString("Create").ToUpper();
        parts.NameText.Text = blueprint.Name;
        parts.LevelText.Text = blueprint.LevelText;
        parts.Art.Sprite = blueprint.Icon;
        Res1Text?.Text = $"{blueprint.Token?.CountResource1}";
        Res2Text?.Text = $"{blueprint.Token?.CountResource2}";
        SetColor(blueprint.RarityColor);
    }

    /// <summary>Shows soft currency in place of a weapon.</summary>
    public void ShowSoftCard()
    {
        // Clearing comes first, because it writes the empty slot's name, which is then
        // overwritten.
        SetCard(null);
        parts.Art.Sprite = MenuItemStorageBehaviour.GetProductIcon(ProductType.Soft, int.MaxValue);
        parts.NameText.Text = GetString("Bucks");
    }

    public virtual void SetColor(Color color) => parts.Background.Look = Style.Of(color);

    /// <summary>
    /// Without this, the blueprint would keep a reference to the destroyed view and go on calling
    /// it.
    /// </summary>
    protected override void Destroyed() => Blueprint?.UpdatedNewStatus -= UpdateNewLabel;

    void UpdateNewLabel() => parts.NewLabel.Active = Blueprint is { IsNew: true };
}
