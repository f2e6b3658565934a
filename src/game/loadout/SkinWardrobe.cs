using Game.Backend;

namespace Game.Loadout;

/// <summary>Remembers what the player wears while he tries something on.</summary>
public static partial class SkinWardrobe
{
    static Meta.Player? own;

    static SkinWardrobe() => GameLoop.ResetParts += () => own = null;

    /// <summary>Takes off what is only tried on.</summary>
    public static void ReturnToDefault()
    {
        if (own == null) return;
        MetaManager.Instance.MetaPlayer.UpdateCustomization(own);
        own = null;
    }
}
