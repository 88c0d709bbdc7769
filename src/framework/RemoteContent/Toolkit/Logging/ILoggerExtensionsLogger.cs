namespace Quillmark.RemoteServicesToolkit;

/// <summary>Extension methods for logging with a severity level.</summary>
public static class ILoggerExtensionsLogger
{
    /// <summary>Returns a logger that prefixes each message with a tag.</summary>
    public static ILogger AddTag(this ILogger logger, string tag) =>
        logger.LoggingLevel == LoggingLevel.None ? logger : new LoggerTagDecoratorLogger(logger, tag);

    public static void LogCritical(this ILogger logger, string message, object? context = null) =>
        logger.Log(LoggingLevel.Critical, message, context);

    public static void LogError(this ILogger logger, string message, object? context = null) =>
        logger.Log(LoggingLevel.Error, message, context);

    public static void LogWarning(this ILogger logger, string message) => logger.Log(LoggingLevel.Warning, message);

    public static void LogInfo(this ILogger logger, string message) => logger.Log(LoggingLevel.Info, message);

    public static void LogDebug(this ILogger logger, string message) => logger.Log(LoggingLevel.Debug, message);
}
