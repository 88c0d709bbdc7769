using SkiaSharp;

namespace Toybox.Toys.Effects;

/// <summary>
/// What a lump of mud looks like on glass: fat in the middle, with fingers and drops all round. Middle grey is the mud's own colour.
/// </summary>
public static class SplatPictures
{
    const int Size = 512;

    public static IReadOnlyList<Texture> All { get; } = [Blot(seed: 3, fingers: 7), Blot(seed: 8, fingers: 9), Blot(seed: 21, fingers: 6)];

    /// <summary>A white splat with a grey rim, for use without a tint.</summary>
    public static Texture White { get; } = Blot(seed: 3, fingers: 7, rim: 190, body: 245, gloss: 255);

    static Texture Blot(int seed, int fingers, byte rim = 100, byte body = 140, byte gloss = 225) => Texture.Draw(Size, Size, canvas =>
    {
        canvas.Translate(Size / 2, Size / 2);
        canvas.Scale(Size / 2);
        using var shape = BlotOutline(new(seed), fingers);
        using var paint = new SKPaint { IsAntialias = true, Color = Grey(rim) };
        canvas.DrawPath(shape, paint);
        // Lit from the upper left like everything else, it leaves a dark rim at the lower right.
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

    static SKPath BlotOutline(Random random, int fingers)
    {
        using var shape = new SKPathBuilder();
        var rim = new List<SKPoint>();
        float each = 360f / fingers;
        for (int i = 0; i < fingers; i++)
        {
            float angle = (i + random.NextSingle() * .25f) * each;
            float reach = (i % 2 == 0 ? .7f : .55f) + random.NextSingle() * .12f;
            rim.AddRange([At(angle - each * .3f, .36f), At(angle - each * .1f, reach * .72f), At(angle - each * .24f, reach),
                At(angle + each * .24f, reach), At(angle + each * .1f, reach * .72f), At(angle + each * .3f, .36f)]);
            var drop = At(angle + each / 2, .7f + random.NextSingle() * .2f);
            shape.AddCircle(drop.X, drop.Y, .03f + random.NextSingle() * .045f);
        }
        shape.MoveTo(Between(rim[^1], rim[0]));
        for (int i = 0; i < rim.Count; i++) shape.QuadTo(rim[i], Between(rim[i], rim[(i + 1) % rim.Count]));
        return shape.Detach();

        static SKPoint At(float angle, float far) => new(Angle.Direction(angle).X * far, Angle.Direction(angle).Y * far);

        static SKPoint Between(SKPoint a, SKPoint b) => new((a.X + b.X) / 2, (a.Y + b.Y) / 2);
    }

    static SKColor Grey(byte light) => new(light, light, light);
}
