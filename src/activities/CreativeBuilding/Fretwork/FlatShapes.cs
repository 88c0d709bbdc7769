using SkiaSharp;

namespace Mobbi.CreativeBuilding.Models;

/// <summary>The shapes that a <see cref="CutoutModel"/> is drawn with. Paths are written as in SVG, but y goes up.</summary>
static class FlatShapes
{
    public static FlatShape Disc(float x, float y, float radius) => Oval(x, y, radius, radius);

    /// <param name="width">Half its width, as <paramref name="height"/> is half its height.</param>
    public static FlatShape Oval(float x, float y, float width, float height, float angle = 0)
    {
        int corners = 4 * Math.Clamp((int)(2.2f * MathF.Sqrt(MathF.Max(width, height))), 3, 12);
        return new FlatShape([[.. Angle.Directions(corners).Select(direction => new Vector2(x, y)
            + direction * new Vector2(width, height))]])
            .Rotated(angle, x, y);
    }

    public static FlatShape Box(float left, float low, float right, float height, float round = 0)
    {
        using var pen = new SKPathBuilder();
        pen.AddRoundRect(new SKRect(left, low, right, height), round, round);
        using var path = pen.Detach();
        return FlatShape.Of(path);
    }

    public static FlatShape Shape(string path)
    {
        using var parsed = Parse(path);
        return FlatShape.Of(parsed);
    }

    /// <summary>Its right half is told, from the model's middle and back to there.</summary>
    public static FlatShape Symmetric(string half)
    {
        var right = Shape(half).Rings[0];
        var left = right.Reverse().Where(static corner => corner.X != 0).Select(static corner => corner with { X = -corner.X });
        return new([[.. right, .. left]]);
    }

    /// <summary>A line with round ends.</summary>
    public static FlatShape Stroke(float width, string path)
    {
        using var pen =
            new SKPaint { IsStroke = true, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        using SKPath line = Parse(path), outline = pen.GetFillPath(line), plain = outline.Simplify();
        return FlatShape.Of(plain);
    }

    /// <param name="notch">How far out its inner corners are, as a share of its radius.</param>
    public static FlatShape Star(float x, float y, float radius, int points = 5, float notch = .5f) =>
        new([[.. Angle.Directions(2 * points,
        90).Select((direction, i) => new Vector2(x, y) + direction * radius * (i % 2 == 0 ? 1 : notch))]]);

    /// <summary>An oval with round bumps all about: wool, a mane, a cloud, a blossom.</summary>
    public static FlatShape Fluff(float x, float y, float width, float height, int bumps)
    {
        const int CornersEach = 8;
        float bump = 1.1f * (width + height) / (bumps + 2);
        return new([[.. Angle.Directions(bumps * CornersEach, 90).Select((direction, i) =>
            new Vector2(x, y) + direction * (new Vector2(width, height)
                - new Vector2(bump * (1 - MathF.Abs(MathF.Cos(MathF.PI * i / CornersEach))))))]]);
    }

    public static FlatShape Heart(float x, float y, float radius) =>
        Symmetric("M0-10C5-6 10-2 10 4C10 10 2 11 0 5").Scaled(radius / 10).Moved(x, y);

    /// <summary>The upper half of a ring.</summary>
    public static FlatShape Arch(float x, float y, float inner, float outer) =>
        new([[.. Angle.RingSector(inner, outer, 0, 180, 24).Select(corner => corner + new Vector2(x, y))]]);

    /// <summary>The same again on the other side of the model's middle. The two must not touch.</summary>
    public static FlatShape Both(FlatShape form) => new([.. form.Rings, .. form.Mirrored.Rings]);

    /// <summary>Several of them, each a step from the last. They must not touch.</summary>
    public static FlatShape Row(FlatShape form, int count, float right, float up = 0) =>
        new([.. Enumerable.Range(0, count).SelectMany(i => form.Moved(i * right, i * up).Rings)]);

    /// <summary>Several of them around a point. They must not touch.</summary>
    public static FlatShape Wreath(FlatShape form, int count, float x, float y) =>
        new([.. Enumerable.Range(0, count).SelectMany(i => form.Rotated(i * 360f / count, x, y).Rings)]);

    /// <param name="places">An x and a y for each.</param>
    public static FlatShape Dots(float radius, params float[] places) =>
        new([.. places.Chunk(2).Select(at => Disc(at[0], at[1], radius).Rings[0])]);

    /// <summary>All that is above a wavy line, such as icing or snow that runs down.</summary>
    public static FlatShape Drips(float y, float apart = 10, float depth = 2.5f) =>
        new([[new(70, 120), new(-70, 120), .. Enumerable.Range(0, 113)
        .Select(i => i * 1.25f - 70).Select(x => new Vector2(x, y - depth * MathF.Cos(x / apart * MathF.Tau)))]]);

    /// <summary>All that is between two heights.</summary>
    public static FlatShape Band(float low, float height) => Box(-70, low, 70, height);

    static SKPath Parse(string path) => SKPath.ParseSvgPathData(path) ?? throw new FormatException($"\"{path}\" is no path.");
}
