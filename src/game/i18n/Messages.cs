using System.Globalization;
using System.Text;
using Game.Backend;
using NGettext;
using NGettext.Loaders;
using Serilog;

namespace Game.I18n;

/// <summary>The translations of the language in use, loaded once.</summary>
public sealed class Messages
{
    const string ResourceFmt = "Messages.{0}";

    static Messages? instance;

    static Messages()
    {
        Assets.AddFrom(typeof(Messages).Assembly);
        GameLoop.ResetParts += () => instance = null;
    }

    Messages(ICatalog catalog) => Catalog = catalog;

    public ICatalog Catalog { get; }

    /// <summary>The ones in use. Without any, the given or an empty catalogue comes into use: all texts stay English.</summary>
    public static Messages UnsafeInstance(ICatalog? catalog = null) => instance ??= new(catalog ?? new Catalog());

    /// <summary>Whatever fails here leaves the game in English.</summary>
    public static void Initialize(CultureInfo culture)
    {
        try
        {
            if (Assets.Load(string.Format(ResourceFmt, culture.Name.FirstToUpper())) is not byte[] bytes) return;
            var parser = new MoFileParser { DefaultEncoding = Encoding.UTF8, AutoDetectEncoding = false };
            instance = new(new Catalog(new MoLoader(new MemoryStream(bytes), parser), culture));
        }
        catch (Exception e)
        {
            Log.Warning(e, Logger.Events.UnsafeCatalog);
        }
    }
}
