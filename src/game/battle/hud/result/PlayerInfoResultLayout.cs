using Game.Battle.Core;
using Game.Battle.Render;
using Game.Battle.Server;
using Game.Loadout;
using Game.Menu;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>
/// The card of a player with figure and weapon: the local player, or the player who killed them. A zombie or the zone has a card without
/// them.
/// </summary>
public sealed class PlayerInfoResultLayout : ViewBehaviour
{
    const float GlorySeconds = 0.7f, RayDegreesPerSecond = 8;

    public required PlayerPreview PlayerPreview { get; init; }

    /// <summary>Says that this is the killer.</summary>
    public required Element KillerCaption { get; init; }

    /// <summary>The picture of a killer who is no player, in place of the figure.</summary>
    public required Image KillerPicture { get; init; }

    /// <summary>A winner's light, wreath and crown.</summary>
    public required Element Glory { get; init; }

    public required Element Rays { get; init; }
    public required PlayerNameText PlayerNameText { get; init; }
    public required Image PlayerFlagImage { get; init; }
    public required Image SuperAbilityImage { get; init; }
    public required Slider HealthSlider { get; init; }
    public required Slider ArmorSlider { get; init; }
    public required Element BoostObject { get; init; }
    public required Element WeaponRoot { get; init; }
    public required Element WeaponMechanicsRoot { get; init; }
    public required Label WeaponNameText { get; init; }
    public required Label WeaponLevelText { get; init; }
    public required Label WeaponTypeText { get; init; }
    public required Image WeaponImage { get; init; }
    public required Image WeaponRarityImage { get; init; }
    public required IReadOnlyList<Image> WeaponSkillMechanicImages { get; init; }

    /// <summary>A bar whose value is 0 is hidden.</summary>
    public void InitializePlayer(HiveActor actor, int weaponDefIndex, int health, int maxHealth, int armor, int maxArmor)
    {
        SetActive(true);
        KillerPicture.Active = false;
        KillerCaption.Active = actor.Identity != HiveMemory.LocalIdentity;
        PlayerNameText.Show(actor.DisplayName);
        PlayerFlagImage.Sprite = MenuItemStorageBehaviour.GetFlagIcon(actor.CountryCode);
        ShowWeapon(GameMeta.GetItemDefByIndex(weaponDefIndex));
        Show(SuperAbilityImage, actor.SuperAbilityIds is [var id, ..]
            ? AssetsStorage.GetSuperAbilityIcon(SuperAbilityExtensions.GetTypeFromId(id), isForHive: false)
            : null);
        Show(HealthSlider, health, maxHealth);
        Show(ArmorSlider, armor, maxArmor);
        BoostObject.Active = actor.IsVip();
        PlayerPreview.InitializePlayer(actor, weaponDefIndex);
    }

    /// <summary>Shows what killed the local player when it was no other player.</summary>
    public void InitializeKiller(string name, Sprite picture)
    {
        SetActive(true);
        PlayerPreview.SetActive(false);
        KillerCaption.Active = true;
        Show(KillerPicture, picture);
        PlayerNameText.Show(name);
        SceneObjects.NotActive(PlayerFlagImage, SuperAbilityImage, HealthSlider, ArmorSlider, BoostObject, WeaponRoot);
    }

    /// <summary>Fills the card without its bars.</summary>
    public void InitializeSimpleKillerPlayer(HiveActor actor, int weaponDefIndex) => InitializePlayer(actor, weaponDefIndex, 0, 0, 0, 0);

    /// <summary>The preview is a child of the card, so it is shown and hidden with it.</summary>
    public void SetActive(bool active) => View.Active = active;

    /// <summary>Lets a winner's glory grow out from behind the figure.</summary>
    public void Celebrate()
    {
        Glory.Active = true;
        Glory.Scale = 0;
        Tween.Run(Glory, GlorySeconds, t => Glory.Scale = t, Curves.OutBack, delay: Style.AppearSeconds);
    }

    protected override void Update()
    {
        if (Glory.Active) Rays.Angle -= RayDegreesPerSecond * Clock.Delta;
    }

    void ShowWeapon(ItemDef? weapon)
    {
        WeaponRoot.Active = weapon != null;
        if (weapon == null) return;
        Show(WeaponImage, AssetsStorage.GetIconByDefId(weapon.RootId));
        Show(WeaponRarityImage, AssetsStorage.GetItemBackgroundRarityIcon(GameMeta.GetRarity(weapon.RootId)));
        WeaponNameText.Text = ItemsNamesStorage.GetItemName(weapon.RootId).ToUpper();
        WeaponLevelText.Text = $"{GetString("LEVEL")} {weapon.Level}";
        WeaponLevelText.Active = weapon.Level > 0 && weapon.IsGun();
        WeaponTypeText.Text = ItemsNamesStorage.GetTypeName(weapon.Type).ToUpper();

        var skills = GameMeta.GetGunSkills(weapon);
        WeaponMechanicsRoot.Active = skills.Length > 0;
        for (var i = 0; i < WeaponSkillMechanicImages.Count; i++)
            Show(WeaponSkillMechanicImages[i], i < skills.Length ? IconOf(skills[i]) : null);
    }

    static Sprite? IconOf(GunSkillDef skill) => AssetsStorage.GetGunMechanicIcon(GunMechanicTypeExtensions.GetTypeById(skill.MechanicId));

    // An image without a sprite would draw a white square.
    static void Show(Image image, Sprite? sprite)
    {
        image.Sprite = sprite;
        image.Active = sprite != null;
    }

    static void Show(Slider slider, int value, int max)
    {
        slider.Max = max;
        slider.Value = value;
        slider.Active = value != 0;
    }
}
