using SkiaSharp;
using Toybox.Toys.Mazes;

namespace Mobbi.Cars;

/// <summary>Textures of the car maze's play mat: its felt, the car park, the shadows, and the arrow for hints.</summary>
static class PlayMatTextures
{
    static readonly SKColor felt = new(0xFF84C26A);
    static readonly SKColor cream = PlayMatRoads.Cream;
    static readonly SKColor greyThread = new(0xFFB4C2DA);
    static readonly SKColor lightThread = new(0xA0F4FFE0);
    static readonly SKColor grassGreen = new(0xFF6AAE5C);
    static readonly SKColor arrowYellow = new(0xFFFFD23E);
    static readonly SKColor arrowRed = new(0xFFE04A3A);

    /// <summary>Resolution of the play mat's texture, in pixels per world unit.</summary>
    const int PixelsPerUnit = 60;

    /// <summary>Size of the play mat, in world units.</summary>
    public static readonly Vector2 Size = new(23.6f, 17);

    /// <summary>Texture of the play mat: felt in shades of green, with daisies and a woven border.</summary>
    public static Texture Mat { get; } = Texture.FromDrawing((int)(Size.X * PixelsPerUnit), (int)(Size.Y * PixelsPerUnit), static canvas =>
    {
        canvas.Scale(PixelsPerUnit / 100f);
        float width = 100 * Size.X;
        float height = 100 * Size.Y;
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Clear(felt);
        DrawFeltPatches(canvas, paint);
        DrawMeadow(canvas, paint, width, height);
        DrawBorder(canvas, paint, width, height);
        DrawSunlight(canvas, width / 2, height / 2);
    });

