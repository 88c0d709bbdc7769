namespace Quillmark.AppIcons.iOS;

/// <summary>Changes the icon of the app where the system allows it; here it does not.</summary>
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

    static void LogUnsupported(string what) => Log.Info($"{what} is not supported on this device.");
}
