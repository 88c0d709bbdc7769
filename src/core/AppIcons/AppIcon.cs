namespace Quillmark.AppIcons;

/// <summary>One entry of an icon catalogue.</summary>
public class AppIcon(Texture texture, float width, float height, AppIcon.Idiom i, AppIcon.Scale s = AppIcon.Scale.Double,
    string? platform = null)
{
    /// <summary>What kind of device shows it.</summary>
    public enum Idiom { IPhone, IPad, Universal, Marketing }

    /// <summary>Pixels for one point.</summary>
    public enum Scale { Original = 1, Double, Triple }

    /// <summary>In points.</summary>
    public Vector2 size = new(width, height);

    public string fileName = texture.Name + ".png";
    public string? platform = platform;
    public Idiom idiom = i;
    public Scale scale = s;

    public string GetIdiom() => idiom == Idiom.Marketing ? "ios-marketing" : idiom.ToString().ToLowerInvariant();

    public string GetScale() => $"{(int)scale}x";
}
