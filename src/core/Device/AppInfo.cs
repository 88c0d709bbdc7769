using System.Reflection;

namespace Quillmark.Device;

/// <summary>What the platform knows of this program.</summary>
public static class AppInfo
{
    /// <summary>Set to 1 by those who work on the app.</summary>
    public const string DevelopmentVariable = "TOYBOX_WORK";

    public static string ProductName => "Toybox";

    public static string Identifier => "quillmark.toybox";

    public static string Version { get; } = Assembly.GetEntryAssembly()?.GetName().Version?.ToString(3) ?? "1.0.0";

    /// <summary>Somebody is working on the app: scenes are checked, and nothing leads out into shops.</summary>
    public static bool IsDevelopment { get; set; } = Environment.GetEnvironmentVariable(DevelopmentVariable) == "1";
}
