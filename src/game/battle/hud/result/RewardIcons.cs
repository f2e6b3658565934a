using Game.Backend;
using Game.Content;
using Game.Shop;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The icons of what a match pays.</summary>
static class RewardIcons
{
    public static Sprite Hard => Pictures.Of(Currency.Hard, 2);
    public static Sprite Soft => Pictures.Of(Currency.Soft, 2);
    public static Sprite SeasonPoints => Pictures.Currencies[Currency.Pass];
    public static Sprite Experience => Pictures.Experience;
    public static Sprite Boxes => Pictures.Of(BoxType.Silver);
    public static Sprite Booster => Pictures.Booster;
    public static Sprite Rating => Pictures.Sign("star-medal", Style.Gold);
}
