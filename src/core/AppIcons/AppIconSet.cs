using static Quillmark.AppIcons.AppIcon;

namespace Quillmark.AppIcons;

/// <summary>App icon in all required sizes, which are scaled from one large image on request.</summary>
public sealed class AppIconSet
{
    /// <summary>Settings for exporting the icons to files.</summary>
    public sealed class IconExportSettings
    {
        public RgbaColour BackgroundColor = RgbaColour.White;

        /// <summary>Area of the icon that the image covers, in per cent.</summary>
        public int FillPercentage = 100;

        public FilterMode FilterMode = FilterMode.Trilinear;
        public ScaleMode ScaleMode = ScaleMode.ScaleToFit;
    }

    readonly record struct IconSize(int Pixels, string Suffix, float Points, Idiom Idiom, Scale Scale);

    static readonly IconSize[] rows =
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

    /// <summary>Source image from which all sizes are scaled, 1024 by 1024 pixels.</summary>
    public Texture? appStore;

    public Texture?[] Textures => [.. rows.Select(Texture)];

    /// <summary>Sizes of all icons in points, in the order of <see cref="Textures"/>.</summary>
    public Vector2[] Sizes => [.. rows.Select(row => new Vector2(row.Points))];

    public Texture? AppStoreTexture => Texture(rows[0]);
    public Texture? IPad76x76Texture => Texture(rows[1]);
    public Texture? IPad152x152Texture => Texture(rows[2]);
    public Texture? IPadPro167x167Texture => Texture(rows[3]);
    public Texture? IPadSpotlight40x40Texture => Texture(rows[4]);
    public Texture? IPadSpotlight80x80Texture => Texture(rows[5]);
    public Texture? IPadSettings29x29Texture => Texture(rows[6]);
    public Texture? IPadSettings58x58Texture => Texture(rows[7]);
    public Texture? IPadNotifications20x20Texture => Texture(rows[8]);
    public Texture? IPadNotifications40x40Texture => Texture(rows[9]);
    public Texture? IPhone120x120Texture => Texture(rows[10]);
    public Texture? IPhone180x180Texture => Texture(rows[11]);
    public Texture? IPhoneSpotlight80x80Texture => Texture(rows[12]);
    public Texture? IPhoneSpotlight120x120Texture => Texture(rows[13]);
    public Texture? IPhoneSettings58x58Texture => Texture(rows[14]);
    public Texture? IPhoneSettings87x87Texture => Texture(rows[15]);
    public Texture? IPhoneNotifications40x40Texture => Texture(rows[16]);
    public Texture? IPhoneNotifications60x60Texture => Texture(rows[17]);

    public AppIcon? AppStoreIcon => Icon(rows[0]);
    public AppIcon? IPad76x76Icon => Icon(rows[1]);
    public AppIcon? IPad152x152Icon => Icon(rows[2]);
    public AppIcon? IPadPro167x167Icon => Icon(rows[3]);
    public AppIcon? IPadSpotlight40x40Icon => Icon(rows[4]);
    public AppIcon? IPadSpotlight80x80Icon => Icon(rows[5]);
    public AppIcon? IPadSettings29x29Icon => Icon(rows[6]);
    public AppIcon? IPadSettings58x58Icon => Icon(rows[7]);
    public AppIcon? IPadNotifications20x20Icon => Icon(rows[8]);
    public AppIcon? IPadNotifications40x40Icon => Icon(rows[9]);
    public AppIcon? IPhone120x120Icon => Icon(rows[10]);
    public AppIcon? IPhone180x180Icon => Icon(rows[11]);
    public AppIcon? IPhoneSpotlight80x80Icon => Icon(rows[12]);
    public AppIcon? IPhoneSpotlight120x120Icon => Icon(rows[13]);
    public AppIcon? IPhoneSettings58x58Icon => Icon(rows[14]);
    public AppIcon? IPhoneSettings87x87Icon => Icon(rows[15]);
    public AppIcon? IPhoneNotifications40x40Icon => Icon(rows[16]);
    public AppIcon? IPhoneNotifications60x60Icon => Icon(rows[17]);

    Texture? Texture(IconSize row)
    {
        if (appStore is null) return null;
        var scaled = TextureScaler.ScaleTexture(appStore, row.Pixels, row.Pixels, Settings.FilterMode);
        scaled.Name = appStore.Name + row.Suffix;
        return scaled;
    }

    AppIcon? Icon(IconSize row) => Texture(row) is { } texture ? new(texture, row.Points, row.Points, row.Idiom, row.Scale) : null;
}
