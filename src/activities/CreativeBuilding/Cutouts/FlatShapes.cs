using SkiaSharp;

namespace Mobbi.CreativeBuilding.Models;

/// <summary>
/// Factory methods for the shapes that make up a <see cref="CutoutModel"/>. Lengths are in drawing units. Paths use SVG syntax, but the y
/// axis points up.
/// </summary>
static class FlatShapes
{
    /// <summary>Horizontal extent of bands and drips on either side of the y axis, in drawing units. Wider than any model.</summary>
    const float BandReach = 70;

    public static FlatShape Disc(float x, float y, float radius) => Oval(x, y, radius, radius);

    /// <summary>Returns an ellipse.</summary>
    /// <param name="angle">Anticlockwise rotation of the ellipse, in degrees.</param>
    public static FlatShape Oval(float x, float y, float radiusX, float radiusY, float angle = 0)
    {
        int corners = 4 * Math.Clamp((int)(2.2f * MathF.Sqrt(MathF.Max(radiusX, radiusY))), 3, 12);
        Vector2 centre = new(x, y);
        Vector2 radii = new(radiusX, radiusY);
        return new FlatShape([[.. Angle.Directions(corners).Select(direction => centre + direction * radii)]]).Rotated(angle, x, y);
    }

    /// <summary>Returns a rectangle, optionally with rounded corners.</summary>
    public static FlatShape Box(float left, float bottom, float right, float top, float cornerRadius = 0)
    {
        using var builder = new SKPathBuilder();
        builder.AddRoundRect(new SKRect(left, bottom, right, top), cornerRadius, cornerRadius);
        using var path = builder.Detach();
        return path.ToFlatShape();
    }

    /// <summary>Returns the area enclosed by a closed SVG path.</summary>
    public static FlatShape FromSvgPath(string path)
    {
        using var parsed = Parse(path);
        return parsed.ToFlatShape();
    }

    /// <summary>Returns a shape that is symmetric about the y axis.</summary>
    /// <param name="rightHalfPath">SVG path of the right half. It must start and end on the y axis.</param>
    public static FlatShape Symmetric(string rightHalfPath)
    {
        var right = FromSvgPath(rightHalfPath).Rings[0];
        var left = right.Reverse().Where(static corner => corner.X != 0).Select(static corner => corner with { X = -corner.X });
        return new([[.. right, .. left]]);
    }

    /// <summary>Returns a stroke along an SVG path, with round caps.</summary>
    public static FlatShape Stroke(float width, string path)
    {
        using var paint =
            new SKPaint { IsStroke = true, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        using SKPath line = Parse(path), outline = paint.GetFillPath(line), simplified = outline.Simplify();
        return simplified.ToFlatShape();
    }

    /// <summary>Returns a star with one point at the top.</summary>
    /// <param name="innerRadiusRatio">Radius of the inner corners, as a fraction of the outer radius.</param>
    public static FlatShape Star(float x, float y, float radius, int points = 5, float innerRadiusRatio = .5f)
    {
        Vector2 centre = new(x, y);
        var directions = Angle.Directions(2 * points, startAngle: 90);
        return new([[.. directions.Select((direction, i) => centre + direction * radius * (i % 2 == 0 ? 1 : innerRadiusRatio))]]);
    }

    /// <summary>Returns an ellipse with round bumps along its edge, such as for wool, a mane, a cloud or a blossom.</summary>
    public static FlatShape Fluff(float x, float y, float radiusX, float radiusY, int bumps)
    {
        const int CornersPerBump = 8;
        float bumpHeight = 1.1f * (radiusX + radiusY) / (bumps + 2);
        return new([[.. Angle.Directions(bumps * CornersPerBump, startAngle: 90).Select(GetCorner)]]);

        Vector2 GetCorner(Vector2 direction, int i)
        {
            float notchDepth = bumpHeight * (1 - MathF.Abs(MathF.Cos(MathF.PI * i / CornersPerBump)));
            return new Vector2(x, y) + direction * (new Vector2(radiusX, radiusY) - new Vector2(notchDepth));
        }
    }

    public static FlatShape Heart(float x, float y, float radius) =>
        Symmetric("M0-10C5-6 10-2 10 4C10 10 2 11 0 5").Scaled(radius / 10).Moved(x, y);

    /// <summary>Returns an arch: the upper half of a ring.</summary>
    public static FlatShape Arch(float x, float y, float innerRadius, float outerRadius) =>
        new([[.. Angle.RingSector(innerRadius, outerRadius, 0, 180, steps: 24).Select(corner => corner + new Vector2(x, y))]]);

    /// <summary>Returns a shape together with its mirror image across the y axis. The shape must not touch the axis.</summary>
    public static FlatShape WithMirrorImage(FlatShape shape) => new([.. shape.Rings, .. shape.Mirrored.Rings]);

    /// <summary>Returns a row of copies of a shape. The copies must not touch each other.</summary>
    public static FlatShape Row(FlatShape shape, int count, float offsetX, float offsetY = 0) =>
        new([.. Enumerable.Range(0, count).SelectMany(i => shape.Moved(i * offsetX, i * offsetY).Rings)]);

    /// <summary>
    /// Returns a circular pattern: copies of a shape at equal angles around a point. The copies must not touch each other.
    /// </summary>
    public static FlatShape Wreath(FlatShape shape, int count, float centreX, float centreY) =>
        new([.. Enumerable.Range(0, count).SelectMany(i => shape.Rotated(i * 360f / count, centreX, centreY).Rings)]);

    /// <summary>Returns several discs of the same size. The discs must not touch each other.</summary>
    public static FlatShape Dots(float radius, params (float X, float Y)[] centres) =>
        new([.. centres.Select(centre => Disc(centre.X, centre.Y, radius).Rings[0])]);

    /// <summary>Returns the area above a wavy line, such as for dripping icing or snow.</summary>
    /// <param name="apart">Distance between two drips, in drawing units.</param>
    /// <param name="y">Y coordinate of the wavy line, in drawing units.</param>
    /// <param name="depth">Amplitude of the wavy line, in drawing units.</param>
    public static FlatShape Drips(float y, float apart = 10, float depth = 2.5f)
    {
        const float Top = 120;
        const float Step = 1.25f;
        const int StepCount = (int)(2 * BandReach / Step);
        var wave = Enumerable.Range(0, StepCount + 1).Select(static i => i * Step - BandReach)
            .Select(x => new Vector2(x, y - depth * MathF.Cos(x / apart * MathF.Tau)));
        return new([[new(BandReach, Top), new(-BandReach, Top), .. wave]]);
    }

    /// <summary>Returns a horizontal band across the whole model, between two y coordinates.</summary>
    public static FlatShape Band(float bottom, float top) => Box(-BandReach, bottom, BandReach, top);

    static SKPath Parse(string path) => SKPath.ParseSvgPathData(path) ?? throw new FormatException($"\"{path}\" is no SVG path.");
}
