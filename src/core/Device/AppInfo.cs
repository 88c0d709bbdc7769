using System.Reflection;

namespace Quillmark.Device;

/// <summary>Name, identifier and version of the app.</summary>
public static class AppInfo
{
    /// <summary>Name of the environment variable that turns on development mode if its value is "1".</summary>
    public const string DevelopmentVariable = "TOYBOX_WORK";

    public static string ProductName => "Toybox";

    public static string Identifier => "quillmark.toybox";

    public static string Version { get; } = Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "1.0.0";

    /// <summary>Whether the app runs in development mode, in which scenes are validated and app store pages are not opened.</summary>
    public static bool IsDevelopment { get; set; } = Environment.GetEnvironmentVariable(DevelopmentVariable) == "1";
}
