using System.Globalization;
using System.Net.NetworkInformation;
using System.Reflection;

namespace GameEngine;

/// <summary>Facts about the machine. Tests may override them until the next reset.</summary>
public static class Device
{
    static bool? isOnline;

    static Device()
    {
        Ask();
        GameLoop.ResetParts += Ask;
    }

    public static DevicePlatform Platform { get; set; }

    /// <summary>The language of the system, in two letters: "en".</summary>
    public static string Language { get; set; } = "";

    /// <summary>The program's own version.</summary>
    public static string Version { get; set; } = "";

    public static string Name { get; set; } = "";

    /// <summary>System and processor kind; a desktop has no model name.</summary>
    public static string Model { get; set; } = "";

    public static int ProcessorCount { get; set; }

    /// <summary>In MHz; 0 when unknown.</summary>
    public static int ProcessorFrequency { get; set; }

    /// <summary>In MB; 0 when unknown.</summary>
    public static int GraphicsMemory { get; set; }

    /// <summary>Some network can be reached. This machine alone is none.</summary>
    public static bool IsOnline
    {
        get => isOnline ?? NetworkInterface.GetIsNetworkAvailable();
        set => isOnline = value;
    }

    /// <summary>
    /// Falls back to en-US when the system has no culture: the invariant one formats percentages as "25 %". Where "i" would become "İ",
    /// only the system's formats are used.
    /// </summary>
    public static void UseCulture()
    {
        var system = CultureInfo.CurrentCulture;
        if (system.Name == "") Use(CultureInfo.GetCultureInfo("en-US"));
        else if ("i".ToUpper(system) != "I") Use(new PlainCapitals(system.Name));

        static void Use(CultureInfo culture) => CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = culture;
    }

    static void Ask()
    {
        Platform = DevicePlatform.Desktop;
        Language = CultureInfo.CurrentUICulture.Name == "" ? "en" : CultureInfo.CurrentUICulture.TwoLetterISOLanguageName;
        Version = Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "";
        Name = Environment.MachineName;
        Model = $"{Environment.OSVersion.Platform} {System.Runtime.InteropServices.RuntimeInformation.OSArchitecture}";
        ProcessorCount = Environment.ProcessorCount;
        ProcessorFrequency = GraphicsMemory = 0;
        isOnline = null;
    }

    /// <summary>A culture whose upper and lower case are those of English, as the game speaks no language with a dotless "ı".</summary>
    sealed class PlainCapitals(string name) : CultureInfo(name)
    {
        public override TextInfo TextInfo => InvariantCulture.TextInfo;
    }
}
