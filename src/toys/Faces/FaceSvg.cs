using System.Globalization;

namespace Toybox.Toys.Faces;

/// <summary>SVG elements of the eyes, eyebrows, mouths and other parts of printed faces, in a view box of 100 by 100.</summary>
static class FaceSvg
{
    public const float Left = 27;
    public const float Right = 73;
    public const float EyeY = 47;
    public const string Green = "#7fb24a";
    const int CentreX = 50;
    const int MouthY = 67;
    const int FrownY = 76;
    const string Ink = "#24140f";
    const string MouthColour = "#8c2433";
    const string TongueColour = "#f58a93";
    const string TearColour = "#8fd8ff";
    const string Water = "#4aa3d8";
    const string Blush = "#d2342a";
    const string White = "#fff";

    // All eyes are centred on the origin. Their argument is the offset of the pupil, to the right and down.
    public static string DotEye(Vector2 look) =>
        Halo(look.X, look.Y, radiusX: 9.4f, radiusY: 11) + Ellipse(look.X, look.Y, radiusX: 7.8f, radiusY: 9.4f, Ink)
            + Glint(look.X - 2.6f, look.Y - 3.7f, radius: 2.9f) + Glint(look.X + 2.7f, look.Y + 4, radius: 1.4f);

    public static string SparklingEye(Vector2 _) => Halo(0, 0, radiusX: 11, radiusY: 12.6f) + Ellipse(0, 0, radiusX: 9.4f, radiusY: 11, Ink)
        + Glint(-3, -4, radius: 3.8f) + Glint(3.4f, 4, radius: 2) + Glint(3.6f, -3.4f, radius: 1.2f);

    public static string TearfulEye(Vector2 _) =>
        Halo(0, 0, radiusX: 9.8f, radiusY: 10.8f) + Ellipse(0, 0, radiusX: 8.2f, radiusY: 9.4f, Ink) + Glint(-2.6f, -3.4f, radius: 3)
            + FilledPath("M-7 3.5 Q0 7 7 3.5 Q4 9 0 9 Q-4 9 -7 3.5Z", TearColour);

    public static string WideEye(Vector2 look) => Ellipse(0, 0, radiusX: 10, radiusY: 11.5f, White, outline: 2.6f)
        + Ellipse(look.X * .7f, look.Y * .7f, radiusX: 4.6f, radiusY: 5.4f, Ink)
        + Glint(look.X * .7f - 1.4f, look.Y * .7f - 1.8f, radius: 1.5f);

    public static string HalfClosedEye(Vector2 look) =>
        FilledPath("M-7.6 -1.5 L7.6 -1.5 Q7.6 8.6 0 8.6 Q-7.6 8.6 -7.6 -1.5Z", Ink) + Line("M-9 -1.8 L9 -1.8")
        + Glint(look.X * .5f - 2, 2, radius: 1.8f);

    public static string ArchedEye(Vector2 _) => Line("M-9 3.8 Q0 -10 9 3.8", width: 4.6f);

    public static string ClosedEye(Vector2 _) => Line("M-9 0 Q0 9 9 0", width: 4.6f);

    public static string SqueezedEye(Vector2 _) => Line("M-7 -7 L6.4 0 L-7 7", width: 4.6f);

    public static string HeartEye(Vector2 _) =>
        FilledPath("M0 10 C-16 -1 -10 -12 -4.5 -10 Q-1 -9 0 -5 Q1 -9 4.5 -10 C10 -12 16 -1 0 10Z", "#ee3355") + Glint(-5, -5, radius: 1.8f);

    /// <summary>Draws an eyebrow.</summary>
    /// <param name="down">Offset below the usual height. Negative values raise the eyebrow.</param>
    /// <param name="slant">Positive if the inner end is lower, as in a frown. Negative if it is higher, as in worry.</param>
    public static string Brow(float x, float down, float slant)
    {
        float inner = x < CentreX ? 7.5f : -7.5f;
        float y = 30 + down;
        return Line(FormatInvariant($"M{x - inner} {y - slant / 2} Q{x} {y - 5} {x + inner} {y + slant / 2}"), width: 4.1f);
    }

    public static string Brows(float down, float slant) => Brow(Left, down, slant) + Brow(Right, down, slant);

    // The arguments of a mouth are half its width, and its depth or height.
    public static string SmilingMouth(float halfWidth, float depth) =>
        BentMouth(halfWidth, MouthY, MouthY + depth * 2);

    public static string FrowningMouth(float halfWidth, float depth) =>
        BentMouth(halfWidth, FrownY, FrownY - depth * 2);

    public static string WavyMouth(float halfWidth)
    {
        float waveLength = halfWidth * 2 / 3;
        return Line(FormatInvariant($"M{CentreX - halfWidth} 71 q{halfWidth / 3} -6 {waveLength} 0 t{waveLength} 0 t{waveLength} 0"));
    }

    public static string GrinningMouth(float halfWidth, float depth) => FilledPath(OpenMouth(halfWidth, 65, depth), White, outline: 3);

    public static string OvalMouth(float x, float y, float radiusX, float radiusY) =>
        Ellipse(x, y, radiusX, radiusY, MouthColour, outline: 2.8f);

    public static string LaughingMouth(float halfWidth, float depth)
    {
        float left = CentreX - halfWidth;
        float right = CentreX + halfWidth;
        float teethBottom = 65 + depth * .16f;
        float teethMiddle = 68 + depth * .16f;
        string mouth = OpenMouth(halfWidth, 63.5f, depth);
        string teeth = FormatInvariant($"M{left} 60 H{right} V{teethBottom} Q{CentreX} {teethMiddle} {left} {teethBottom}Z");
        string tongue = Ellipse(CentreX, 65 + depth, halfWidth * .62f, depth * .42f, TongueColour);
        return FilledPath(mouth, MouthColour)
            + ClipTo(FormatInvariant($"<path d='{mouth}'/>"), tongue + FilledPath(teeth, White))
            + FilledPath(mouth, "none", outline: 2.6f);
    }

