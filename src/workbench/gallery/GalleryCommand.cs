/*
 * Runs a gallery page from the command line. Run finds the page by name, applies the options, lets
 * the page prepare, opens the window, builds the scene and stays in the window's loop until it
 * ends. Options must be set before Prepare, which already reads them. The result is 0 after a
 * normal end, 1 when no window can be opened and 2 when the arguments are wrong.
 */
using System.Globalization;
using Game.I18n;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>`gallery NAME [--OPTION VALUE]...`: opens one page in the window, or takes its screenshot.</summary>
static class GalleryCommand
{
    /// <summary>
    /// Creates all the pages on first use. Two pages with the same name would make ToDictionary
    /// throw, and no page could be opened.
    /// </summary>
    static readonly Dictionary<string, GalleryPage> pages = GalleryPage.All().ToDictionary(p => p.Name);

    public static int Run(string[] args)
    {
        if (args.Length == 0 || !pages.TryGetValue(args[0], out var page))
            return Usage("NAME", pages.Values.Select(p => (p.Name, p.About)));

        string? shot = null;
        var (width, height) = (1280, 720);
        // The search takes the first match, so a page's option can't replace a common one of the
        // same name.
        PageOption[] options =
        [
            new("--shot", "FILE", "takes a screenshot and ends", value => shot = value),
            new("--size", "WxH", "the window's size in pixels", value => (width, height) = ParseSize(value)),
            .. page.Options,
        ];
        // A first word without dashes is the value of the page's option without a name.
        string[] pairs = args is [_, [not '-', ..], ..] ? ["", .. args[1..]] : args[1..];
        // For example, "PAGE abc --shot a.png" becomes the pairs ("", abc) and (--shot, a.png). A
        // page without an unnamed option then ends in the usage.
        if (!TrySet(options, pairs)) return Usage(page.Name, options.Select(o => ($"{o.Name} {o.Value}", o.About)));

        Messages.Initialize(Locale.CurrentCultureInfo);
        Screen.Resize(width, height);
        // The frames that a page steps while it prepares begin at the real date.
        Clock.FollowMachine();
        Clock.ContinueByHand();
        page.Prepare();
        try { GameWindow.Open($"Gallery: {page.Name}", width, height); }
        catch (NoWindowException e)
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }
        page.Open(Scenes.Create(page.Name));
        Display.Rendering = RenderSettings.Normal;
        // Not awaited, since its wait passes while the loop below runs.
        if (shot != null) Screenshot(page.SecondsBeforeScreenshot, shot).Forget();
        GameWindow.Run();
        (page as IDisposable)?.Dispose();
        return 0;
    }

    static async Task Screenshot(double after, string file)
    {
        await Wait.Seconds(after);
        GameWindow.SaveScreenshot(file);
        GameWindow.EndAfterFrame();
    }

    /// <summary>
    /// An odd number of words leaves a last chunk of one, which fails the pattern. Options before
    /// the wrong one have already been set, but Run stops then.
    /// </summary>
    static bool TrySet(PageOption[] options, string[] args)
    {
        try
        {
            foreach (var pair in args.Chunk(2))
            {
                if (pair is not [var name, var value] || Array.Find(options, o => o.Name == name) is not { } option) return false;
                option.Set(value);
            }
            return true;
        }
        catch (Exception e) when (e is FormatException or OverflowException or ArgumentException)
        {
            Console.Error.WriteLine(e.Message);
            return false;
        }
    }

    /// <summary>
    /// "1280x720" gives (1280, 720); "1280" or "1x2x3" splits into the wrong number of parts and
    /// throws.
    /// </summary>
    static (int, int) ParseSize(string text) => text.Split('x') is [var width, var height]
        ? (int.Parse(width, CultureInfo.InvariantCulture), int.Parse(height, CultureInfo.InvariantCulture))
        : throw new FormatException($"{text} is no size.");

    static int Usage(string name, IEnumerable<(string Name, string About)> rows)
    {
        Console.Error.WriteLine($"gallery {name} [--OPTION VALUE]...");
        foreach (var row in rows) Console.Error.WriteLine($"  {row.Name,-18} {row.About}");
        return 2;
    }
}
