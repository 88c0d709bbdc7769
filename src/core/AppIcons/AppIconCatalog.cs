namespace Quillmark.AppIcons;

/// <summary>All icons that the app can be shown with.</summary>
public sealed class AppIconCatalog : IShared
{
    public AppIconSet[] icons = [];
}
