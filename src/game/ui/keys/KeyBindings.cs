namespace Game.Ui;

/// <summary>What the player can do with a key during a battle.</summary>
public enum GameAction
{
    MoveUp, MoveLeft, MoveDown, MoveRight,
    Roll, Knife, ThrowGrenade, SuperAbility,
    Gun1, Gun2, Grenade, SwitchWeapon,
    TakeLoot, Crafting, CraftOffered,
    Medkit, Trap, Spray, BigMap, Back, Confirm,
}

/// <summary>The one table of key bindings, read by the HUD, its key caps and the tips. Keys are positions on the keyboard.</summary>
public static class KeyBindings
{
    public static KeyCode KeyOf(GameAction action) => action switch
    {
        GameAction.MoveUp => KeyCode.W,
        GameAction.MoveLeft => KeyCode.A,
        GameAction.MoveDown => KeyCode.S,
        GameAction.MoveRight => KeyCode.D,
        GameAction.Roll => KeyCode.Space,
        GameAction.Knife => KeyCode.F,
        GameAction.ThrowGrenade => KeyCode.G,
        GameAction.SuperAbility => KeyCode.Q,
        GameAction.Gun1 => KeyCode.D1,
        GameAction.Gun2 => KeyCode.D2,
        GameAction.Grenade => KeyCode.D3,
        GameAction.SwitchWeapon => KeyCode.X,
        GameAction.TakeLoot => KeyCode.E,
        GameAction.Crafting => KeyCode.C,
        GameAction.CraftOffered => KeyCode.B,
        GameAction.Medkit => KeyCode.H,
        GameAction.Trap => KeyCode.T,
        GameAction.Spray => KeyCode.V,
        GameAction.BigMap => KeyCode.M,
        GameAction.Back => KeyCode.Escape,
        GameAction.Confirm => KeyCode.Enter,
        _ => KeyCode.None,
    };

    /// <summary>The second key of an action, or <see cref="KeyCode.None"/>. Key caps do not show it.</summary>
    public static KeyCode AlternateKeyOf(GameAction action) => action switch
    {
        GameAction.MoveUp => KeyCode.Up,
        GameAction.MoveLeft => KeyCode.Left,
        GameAction.MoveDown => KeyCode.Down,
        GameAction.MoveRight => KeyCode.Right,
        _ => KeyCode.None,
    };

    /// <summary>A key of the action went down in this frame.</summary>
    public static bool IsPressed(GameAction action) => Keyboard.IsPressed(KeyOf(action)) || Keyboard.IsPressed(AlternateKeyOf(action));

    public static bool IsDown(GameAction action) => Keyboard.IsDown(KeyOf(action)) || Keyboard.IsDown(AlternateKeyOf(action));

    /// <summary>The text on the action's key cap.</summary>
    public static string NameOf(GameAction action) =>
        (KeyOf(action) == KeyCode.Space ? GetString("Space") : Keyboard.NameOf(KeyOf(action))).ToUpper();

    /// <summary>Makes the action's keys count as up until they are pressed again.</summary>
    public static void Consume(GameAction action)
    {
        Keyboard.Consume(KeyOf(action));
        Keyboard.Consume(AlternateKeyOf(action));
    }
}
