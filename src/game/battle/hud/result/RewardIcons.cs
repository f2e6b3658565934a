using Game.Backend;
using Game.Content;
using Game.Shop;

namespace Game.Battle.Hud;

/// <summary>The icons of what a match pays.</summary>
static class RewardIcons
{
    public static Sprite Hard => Pictures.Of(Currency.Hard, 2);
    public static Sprite Soft => Pictures.Of(Currency.Soft, 2);
    public static Sprite SeasonPoints => Pictures.Currencies[Currency.Pass];
    public static Sprite Experience => Pictures.Experience;
    public static Sprite Booster => Pictures.Booster;

    /// <summary>The chest that the match's points go towards.</summary>
    public static Sprite Boxes =>
        Pictures.Of(MetaManager.Instance.MetaPlayer.NextBoxType is var next and not BoxType.None ? next : BoxType.Bronze);
}