    /// <summary>Texture of a car park with three spaces between two kerbs.</summary>
    public static Texture CarPark { get; } = Texture.FromDrawing(width: 1128, height: 456, static canvas =>
    {
        canvas.Scale(.6f);
        using var paint = new SKPaint { IsAntialias = true };
        DrawKerbShadow();
        paint.Color = cream;
        canvas.DrawRoundRect(new(12, 10, 1862, 736), 110, 110, paint);
        DrawGround();
        DrawSeam();
        DrawLines();

        void DrawKerbShadow()
        {
            using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 9);
            paint.MaskFilter = blur;
            paint.Color = new(0x70204830);
            canvas.DrawRoundRect(new(18, 24, 1866, 748), 110, 110, paint);
            paint.MaskFilter = null;
        }

        void DrawGround()
        {
            var ground = new SKRoundRect(new(26, 24, 1848, 722), radius: 98);
            paint.Color = PlayMatRoads.Slate;
            canvas.DrawRoundRect(ground, paint);
            canvas.Save();
            canvas.ClipRoundRect(ground, antialias: true);
            PlayMatRoads.DrawWeave(canvas, ground.Rect, spacing: 10, strength: .05f);
            canvas.Restore();
        }

        void DrawSeam()
        {
            using var thread = CreateThreadPaint(width: 5, greyThread);
            using var dashes = SKPathEffect.CreateDash([14, 15], 0);
            thread.PathEffect = dashes;
            canvas.DrawRoundRect(new(44, 42, 1830, 704), 82, 82, thread);
        }

        void DrawLines()
        {
            using var line = CreateThreadPaint(width: 15, cream);
            foreach (float x in stackalloc[] { 637, 1237 }) canvas.DrawLine(x, 120, x, 626, line);
        }
    });

    /// <summary>Texture of an object's shadow. The shadow is slightly below the centre of the texture.</summary>
    public static Texture Shadow { get; } = DrawShadow(size: 128, x: 56, y: 74, width: 45, height: 21);

    /// <summary>Textures of the shadows of a car that is seen from the side, from behind and from the front.</summary>
    public static MazeVehicleSprites CarShadows { get; } = new(DrawShadow(size: 256, x: 51, y: 65.5f, width: 24, height: 6.5f),
        DrawShadow(size: 256, x: 51, y: 62, width: 14, height: 11), DrawShadow(size: 256, x: 51, y: 62, width: 14, height: 11));

    /// <summary>Texture of the arrow for hints in the car maze. It points to the right.</summary>
    public static Texture Arrow { get; } = Texture.FromDrawing(width: 256, height: 256, static canvas =>
    {
        canvas.Scale(2.56f);
        using var arrow = SKPath.ParseSvgPathData("M22 40H48V24L80 50L48 76V60H22z");
        using SKPaint paint = new() { IsAntialias = true }, rim = CreateThreadPaint(width: 9, arrowRed);
        rim.StrokeJoin = SKStrokeJoin.Round;
        using var glow = SKShader.CreateRadialGradient(new(50, 50), radius: 49, [new(0xF0FFF6B8), new(0x00FFF6B8)], SKShaderTileMode.Clamp);
        paint.Shader = glow;
        canvas.DrawCircle(50, 50, radius: 49, paint);
        paint.Shader = null;
        canvas.DrawPath(arrow, rim);
        paint.Color = arrowYellow;
        canvas.DrawPath(arrow, paint);
    });

    /// <summary>Creates the texture of an embroidered flower with some grass.</summary>
    public static Texture CreateFlower(uint petalColour) => Texture.FromDrawing(width: 128, height: 128, canvas =>
    {
        canvas.Scale(1.28f);
        using SKPaint paint = new() { IsAntialias = true }, blade = CreateThreadPaint(width: 3.2f, grassGreen);
        // The blades of grass lean outwards.
        foreach (var (x, y) in new[] { (62, 66), (69, 68), (76, 65) }) canvas.DrawLine(x, y, x + (x - 69) * .5f, y - 9, blade);
        DrawDaisy(canvas, paint, new(38, 44), size: 7, new(petalColour));
    });

    /// <summary>Draws patches of felt on the play mat, each with a light seam.</summary>
    static void DrawFeltPatches(SKCanvas canvas, SKPaint paint)
    {
        const float SeamInset = 16;
        const float PatchRadius = 150;
        const float SeamRadius = 136;
        using var thread = CreateThreadPaint(width: 4, lightThread);
        using var dashes = SKPathEffect.CreateDash([15, 13], 0);
        thread.PathEffect = dashes;
        (float Left, float Top, float Width, float Height, float Angle, uint Colour)[] patches =
        [
            (80, 60, 760, 620, -5, 0xFF93CE76),
            (960, 30, 700, 480, 4, 0xFF78B868),
            (1660, 80, 620, 700, -4, 0xFF9BD57C),
            (60, 800, 620, 820, 5, 0xFF78B868),
            (760, 620, 800, 560, -3, 0xFF8ECA72),
            (700, 1230, 860, 500, 3, 0xFF9BD57C),
            (1640, 900, 640, 740, 4, 0xFF7DBD6A),
        ];
        foreach (var (left, top, width, height, angle, colour) in patches)
        {
            canvas.Save();
            canvas.RotateDegrees(angle, left + width / 2, top + height / 2);
            var patch = new SKRect(left, top, left + width, top + height);
            paint.Color = new(colour);
            canvas.DrawRoundRect(patch, PatchRadius, PatchRadius, paint);
            patch.Inflate(-SeamInset, -SeamInset);
            canvas.DrawRoundRect(patch, SeamRadius, SeamRadius, thread);
            canvas.Restore();
        }
    }

    /// <summary>Draws daisies at random positions on the play mat.</summary>
    static void DrawMeadow(SKCanvas canvas, SKPaint paint, float width, float height)
    {
        const int Margin = 130;
        const int DaisyCount = 90;
        var random = new Random(Seed: 5);
        for (int i = 0; i < DaisyCount; i++)
        {
            int x = random.Next(Margin, (int)width - Margin);
            int y = random.Next(Margin, (int)height - Margin);
            float size = 7 + random.Next(5);
            SKColor petalColour = i % 3 == 0 ? new(0xFFFFE08A) : cream;
            DrawDaisy(canvas, paint, new(x, y), size, petalColour);
        }
    }

    /// <summary>Draws the border of the play mat: a blue band with a yellow and a white thread that wind around each other.</summary>
    static void DrawBorder(SKCanvas canvas, SKPaint paint, float width, float height)
    {
        const float BandWidth = 76;
        const float ThreadInset = BandWidth / 2;
        var inner = new SKRoundRect(new(BandWidth, BandWidth, width - BandWidth, height - BandWidth), radius: 90);
        paint.Color = new(0xFF2F8FA6);
        canvas.DrawRoundRectDifference(new SKRoundRect(new SKRect(0, 0, width, height)), inner, paint);
        PlayMatRoads.DrawWeave(canvas, new(0, 0, width, height), 9, .045f);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = 9;
        paint.Color = cream;
        canvas.DrawRoundRect(inner, paint);

        paint.StrokeWidth = 11;
        paint.StrokeCap = SKStrokeCap.Round;
        SKPoint topLeft = new(ThreadInset, ThreadInset);
        SKPoint topRight = new(width - ThreadInset, ThreadInset);
        SKPoint bottomRight = new(width - ThreadInset, height - ThreadInset);
        SKPoint bottomLeft = new(ThreadInset, height - ThreadInset);
        foreach (var (colour, side) in new[] { (0xFFFFD45Eu, 1), (0xFFFFF6E0u, -1) })
        {
            paint.Color = new(colour);
            using var builder = new SKPathBuilder();
            AddWave(builder, topLeft, topRight, side);
            AddWave(builder, topRight, bottomRight, side);
            AddWave(builder, bottomRight, bottomLeft, side);
            AddWave(builder, bottomLeft, topLeft, side);
            using var thread = builder.Detach();
            canvas.DrawPath(thread, paint);
        }
    }

    static void DrawDaisy(SKCanvas canvas, SKPaint paint, SKPoint centre, float size, SKColor petalColour)
    {
        paint.Color = petalColour;
        foreach (var direction in Angle.Directions(5))
            canvas.DrawCircle(centre.X + direction.X * size * .8f, centre.Y + direction.Y * size * .8f, size * .62f, paint);
        paint.Color = new(0xFFF0A23C);
        canvas.DrawCircle(centre, size * .5f, paint);
    }

    static SKPaint CreateThreadPaint(float width, SKColor colour) =>
        new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, Color = colour };

    /// <summary>Adds a sine wave between two points to a path, for a thread in the border of the play mat.</summary>
    /// <param name="side">1 or -1. Waves with opposite signs cross each other.</param>
    static void AddWave(SKPathBuilder path, SKPoint from, SKPoint to, int side)
    {
        const float Amplitude = 14;
        const float HalfWaveLength = 64;
        const float Step = 6;
        SKPoint offset = to - from;
        float length = offset.Length;
        SKPoint direction = new(offset.X / length, offset.Y / length);
        float halfWaveCount = MathF.Round(length / HalfWaveLength);
        path.MoveTo(from);
        for (float distance = 0; distance <= length; distance += Step)
        {
            float height = side * Amplitude * MathF.Sin(distance / length * halfWaveCount * MathF.PI);
            path.LineTo(
                from.X + direction.X * distance - direction.Y * height,
                from.Y + direction.Y * distance + direction.X * height);
        }
    }

    /// <summary>Draws the sunlight that falls through a window with six panes onto the play mat.</summary>
    static void DrawSunlight(SKCanvas canvas, float x, float y)
    {
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 27);
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = soft, Color = new(0x5CFFF3C4) };
        canvas.Translate(x - 1700, y - 955);
        canvas.Skew(-.42f, 0);
        for (int column = 0; column < 3; column++)
            for (int row = 0; row < 2; row++)
                canvas.DrawRoundRect(SKRect.Create(903 + 877 * column, -106 + 1089 * row, width: 786, height: 999), 42, 42, paint);
    }

    /// <summary>Draws a soft oval shadow. The centre and the radii are percentages of the texture's size.</summary>
    static Texture DrawShadow(int size, float x, float y, float width, float height) => Texture.FromDrawing(size, size, canvas =>
    {
        canvas.Scale(size / 100f);
        canvas.Translate(x, y);
        canvas.Scale(width, height);
        using var soft = SKShader.CreateRadialGradient(default, radius: 1,
            [new(0xA01E2A48), new(0x701E2A48), new(0x001E2A48)], [0, .55f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = soft };
        canvas.DrawCircle(0, 0, radius: 1, paint);
    });
}
