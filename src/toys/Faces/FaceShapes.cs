using System.Globalization;

namespace Toybox.Toys.Faces;

/// <summary>
/// Creates SVG elements for printed faces, with dark ink outlines. The view box is 100 by 100 units. For other drawings, use
/// <see cref="Svg"/>.
/// </summary>
static class FaceShapes
{
    public const int CentreX = 50;
    public const string Ink = "#24140f";
    public const string White = "#fff";
    public const string TearColour = "#8fd8ff";
    const string TearOutlineColour = "#4aa3d8";

    /// <summary>Returns a dark line with a faint white halo, to stand out on any skin colour.</summary>
    public static string InkLine(string path, float width = 4.4f)
    {
        float haloWidth = width + 3.2f;
        string halo = FormatInvariant(
            $"<path d='{path}' fill='none' stroke='{White}' stroke-opacity='.2' stroke-width='{haloWidth}' stroke-linecap='round'/>");
        return halo + FilledPath(path, "none", width);
    }

    /// <summary>Returns a water-coloured shape, such as a tear.</summary>
    public static string Wet(string path) => $"<path d='{path}' fill='{TearColour}' stroke='{TearOutlineColour}' stroke-width='1.5'/>";

    public static string Glint(float x, float y, float radius) => Ellipse(x, y, radius, radius, White);

    /// <summary>Returns a filled shape.</summary>
    /// <param name="outline">Width of the ink outline, or 0 for none.</param>
    public static string FilledPath(string path, string fill, float outline = 0) =>
        FormatInvariant($"<path d='{path}' fill='{fill}'{Outline(outline)}/>");

    public static string Ellipse(float x, float y, float radiusX, float radiusY, string fill, float outline = 0) =>
        FormatInvariant($"<ellipse cx='{x}' cy='{y}' rx='{radiusX}' ry='{radiusY}' fill='{fill}'{Outline(outline)}/>");

    public static string Rectangle(float x, float y, float width, float height, float cornerRadius, string fill, float outline = 0) =>
        FormatInvariant($"<rect x='{x}' y='{y}' width='{width}' height='{height}' rx='{cornerRadius}' fill='{fill}'{Outline(outline)}/>");

    static string Outline(float width) =>
        width == 0 ? "" : FormatInvariant($" stroke='{Ink}' stroke-width='{width}' stroke-linecap='round' stroke-linejoin='round'");

    public static string Translated(float x, float y, string drawing) =>
        FormatInvariant($"<g transform='translate({x} {y})'>") + drawing + "</g>";

    public static string Flip(string drawing) => "<g transform='scale(-1 1)'>" + drawing + "</g>";

    // Formats numbers with a decimal point in all cultures, as SVG requires.
    public static string FormatInvariant(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
