namespace Quillmark.AppIcons;

/// <summary>Catalogue of the app's alternate icons.</summary>
public sealed class AppIconCatalog : ISharedOnCopy
{
    public AppIconSet[] icons = [];
}
