using static Quillmark.AppIcons.AppIcon;

namespace Quillmark.AppIcons;

/// <summary>
/// App icon in all sizes required by the app store and devices. Textures and icons are not cached: each read rescales the source image
/// <see cref="appStore"/>.
/// </summary>
public sealed class AppIconSet
{
    /// <summary>Settings for exporting the app icons to files.</summary>
    public sealed class IconExportSettings
    {
        public RgbaColour BackgroundColor = RgbaColour.White;

        /// <summary>Percentage of the exported icon that the image fills.</summary>
        public int FillPercentage = 100;

        public FilterMode FilterMode = FilterMode.Trilinear;
        public ScaleMode ScaleMode = ScaleMode.ScaleToFit;
    }

    public string name = "";
    public IconExportSettings Settings = new();

    /// <summary>Source image for all sizes of the app icon, 1024 × 1024 pixels.</summary>
    public Texture? appStore;

    public Texture?[] Textures => [.. IconSize.All.Select(CreateTexture)];

    /// <summary>Sizes of all app icons in points, in the same order as <see cref="Textures"/>.</summary>
    public Vector2[] Sizes => [.. IconSize.All.Select(static size => new Vector2(size.Points))];

    public Texture? AppStoreTexture => CreateTexture(IconSize.AppStore1024x1024);
    public Texture? IPad76x76Texture => CreateTexture(IconSize.IPad76x76);
    public Texture? IPad152x152Texture => CreateTexture(IconSize.IPad152x152);
    public Texture? IPadPro167x167Texture => CreateTexture(IconSize.IPadPro167x167);
    public Texture? IPadSpotlight40x40Texture => CreateTexture(IconSize.IPadSpotlight40x40);
    public Texture? IPadSpotlight80x80Texture => CreateTexture(IconSize.IPadSpotlight80x80);
    public Texture? IPadSettings29x29Texture => CreateTexture(IconSize.IPadSettings29x29);
    public Texture? IPadSettings58x58Texture => CreateTexture(IconSize.IPadSettings58x58);
    public Texture? IPadNotifications20x20Texture => CreateTexture(IconSize.IPadNotifications20x20);
    public Texture? IPadNotifications40x40Texture => CreateTexture(IconSize.IPadNotifications40x40);
    public Texture? IPhone120x120Texture => CreateTexture(IconSize.IPhone120x120);
    public Texture? IPhone180x180Texture => CreateTexture(IconSize.IPhone180x180);
    public Texture? IPhoneSpotlight80x80Texture => CreateTexture(IconSize.IPhoneSpotlight80x80);
    public Texture? IPhoneSpotlight120x120Texture => CreateTexture(IconSize.IPhoneSpotlight120x120);
    public Texture? IPhoneSettings58x58Texture => CreateTexture(IconSize.IPhoneSettings58x58);
    public Texture? IPhoneSettings87x87Texture => CreateTexture(IconSize.IPhoneSettings87x87);
    public Texture? IPhoneNotifications40x40Texture => CreateTexture(IconSize.IPhoneNotifications40x40);
    public Texture? IPhoneNotifications60x60Texture => CreateTexture(IconSize.IPhoneNotifications60x60);

    public AppIcon? AppStoreIcon => CreateIcon(IconSize.AppStore1024x1024);
    public AppIcon? IPad76x76Icon => CreateIcon(IconSize.IPad76x76);
    public AppIcon? IPad152x152Icon => CreateIcon(IconSize.IPad152x152);
    public AppIcon? IPadPro167x167Icon => CreateIcon(IconSize.IPadPro167x167);
    public AppIcon? IPadSpotlight40x40Icon => CreateIcon(IconSize.IPadSpotlight40x40);
    public AppIcon? IPadSpotlight80x80Icon => CreateIcon(IconSize.IPadSpotlight80x80);
    public AppIcon? IPadSettings29x29Icon => CreateIcon(IconSize.IPadSettings29x29);
    public AppIcon? IPadSettings58x58Icon => CreateIcon(IconSize.IPadSettings58x58);
    public AppIcon? IPadNotifications20x20Icon => CreateIcon(IconSize.IPadNotifications20x20);
    public AppIcon? IPadNotifications40x40Icon => CreateIcon(IconSize.IPadNotifications40x40);
    public AppIcon? IPhone120x120Icon => CreateIcon(IconSize.IPhone120x120);
    public AppIcon? IPhone180x180Icon => CreateIcon(IconSize.IPhone180x180);
    public AppIcon? IPhoneSpotlight80x80Icon => CreateIcon(IconSize.IPhoneSpotlight80x80);
    public AppIcon? IPhoneSpotlight120x120Icon => CreateIcon(IconSize.IPhoneSpotlight120x120);
    public AppIcon? IPhoneSettings58x58Icon => CreateIcon(IconSize.IPhoneSettings58x58);
    public AppIcon? IPhoneSettings87x87Icon => CreateIcon(IconSize.IPhoneSettings87x87);
    public AppIcon? IPhoneNotifications40x40Icon => CreateIcon(IconSize.IPhoneNotifications40x40);
    public AppIcon? IPhoneNotifications60x60Icon => CreateIcon(IconSize.IPhoneNotifications60x60);

    AppIcon? CreateIcon(IconSize size) =>
        CreateTexture(size) is { } texture ? new(texture, size.Points, size.Points, size.Idiom, size.Scale) : null;

    Texture? CreateTexture(IconSize size)
    {
        if (appStore is null) return null;
        var scaled = TextureScaler.ScaleTexture(appStore, size.Pixels, size.Pixels, Settings.FilterMode);
        scaled.Name = appStore.Name + size.Suffix;
        return scaled;
    }
}
