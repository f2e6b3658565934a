using Game.Battle.Core;
using Game.Ui;

namespace Game.Tutorial;

/// <summary>What the instructor says in the first battle.</summary>
public enum BattleHint
{
    Greeting, Move, Forward, TakeWeapon, Aim, Shoot, AutoFire, CollectScrap, Craft, Boss, Farewell,

    /// <summary>Takes the place of <see cref="AutoFire"/> when automatic fire is not taught.</summary>
    AimAgain,
}

/// <summary>The hints' texts and the pictures beside them.</summary>
public static class BattleHints
{
    /// <summary>In the order of <see cref="BattleHint"/>.</summary>
    public static string[] Texts() =>
    [
        GetString("Hey!\n\nTo get to the mercenaries camp you need to finish a test"),
        Colored(GetString("{0}Move joystick by big finger of left hand{1} to run"), Style.Move, MoveKeys),
        GetString("Move forward and collect spare parts"),
        GetString("We left a weapon for you!\n\nCome closer, and take it!"),
        Colored(GetString("Zombies! {0}Move right joystick by big finger of right hand{1} to aim "), Style.Aim),
        Colored(GetString("{0}Catch zombie into green cone{1} to start shooting. \nDefeat zombies!"), Style.Aim),
        Colored(GetString("More zombies!\n{0}Press on joystick to auto fire{1}.\n(You also can press and hold)"), Style.Aim),
        GetString("Collect spare parts!"),
        GetString("Nice! It is enough to craft a new weapon!"),
        GetString("Final boss!\nYou know everything! Destroy it!"),
        GetString("Good work!\nYou’ll be great fighter!\nIt’s time for a real fight!"),
        Colored(GetString("More zombies! Crush them all!\n{0}Press and move  the right stick to aim.{1}"), Style.Aim),
    ];

    /// <summary>Builds the picture of the control or item that the hint is about.</summary>
    public static Element PictureOf(BattleHint hint) => hint switch
    {
        BattleHint.Move => new MoveDemo(),
        BattleHint.Aim or BattleHint.Shoot or BattleHint.AimAgain => new AimDemo(),
        BattleHint.AutoFire => new AutoFireDemo(),
        BattleHint.Forward or BattleHint.CollectScrap => new Element("Scrap")
        {
            Children = { Item(ItemDef.Resource1DefId, 140, -66), Item(ItemDef.Resource2DefId, 140, 66) },
        },
        BattleHint.TakeWeapon => Item(TutorialSettings.GunDefId),
        BattleHint.Craft => Item($"{TutorialSettings.Instance.CraftingWeaponId}"),
        BattleHint.Greeting => Emblem("camping-tent", Style.Advised),
        BattleHint.Boss => Emblem("crowned-skull", Style.Danger),
        _ => Emblem("laurels-trophy", Style.Advised),
    };

    public static IconView Emblem(string icon, PlateLook colors, float side = 160) =>
        new(icon, Icons.Outlined(icon, colors.Top, colors.Bottom, Style.Ink, 0.03f), side, Color.White);

    static IconView Item(string defId, float side = 200, float x = 0) =>
        new(defId, AssetsStorage.GetIconByDefId(defId), side, Color.White) { X = x };

    static string MoveKeys => string.Join(' ', MoveKeysPicture.Actions.Select(KeyBindings.NameOf));

    /// <param name="keys">The names of the keys that the hint is about, for the catalogues' {2}.</param>
    static string Colored(string text, Color color, string keys = "") =>
        string.Format(text, $"<color=#{color.R:X2}{color.G:X2}{color.B:X2}>", "</color>", keys);
}
