/*
 * Turns a country, given by its English name or two letters, into a flag sprite on a dark disc. A
 * lookup passes through two tables: one leads from lower-case names to letters, the other keeps
 * one sprite for each pair of letters. Whatever the first table does not hold, null included, ends
 * as "un". The layers are handed over as a callback to a deferred sprite.
 */
using Game.Ui;
using SkiaSharp;

namespace Game.Content;

static partial class Pictures
{
    /// <summary>Of whoever comes from nowhere that has a flag.</summary>
    public const string DefaultFlag = "UnitedNations";

    /// <summary>
    /// Keyed by the letters and not by the text asked for, so "Germany" and "DE" share one entry,
    /// and unknown countries share the one under "un".
    /// </summary>
    static readonly Dictionary<string, Sprite> flags = [];

    /// <summary>By the country's name in English or its two letters, in any case.</summary>
    public static Sprite Flag(string? country)
    {
        var name = country?.ToLowerInvariant() ?? "";
        // Names are tried before letters. "France" is found as "france" and gives "fr"; "FR" is no
        // name but is among the values, so it stands for itself; "UnitedNations" is neither and
        // gives "un".
        var letters = countries.GetValueOrDefault(name) ?? (countries.ContainsValue(name) ? name : "un");
        if (flags.TryGetValue(letters, out var sprite)) return sprite;
        // The flag lies 7 units in from each edge, 114 of 128 across, so the disc beneath shows as
        // a rim.
        return flags[letters] = Sprite.Deferred(128, 128,
            () => Sprite.FromLayers(128, 128, (FlagRim(), new(0, 0, 128, 128)), (Icons.Flag(letters), new(7, 7, 121, 121))));
    }

    static Sprite FlagRim() => new(128, 128, static (canvas, paint) =>
    {
        using var rim = Tinted(Painting.Paint(Style.Ink), paint);
        canvas.DrawOval(new SKRect(0, 0, 128, 128), rim);
    });

    /// <summary>
    /// An entry is a lower-case name, one space and two letters: "south korea kr" is cut into
    /// "south korea" and "kr", and trimming removes the line breaks. A repeated name would make
    /// ToDictionary throw and fail the initialization of the whole class; repeated letters are
    /// fine, as with czechia and czech republic.
    /// </summary>
    static readonly Dictionary<string, string> countries = """
        afghanistan af, albania al, algeria dz, andorra ad, angola ao, argentina ar, armenia am, australia au, austria at, azerbaijan az,
        bahamas bs, bahrain bh, bangladesh bd, barbados bb, belarus by, belgium be, belize bz, benin bj, bhutan bt, bolivia bo,
        bosnia and herzegovina ba, botswana bw, brazil br, brunei bn, bulgaria bg, burkina faso bf, burundi bi, cambodia kh, cameroon cm,
        canada ca, cape verde cv, central african republic cf, chad td, chile cl, china cn, colombia co, comoros km, congo cg,
        costa rica cr, croatia hr, cuba cu, cyprus cy, czechia cz, czech republic cz, denmark dk, djibouti dj, dominica dm,
        dominican republic do, ecuador ec, egypt eg, el salvador sv, eritrea er, estonia ee, eswatini sz, ethiopia et, fiji fj,
        finland fi, france fr, gabon ga, gambia gm, georgia ge, germany de, ghana gh, greece gr, grenada gd, guatemala gt, guinea gn,
        guyana gy, haiti ht, honduras hn, hong kong hk, hungary hu, iceland is, india in, indonesia id, iran ir, iraq iq, ireland ie,
        israel il, italy it, ivory coast ci, jamaica jm, japan jp, jordan jo, kazakhstan kz, kenya ke, kiribati ki, kuwait kw,
        kyrgyzstan kg, laos la, latvia lv, lebanon lb, lesotho ls, liberia lr, libya ly, liechtenstein li, lithuania lt, luxembourg lu,
        macau mo, madagascar mg, malawi mw, malaysia my, maldives mv, mali ml, malta mt, mauritania mr, mauritius mu, mexico mx,
        micronesia fm, moldova md, monaco mc, mongolia mn, montenegro me, morocco ma, mozambique mz, myanmar mm, namibia na, nauru nr,
        nepal np, netherlands nl, new zealand nz, nicaragua ni, niger ne, nigeria ng, north korea kp, north macedonia mk, norway no,
        oman om, pakistan pk, palau pw, palestine ps, panama pa, papua new guinea pg, paraguay py, peru pe, philippines ph, poland pl,
        portugal pt, puerto rico pr, qatar qa, romania ro, russia ru, rwanda rw, samoa ws, san marino sm, saudi arabia sa, senegal sn,
        serbia rs, seychelles sc, sierra leone sl, singapore sg, slovakia sk, slovenia si, solomon islands sb, somalia so,
        south africa za, south korea kr, south sudan ss, spain es, sri lanka lk, sudan sd, suriname sr, sweden se, switzerland ch,
        syria sy, taiwan tw, tajikistan tj, tanzania tz, thailand th, timor-leste tl, togo tg, tonga to, trinidad and tobago tt,
        tunisia tn, turkey tr, turkmenistan tm, tuvalu tv, uganda ug, ukraine ua, united arab emirates ae, united kingdom gb,
        united states us, uruguay uy, uzbekistan uz, vanuatu vu, vatican va, venezuela ve, vietnam vn, yemen ye, zambia zm, zimbabwe zw
        """
            .Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .ToDictionary(entry => entry[..^3], entry => entry[^2..]);

    /// <summary>All whose flag is known.</summary>
    public static IEnumerable<string> Countries => countries.Keys;
}
