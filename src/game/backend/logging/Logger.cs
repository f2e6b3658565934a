/*
 * Holds message templates in Serilog's syntax as constants. Arguments fill the holes by position,
 * so callers must pass them in the order written, and each hole's name becomes a property name of
 * the event; renaming or reordering holes therefore affects callers and log queries.
 */
namespace Game.Backend;

public static class Logger
{
    /// <summary>Log message templates shared by several feature areas.</summary>
    public static class Events
    {
        public const string Exception = "Exception: {Exception}";
        /// <summary>
        /// Has no hole, so the exception itself shows up only when it is passed as the logger's
        /// exception argument.
        /// </summary>
        public const string TrackPurchaseException = "Exception while tracking purchase";
        public const string UnsafeCatalog = "Error white initializing catalog. Using default";
        public const string FacebookSdkError = "Failed to Initialize the Facebook SDK";
        public const string ItemsStorageWarning = "Items storage was not initialized properly before usage";
        public const string AnalyticsInitialize = "[analytics] initialize analytics...";
        public const string AnalyticsNotInitialized = "[analytics] event/property {Key} was sent before initialization";
        public const string RemotesInstanceId = "[Remotes]: Instance ID Token received";
        public const string RemotesInstanceIdFailure = "[Remotes]: Instance ID Failure: {Exception}";
        public const string RemotesKeywords = "[Remotes]: Keywords: {Keywords}";
        public const string RemotesActivate = "[Remotes]: Activate: {Key}={Value}";
        /// <summary>
        /// The @ makes Serilog record the object's properties; without it, an object of a custom
        /// type is logged by its ToString.
        /// </summary>
        public const string Env = "[env]: {@Env}";
        public const string ServerInitialized = "[initialized]: {@Settings}";
        public const string RemotesInitialized = "[remotes_initialized]: {@Remotes}";
        public const string Recycled = "[recycled]: {HiveId}";
        public const string CreatePlay = "[create_play]: {HiveId}";
        public const string HiveReceived = "[hive_received]: {Hive}";
        public const string EndTrigger = "[end_results]: {@Results}";
        public const string DeathTrigger = "[death_trigger]: {@Results}";
        public const string ConnectHandshake = "[handshake]: {@Handshake}";
        public const string ConnectRejection = "[rejection]: {RejectMessage} {Rejection}";
        /// <summary>
        /// Takes five arguments. NewLine is built in only for output templates such as the console
        /// sink's, so here the caller passes it as the fourth, before the stack trace.
        /// </summary>
        public const string FatalException = "[fatal-exception]: {HiveId}/{Env} {LogMessage}{NewLine}{StackTrace}";
        public const string ServerStartFail = "[server_start_fail]: {@Settings}";
    }
}
