namespace Quillmark.AppIcons;

/// <summary>Image of an app icon for one kind of device, size and pixel scale.</summary>
public class AppIcon(Texture texture, float width, float height, AppIcon.Idiom i, AppIcon.Scale s = AppIcon.Scale.Double,
    string? platform = null)
{
    /// <summary>Kind of device for which an icon is made.</summary>
    public enum Idiom { IPhone, IPad, Universal, Marketing }

    /// <summary>Pixel scale of an app icon, in pixels per point.</summary>
    public enum Scale { Original = 1, Double, Triple }

    /// <summary>Size of the app icon in points.</summary>
    public Vector2 size = new(width, height);

    public string fileName = texture.Name + ".png";
    public string? platform = platform;
    public Idiom idiom = i;
    public Scale scale = s;

    public string GetIdiom() => idiom == Idiom.Marketing ? "ios-marketing" : idiom.ToString().ToLowerInvariant();

    public string GetScale() => $"{(int)scale}x";
}
