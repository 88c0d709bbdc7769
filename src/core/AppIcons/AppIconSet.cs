using static Quillmark.AppIcons.AppIcon;

namespace Quillmark.AppIcons;

/// <summary>App icon in all required sizes, which are scaled from one large image on request.</summary>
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

    public Texture? AppStoreTexture => CreateTexture("-Store-1024");
    public Texture? IPad76x76Texture => CreateTexture("-iPad-76");
    public Texture? IPad152x152Texture => CreateTexture("-iPad-152");
    public Texture? IPadPro167x167Texture => CreateTexture("-iPad-167");
    public Texture? IPadSpotlight40x40Texture => CreateTexture("-iPad-Spotlight-40");
    public Texture? IPadSpotlight80x80Texture => CreateTexture("-iPad-Spotlight-80");
    public Texture? IPadSettings29x29Texture => CreateTexture("-iPad-Settings-29");
    public Texture? IPadSettings58x58Texture => CreateTexture("-iPad-Settings-58");
    public Texture? IPadNotifications20x20Texture => CreateTexture("-iPad-Notification-20");
    public Texture? IPadNotifications40x40Texture => CreateTexture("-iPad-Notification-40");
    public Texture? IPhone120x120Texture => CreateTexture("-iPhone-120");
    public Texture? IPhone180x180Texture => CreateTexture("-iPhone-180");
    public Texture? IPhoneSpotlight80x80Texture => CreateTexture("-iPhone-Spotlight-80");
    public Texture? IPhoneSpotlight120x120Texture => CreateTexture("-iPhone-Spotlight-120");
    public Texture? IPhoneSettings58x58Texture => CreateTexture("-iPhone-Settings-58");
    public Texture? IPhoneSettings87x87Texture => CreateTexture("-iPhone-Settings-87");
    public Texture? IPhoneNotifications40x40Texture => CreateTexture("-iPhone-Notifications-40");
    public Texture? IPhoneNotifications60x60Texture => CreateTexture("-iPhone-Notifications-60");

    public AppIcon? AppStoreIcon => CreateIcon("-Store-1024");
    public AppIcon? IPad76x76Icon => CreateIcon("-iPad-76");
    public AppIcon? IPad152x152Icon => CreateIcon("-iPad-152");
    public AppIcon? IPadPro167x167Icon => CreateIcon("-iPad-167");
    public AppIcon? IPadSpotlight40x40Icon => CreateIcon("-iPad-Spotlight-40");
    public AppIcon? IPadSpotlight80x80Icon => CreateIcon("-iPad-Spotlight-80");
    public AppIcon? IPadSettings29x29Icon => CreateIcon("-iPad-Settings-29");
    public AppIcon? IPadSettings58x58Icon => CreateIcon("-iPad-Settings-58");
    public AppIcon? IPadNotifications20x20Icon => CreateIcon("-iPad-Notification-20");
    public AppIcon? IPadNotifications40x40Icon => CreateIcon("-iPad-Notification-40");
    public AppIcon? IPhone120x120Icon => CreateIcon("-iPhone-120");
    public AppIcon? IPhone180x180Icon => CreateIcon("-iPhone-180");
    public AppIcon? IPhoneSpotlight80x80Icon => CreateIcon("-iPhone-Spotlight-80");
    public AppIcon? IPhoneSpotlight120x120Icon => CreateIcon("-iPhone-Spotlight-120");
    public AppIcon? IPhoneSettings58x58Icon => CreateIcon("-iPhone-Settings-58");
    public AppIcon? IPhoneSettings87x87Icon => CreateIcon("-iPhone-Settings-87");
    public AppIcon? IPhoneNotifications40x40Icon => CreateIcon("-iPhone-Notifications-40");
    public AppIcon? IPhoneNotifications60x60Icon => CreateIcon("-iPhone-Notifications-60");

    /// <param name="suffix">Suffix that identifies the icon size.</param>
    Texture? CreateTexture(string suffix) => CreateTexture(FindSize(suffix));

    AppIcon? CreateIcon(string suffix)
    {
        var size = FindSize(suffix);
        var texture = CreateTexture(size);
        return texture is null ? null : new(texture, size.Points, size.Points, size.Idiom, size.Scale);
    }

    static IconSize FindSize(string suffix) => iconSizes.Single(size => size.Suffix == suffix);

    Texture? CreateTexture(IconSize size)
    {
        if (appStore is null) return null;
        var scaled = TextureScaler.ScaleTexture(appStore, size.Pixels, size.Pixels, Settings.FilterMode);
        scaled.Name = appStore.Name + size.Suffix;
        return scaled;
    }
}
