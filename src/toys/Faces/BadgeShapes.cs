namespace Toybox.Toys.Faces;

/// <summary>Helper methods and colours for the SVG drawings of badges. The view box is 100 by 100 units.</summary>
static class BadgeShapes
{
    public const string Red = "#E13C31";
    public const string Honey = "#FFD01F";
    public const string Milk = "#FFFAEE";
    public const string Sky = "#74C9F0";
    public const string Ocean = "#1F64C4";
    public const string Leaf = "#429F5F";
    public const string Night = "#25305C";
    public const string Grey = "#A9B2BC";

    /// <summary>Repeats a drawing in a circle around the middle of the view box.</summary>
    public static string RepeatInCircle(int count, int centreY, string drawing) => string.Concat(Enumerable.Range(0, count)
        .Select(i => $"<g transform='rotate({i * (360 / count)} 50 {centreY})'>" + drawing + "</g>"));

    /// <summary>Returns the SVG element of a filled shape.</summary>
    /// <param name="strokeWidth">Width of an outline in the fill colour, which rounds the corners. 0 for sharp corners.</param>
    public static string FilledPath(string path, string fill, int strokeWidth = 0) =>
        $"<path d='{path}' fill='{fill}' stroke='{fill}' stroke-width='{strokeWidth}' stroke-linejoin='round'/>";

    public static string Line(string path, string colour, int width) =>
        $"<path d='{path}' fill='none' stroke='{colour}' stroke-width='{width}' stroke-linecap='round'/>";

    public static string Circle(int x, int y, int radius, string fill) => $"<circle cx='{x}' cy='{y}' r='{radius}' fill='{fill}'/>";

    public static string Ellipse(int x, int y, int radiusX, int radiusY, string fill) =>
        $"<ellipse cx='{x}' cy='{y}' rx='{radiusX}' ry='{radiusY}' fill='{fill}'/>";

    public static string Rectangle(int x, int y, int width, int height, string fill) =>
        $"<rect x='{x}' y='{y}' width='{width}' height='{height}' rx='{Math.Min(height, 18) / 2}' fill='{fill}'/>";
}
