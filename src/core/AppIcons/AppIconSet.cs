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

    // Suffixes identify the icon sizes, and are added to the names of their textures.
    const string AppStoreSuffix = "-Store-1024";
    const string IPad76x76Suffix = "-iPad-76";
    const string IPad152x152Suffix = "-iPad-152";
    const string IPadPro167x167Suffix = "-iPad-167";
    const string IPadSpotlight40x40Suffix = "-iPad-Spotlight-40";
    const string IPadSpotlight80x80Suffix = "-iPad-Spotlight-80";
    const string IPadSettings29x29Suffix = "-iPad-Settings-29";
    const string IPadSettings58x58Suffix = "-iPad-Settings-58";
    const string IPadNotifications20x20Suffix = "-iPad-Notification-20";
    const string IPadNotifications40x40Suffix = "-iPad-Notification-40";
    const string IPhone120x120Suffix = "-iPhone-120";
    const string IPhone180x180Suffix = "-iPhone-180";
    const string IPhoneSpotlight80x80Suffix = "-iPhone-Spotlight-80";
    const string IPhoneSpotlight120x120Suffix = "-iPhone-Spotlight-120";
    const string IPhoneSettings58x58Suffix = "-iPhone-Settings-58";
    const string IPhoneSettings87x87Suffix = "-iPhone-Settings-87";
    const string IPhoneNotifications40x40Suffix = "-iPhone-Notifications-40";
    const string IPhoneNotifications60x60Suffix = "-iPhone-Notifications-60";

    readonly record struct IconSize(int Pixels, string Suffix, float Points, Idiom Idiom, Scale Scale);

    static readonly IconSize[] iconSizes =
    [
        new(1024, AppStoreSuffix, 1024, Idiom.Marketing, Scale.Original),
        new(76, IPad76x76Suffix, 76, Idiom.IPad, Scale.Original),
        new(152, IPad152x152Suffix, 76, Idiom.IPad, Scale.Double),
        new(167, IPadPro167x167Suffix, 83.5f, Idiom.IPad, Scale.Double),
        new(40, IPadSpotlight40x40Suffix, 40, Idiom.IPad, Scale.Original),
        new(80, IPadSpotlight80x80Suffix, 40, Idiom.IPad, Scale.Double),
        new(29, IPadSettings29x29Suffix, 29, Idiom.IPad, Scale.Original),
        new(58, IPadSettings58x58Suffix, 29, Idiom.IPad, Scale.Double),
        new(20, IPadNotifications20x20Suffix, 20, Idiom.IPad, Scale.Original),
        new(40, IPadNotifications40x40Suffix, 20, Idiom.IPad, Scale.Double),
        new(120, IPhone120x120Suffix, 60, Idiom.IPhone, Scale.Double),
        new(180, IPhone180x180Suffix, 60, Idiom.IPhone, Scale.Triple),
        new(80, IPhoneSpotlight80x80Suffix, 40, Idiom.IPhone, Scale.Double),
        new(120, IPhoneSpotlight120x120Suffix, 40, Idiom.IPhone, Scale.Triple),
        new(58, IPhoneSettings58x58Suffix, 29, Idiom.IPhone, Scale.Double),
        new(87, IPhoneSettings87x87Suffix, 29, Idiom.IPhone, Scale.Triple),
        new(40, IPhoneNotifications40x40Suffix, 20, Idiom.IPhone, Scale.Double),
        new(60, IPhoneNotifications60x60Suffix, 20, Idiom.IPhone, Scale.Triple),
    ];

    public string name = "";
    public IconExportSettings Settings = new();

    /// <summary>Source image from which all sizes of the app icon are scaled, 1024 by 1024 pixels.</summary>
    public Texture? appStore;

    public Texture?[] Textures => [.. iconSizes.Select(CreateTexture)];

    /// <summary>Sizes of all app icons in points, in the order of <see cref="Textures"/>.</summary>
    public Vector2[] Sizes => [.. iconSizes.Select(static size => new Vector2(size.Points))];

    public Texture? AppStoreTexture => CreateTexture(AppStoreSuffix);
    public Texture? IPad76x76Texture => CreateTexture(IPad76x76Suffix);
    public Texture? IPad152x152Texture => CreateTexture(IPad152x152Suffix);
    public Texture? IPadPro167x167Texture => CreateTexture(IPadPro167x167Suffix);
    public Texture? IPadSpotlight40x40Texture => CreateTexture(IPadSpotlight40x40Suffix);
    public Texture? IPadSpotlight80x80Texture => CreateTexture(IPadSpotlight80x80Suffix);
    public Texture? IPadSettings29x29Texture => CreateTexture(IPadSettings29x29Suffix);
    public Texture? IPadSettings58x58Texture => CreateTexture(IPadSettings58x58Suffix);
    public Texture? IPadNotifications20x20Texture => CreateTexture(IPadNotifications20x20Suffix);
    public Texture? IPadNotifications40x40Texture => CreateTexture(IPadNotifications40x40Suffix);
    public Texture? IPhone120x120Texture => CreateTexture(IPhone120x120Suffix);
    public Texture? IPhone180x180Texture => CreateTexture(IPhone180x180Suffix);
    public Texture? IPhoneSpotlight80x80Texture => CreateTexture(IPhoneSpotlight80x80Suffix);
    public Texture? IPhoneSpotlight120x120Texture => CreateTexture(IPhoneSpotlight120x120Suffix);
    public Texture? IPhoneSettings58x58Texture => CreateTexture(IPhoneSettings58x58Suffix);
    public Texture? IPhoneSettings87x87Texture => CreateTexture(IPhoneSettings87x87Suffix);
    public Texture? IPhoneNotifications40x40Texture => CreateTexture(IPhoneNotifications40x40Suffix);
    public Texture? IPhoneNotifications60x60Texture => CreateTexture(IPhoneNotifications60x60Suffix);

    public AppIcon? AppStoreIcon => CreateIcon(AppStoreSuffix);
    public AppIcon? IPad76x76Icon => CreateIcon(IPad76x76Suffix);
    public AppIcon? IPad152x152Icon => CreateIcon(IPad152x152Suffix);
    public AppIcon? IPadPro167x167Icon => CreateIcon(IPadPro167x167Suffix);
    public AppIcon? IPadSpotlight40x40Icon => CreateIcon(IPadSpotlight40x40Suffix);
    public AppIcon? IPadSpotlight80x80Icon => CreateIcon(IPadSpotlight80x80Suffix);
    public AppIcon? IPadSettings29x29Icon => CreateIcon(IPadSettings29x29Suffix);
    public AppIcon? IPadSettings58x58Icon => CreateIcon(IPadSettings58x58Suffix);
    public AppIcon? IPadNotifications20x20Icon => CreateIcon(IPadNotifications20x20Suffix);
    public AppIcon? IPadNotifications40x40Icon => CreateIcon(IPadNotifications40x40Suffix);
    public AppIcon? IPhone120x120Icon => CreateIcon(IPhone120x120Suffix);
    public AppIcon? IPhone180x180Icon => CreateIcon(IPhone180x180Suffix);
    public AppIcon? IPhoneSpotlight80x80Icon => CreateIcon(IPhoneSpotlight80x80Suffix);
    public AppIcon? IPhoneSpotlight120x120Icon => CreateIcon(IPhoneSpotlight120x120Suffix);
    public AppIcon? IPhoneSettings58x58Icon => CreateIcon(IPhoneSettings58x58Suffix);
    public AppIcon? IPhoneSettings87x87Icon => CreateIcon(IPhoneSettings87x87Suffix);
    public AppIcon? IPhoneNotifications40x40Icon => CreateIcon(IPhoneNotifications40x40Suffix);
    public AppIcon? IPhoneNotifications60x60Icon => CreateIcon(IPhoneNotifications60x60Suffix);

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
