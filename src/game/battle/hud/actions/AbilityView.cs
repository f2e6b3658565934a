/*
 * Builds the action buttons in the lower right corner and ties each one to the component that
 * drives it. Build and BuildSuperAbility both start from Round, which makes the shared body of rim
 * and face, and then add icon, overlay and key picture on top. The finished elements are handed to
 * AbilityButton or SuperAbilityButton, and a layout component on the root element gives callers
 * access to them.
 */
using System.Numerics;
using Game.Backend;
using Game.Battle.Core;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element trees of the round buttons around the aim stick.</summary>
public static class AbilityView
{
    /// <summary>
    /// Diameters: Round uses half of one as the corner radius, so 84 gives a radius of 42 and a
    /// full circle.
    /// </summary>
    const float Large = 112, Medium = 84, Small = 66;

    static readonly Color teal = Color.Rgb(0x34B89A);
    static readonly Sprite disc = Sprite.FromPath("M0 50a50 50 0 1 0 100 0a50 50 0 1 0-100 0z", 100, 100);

    public static AbilityLayout Build()
    {
        var grenade = AssetsStorage.GetIconByDefId(ItemDef.ThrowableDefId);
        var noGrenade = AssetsStorage.GetDollItemSlotIcon(DollSlotType.Grenade);
        // Each place is the button's centre, measured from the bottom right corner. The small
        // switch button at height 75 and the medium ones at 84 share a lower edge, since 75 - 33
        // and 84 - 42 are both 42.
        var layout = new AbilityLayout
        {
            SwitchSlotsButton = Action("Switch", Icons.Get("cycle"), Style.Quiet, Small, new(-578, 75), Key(GameAction.SwitchWeapon)),
            GrenadeButton = Action("Grenade", grenade, Style.Advised, Medium, new(-488, 84), Key(GameAction.ThrowGrenade),
                offPicture: noGrenade),
            MeleeButton = Action("Knife", Icons.Get("bowie-knife"), Style.Of(teal), Medium, new(-390, 84), Key(GameAction.Knife)),
            FlipButton = Action("Roll", Icons.Get("acrobatic"), Style.Plain, Medium, new(-292, 84), Key(GameAction.Roll)),
            SprayButton = Action("Spray", Icons.Get("spray"), Style.Quiet, Small, new(-260, 220), Key(GameAction.Spray)),
            CancelThrowButton = Action("Cancel throw", Icons.Get("cancel"), Style.Danger, Medium, new(-390, 226), RightMouseButton()),
        };
        // HideButtons and ShowButtons leave this button alone, so its visibility has to be set
        // separately.
        layout.CancelThrowButton.Object.Active = false;
        var view = new Element("Actions")
        {
            Anchor = Anchor.Fill,
            Children =
            {
                layout.SwitchSlotsButton.Object, layout.GrenadeButton.Object, layout.MeleeButton.Object,
                layout.FlipButton.Object, layout.SprayButton.Object, layout.CancelThrowButton.Object,
            },
        };
        return view.Add(layout);
    }

    public static SuperAbilityLayout BuildSuperAbility()
    {
        // SuperAbilityButton never restyles the face, so only the outline is kept.
        var button = Round("Super ability", Style.Of(RarityToken.Rare), Large, new(-102, 318), out _, out var outline);
        IconView icon;
        Ring ring;
        Heading info;
        // The sprite stays null until SuperAbilityButton.Construct looks up the icon of the
        // player's ability.
        button.Children.Add(icon = new("Icon", null, Large * 0.72f, Color.White));
        button.Children.Add(info = new("Charge") { Anchor = Anchor.Fill, Align = Align.Middle, Wraps = false });
        button.Children.Add(ring = new("Use") { Anchor = Anchor.Fill, Margin = 2, Thickness = 9, Color = Style.Gold, HasOwnLayer = true });
        button.Children.Add(new KeyCap(GameAction.SuperAbility) { Y = -6 });
        // Construct shows the button again, so a player without an ability never sees it.
        button.Active = false;
        // This button gets a KeyClick as well as the key's picture, whereas Action adds only the
        // picture.
        button.Add(new KeyClick(GameAction.SuperAbility));
        var ability = button.Add(new SuperAbilityButton
        {
            Button = button, IconImage = icon, CooldownImage = ring, OutlineImage = outline, InfoText = info,
        });
        var view = new Element("Super ability") { Anchor = Anchor.Fill, Children = { button } };
        return view.Add(new SuperAbilityLayout { SuperAbilityButton = ability });
    }

    static KeyCap Key(GameAction action) => new(action);

    static MousePicture RightMouseButton() => new(44) { Anchor = Anchor.Bottom with { Pivot = new(0.5f) }, IsRightLit = true };

    /// <summary>
    /// Children are added from back to front: the cooldown shade has to cover the icon, and the key
    /// has to stay readable above the shade. The shade starts with a fill of 0, so nothing of it
    /// shows until RenderCooldown raises it.
    /// </summary>
    static AbilityButton Action(
        string name, Sprite? picture, PlateLook look, float side, Vector2 place, Element key, Sprite? offPicture = null)
    {
        var button = Round(name, look, side, place, out var face, out var outline);
        IconView icon;
        Image cooldown;
        button.Children.Add(icon = new("Icon", picture, side * 0.68f, Color.White) { Y = 2 });
        button.Children.Add(cooldown = new("Cooldown")
        {
            Anchor = Anchor.Fill, Sprite = disc, Color = Style.Shade, FillKind = ImageFill.Radial, Fill = 0, HasOwnLayer = true,
        });
        key.Y = -10;
        button.Children.Add(key);
        return button.Add(new AbilityButton
        {
            Button = button, Face = face, IconImage = icon, OffIcon = offPicture, CooldownImage = cooldown,
            OutlineImage = outline,
        });
    }

    /// <summary>
    /// The highlight comes first so that it lies behind the face, and only the part that reaches 10
    /// units beyond the face shows. Both get a lip of 5, because the highlight extends its lower
    /// side by that amount.
    /// </summary>
    static Button Round(string name, PlateLook look, float side, Vector2 place, out Plate face, out Element outline) => new(name)
    {
        Anchor = Anchor.BottomRight with { Pivot = new(0.5f) }, AnchoredPosition = place, Size = new(side),
        Children =
        {
            (outline = HudStyle.Highlight(side / 2, lip: 5)),
            (face = new("Face") { Anchor = Anchor.Fill, Look = look with { Radius = side / 2, Lip = 5, Gloss = 0 } }),
        },
    };
}
