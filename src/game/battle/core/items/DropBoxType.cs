/*
 * Tells what a DropBox came from, with one bit per kind so that kinds can be combined.
 */
namespace Game.Battle.Core;

[Flags]
public enum DropBoxType : byte { Player = 1, Air = 2, Chest = 4 }

public static class DropBoxTypeExtensions
{
    /// <summary>
    /// True only if value has every bit of flag: Player and Air together are 3, which contains 2
    /// but not 4.
    /// </summary>
    public static bool IsSet(this DropBoxType value, DropBoxType flag) => (flag & ~value) == 0;
}
