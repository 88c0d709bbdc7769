using System.Reflection;

namespace Quillmark.Device;

/// <summary>Name, identifier and version of the app.</summary>
public static class AppInfo
{
    /// <summary>Environment variable that enables development mode when set to "1".</summary>
    public const string DevelopmentVariable = "TOYBOX_WORK";

    public static string ProductName => "Toybox";

    public static string Identifier => "quillmark.toybox";

    public static string Version { get; } = Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "1.0.0";

    /// <summary>Whether the app runs in development mode, which validates scenes and does not open app store pages.</summary>
    public static bool IsDevelopment { get; set; } = Environment.GetEnvironmentVariable(DevelopmentVariable) == "1";
}
