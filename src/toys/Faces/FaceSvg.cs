using static Toybox.Toys.Faces.FaceShapes;

namespace Toybox.Toys.Faces;

/// <summary>SVG drawings of facial features for printed faces, such as eyes, eyebrows and mouths. The view box is 100 by 100.</summary>
static class FaceSvg
{
    public const float Left = 27;
    public const float Right = 73;
    public const float EyeY = 47;
    public const string Green = "#7fb24a";
    const string Blush = "#d2342a";

    /// <summary>Draws an eyebrow.</summary>
    /// <param name="down">Downward offset from the normal height. Negative values raise the eyebrow.</param>
    /// <param name="slant">Positive to lower the inner end, as in a frown. Negative to raise it, as in worry.</param>
    public static string Brow(float x, float down, float slant)
    {
        float inner = x < CentreX ? 7.5f : -7.5f;
        float y = 30 + down;
        return InkLine(FormatInvariant($"M{x - inner} {y - slant / 2} Q{x} {y - 5} {x + inner} {y + slant / 2}"), width: 4.1f);
    }

    public static string Brows(float down, float slant) => Brow(Left, down, slant) + Brow(Right, down, slant);

    public static string Cheeks(float strength, float size = 1, string colour = Blush) => FormatInvariant($"<g opacity='{strength}'>")
        + Ellipse(13, 63, 9 * size, 6.5f * size, colour) + Ellipse(87, 63, 9 * size, 6.5f * size, colour) + "</g>";

    public static string SweatDrop(float x, float y, float size) =>
        Translated(x, y, FormatInvariant($"<g transform='scale({size})'>") + Wet("M0 -9 Q7 1 5 5 Q0 11 -5 5 Q-7 1 0 -9Z") + "</g>");

    public static string TearStream(float x) =>
        Wet(FormatInvariant($"M{x - 3.5f} 57 L{x + 3.5f} 57 L{x + 4.5f} 78 Q{x} 85 {x - 4.5f} 78Z"));

    public static string Sunglasses() =>
        FilledPath("M8 37 H92 L91 44 Q89 60 75 60 Q60 60 55 46 Q50 42 45 46 Q40 60 25 60 Q11 60 9 44Z", Ink, outline: 3)
        + "<g opacity='.35'>" + FilledPath("M19 42 L27 42 L19 54 L15 48Z M65 42 L73 42 L65 54 L61 48Z", White) + "</g>";

    public static string Thermometer() =>
        "<g transform='rotate(28 58 71)'>" + Rectangle(56, 68, width: 32, height: 7, cornerRadius: 3.5f, White, outline: 2)
        + Rectangle(60, 70.4f, width: 15, height: 2.4f, cornerRadius: 1.2f, "#e33") + "</g>";
}
