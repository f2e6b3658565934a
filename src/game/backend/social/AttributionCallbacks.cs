/*
 * Stores where the install came from and reports it to analytics. Conversion data is saved to the
 * preferences, parsed, and then sent on by TellSource, which can also be called alone because it
 * reads the saved result. The other callbacks are only logged.
 */
using Game.Storage;
using Newtonsoft.Json;
using Serilog;

namespace Game.Backend;

/// <summary>The attribution service's conversion data.</summary>
public class AttributionConversion
{
    /// <summary>
    /// Compared without regard to case; a missing status counts as not organic.
    /// </summary>
    [JsonProperty("status")] public string? Status;
    [JsonProperty("message")] public string? Message;
    [JsonProperty("first_launch")] public bool FirstLaunch;

    /// <summary>No campaign brought the player here.</summary>
    [JsonIgnore] public bool Organic => string.Equals(Status, "Organic", StringComparison.OrdinalIgnoreCase);
}

/// <summary>Receives the attribution service's callbacks. Only the install's conversion data is used.</summary>
public sealed class AttributionCallbacks : Component
{
    public void DidReceiveConversionData(string data)
    {
        Log.Information("[attribution]: {Data}", data);
        var prefs = PrefsStorage.Instance;
        // The raw text is kept even when it cannot be parsed. In that case the method returns
        // early, and the two flags below keep their earlier values.
        prefs.ConversionString = data;
        if (Json.TryFromJson<AttributionConversion>(data) is not { } conversion) return;
        prefs.ConversionReceived = true;
        prefs.IsOrganic = conversion.Organic;
        // Must follow the assignment of IsOrganic, which TellSource reads back from the
        // preferences.
        TellSource();
    }

    /// <summary>Reports the install's source to the analytics services.</summary>
    public static void TellSource() =>
        AnalyticsWrapper.Property(Analytics.Properties.Source, PrefsStorage.Instance.IsOrganic ? "organic" : "non-organic",
            AnalyticsWrapper.Default);

    public void DidReceiveConversionDataWithError(string error) => Note(error);
    public void DidFinishValidateReceipt(string result) => Note(result);
    public void DidFinishValidateReceiptWithError(string error) => Note(error);
    public void OnAppOpenAttribution(string data) => Note(data);
    public void OnAppOpenAttributionFailure(string error) => Note(error);
    public void OnInAppBillingSuccess() => Note("");
    public void OnInAppBillingFailure(string error) => Note(error);

    /// <summary>
    /// The compiler fills in the calling method's name, so each callback must call this directly to
    /// be logged under its own name.
    /// </summary>
    static void Note(string payload, [System.Runtime.CompilerServices.CallerMemberName] string callback = "") =>
        Log.Information("[attribution]: {Callback} {Payload}", callback, payload);
}
