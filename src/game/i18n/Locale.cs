/*
 * Turns the device's language code into one of the names below and into the culture of that name,
 * with English for any code that is not listed.
 */
using System.Globalization;

namespace Game.I18n;

/// <summary>The languages the game speaks.</summary>
public static class Locale
{
    public const string En = "En";
    public const string Ru = "Ru";
    public const string Id = "Id";
    public const string Fr = "Fr";
    public const string Pt = "Pt";
    public const string Es = "Es";
    public const string Th = "Th";

    public static string CurrentLocale => Device.Language switch
    {
        "fr" => Fr,
        "id" => Id,
        "pt" => Pt,
        "ru" => Ru,
        "es" => Es,
        "th" => Th,
        _ => En,
    };

    /// <summary>
    /// A new object at each read, for the language the device reports at that moment.
    /// </summary>
    public static CultureInfo CurrentCultureInfo => new(CurrentLocale);
}
