using static System.FormattableString;

namespace Toybox.Toys.Faces;

/// <summary>Creates SVG elements. The view box is 100 by 100 units.</summary>
static class Svg
{
    /// <summary>Returns a filled shape.</summary>
    /// <param name="strokeWidth">Width of an outline in the fill colour, which rounds the corners. 0 for sharp corners.</param>
    public static string FilledPath(string path, string fill, float strokeWidth = 0) =>
        Invariant($"<path d='{path}' fill='{fill}' stroke='{fill}' stroke-width='{strokeWidth}' stroke-linejoin='round'/>");

    public static string Line(string path, string colour, float width) =>
        Invariant($"<path d='{path}' fill='none' stroke='{colour}' stroke-width='{width}' stroke-linecap='round'/>");

    public static string Circle(float x, float y, float radius, string fill) =>
        Invariant($"<circle cx='{x}' cy='{y}' r='{radius}' fill='{fill}'/>");

    public static string Ellipse(float x, float y, float radiusX, float radiusY, string fill) =>
        Invariant($"<ellipse cx='{x}' cy='{y}' rx='{radiusX}' ry='{radiusY}' fill='{fill}'/>");

    public static string Rectangle(float x, float y, float width, float height, float cornerRadius, string fill) =>
        Invariant($"<rect x='{x}' y='{y}' width='{width}' height='{height}' rx='{cornerRadius}' fill='{fill}'/>");

    public static string Faded(float opacity, string drawing) => Invariant($"<g opacity='{opacity}'>") + drawing + "</g>";

    /// <summary>Completes a symmetrical drawing by mirroring its left half.</summary>
    public static string WithMirrorImage(string leftHalf) => leftHalf + "<g transform='translate(100 0) scale(-1 1)'>" + leftHalf + "</g>";

    /// <summary>Repeats a drawing in a circle around a point on the vertical centre line of the view box.</summary>
    public static string RepeatInCircle(int count, float centreY, string drawing) => string.Concat(Enumerable.Range(0, count)
        .Select(i => Invariant($"<g transform='rotate({i * 360f / count} 50 {centreY})'>") + drawing + "</g>"));
}
