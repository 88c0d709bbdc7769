namespace Quillmark.AppIcons.iOS;

/// <summary>Switches to an alternate app icon. Not supported on this platform, where every call only writes a log message.</summary>
public static class AppIconCatalog
{
    public static bool SupportsAlternateIcons
    {
        get
        {
            LogUnsupported(nameof(SupportsAlternateIcons));
            return false;
        }
    }

    public static string? AlternateIconName
    {
        get
        {
            LogUnsupported(nameof(AlternateIconName));
            return "";
        }
    }

    public static void SetAlternateIconName(string? iconName) => LogUnsupported(nameof(SetAlternateIconName));

    static void LogUnsupported(string member) => Log.Info($"{member} is not supported on this device.");
}
