using GameEngine;

namespace Workbench.Gallery;

/// <summary>
/// One thing shown alone, with made-up data. `./gallery NAME` opens it in the window, and a test steps through the same page.
/// Every class derived from this one is a page; its name is the class name in lower case, without "Page".
/// </summary>
public abstract class GalleryPage
{
    public string Name => GetType().Name.Replace("Page", "").ToLowerInvariant();

    /// <summary>A new instance of every page, by name.</summary>
    public static IEnumerable<GalleryPage> All() => typeof(GalleryPage).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(GalleryPage)) && !type.IsAbstract)
        .Select(type => (GalleryPage)Activator.CreateInstance(type)!)
        .OrderBy(page => page.Name, StringComparer.Ordinal);

    /// <summary>One line on what is to be seen here.</summary>
    public abstract string About { get; }

    /// <summary>A screen's texts are tested in every language and window shape. Pages of models and effects are no screens.</summary>
    public virtual bool IsScreen => true;

    /// <summary>What can be chosen on the command line, before the page is opened.</summary>
    public virtual IEnumerable<PageOption> Options => [];

    /// <summary>Runs before the window opens, so frames that are stepped here are not drawn.</summary>
    public virtual void Prepare() { }

    /// <summary>Builds the page into an empty, loaded scene.</summary>
    public abstract void Open(Scene scene);

    /// <summary>How long it plays before its picture is taken.</summary>
    public virtual double SecondsBeforeScreenshot => 1;
}
