/*
 * Stamps a Version property on log events once WithApplicationVersion has added the enricher to a
 * logger's configuration. The property is created at the first event and then reused; an event
 * that already has a Version keeps it.
 */
using Serilog;
using Serilog.Configuration;
using Serilog.Core;
using Serilog.Events;

namespace Game.Backend;

/// <summary>Adds the game's version to each log event.</summary>
public sealed class ApplicationVersionEnricher : ILogEventEnricher
{
    LogEventProperty? version;

    public void Enrich(LogEvent logEvent, ILogEventPropertyFactory properties) =>
        logEvent.AddPropertyIfAbsent(version ??= properties.CreateProperty("Version", Device.Version));
}

public static class ApplicationVersionEnricherExtensions
{
    public static LoggerConfiguration WithApplicationVersion(this LoggerEnrichmentConfiguration enrich) =>
        enrich.With(new ApplicationVersionEnricher());
}
