using static Quillmark.AppIcons.AppIcon;

namespace Quillmark.AppIcons;

/// <summary>App icon size required for a device type and a use, such as notifications.</summary>
/// <param name="Purpose">Device and use of the icon, such as "iPad-Settings".</param>
readonly record struct IconSize(string Purpose, float Points, Idiom Idiom, Scale Scale)
{
    public static readonly IconSize AppStore1024x1024 = new("Store", Points: 1024, Idiom.Marketing, Scale.Original);
    public static readonly IconSize IPad76x76 = new("iPad", Points: 76, Idiom.IPad, Scale.Original);
    public static readonly IconSize IPad152x152 = new("iPad", Points: 76, Idiom.IPad, Scale.Double);
    public static readonly IconSize IPadPro167x167 = new("iPad", Points: 83.5f, Idiom.IPad, Scale.Double);
    public static readonly IconSize IPadSpotlight40x40 = new("iPad-Spotlight", Points: 40, Idiom.IPad, Scale.Original);
    public static readonly IconSize IPadSpotlight80x80 = new("iPad-Spotlight", Points: 40, Idiom.IPad, Scale.Double);
    public static readonly IconSize IPadSettings29x29 = new("iPad-Settings", Points: 29, Idiom.IPad, Scale.Original);
    public static readonly IconSize IPadSettings58x58 = new("iPad-Settings", Points: 29, Idiom.IPad, Scale.Double);
    public static readonly IconSize IPadNotifications20x20 = new("iPad-Notification", Points: 20, Idiom.IPad, Scale.Original);
    public static readonly IconSize IPadNotifications40x40 = new("iPad-Notification", Points: 20, Idiom.IPad, Scale.Double);
    public static readonly IconSize IPhone120x120 = new("iPhone", Points: 60, Idiom.IPhone, Scale.Double);
    public static readonly IconSize IPhone180x180 = new("iPhone", Points: 60, Idiom.IPhone, Scale.Triple);
    public static readonly IconSize IPhoneSpotlight80x80 = new("iPhone-Spotlight", Points: 40, Idiom.IPhone, Scale.Double);
    public static readonly IconSize IPhoneSpotlight120x120 = new("iPhone-Spotlight", Points: 40, Idiom.IPhone, Scale.Triple);
    public static readonly IconSize IPhoneSettings58x58 = new("iPhone-Settings", Points: 29, Idiom.IPhone, Scale.Double);
    public static readonly IconSize IPhoneSettings87x87 = new("iPhone-Settings", Points: 29, Idiom.IPhone, Scale.Triple);
    public static readonly IconSize IPhoneNotifications40x40 = new("iPhone-Notifications", Points: 20, Idiom.IPhone, Scale.Double);
    public static readonly IconSize IPhoneNotifications60x60 = new("iPhone-Notifications", Points: 20, Idiom.IPhone, Scale.Triple);

    public static readonly IconSize[] All =
    [
        AppStore1024x1024, IPad76x76, IPad152x152, IPadPro167x167, IPadSpotlight40x40, IPadSpotlight80x80, IPadSettings29x29,
        IPadSettings58x58, IPadNotifications20x20, IPadNotifications40x40, IPhone120x120, IPhone180x180, IPhoneSpotlight80x80,
        IPhoneSpotlight120x120, IPhoneSettings58x58, IPhoneSettings87x87, IPhoneNotifications40x40, IPhoneNotifications60x60,
    ];

    public int Pixels => (int)(Points * (int)Scale);

    /// <summary>Suffix for the name of the icon's texture, such as "-iPad-152".</summary>
    public string Suffix => $"-{Purpose}-{Pixels}";
}
