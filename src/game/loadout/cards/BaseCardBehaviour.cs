using Game.Backend;
using Game.Menu;
using Game.Shop;
using Game.Ui;

namespace Game.Loadout;

/// <summary>Fills a <see cref="CardView"/> with a weapon card.</summary>
public class BaseCardBehaviour(CardView card) : Component
{
    /// <summary>Raised when another card, or none, is shown.</summary>
    public event Action<BaseCardBehaviour>? CardChanged;

    public CardView Card => card;
    public Label? Res1Text { get; init; }
    public Label? Res2Text { get; init; }

    public Blueprint? Blueprint
    {
        get;
        set
        {
            if (field == value) return;
            field?.UpdatedNewStatus -= UpdateNewLabel;
            field = value;
            field?.UpdatedNewStatus += UpdateNewLabel;
            CardChanged?.Invoke(this);
        }
    }

    public virtual void SetCard(Blueprint? blueprint)
    {
        Blueprint = blueprint;
        UpdateNewLabel();
        if (blueprint == null)
        {
            card.NameText.Text = GetString("Empty slot").ToUpper();
            return;
        }
        blueprint.ShowProgress(card.Progress);
        if (blueprint is { IsBasic: true, CanUpdate: true }) card.Progress.Text = GetString("Create").ToUpper();
        (card.NameText.Text, card.LevelText.Text, card.Art.Sprite) = (blueprint.Name, blueprint.LevelText, blueprint.Icon);
        Res1Text?.Text = $"{blueprint.Token?.CountResource1}";
        Res2Text?.Text = $"{blueprint.Token?.CountResource2}";
        SetColor(blueprint.RarityColor);
    }

    /// <summary>Shows soft currency in place of a weapon.</summary>
    public void ShowSoftCard()
    {
        card.Art.Sprite = MenuItemStorageBehaviour.GetProductIcon(ProductType.Soft, int.MaxValue);
        card.NameText.Text = GetString("Bucks");
    }

    public void SetColor(Color color) => card.Look = Style.Of(color);

    protected override void Destroyed() => Blueprint?.UpdatedNewStatus -= UpdateNewLabel;

    void UpdateNewLabel() => card.NewLabel.Active = Blueprint is { IsNew: true };
}
