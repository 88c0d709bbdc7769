namespace Quillmark.AppIcons;

/// <summary>All icons that the app may wear.</summary>
public sealed class AppIconCatalog : IShared
{
    public AppIconSet[] icons = [];
}
