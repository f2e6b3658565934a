using System.Globalization;
using Game.Battle.Core;

namespace Game.Settings;

public static class FormulaExtensions
{
    public static int OutputItemLevel(this Formula formula) => GameMeta.GetItemDef(formula.OutputItemDefId)?.Level ?? 0;
    public static int WeaponKey(this Formula formula) => GameMeta.GetItemDef(formula.OutputItemDefId)?.GetGunTypeLevel() ?? 0;

    /// <summary>Whether no gun frame is needed. A frame that is not a number counts as none.</summary>
    public static bool HasNoFrame(this RootFormula? formula) =>
        !int.TryParse(formula?.FrameDefId, NumberStyles.Integer, CultureInfo.InvariantCulture, out var frame) || frame < 0;
}
