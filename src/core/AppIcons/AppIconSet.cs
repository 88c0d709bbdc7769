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

    /// <summary>Required size of the app icon for a type of device.</summary>
    /// <param name="Purpose">Device, and the place in which it shows the icon.</param>
    readonly record struct IconSize(string Purpose, float Points, Idiom Idiom, Scale Scale)
    {
        public int Pixels => (int)(Points * (int)Scale);

        /// <summary>Suffix that is appended to the name of the texture.</summary>
        public string Suffix => $"-{Purpose}-{Pixels}";
    }

    static readonly IconSize appStore1024x1024 = new("Store", Points: 1024, Idiom.Marketing, Scale.Original);
    static readonly IconSize iPad76x76 = new("iPad", Points: 76, Idiom.IPad, Scale.Original);
    static readonly IconSize iPad152x152 = new("iPad", Points: 76, Idiom.IPad, Scale.Double);
    static readonly IconSize iPadPro167x167 = new("iPad", Points: 83.5f, Idiom.IPad, Scale.Double);
    static readonly IconSize iPadSpotlight40x40 = new("iPad-Spotlight", Points: 40, Idiom.IPad, Scale.Original);
    static readonly IconSize iPadSpotlight80x80 = new("iPad-Spotlight", Points: 40, Idiom.IPad, Scale.Double);
    static readonly IconSize iPadSettings29x29 = new("iPad-Settings", Points: 29, Idiom.IPad, Scale.Original);
    static readonly IconSize iPadSettings58x58 = new("iPad-Settings", Points: 29, Idiom.IPad, Scale.Double);
    static readonly IconSize iPadNotifications20x20 = new("iPad-Notification", Points: 20, Idiom.IPad, Scale.Original);
    static readonly IconSize iPadNotifications40x40 = new("iPad-Notification", Points: 20, Idiom.IPad, Scale.Double);
    static readonly IconSize iPhone120x120 = new("iPhone", Points: 60, Idiom.IPhone, Scale.Double);
    static readonly IconSize iPhone180x180 = new("iPhone", Points: 60, Idiom.IPhone, Scale.Triple);
    static readonly IconSize iPhoneSpotlight80x80 = new("iPhone-Spotlight", Points: 40, Idiom.IPhone, Scale.Double);
    static readonly IconSize iPhoneSpotlight120x120 = new("iPhone-Spotlight", Points: 40, Idiom.IPhone, Scale.Triple);
    static readonly IconSize iPhoneSettings58x58 = new("iPhone-Settings", Points: 29, Idiom.IPhone, Scale.Double);
    static readonly IconSize iPhoneSettings87x87 = new("iPhone-Settings", Points: 29, Idiom.IPhone, Scale.Triple);
    static readonly IconSize iPhoneNotifications40x40 = new("iPhone-Notifications", Points: 20, Idiom.IPhone, Scale.Double);
    static readonly IconSize iPhoneNotifications60x60 = new("iPhone-Notifications", Points: 20, Idiom.IPhone, Scale.Triple);

    static readonly IconSize[] allSizes =
    [
        appStore1024x1024, iPad76x76, iPad152x152, iPadPro167x167, iPadSpotlight40x40, iPadSpotlight80x80, iPadSettings29x29,
        iPadSettings58x58, iPadNotifications20x20, iPadNotifications40x40, iPhone120x120, iPhone180x180, iPhoneSpotlight80x80,
        iPhoneSpotlight120x120, iPhoneSettings58x58, iPhoneSettings87x87, iPhoneNotifications40x40, iPhoneNotifications60x60,
    ];

    public string name = "";
    public IconExportSettings Settings = new();

    /// <summary>Source image from which all sizes of the app icon are scaled, 1024 by 1024 pixels.</summary>
    public Texture? appStore;

    public Texture?[] Textures => [.. allSizes.Select(CreateTexture)];

    /// <summary>Sizes of all app icons in points, in the order of <see cref="Textures"/>.</summary>
    public Vector2[] Sizes => [.. allSizes.Select(static size => new Vector2(size.Points))];

    public Texture? AppStoreTexture => CreateTexture(appStore1024x1024);
    public Texture? IPad76x76Texture => CreateTexture(iPad76x76);
    public Texture? IPad152x152Texture => CreateTexture(iPad152x152);
    public Texture? IPadPro167x167Texture => CreateTexture(iPadPro167x167);
    public Texture? IPadSpotlight40x40Texture => CreateTexture(iPadSpotlight40x40);
    public Texture? IPadSpotlight80x80Texture => CreateTexture(iPadSpotlight80x80);
    public Texture? IPadSettings29x29Texture => CreateTexture(iPadSettings29x29);
    public Texture? IPadSettings58x58Texture => CreateTexture(iPadSettings58x58);
    public Texture? IPadNotifications20x20Texture => CreateTexture(iPadNotifications20x20);
    public Texture? IPadNotifications40x40Texture => CreateTexture(iPadNotifications40x40);
    public Texture? IPhone120x120Texture => CreateTexture(iPhone120x120);
    public Texture? IPhone180x180Texture => CreateTexture(iPhone180x180);
    public Texture? IPhoneSpotlight80x80Texture => CreateTexture(iPhoneSpotlight80x80);
    public Texture? IPhoneSpotlight120x120Texture => CreateTexture(iPhoneSpotlight120x120);
    public Texture? IPhoneSettings58x58Texture => CreateTexture(iPhoneSettings58x58);
    public Texture? IPhoneSettings87x87Texture => CreateTexture(iPhoneSettings87x87);
    public Texture? IPhoneNotifications40x40Texture => CreateTexture(iPhoneNotifications40x40);
    public Texture? IPhoneNotifications60x60Texture => CreateTexture(iPhoneNotifications60x60);

    public AppIcon? AppStoreIcon => CreateIcon(appStore1024x1024);
    public AppIcon? IPad76x76Icon => CreateIcon(iPad76x76);
    public AppIcon? IPad152x152Icon => CreateIcon(iPad152x152);
    public AppIcon? IPadPro167x167Icon => CreateIcon(iPadPro167x167);
    public AppIcon? IPadSpotlight40x40Icon => CreateIcon(iPadSpotlight40x40);
    public AppIcon? IPadSpotlight80x80Icon => CreateIcon(iPadSpotlight80x80);
    public AppIcon? IPadSettings29x29Icon => CreateIcon(iPadSettings29x29);
    public AppIcon? IPadSettings58x58Icon => CreateIcon(iPadSettings58x58);
    public AppIcon? IPadNotifications20x20Icon => CreateIcon(iPadNotifications20x20);
    public AppIcon? IPadNotifications40x40Icon => CreateIcon(iPadNotifications40x40);
    public AppIcon? IPhone120x120Icon => CreateIcon(iPhone120x120);
    public AppIcon? IPhone180x180Icon => CreateIcon(iPhone180x180);
    public AppIcon? IPhoneSpotlight80x80Icon => CreateIcon(iPhoneSpotlight80x80);
    public AppIcon? IPhoneSpotlight120x120Icon => CreateIcon(iPhoneSpotlight120x120);
    public AppIcon? IPhoneSettings58x58Icon => CreateIcon(iPhoneSettings58x58);
    public AppIcon? IPhoneSettings87x87Icon => CreateIcon(iPhoneSettings87x87);
    public AppIcon? IPhoneNotifications40x40Icon => CreateIcon(iPhoneNotifications40x40);
    public AppIcon? IPhoneNotifications60x60Icon => CreateIcon(iPhoneNotifications60x60);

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
