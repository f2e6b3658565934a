using System.Globalization;
using Game.I18n;
using GameEngine;

namespace Workbench.Gallery;

/// <summary>`gallery NAME [--shot FILE] [--size WxH]`: opens one page in the window, or takes its picture.</summary>
static class GalleryCommand
{
    static readonly Dictionary<string, GalleryPage> pages = typeof(GalleryPage).Assembly.GetTypes()
        .Where(t => t.IsSubclassOf(typeof(GalleryPage)) && !t.IsAbstract)
        .Select(t => (GalleryPage)Activator.CreateInstance(t)!)
        .OrderBy(p => p.Name, StringComparer.Ordinal)
        .ToDictionary(p => p.Name);

    public static int Run(string[] args)
    {
        if (args.Length == 0 || !pages.TryGetValue(args[0], out var page)
            || !ReadOptions(args, out var shot, out var width, out var height))
        {
            Console.Error.WriteLine("gallery NAME [--shot FILE] [--size WIDTHxHEIGHT]\n"
                + string.Join('\n', pages.Values.Select(p => $"  {p.Name,-14} {p.About}")));
            return 2;
        }
        try { GameWindow.Open($"Gallery: {page.Name}", width, height); }
        catch (NoWindowException e)
        {
            Console.Error.WriteLine(e.Message);
            return 1;
        }
        Messages.Initialize(Locale.CurrentCultureInfo);
        page.Open(Scenes.Create(page.Name));
        Display.Rendering = shot != null ? RenderSettings.Full : RenderSettings.Normal;
        if (shot != null) Screenshot(page.SecondsBeforeScreenshot, shot).Forget();
        GameWindow.Run();
        return 0;
    }

    static async Task Screenshot(double after, string file)
    {
        await Wait.Seconds(after);
        GameWindow.SaveScreenshot(file);
        GameWindow.EndAfterFrame();
    }

    static bool ReadOptions(string[] args, out string? shot, out int width, out int height)
    {
        (shot, width, height) = (null, 1280, 720);
        for (var i = 1; i < args.Length; i += 2)
        {
            var value = i + 1 < args.Length ? args[i + 1] : "";
            if (args[i] == "--shot" && value != "") shot = value;
            else if (args[i] == "--size" && value.Split('x') is [var w, var h]
                && int.TryParse(w, CultureInfo.InvariantCulture, out width)
                && int.TryParse(h, CultureInfo.InvariantCulture, out height)) { }
            else return false;
        }
        return true;
    }
}
