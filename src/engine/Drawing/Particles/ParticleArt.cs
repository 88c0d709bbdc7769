using SkiaSharp;

namespace Toybox;

/// <summary>3D models and textures for particles. The models are about one unit wide and are tinted with the particle's colour.</summary>
public static class ParticleArt
{
    /// <summary>Width and height of the <see cref="Bubble"/> texture, in pixels.</summary>
    const int BubbleSize = 128;

    public static Model Confetti { get; } = Model.Create(mesh => mesh.AddBox(new(.7f, 1, .1f), edgeRadius: .05f, steps: 1));

    public static Model Star { get; } = Model.Create(mesh =>
        mesh.AddExtruded(StarOutline(mesh, tipCount: 5, tipRadius: .56f, notchRadius: .3f), thickness: .3f, edgeRadius: .1f));

    public static Model Sparkle { get; } = Model.Create(mesh =>
        mesh.AddExtruded(StarOutline(mesh, tipCount: 4, tipRadius: .6f, notchRadius: .17f), thickness: .2f, edgeRadius: .08f));

    public static Model Heart { get; } = Model.Create(mesh =>
    {
        int pointCount = mesh.Level == DetailLevel.Far ? 14 : 26;
        var points = Enumerable.Range(0, pointCount).Select(i => PointOnHeart(i * MathF.Tau / pointCount));
        mesh.AddExtruded(Outline.SmoothClosed([.. points]), thickness: .42f, edgeRadius: .17f);
    });

    /// <summary>Teardrop-shaped water drop along the y axis, with its round end at the top.</summary>
    public static Model Drop { get; } = Model.Create(mesh =>
    {
        int segments = mesh.Level == DetailLevel.Far ? 7 : 12;
        var profile = Outline.SmoothOpen(new(0, -.62f), new(.12f, -.36f), new(.3f, -.04f), new(.33f, .18f), new(.2f, .36f), new(0, .42f));
        mesh.AddRevolved(segments, profile);
    });

    public static Model Puff { get; } = Model.Create(mesh =>
    {
        mesh.Paint = Paint.Tinted.WithGloss(.1f);
        ReadOnlySpan<Vector4> balls =
        [
            new(0, 0, 0, .34f),
            new(.25f, .08f, .05f, .22f),
            new(-.24f, .1f, -.06f, .23f),
            new(.02f, -.2f, .12f, .2f),
            new(.04f, .26f, 0, .2f),
        ];
        mesh.AddMetaballs(balls, blendDistance: .12f, detail: 5);
    });

    public static Model Crumb { get; } = Model.Create(mesh => mesh.AddSphere(default, new Vector3(.5f, .4f, .45f), detail: 2));

    /// <summary>Soap bubble with an iridescent rim and bright highlights.</summary>
    public static Texture Bubble { get; } = Texture.FromDrawing(width: BubbleSize, height: BubbleSize, canvas =>
    {
        const float Centre = BubbleSize / 2f;
        const float Radius = Centre - 2;
        DrawFilm(canvas);
        DrawSheen(canvas);
        DrawReflections(canvas);

        static void DrawFilm(SKCanvas canvas)
        {
            using var paint = new SKPaint { IsAntialias = true };
            paint.Shader = SKShader.CreateRadialGradient(new(Centre, Centre), Radius,
                [new(255, 255, 255, 10), new(210, 240, 255, 36), new(190, 225, 255, 120), new(255, 255, 255, 225), new(255, 255, 255, 0)],
                [0, .62f, .86f, .95f, 1], SKShaderTileMode.Clamp);
            canvas.DrawCircle(Centre, Centre, Radius, paint);
        }

        static void DrawSheen(SKCanvas canvas)
        {
            using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 9 };
            paint.Shader = SKShader.CreateSweepGradient(new(Centre, Centre),
                [new(255, 170, 200, 0), new(255, 170, 205, 110), new(255, 235, 150, 60), new(150, 245, 220, 100), new(160, 190, 255, 70),
                new(255, 170, 200, 0)]);
            canvas.DrawCircle(Centre, Centre, radius: 52, paint);
        }

        static void DrawReflections(SKCanvas canvas)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = new(255, 255, 255, 235) };
            canvas.Save();
            canvas.RotateDegrees(-38, px: 42, py: 38);
            canvas.DrawOval(cx: 42, cy: 38, rx: 13, ry: 7, paint);
            canvas.Restore();
            canvas.DrawCircle(86, 92, radius: 4, paint);
        }
    });

    /// <summary>Soft round glow.</summary>
    public static Texture Glow { get; } = CreateRadialGradient(size: 64, radius: 32, (0, 255), (.4f, 90), (1, 0));

    /// <summary>Ring-shaped water ripple.</summary>
    public static Texture Ring { get; } =
        CreateRadialGradient(size: 128, radius: 56, (0, 0), (.62f, 0), (.82f, 210), (.92f, 60), (1, 0));

    // Creates a white texture whose opacity changes from the centre, at a distance of 0, to the radius, at a distance of 1.
    static Texture CreateRadialGradient(int size, float radius, params (float Distance, byte Alpha)[] stops) =>
        Texture.FromDrawing(size, size, canvas =>
        {
            float centre = size / 2f;
            SKColor[] colours = [.. stops.Select(static stop => SKColors.White.WithAlpha(stop.Alpha))];
            float[] distances = [.. stops.Select(static stop => stop.Distance)];
            using var paint = new SKPaint();
            paint.Shader = SKShader.CreateRadialGradient(new(centre, centre), radius, colours, distances, SKShaderTileMode.Clamp);
            canvas.DrawRect(0, 0, size, size, paint);
        });

    static Outline StarOutline(MeshBuilder mesh, int tipCount, float tipRadius, float notchRadius)
    {
        var corners = Enumerable.Range(0, 2 * tipCount)
            .Select(i => Angle.Direction(90 + i * 180f / tipCount) * (i % 2 == 0 ? tipRadius : notchRadius));
        return mesh.RoundedOutline(.07f, [.. corners]);
    }

    static Vector2 PointOnHeart(float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        float cosOfDouble = 2 * cos * cos - 1;
        float cosOfTriple = 4 * cos * cos * cos - 3 * cos;
        return new(.5f * sin * sin * sin, (13 * cos - 5 * cosOfDouble - 2 * cosOfTriple) / 32 + .06f);
    }
}
