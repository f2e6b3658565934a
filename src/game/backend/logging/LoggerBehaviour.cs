using Serilog;
using Serilog.Core;

namespace Game.Backend;

/// <summary>Installs the process-wide logger. It lives in the root scene; lines logged before it is created are lost.</summary>
public sealed class LoggerBehaviour : Component
{
    static ILogger? consoleDefault;

    static LoggerBehaviour() => GameLoop.ResetParts += () => Level.MinimumLevel = Serilog.Events.LogEventLevel.Information;

    public static LoggerBehaviour? Instance { get; private set; }

    /// <summary>What is written. Developers lower it to debug and see every request.</summary>
    public static LoggingLevelSwitch Level { get; } = new();

    public static ILogger ConsoleDefault => consoleDefault ??= new LoggerConfiguration()
        .MinimumLevel.ControlledBy(Level)
        .Enrich.WithApplicationVersion()
        .WriteTo.ConsoleDefault()
        .CreateLogger();

    /// <summary>The cloud logger. This build has none, so it is always null.</summary>
    public static ILogger? AwsDefault
    {
        get
        {
            if (string.IsNullOrEmpty(Environment.GetEnvironmentVariable("AWS_ACCESS_KEY_ID"))
                || string.IsNullOrEmpty(Environment.GetEnvironmentVariable("AWS_SECRET_ACCESS_KEY")))
                Log.Warning("Can't configure AWS logger, no credentials provided. Returning null.'");
            return null;
        }
    }

    protected override void Created()
    {
        if (Instance is { IsGone: false })
        {
            Destroy();
            return;
        }
        Instance = this;
        Log.Logger = ConsoleDefault;
    }

    protected override void Destroyed()
    {
        if (Instance != this) return;
        Instance = null;
        Log.Logger = Serilog.Core.Logger.None;
    }
}
