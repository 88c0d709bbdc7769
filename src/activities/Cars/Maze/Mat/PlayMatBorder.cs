using SkiaSharp;

namespace Mobbi.Cars;

/// <summary>Draws the border of the play mat: a blue band with two intertwined threads.</summary>
static class PlayMatBorder
{
    public static void Draw(SKCanvas canvas, SKRect area)
    {
        const float BandWidth = 76;
        using var band = new SKPaint { IsAntialias = true, Color = new(0xFF2F8FA6) };
        using var seam = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 9, Color = PlayMatRoads.Cream };
        using var inside = new SKRoundRect(SKRect.Inflate(area, -BandWidth, -BandWidth), radius: 90);
        canvas.DrawRoundRectDifference(new SKRoundRect(area), inside, band);
        FeltWeave.Draw(canvas, area, spacing: 9, strength: .045f);
        canvas.DrawRoundRect(inside, seam);

        var middleOfBand = SKRect.Inflate(area, -BandWidth / 2, -BandWidth / 2);
        DrawWavyThread(canvas, middleOfBand, amplitude: 14, new(0xFFFFD45E));
        DrawWavyThread(canvas, middleOfBand, amplitude: -14, PlayMatRoads.Cream);
    }

    /// <summary>Draws a wavy thread along the edges of a rectangle.</summary>
    /// <param name="amplitude">Amplitude of the waves, in drawing units. Two threads with amplitudes of opposite sign intertwine.</param>
    static void DrawWavyThread(SKCanvas canvas, SKRect area, float amplitude, SKColor colour)
    {
        SKPoint topLeft = new(area.Left, area.Top);
        SKPoint topRight = new(area.Right, area.Top);
        SKPoint bottomRight = new(area.Right, area.Bottom);
        SKPoint bottomLeft = new(area.Left, area.Bottom);
        using var path = new SKPathBuilder();
        AddWave(path, topLeft, topRight, amplitude);
        AddWave(path, topRight, bottomRight, amplitude);
        AddWave(path, bottomRight, bottomLeft, amplitude);
        AddWave(path, bottomLeft, topLeft, amplitude);
        using var line = path.Detach();
        using var thread = Embroidery.CreateThread(width: 11, colour);
        canvas.DrawPath(line, thread);
    }

    /// <summary>Adds a sine wave between two points to a path.</summary>
    static void AddWave(SKPathBuilder path, SKPoint from, SKPoint to, float amplitude)
    {
        const float HalfWaveLength = 64;
        const float Step = 6;
        SKPoint offset = to - from;
        float length = offset.Length;
        SKPoint direction = new(offset.X / length, offset.Y / length);
        float halfWaveCount = MathF.Round(length / HalfWaveLength);
        path.MoveTo(from);
        for (float distance = 0; distance <= length; distance += Step)
        {
            float height = amplitude * MathF.Sin(distance / length * halfWaveCount * MathF.PI);
            path.LineTo(
                from.X + direction.X * distance - direction.Y * height,
                from.Y + direction.Y * distance + direction.X * height);
        }
    }
}
