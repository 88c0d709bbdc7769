using static Quillmark.AppIcons.AppIcon;

namespace Quillmark.AppIcons;

/// <summary>App icon in all required sizes, which are scaled from one large image on request.</summary>
public sealed class AppIconSet
{
    /// <summary>Settings for exporting the app icons to files.</summary>
    public sealed class IconExportSettings
    {
        public RgbaColour BackgroundColor = RgbaColour.White;

        /// <summary>Area of the icon that the image covers, in per cent.</summary>
        public int FillPercentage = 100;

        public FilterMode FilterMode = FilterMode.Trilinear;
        public ScaleMode ScaleMode = ScaleMode.ScaleToFit;
    }

    readonly record struct IconSize(int Pixels, string Suffix, float Points, Idiom Idiom, Scale Scale);

    static readonly IconSize[] iconSizes =
    [
        new(1024, "-Store-1024", 1024, Idiom.Marketing, Scale.Original),
        new(76, "-iPad-76", 76, Idiom.IPad, Scale.Original),
        new(152, "-iPad-152", 76, Idiom.IPad, Scale.Double),
        new(167, "-iPad-167", 83.5f, Idiom.IPad, Scale.Double),
        new(40, "-iPad-Spotlight-40", 40, Idiom.IPad, Scale.Original),
        new(80, "-iPad-Spotlight-80", 40, Idiom.IPad, Scale.Double),
        new(29, "-iPad-Settings-29", 29, Idiom.IPad, Scale.Original),
        new(58, "-iPad-Settings-58", 29, Idiom.IPad, Scale.Double),
        new(20, "-iPad-Notification-20", 20, Idiom.IPad, Scale.Original),
        new(40, "-iPad-Notification-40", 20, Idiom.IPad, Scale.Double),
        new(120, "-iPhone-120", 60, Idiom.IPhone, Scale.Double),
        new(180, "-iPhone-180", 60, Idiom.IPhone, Scale.Triple),
        new(80, "-iPhone-Spotlight-80", 40, Idiom.IPhone, Scale.Double),
        new(120, "-iPhone-Spotlight-120", 40, Idiom.IPhone, Scale.Triple),
        new(58, "-iPhone-Settings-58", 29, Idiom.IPhone, Scale.Double),
        new(87, "-iPhone-Settings-87", 29, Idiom.IPhone, Scale.Triple),
        new(40, "-iPhone-Notifications-40", 20, Idiom.IPhone, Scale.Double),
        new(60, "-iPhone-Notifications-60", 20, Idiom.IPhone, Scale.Triple),
    ];

    public string name = "";
    public IconExportSettings Settings = new();

    /// <summary>Source image from which all sizes of the app icon are scaled, 1024 by 1024 pixels.</summary>
    public Texture? appStore;

    public Texture?[] Textures => [.. iconSizes.Select(CreateTexture)];

    /// <summary>Sizes of all app icons in points, in the order of <see cref="Textures"/>.</summary>
    public Vector2[] Sizes => [.. iconSizes.Select(static size => new Vector2(size.Points))];

    public Texture? AppStoreTexture => CreateTexture(iconSizes[0]);
    public Texture? IPad76x76Texture => CreateTexture(iconSizes[1]);
    public Texture? IPad152x152Texture => CreateTexture(iconSizes[2]);
    public Texture? IPadPro167x167Texture => CreateTexture(iconSizes[3]);
    public Texture? IPadSpotlight40x40Texture => CreateTexture(iconSizes[4]);
    public Texture? IPadSpotlight80x80Texture => CreateTexture(iconSizes[5]);
    public Texture? IPadSettings29x29Texture => CreateTexture(iconSizes[6]);
    public Texture? IPadSettings58x58Texture => CreateTexture(iconSizes[7]);
    public Texture? IPadNotifications20x20Texture => CreateTexture(iconSizes[8]);
    public Texture? IPadNotifications40x40Texture => CreateTexture(iconSizes[9]);
    public Texture? IPhone120x120Texture => CreateTexture(iconSizes[10]);
    public Texture? IPhone180x180Texture => CreateTexture(iconSizes[11]);
    public Texture? IPhoneSpotlight80x80Texture => CreateTexture(iconSizes[12]);
    public Texture? IPhoneSpotlight120x120Texture => CreateTexture(iconSizes[13]);
    public Texture? IPhoneSettings58x58Texture => CreateTexture(iconSizes[14]);
    public Texture? IPhoneSettings87x87Texture => CreateTexture(iconSizes[15]);
    public Texture? IPhoneNotifications40x40Texture => CreateTexture(iconSizes[16]);
    public Texture? IPhoneNotifications60x60Texture => CreateTexture(iconSizes[17]);

    public AppIcon? AppStoreIcon => CreateIcon(iconSizes[0]);
    public AppIcon? IPad76x76Icon => CreateIcon(iconSizes[1]);
    public AppIcon? IPad152x152Icon => CreateIcon(iconSizes[2]);
    public AppIcon? IPadPro167x167Icon => CreateIcon(iconSizes[3]);
    public AppIcon? IPadSpotlight40x40Icon => CreateIcon(iconSizes[4]);
    public AppIcon? IPadSpotlight80x80Icon => CreateIcon(iconSizes[5]);
    public AppIcon? IPadSettings29x29Icon => CreateIcon(iconSizes[6]);
    public AppIcon? IPadSettings58x58Icon => CreateIcon(iconSizes[7]);
    public AppIcon? IPadNotifications20x20Icon => CreateIcon(iconSizes[8]);
    public AppIcon? IPadNotifications40x40Icon => CreateIcon(iconSizes[9]);
    public AppIcon? IPhone120x120Icon => CreateIcon(iconSizes[10]);
    public AppIcon? IPhone180x180Icon => CreateIcon(iconSizes[11]);
    public AppIcon? IPhoneSpotlight80x80Icon => CreateIcon(iconSizes[12]);
    public AppIcon? IPhoneSpotlight120x120Icon => CreateIcon(iconSizes[13]);
    public AppIcon? IPhoneSettings58x58Icon => CreateIcon(iconSizes[14]);
    public AppIcon? IPhoneSettings87x87Icon => CreateIcon(iconSizes[15]);
    public AppIcon? IPhoneNotifications40x40Icon => CreateIcon(iconSizes[16]);
    public AppIcon? IPhoneNotifications60x60Icon => CreateIcon(iconSizes[17]);

    Texture? CreateTexture(IconSize size)
    {
        if (appStore is null) return null;
        var scaled = TextureScaler.ScaleTexture(appStore, size.Pixels, size.Pixels, Settings.FilterMode);
        scaled.Name = appStore.Name + size.Suffix;
        return scaled;
    }

    AppIcon? CreateIcon(IconSize size)
    {
        var texture = CreateTexture(size);
        return texture is null ? null : new(texture, size.Points, size.Points, size.Idiom, size.Scale);
    }
}
