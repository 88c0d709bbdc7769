using SkiaSharp;
using Toybox.Toys.Mazes;

namespace Mobbi.Cars;

/// <summary>Road textures for the car maze: grey felt strips with a cream border, one texture for each combination of open sides.</summary>
static class PlayMatRoads
{
    public static readonly SKColor Slate = new(0xFF6F7F9E);
    public static readonly SKColor Cream = new(0xFFFFF6E0);

    /// <summary>Distance from a road's centre line to the outer edge of its cream border, in drawing units.</summary>
    const float SeamHalfWidth = 62;

    /// <summary>Distance from a road's centre line to the edge of its felt, in drawing units.</summary>
    const float FeltHalfWidth = 56;

    const int SideCombinations = 16;

    /// <summary>Road tile textures. The index is a bit mask of the open sides, in the order right, up, left, down.</summary>
    public static IReadOnlyList<Texture> All { get; } = [.. Enumerable.Range(0, SideCombinations)
        .Select(static openSides => Texture.FromDrawing(width: 200, height: 200, canvas => DrawTile(canvas, openSides)))];

    static void DrawTile(SKCanvas canvas, int openSides)
    {
        const float HalfPictureSize = RoadTile.HalfSize * MazeRoad.PictureSize;
        canvas.Scale(100 / HalfPictureSize);
        canvas.Translate(HalfPictureSize, HalfPictureSize);
        using SKPath seam = RoadShapes.Create(openSides, SeamHalfWidth), felt = RoadShapes.Create(openSides, FeltHalfWidth);
        using var paint = new SKPaint { IsAntialias = true };

        DrawShadow(canvas, seam, paint);
        paint.Color = Cream;
        canvas.DrawPath(seam, paint);
        paint.Color = Slate;
        canvas.DrawPath(felt, paint);
        canvas.Save();
        canvas.ClipPath(felt, antialias: true);
        FeltWeave.Draw(canvas, new(-80, -80, 80, 80), spacing: 5, strength: .05f);
        canvas.Restore();

        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeCap = SKStrokeCap.Round;
        RoadStitches.Draw(canvas, openSides, paint);
        RoadCentreLine.Draw(canvas, openSides, paint);
    }

    static void DrawShadow(SKCanvas canvas, SKPath seam, SKPaint paint)
    {
        canvas.Save();
        // A texture is larger than its tile. Without the clipping, the shadows of neighbouring tiles would overlap.
        canvas.ClipRect(new(-RoadTile.HalfSize, -RoadTile.HalfSize, RoadTile.HalfSize, RoadTile.HalfSize));
        using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3.5f))
        {
            paint.MaskFilter = blur;
            paint.Color = new(0x70204830);
            canvas.Translate(2, 4);
            canvas.DrawPath(seam, paint);
            paint.MaskFilter = null;
        }
        canvas.Restore();
    }
}
