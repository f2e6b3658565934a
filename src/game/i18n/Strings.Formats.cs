/*
 * Holds the patterns that string.Format and ToString fill for ratings, prices, counts and timers,
 * many with colour tags for rich text. The timer patterns and the two colons are put together by
 * the time methods of Strings, which pass the separator as the last argument.
 */
namespace Game.I18n;

public static partial class Strings
{
    public const string ResultsNegativeRatingFormatP2 = "<color=\"#EC0612\">{0}</color>";
    public const string ResultsPositiveRatingFormatP2 = "<color=\"#1CEC06\">+{0}</color>";
    public const string MenuCardLevelFormatP2 = "{0} / {1}";
    public const string VictoryPointsFormatP2 = "{0} / {1}";
    /// <summary>
    /// A # writes nothing for a missing digit, so short numbers leave only the pattern's spaces in
    /// front; GetFormatedNumber trims them.
    /// </summary>
    public const string NumberFormat = "### ### ### ### ###";
    public const string RealPriceFormatP1 = "${0:0.00}";
    public const string HardPriceFormatP1 = "{0:N0} ";
    /// <summary>
    /// At most two decimals, without closing zeros: 2.50 gives 2.5 and 3 gives 3.
    /// </summary>
    public const string InfoPopupProgressBarValueP1 = "<color=\"#9D9DBFFF\">{0:0.##}</color>";
    public const string InfoPopupProgressBarValueP2 = "<color=\"#9D9DBFFF\">{0:0.##}</color><color=\"#FFCD02FF\">(+{1:0.##})</color>";
    public const string InfoPopupProgressBarNameParameterValueP2 = "<color=\"#9D9DBFFF\">{0:0.##} {1}</color>";
    /// <summary>
    /// The unit is {2} here, as the gain takes {1}; in the pattern without a gain the unit is {1}.
    /// </summary>
    public const string InfoPopupProgressBarNameParameterValueP3 =
        "<color=\"#9D9DBFFF\">{0:0.##}</color><color=\"#FFCD02FF\">(+{1:0.##})</color> <color=\"#9D9DBFFF\">{2}</color>";
    public const string ProfileSubscriptionProgressTextP2 = "{0}/{1} XP";
    public const string ProgressTextP2 = "{0}/{1}";
    public const string OpenBoxCountCardFormatP1 = "x{0}";
    public const string LevelUpHpFormatP1 = "<color=\"#FFFFFF\">+</color> <color=\"#fe9f23\">{0} HP</color>";
    public const string LevelUpRewardsFormatP1 = "<color=\"#FFFFFF\">X</color> <color=\"#fe9f23\">{0}</color>";
    public const string MenuSoftCountInBoxFormatP2 = "{0}-{1}";
    public const string MenuCountBlueprintsInBoxFormatP1 = "x{0}";

    /// <summary>Two numbers with their units, and what stands between them.</summary>
    public const string TimerFormat = "{0}{1}{4}{2}{3}";

    /// <summary>
    /// {6} is the separator and stands twice: 1d:2h:3m.
    /// </summary>
    const string TimerFormatWithDays = "{0}{1}{6}{2}{3}{6}{4}{5}";

    // A view that is refreshed each second makes the colon blink.
    const string VisibleColon = "<color=\"#FEAE01FF\">:</color>";
    /// <summary>
    /// Differs from the visible colon only in its alpha of 00, so the text keeps its width while it
    /// blinks.
    /// </summary>
    const string HiddenColon = "<color=\"#FEAE0100\">:</color>";
}
