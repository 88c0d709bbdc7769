using static Toybox.Toys.Practices.SvgPictures;

namespace Toybox.Toys.Practices;

/// <summary>Textures of ailments and treatments.</summary>
public static class TreatmentArt
{
    public static readonly Colour[] JuiceColours = [new(0xE8489A), new(0xF59A1E), new(0x9B62D8)];
    public static readonly Colour[] DropColours = [new(0x58C4F4), new(0x5CD8C8), new(0x8FA8FF)];
    public static readonly Colour[] CreamColours = [new(0xFFFFFF), new(0xFFE0EC), new(0xE0F8E4)];
    public static readonly Colour[] PlasterColours = [new(0xF4B878), new(0x74C9F0), new(0xFF9DB8)];

    /// <summary>Texture of the spotlight behind the patient.</summary>
    public static readonly Texture Spotlight = Render(768,
        string.Concat(new[] { 50, 47, 44, 41 }.Select(static radius => Circle(50, 50, radius, "#FFFBEA", attributes: "opacity='.2'"))));

    public static readonly Texture Spot = Render(128, Circle(50, 50, radius: 44, "#FF6A60", attributes: "opacity='.45'")
        + Circle(50, 50, radius: 29, "#F02F3C", $"stroke='{Milk}' stroke-width='3'")
        + Circle(41, 40, radius: 8, "#FFC0B8"));

    public static readonly Texture Scrape = Render(160, Circle(50, 50, radius: 40, "#FFB0A4", attributes: "opacity='.85'")
        + Line("M26 52 L52 26 M30 70 L70 30 M50 74 L74 50", "#D82838", width: 8));

    public static readonly Texture SoreEye = Render(128, Circle(50, 50, radius: 44, "#FF5A60", attributes: "opacity='.5'"));

    public static readonly Texture CreamTube = Render(256, Rotated(20,
        FilledPath("M26 6 H74 L64 74 H36Z", "#149AA0", attributes: "stroke='#149AA0' stroke-width='5'")
        + Rectangle(25, 3, width: 50, height: 9, cornerRadius: 2, "#0E767C")
        + Rectangle(37, 75, width: 26, height: 20, cornerRadius: 4, "#FFD22E")
        + Circle(50, 40, radius: 14, Milk)
        + Circle(50, 40, radius: 6, "#F02F3C")));

    public static Texture CreateBottle(Colour juice, int tilt)
    {
        string neck = Rectangle(41, 14, width: 18, height: 22, cornerRadius: 3, ToHex(juice));
        string cap = Rectangle(38, 8, width: 24, height: 12, cornerRadius: 4, "#B4C4D6");
        string body = Rectangle(25, 30, width: 50, height: 62, cornerRadius: 13, ToHex(juice));
        string label = Rectangle(33, 46, width: 34, height: 34, cornerRadius: 6, Milk) + Heart(50, 63, size: 24, ToHex(juice));
        string highlight = Line("M31 42 Q32 36 38 35", "#FFFFFF", width: 3);
        return Render(256, Rotated(tilt, neck + cap + body + label + highlight));
    }

    public static Texture CreateDropper(Colour water, int tilt)
    {
        string tip = FilledPath("M47 6 H53 L60 40 H40Z", "#B4C4D6");
        string body = Rectangle(30, 36, width: 40, height: 56, cornerRadius: 12, ToHex(water));
        string eye = FilledPath("M35 64 Q50 46 65 64 Q50 82 35 64Z", "#FFFFFF") + Circle(50, 64, radius: 6, Ink);
        return Render(256, Rotated(tilt, tip + body + eye));
    }

    public static Texture CreateSplash(Colour colour)
    {
        string drop = FilledPath("M50 6 Q78 42 78 60 Q78 88 50 88 Q22 88 22 60 Q22 42 50 6Z", ToHex(colour));
        string highlight = Line("M35 60 Q36 72 46 76", "#FFFFFF", width: 7);
        return Render(128, drop + highlight);
    }

    public static Texture CreateCream(Colour colour)
    {
        const string BlobPath = "M18 70 Q8 52 28 48 Q24 30 46 28 Q54 24 52 12 Q74 24 68 42 Q92 46 84 68 Q52 92 18 70Z";
        string blob = FilledPath(BlobPath, ToHex(colour), attributes: "stroke='#B8D0E0' stroke-width='3'");
        string fold = Line("M30 52 Q50 62 68 46", "#B8D0E0", width: 3);
        return Render(192, blob + fold);
    }

    /// <summary>Creates the texture of a plaster.</summary>
    /// <param name="print">SVG elements of the picture on the plaster's central pad.</param>
    public static Texture CreatePlaster(Colour colour, string print)
    {
        string outline = $"stroke='{ToHex(colour.Mix(Palette.Night, .25f))}' stroke-width='2'";
        string strip = Rectangle(3, 31, width: 94, height: 38, cornerRadius: 19, ToHex(colour), outline);
        string pad = Rectangle(34, 35, width: 32, height: 30, cornerRadius: 5, Milk);
        string airHoles = Line("M16 44 v1 M16 56 v1 M25 50 v1 M84 44 v1 M84 56 v1 M75 50 v1", Milk, width: 4);
        return Render(256, strip + pad + print + airHoles);
    }

    public static string ToHex(Colour colour) => $"#{colour.Red:X2}{colour.Green:X2}{colour.Blue:X2}";
}
