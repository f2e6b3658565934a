/*
 * Supplies the content of two of the slide shows as plain records that pair a text with a picture.
 * FindGameView calls Tips and Maps once for each view it builds, and the view then steps through
 * the lists by index. The private helpers only shorten the choice of a picture: a sign in the
 * common icon colour, an item or a kind of gun.
 */
using Game.Backend;
using Game.Battle.Core;
using Game.Content;
using Game.Ui;
using static Game.Menu.FindGameViewBehaviour;

namespace Game.Menu;

/// <summary>The tips and the maps that the full-screen search shows.</summary>
static class FindGameSlides
{
    /// <summary>
    /// The order matters: the view stores the index of the last tip shown and goes on from there
    /// after a restart. With 16 tips, a stored 4 leads to index 5, the one about ammo, and a stored
    /// 15 back to 0. A tip inserted in the middle shifts what a stored index means. Texts are
    /// looked up on each call, and the view turns them into capitals.
    /// </summary>
    public static Tip[] Tips() =>
    [
        new(GetString("Blueprint + springs/bolts = Advanced weapon"), Thing(ItemDef.Resource1DefId)),
        new(GetString("Use up to 4 blueprints in the battle"), Sign("poker-hand")),
        new(GetString("Advanced weapon deal more damage than the base one (situated on the map)"), Pictures.Large(Props.Guns[^1])),
        new("1. " + GetString("Pull for aiming fire (+ 20% to damage)") + " \n2. " + GetString("Press 1 time for a single shot")
            + " \n3. " + GetString("Press and hold for auto attack"), Sign("crosshair")),
        new(GetString("Upgrade blueprints in armory"), Sign("anvil-impact")),
        new(GetString("Ammo is common for all weapons"), Thing(ItemDef.AmmoDefId)),
        new(GetString("Use shotguns to close the distance and deliver a final blow. "
            + "One well-placed shot is all you need to take down the enemy"), Gun(WeaponTypes.Shotgun)),
        new(GetString("Sniper rifles excel at long range. They provide good accuracy and massive damage"), Gun(WeaponTypes.Sniper)),
        new(GetString("Assault rifles are precise and deadly at mid-to-long ranges. "
            + "They are designed to neutralize target before it can come close to shooter"), Gun(WeaponTypes.Assault)),
        new(GetString("Pistols provide high reliable damage and doesn’t hinder combat movement speed. "
            + "It is an ultimate weapon for a skilled player"), Gun(WeaponTypes.Pistol)),
        new(GetString("SMGs are best when used in close quarters and mid-range "
            + "with their steady stream of bullets pinning down the enemy"), Gun(WeaponTypes.Smg)),
        new(GetString("Machine Guns are heavy but deadly. They are ambush and defensive weapons "
            + "capable of dealing extreme damage to any unlucky to come close"), Gun(WeaponTypes.Machinegun)),
        new(GetString("Weapons are most accurate when enemy and targeting line are aligned"), Sign("human-target")),
        new(GetString("Most weapons lose accuracy when fired for too long. "
            + "Machine Guns, on the other hand, GAIN precision while firing on enemy"), Sign("bullets")),
        new(GetString("Bushes provide invisibility as long as you remain within their borders. "
            + "Other players still can hear you moving"), Pictures.Sign("berry-bush", Style.Green)),
        new(GetString("Bushes, fences and buildings provide cover for ambushes"), Pictures.Sign("wooden-fence", Style.Gold)),
    ];

    /// <summary>
    /// The cast yields null for an asset that is not a sprite; the map is then listed without a
    /// picture. Both maps are Ready, so their slides show no lock. Unlike the tips, the maps begin
    /// with the first one in each new view.
    /// </summary>
    public static FindGameViewBehaviour.Map[] Maps() =>
    [
        new(GetString("North Point"), Assets.Load("MapPreview/Map1") as Sprite, MapState.Ready),
        new(GetString("Siberian Resort"), Assets.Load("MapPreview/Map2") as Sprite, MapState.Ready),
    ];

    static Sprite Sign(string icon) => Pictures.Sign(icon, Style.Icon);

    /// <summary>
    /// The id must be one that Props knows, since the exclamation mark only quiets the compiler and
    /// checks nothing.
    /// </summary>
    static Sprite Thing(string itemDefId) => Pictures.Large(Props.Find(itemDefId)!);

    static Sprite Gun(WeaponTypes kind) => Pictures.Large(kind);
}
