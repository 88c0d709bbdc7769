using SkiaSharp;

namespace Toybox.Toys.Effects;

/// <summary>
/// Splat textures with ragged edges and droplets, for <see cref="ScreenSplat"/>. They are mid-grey, so that a tint keeps its exact colour.
/// </summary>
public static class SplatPictures
{
    const int Size = 512;

    public static IReadOnlyList<Texture> All { get; } =
        [DrawSplat(seed: 3, fingerCount: 7), DrawSplat(seed: 8, fingerCount: 9), DrawSplat(seed: 21, fingerCount: 6)];

    /// <summary>White splat texture with a grey outline, for use without a tint.</summary>
    public static Texture White { get; } = DrawSplat(seed: 3, fingerCount: 7, rim: 190, body: 245, gloss: 255);

    /// <summary>Draws a splat texture.</summary>
    /// <param name="fingerCount">Number of fingers around the centre of the splat.</param>
    /// <param name="rim">Grey level of the dark edge.</param>
    /// <param name="body">Grey level inside the edge.</param>
    /// <param name="gloss">Grey level of the highlight.</param>
    static Texture DrawSplat(int seed, int fingerCount, byte rim = 100, byte body = 140, byte gloss = 225) =>
        Texture.FromDrawing(Size, Size, canvas =>
    {
        canvas.Translate(Size / 2, Size / 2);
        canvas.Scale(Size / 2);
        using var outline = CreateOutline(new(seed), fingerCount);
        FillPath(canvas, outline, Grey(rim));
        // Shifting the body towards the light at the upper left leaves a dark edge at the lower right.
        canvas.ClipPath(outline, antialias: true);
        canvas.Translate(-.018f, -.028f);
        FillPath(canvas, outline, Grey(body));
        DrawGloss(canvas, Grey(gloss));
    });

    static void FillPath(SKCanvas canvas, SKPath path, SKColor colour)
    {
        using var fill = new SKPaint { IsAntialias = true, Color = colour };
        canvas.DrawPath(path, fill);
    }

    /// <summary>Draws a highlight in the upper left of the splat: an arc and a dot.</summary>
    static void DrawGloss(SKCanvas canvas, SKColor colour)
    {
        var circle = new SKRect(-.25f, -.25f, .25f, .25f);
        using var stroke = new SKPaint { IsAntialias = true, Color = colour, Style = SKPaintStyle.Stroke, StrokeWidth = .05f };
        stroke.StrokeCap = SKStrokeCap.Round;
        canvas.DrawArc(circle, 200, 45, useCenter: false, stroke);
        canvas.DrawArc(circle, 265, 2, useCenter: false, stroke);
    }

    /// <summary>Creates the outline of a splat: fingers around the centre, with a droplet between neighbouring fingers.</summary>
    static SKPath CreateOutline(Random random, int fingerCount)
    {
        using var path = new SKPathBuilder();
        var corners = new List<SKPoint>();
        float fingerSpacing = 360f / fingerCount;
        for (int i = 0; i < fingerCount; i++)
        {
            float angle = (i + random.NextSingle() * .25f) * fingerSpacing;
            float length = (i % 2 == 0 ? .7f : .55f) + random.NextSingle() * .12f;
            corners.AddRange(GetFinger(angle, length, fingerSpacing));
            var drop = GetPoint(angle + fingerSpacing / 2, .7f + random.NextSingle() * .2f);
            path.AddCircle(drop.X, drop.Y, .03f + random.NextSingle() * .045f);
        }
        AddSmoothLoop(path, corners);
        return path.Detach();
    }

    /// <summary>Returns the control points of a finger with a narrow neck and a thick tip.</summary>
    /// <param name="spacing">Angle between neighbouring fingers, in degrees.</param>
    static IEnumerable<SKPoint> GetFinger(float angle, float length, float spacing)
    {
        const float RootRadius = .36f;
        float neckRadius = length * .72f;
        (float RelativeAngle, float Radius)[] corners =
            [(-.3f, RootRadius), (-.1f, neckRadius), (-.24f, length), (.24f, length), (.1f, neckRadius), (.3f, RootRadius)];
        return corners.Select(corner => GetPoint(angle + spacing * corner.RelativeAngle, corner.Radius));
    }

    /// <summary>Adds a smooth closed curve to a path. It touches the midpoint of each edge of the given polygon.</summary>
    static void AddSmoothLoop(SKPathBuilder path, List<SKPoint> corners)
    {
        path.MoveTo(GetMidpoint(corners[^1], corners[0]));
        for (int i = 0; i < corners.Count; i++)
        {
            var next = corners[(i + 1) % corners.Count];
            path.QuadTo(corners[i], GetMidpoint(corners[i], next));
        }
    }

    static SKPoint GetPoint(float angle, float radius)
    {
        var direction = Angle.Direction(angle);
        return new(direction.X * radius, direction.Y * radius);
    }

    static SKPoint GetMidpoint(SKPoint a, SKPoint b) => new((a.X + b.X) / 2, (a.Y + b.Y) / 2);

    static SKColor Grey(byte level) => new(level, level, level);
}
