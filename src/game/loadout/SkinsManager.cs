/*
 * Answers every sprite lookup with null, so callers must cope without a picture.
 */
namespace Game.Loadout;

public sealed class SkinsManager
{
    public static Sprite? FetchSprite(string type, string name) => null; // PENDING
}
