using SkiaSharp;

namespace Mobbi.TrainSetGo;

/// <summary>The pictures of a thick button on the driver's desk: standing out, pushed in, and shining.</summary>
sealed record PushButton(Picture Up, Picture Down, Picture Lit)
{
    const int Size = 320;

    // In hundredths of the picture: the top of the button, and how far it stands out of its hole.
    const float Radius = 39, Floor = 55, Raised = 10, Pushed = 2;

    /// <summary>What is left when there is no button.</summary>
    public static Picture Hole { get; } = Draw(DrawHole);

    /// <param name="sign">An SVG path, within 25 to each side of the middle.</param>
    public static PushButton Of(Colour colour, string sign) => new(
        Draw(colour, sign, Raised), Draw(colour.Mix(Palette.Night, .16f), sign, Pushed),
        Draw(Brighter(colour), sign, Raised, isLit: true));

    static Picture Draw(Colour colour, string sign, float height, bool isLit = false) => Draw(canvas =>
    {
        float top = Floor - height;
        using var paint = new SKPaint { IsAntialias = true };
        if (isLit)
        {
            using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Solid, 1.6f);
            using var halo = new SKPaint { IsAntialias = true, Color = SKColors.White, MaskFilter = blur };
            canvas.DrawCircle(50, 50, 47, halo);
        }
        else DrawHole(canvas);
        paint.Color = Ink(colour.Mix(Palette.Night, .42f));
        canvas.DrawRoundRect(new SKRect(50 - Radius, top - Radius, 50 + Radius, Floor + Radius), Radius, Radius, paint);
        using var dome = SKShader.CreateRadialGradient(new(42, top - 18), Radius * 1.6f,
            [Ink(colour.Mix(Palette.Milk, .16f)), Ink(colour), Ink(colour.Mix(Palette.Night, .12f))], SKShaderTileMode.Clamp);
        paint.Shader = dome;
        canvas.DrawCircle(50, top, Radius, paint);
        using var gleam = new SKPaint
        {
            IsAntialias = true, Color = SKColors.White.WithAlpha(130), IsStroke = true, StrokeWidth = 3, StrokeCap = SKStrokeCap.Round,
        };
        canvas.DrawArc(new(16, top - 34, 84, top + 34), 205, 42, false, gleam);
        canvas.Translate(50, top);
        using var shapes = SKPath.ParseSvgPathData(sign);
        shapes.FillType = SKPathFillType.EvenOdd;
        using var print = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, StrokeWidth = 2.4f };
        canvas.Translate(0, 1.6f);
        Print(Ink(colour.Mix(Palette.Night, .35f)));
        canvas.Translate(0, -1.6f);
        Print(SKColors.White);

        // The line around a shape makes its corners round.
        void Print(SKColor ink)
        {
            (print.Color, print.IsStroke) = (ink, false);
            canvas.DrawPath(shapes, print);
            print.IsStroke = true;
            canvas.DrawPath(shapes, print);
        }
    });

    static void DrawHole(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = Ink(Palette.Honey.Mix(Palette.Carrot, .75f)) };
        canvas.DrawCircle(50, Floor, Radius + 4, paint);
        paint.Color = Ink(Palette.Honey.Mix(Palette.Carrot, .35f));
        canvas.DrawCircle(50, Floor + 3, Radius, paint);
    }

    static Picture Draw(Action<SKCanvas> draw) => Picture.Draw(Size, Size, canvas =>
    {
        canvas.Scale(Size / 100f);
        draw(canvas);
    });

    static Colour Brighter(Colour colour) => new(Lift(colour.Red), Lift(colour.Green), Lift(colour.Blue));

    static byte Lift(byte part) => (byte)Math.Min(part * 1.2f, 255);

    static SKColor Ink(Colour colour) => new(colour.Red, colour.Green, colour.Blue);
}
