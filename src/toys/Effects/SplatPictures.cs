using SkiaSharp;

namespace Toybox.Toys.Effects;

/// <summary>
/// Textures of splats on the screen, each with fingers and drops around its middle. Their medium grey takes on a tint unchanged.
/// </summary>
public static class SplatPictures
{
    const int Size = 512;

    public static IReadOnlyList<Texture> All { get; } =
        [CreateBlot(seed: 3, fingers: 7), CreateBlot(seed: 8, fingers: 9), CreateBlot(seed: 21, fingers: 6)];

    /// <summary>White splat with a grey outline, for use without a tint.</summary>
    public static Texture White { get; } = CreateBlot(seed: 3, fingers: 7, rim: 190, body: 245, gloss: 255);

    static Texture CreateBlot(int seed, int fingers, byte rim = 100, byte body = 140, byte gloss = 225) =>
        Texture.FromDrawing(Size, Size, canvas =>
    {
        canvas.Translate(Size / 2, Size / 2);
        canvas.Scale(Size / 2);
        using var shape = CreateBlotOutline(new(seed), fingers);
        using var paint = new SKPaint { IsAntialias = true, Color = Grey(rim) };
        canvas.DrawPath(shape, paint);
        // Shifting the body toward the light at the upper left leaves a dark edge at the lower right.
        canvas.ClipPath(shape, antialias: true);
        canvas.Translate(-.018f, -.028f);
        paint.Color = Grey(body);
        canvas.DrawPath(shape, paint);
        paint.Color = Grey(gloss);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = .05f;
        paint.StrokeCap = SKStrokeCap.Round;
        canvas.DrawArc(new(-.25f, -.25f, .25f, .25f), 200, 45, false, paint);
        canvas.DrawArc(new(-.25f, -.25f, .25f, .25f), 265, 2, false, paint);
    });

    /// <summary>Returns the outline of a splat: fingers around the middle, with a drop between each two fingers.</summary>
    static SKPath CreateBlotOutline(Random random, int fingers)
    {
        using var shape = new SKPathBuilder();
        var outline = new List<SKPoint>();
        float fingerAngle = 360f / fingers;
        for (int i = 0; i < fingers; i++)
        {
            float angle = (i + random.NextSingle() * .25f) * fingerAngle;
            float reach = (i % 2 == 0 ? .7f : .55f) + random.NextSingle() * .12f;
            outline.AddRange(
            [
                PointAt(angle - fingerAngle * .3f, .36f), PointAt(angle - fingerAngle * .1f, reach * .72f),
                PointAt(angle - fingerAngle * .24f, reach), PointAt(angle + fingerAngle * .24f, reach),
                PointAt(angle + fingerAngle * .1f, reach * .72f), PointAt(angle + fingerAngle * .3f, .36f),
            ]);
            var drop = PointAt(angle + fingerAngle / 2, .7f + random.NextSingle() * .2f);
            shape.AddCircle(drop.X, drop.Y, .03f + random.NextSingle() * .045f);
        }
        shape.MoveTo(Midpoint(outline[^1], outline[0]));
        for (int i = 0; i < outline.Count; i++)
            shape.QuadTo(outline[i], Midpoint(outline[i], outline[(i + 1) % outline.Count]));
        return shape.Detach();

        static SKPoint PointAt(float angle, float radius) => new(Angle.Direction(angle).X * radius, Angle.Direction(angle).Y * radius);

        static SKPoint Midpoint(SKPoint a, SKPoint b) => new((a.X + b.X) / 2, (a.Y + b.Y) / 2);
    }

    static SKColor Grey(byte level) => new(level, level, level);
}
