/*
 * Swaps Serilog's global logger for one that appends events from Debug level upwards to this list,
 * and puts the former logger back on Dispose.
 */
using Serilog;
using Serilog.Core;
using Serilog.Events;

namespace Tests;

/// <summary>Everything that is logged while it lives.</summary>
sealed class LogNotes : List<LogEvent>, ILogEventSink, IDisposable
{
    readonly ILogger before = Log.Logger;

    public LogNotes() => Log.Logger = new LoggerConfiguration().MinimumLevel.Debug().WriteTo.Sink(this).CreateLogger();

    public void Emit(LogEvent logEvent) => Add(logEvent);

    public void Dispose() => Log.Logger = before;
}
