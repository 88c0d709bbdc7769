namespace Quillmark.AppIcons.iOS;

/// <summary>Demo screen for alternate app icons. Its public methods are button handlers; a label shows their results.</summary>
public sealed class AlternateIconsDemo : Component
{
    string supportsAlternateIcons = "(Empty)";
    string alternateIconName = "(Empty)";

    public UiLabel? statusText;

    public void GetSupportsAlternateIcons() => supportsAlternateIcons = $"{AppIconCatalog.SupportsAlternateIcons}";

    public void GetAlternateIconName() => alternateIconName = AppIconCatalog.AlternateIconName ?? "(null)";

    public void ChangeIcon(string iconName) => AppIconCatalog.SetAlternateIconName(iconName);

    public void ChangeIconToDefault() => AppIconCatalog.SetAlternateIconName(null);

    protected override void OnUpdate()
    {
        if (statusText is not null)
            statusText.Text = $"supportsAlternateIcons = {supportsAlternateIcons}\nalternateIconName = {alternateIconName}";
    }
}