    public static string ShoutingMouth(float halfWidth, float height, bool teeth = true)
    {
        const int CentreY = 76;
        string tongue = Ellipse(CentreX, 78 + height, halfWidth * .8f, height * .6f, TongueColour);
        string upperTeeth = teeth
            ? Rectangle(CentreX - halfWidth, 74 - height, halfWidth * 2, height * .42f, cornerRadius: 3, White)
            : "";
        return Ellipse(CentreX, CentreY, halfWidth, height, MouthColour)
            + ClipTo(Ellipse(CentreX, CentreY, halfWidth, height, Ink), tongue + upperTeeth)
            + Ellipse(CentreX, CentreY, halfWidth, height, "none", outline: 2.8f);
    }

    public static string GrittedTeeth(float halfWidth, float height)
    {
        const int CentreY = 72;
        string middleGap = FormatInvariant($"M{CentreX + 2 - halfWidth} {CentreY} H{CentreX - 2 + halfWidth} ");
        string gaps = middleGap + VerticalGap(CentreX - halfWidth * .35f) + VerticalGap(CentreX + halfWidth * .35f);
        return Rectangle(CentreX - halfWidth, CentreY - height, halfWidth * 2, height * 2, height * .8f, White, outline: 3)
            + Line(gaps, width: 1.8f);

        string VerticalGap(float x) => FormatInvariant($"M{x} {CentreY + 1 - height} V{CentreY - 1 + height}");
    }

    public static string TongueTip(float x, float y) =>
        FilledPath(FormatInvariant($"M{x - 5} {y - 1} q1 10 7 8 q5 -2 2 -10Z"), TongueColour, outline: 2);

    public static string TongueOut() =>
        FilledPath("M42 74 L58 74 L57.5 82 Q57 90 50 90 Q43 90 42.5 82Z", TongueColour, outline: 2.6f) + Line("M50 77 V83", width: 1.8f);

    public static string LickingTongue() => FilledPath("M55 66 Q66 57 70 64 Q72 71 62 72Z", TongueColour, outline: 2.4f);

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

    public static string Translated(float x, float y, string drawing) =>
        FormatInvariant($"<g transform='translate({x} {y})'>") + drawing + "</g>";

    public static string Flip(string drawing) => "<g transform='scale(-1 1)'>" + drawing + "</g>";

    /// <summary>Returns a dark line with a faint light outline, so that it is visible on all skin colours.</summary>
    public static string Line(string path, float width = 4.4f) =>
        FormatInvariant($"<path d='{path}' fill='none' stroke='{White}' stroke-opacity='.2' stroke-width='{width + 3.2f}'")
            + " stroke-linecap='round'/>" + FilledPath(path, "none", width);

    static string Wet(string path) => $"<path d='{path}' fill='{TearColour}' stroke='{Water}' stroke-width='1.5'/>";

    // Draws a mouth as a single bent line.
    // controlY: height of the control point of the curve.
    static string BentMouth(float halfWidth, float cornerY, float controlY)
    {
        float left = CentreX - halfWidth;
        float right = CentreX + halfWidth;
        return Line(FormatInvariant($"M{left} {cornerY} Q{CentreX} {controlY} {right} {cornerY}"));
    }

    static string OpenMouth(float halfWidth, float top, float depth)
    {
        float left = CentreX - halfWidth;
        float right = CentreX + halfWidth;
        float bottom = top + depth;
        string upperLip = FormatInvariant($"M{left} {top} Q{CentreX} {top + 3.5f} {right} {top}");
        string lowerLip = FormatInvariant($" Q{right} {bottom} {CentreX} {bottom} Q{left} {bottom} {left} {top}Z");
        return upperLip + lowerLip;
    }

    static string Halo(float x, float y, float radiusX, float radiusY) =>
        "<g opacity='.2'>" + Ellipse(x, y, radiusX, radiusY, White) + "</g>";

    static string Glint(float x, float y, float radius) => Ellipse(x, y, radius, radius, White);

    static string FilledPath(string path, string fill, float outline = 0) =>
        FormatInvariant($"<path d='{path}' fill='{fill}'{Outline(outline)}/>");

    static string Ellipse(float x, float y, float radiusX, float radiusY, string fill, float outline = 0) =>
        FormatInvariant($"<ellipse cx='{x}' cy='{y}' rx='{radiusX}' ry='{radiusY}' fill='{fill}'{Outline(outline)}/>");

    static string Rectangle(float x, float y, float width, float height, float cornerRadius, string fill, float outline = 0) =>
        FormatInvariant($"<rect x='{x}' y='{y}' width='{width}' height='{height}' rx='{cornerRadius}' fill='{fill}'{Outline(outline)}/>");

    static string Outline(float width) =>
        width == 0 ? "" : FormatInvariant($" stroke='{Ink}' stroke-width='{width}' stroke-linecap='round' stroke-linejoin='round'");

    /// <summary>Clips a drawing to a shape.</summary>
    static string ClipTo(string shape, string drawing)
    {
        string id = "c" + shape.Aggregate(7u, (sum, letter) => sum * 31 + letter);
        return $"<clipPath id='{id}'>{shape}</clipPath><g clip-path='url(#{id})'>{drawing}</g>";
    }

    // SVG needs a decimal point in all cultures.
    static string FormatInvariant(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
