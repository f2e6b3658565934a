using Game.Backend;
using Game.Menu;
using Game.Ui;

namespace Game.Loadout;

/// <summary>How a weapon card reads on every screen that shows it.</summary>
public static class CardDisplay
{
    extension(Blueprint card)
    {
        public string Name => card.Model.GetLocalizationName();

        public Sprite? Icon => MenuItemStorageBehaviour.GetWeaponIcon(card.Item?.RootId);

        public Color RarityColor => MenuStylingBehaviour.GetCardColor(card.Rarity, 1);

        public string LevelText => card.IsBasic ? GetString("Not created").ToUpper() : LevelCaption(card.Level);

        /// <summary>Whether the player's level is still below the one that opens the model.</summary>
        public bool IsLocked => MetaManager.Instance.MetaPlayer.Level < card.PlayerLevelAvailable;

        public string LockText => $"{GetString("Player level").ToUpper()} {card.PlayerLevelAvailable}";

        /// <summary>Shows the copies collected towards the next level.</summary>
        public void ShowProgress(Bar bar)
        {
            var need = card.CountCardForNextLevel;
            bar.Text = need <= 0 ? GetString("Max").ToUpper() : $"{card.Count} / {need}";
            bar.Value = need == 0 ? 1 : (float)Math.Min(card.Count, need) / need;
            bar.Color = MenuStylingBehaviour.GetCardSliderColor(bar.Value);
        }
    }

    public static string LevelCaption(int level) => string.Format(GetString("Level {0}"), level).ToUpper();
}
