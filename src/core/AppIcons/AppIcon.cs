namespace Quillmark.AppIcons;

/// <summary>App icon image for one device type, size and scale factor.</summary>
public class AppIcon(Texture texture, float width, float height, AppIcon.Idiom i, AppIcon.Scale s = AppIcon.Scale.Double,
    string? platform = null)
{
    /// <summary>Device type that an app icon is made for.</summary>
    public enum Idiom { IPhone, IPad, Universal, Marketing }

    /// <summary>Scale factor of an app icon (1x, 2x or 3x), in pixels per point.</summary>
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
