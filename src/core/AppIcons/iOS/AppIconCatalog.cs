namespace Quillmark.AppIcons.iOS;

/// <summary>Changes the icon of the app where the system allows it; here it does not.</summary>
public static class AppIconCatalog
{
    public static bool SupportsAlternateIcons
    {
        get
        {
            Refuse(nameof(SupportsAlternateIcons));
            return false;
        }
    }

    public static string? AlternateIconName
    {
        get
        {
            Refuse(nameof(AlternateIconName));
            return "";
        }
    }

    public static void SetAlternateIconName(string? iconName) => Refuse(nameof(SetAlternateIconName));

    static void Refuse(string what) => Log.Info($"{what} is not supported on this device.");
}
