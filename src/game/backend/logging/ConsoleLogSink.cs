/*
 * Renders each log event to text with a Serilog output template and passes it to the EngineConsole
 * method for its level. The ConsoleDefault extensions add the sink to a logger's configuration,
 * with the default template or the caller's.
 */
using Serilog;
using Serilog.Configuration;
using Serilog.Core;
using Serilog.Events;
using Serilog.Formatting.Display;

namespace Game.Backend;

/// <summary>Writes log events to the engine's console.</summary>
public sealed class ConsoleLogSink(string template = ConsoleLogSink.DefaultTemplate, IFormatProvider? culture = null) : ILogEventSink
{
    /// <summary>
    /// The format "lj" writes strings without quotes and structured values as JSON.
    /// </summary>
    public const string DefaultTemplate = "{Message:lj}{NewLine}{Exception}";

    readonly MessageTemplateTextFormatter formatter = new(template, culture);

    public void Emit(LogEvent logEvent)
    {
        using var buffer = new StringWriter();
        formatter.Format(logEvent, buffer);
        // Drops the line break that the template puts after each message, even when no exception
        // follows.
        var text = buffer.ToString().TrimEnd();
        switch (logEvent.Level)
        {
            case LogEventLevel.Error or LogEventLevel.Fatal: EngineConsole.Error(text); break;
            case LogEventLevel.Warning: EngineConsole.Warning(text); break;
            // Takes Verbose, Debug and Information.
            default: EngineConsole.Message(text); break;
        }
    }
}

public static class ConsoleLogSinkExtensions
{
    public static LoggerConfiguration ConsoleDefault(this LoggerSinkConfiguration to, IFormatProvider? culture = null) =>
        to.ConsoleDefault(ConsoleLogSink.DefaultTemplate, culture);

    public static LoggerConfiguration ConsoleDefault(this LoggerSinkConfiguration to, string template, IFormatProvider? culture = null) =>
        to.Sink(new ConsoleLogSink(template, culture));
}
