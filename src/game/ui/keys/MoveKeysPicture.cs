/*
 * Arranges four key caps with the up key above the other three, and lights them only when its
 * owner calls ShowHeldKeys, so the owner must call it again as keys change.
 */
namespace Game.Ui;

/// <summary>The four movement keys as they lie on the keyboard.</summary>
public sealed class MoveKeysPicture : Element
{
    /// <summary>
    /// The caps are built in this order, and ShowHeldKeys pairs the two arrays by index.
    /// </summary>
    public static readonly GameAction[] Actions = [GameAction.MoveUp, GameAction.MoveLeft, GameAction.MoveDown, GameAction.MoveRight];

    readonly KeyCap[] caps;

    public MoveKeysPicture(float keySide) : base("Move keys")
    {
        // The step from centre to centre leaves a gap of 0.16 of a key. A side of 50 gives a step
        // of 58 and a size of 166 by 108.
        var step = keySide * 1.16f;
        Size = new(keySide + 2 * step, keySide + step);
        BlocksTouches = false;
        caps = Array.ConvertAll(Actions, action => new KeyCap(action, keySide)
        {
            Anchor = Anchor.Center,
            X = action switch { GameAction.MoveLeft => -step, GameAction.MoveRight => step, _ => 0 },
            Y = action == GameAction.MoveUp ? step / 2 : -step / 2,
        });
        foreach (var cap in caps) Children.Add(cap);
    }

    /// <summary>Lights the keys that are held down now.</summary>
    public void ShowHeldKeys()
    {
        for (var i = 0; i < caps.Length; i++) caps[i].IsLit = KeyBindings.IsDown(Actions[i]);
    }
}
