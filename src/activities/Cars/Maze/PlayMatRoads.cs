using SkiaSharp;
using Toybox.Toys.Mazes;

namespace Mobbi.Cars;

/// <summary>
/// Textures of the roads in the car maze: strips of grey felt with a cream border. There is one texture for each combination of open sides.
/// </summary>
static class PlayMatRoads
{
    public static readonly SKColor Slate = new(0xFF6F7F9E);
    public static readonly SKColor Cream = new(0xFFFFF6E0);

    /// <summary>Half the size of a road tile, in drawing units. In the drawing, y points down.</summary>
    const float HalfTileSize = 75;

    /// <summary>Distance between the centre line of a road and the outer edge of its cream border, in drawing units.</summary>
    const float SeamHalfWidth = 62;

    /// <summary>Distance between the centre line of a road and the edge of its felt, in drawing units.</summary>
    const float FeltHalfWidth = 56;

    /// <summary>Distance between the centre line of a road and its stitches, in drawing units.</summary>
    const float StitchOffset = 49;

    /// <summary>
    /// Length of a dash in the road's centre line, in drawing units. The line begins with half a gap, so that it continues on the next
    /// tile.
    /// </summary>
    const float DashLength = 28;

    const float DashGap = 22;

    /// <summary>Length of a road's arm from the centre of its tile, in drawing units. The arm extends beyond the tile.</summary>
    const float ArmLength = 120;

    const float StitchLength = 9;
    const float StitchGap = 6;

    /// <summary>Directions to the sides of a road tile: right, up, left and down. Each side is a bit of a tile's index.</summary>
    static readonly SKPoint[] directions = [new(1, 0), new(0, -1), new(-1, 0), new(0, 1)];

    /// <summary>Textures of the road tiles. Each bit of the index stands for an open side: right, up, left and down.</summary>
    public static IReadOnlyList<Texture> All { get; } = [.. Enumerable.Range(0, 16)
        .Select(static openSides => Texture.FromDrawing(width: 200, height: 200, canvas => DrawTile(canvas, openSides)))];

    /// <summary>Draws the woven pattern of the felt, with light vertical and dark horizontal threads.</summary>
    public static void DrawWeave(SKCanvas canvas, SKRect area, float spacing, float strength)
    {
        using var thread = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = spacing / 2 };
        thread.Color = SKColors.White.WithAlpha((byte)(255 * strength));
        for (float x = MathF.Floor(area.Left / spacing) * spacing; x < area.Right; x += spacing)
            canvas.DrawLine(x, area.Top, x, area.Bottom, thread);
        thread.Color = SKColors.Black.WithAlpha((byte)(200 * strength));
        for (float y = MathF.Floor(area.Top / spacing) * spacing; y < area.Bottom; y += spacing)
            canvas.DrawLine(area.Left, y, area.Right, y, thread);
    }

    static void DrawTile(SKCanvas canvas, int openSides)
    {
        const float HalfPictureSize = HalfTileSize * MazeRoad.PictureSize;
        canvas.Scale(100 / HalfPictureSize);
        canvas.Translate(HalfPictureSize, HalfPictureSize);
        using SKPath seam = CreateRoad(openSides, SeamHalfWidth), felt = CreateRoad(openSides, FeltHalfWidth);
        using var paint = new SKPaint { IsAntialias = true };

        DrawShadow(canvas, seam, paint);
        paint.Color = Cream;
        canvas.DrawPath(seam, paint);
        paint.Color = Slate;
        canvas.DrawPath(felt, paint);
        canvas.Save();
        canvas.ClipPath(felt, antialias: true);
        DrawWeave(canvas, new(-80, -80, 80, 80), spacing: 5, strength: .05f);
        canvas.Restore();

        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeCap = SKStrokeCap.Round;
        DrawStitches(canvas, openSides, paint);
        DrawCentreLine(canvas, openSides, paint);
    }

    static void DrawShadow(SKCanvas canvas, SKPath seam, SKPaint paint)
    {
        canvas.Save();
        // A texture is larger than its tile. Without the clipping, the shadows of neighbouring tiles would overlap.
        canvas.ClipRect(new(-HalfTileSize, -HalfTileSize, HalfTileSize, HalfTileSize));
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

    static void DrawStitches(SKCanvas canvas, int openSides, SKPaint paint)
    {
        paint.StrokeWidth = 2.6f;
        paint.Color = new(0xFFB4C2DA);
        for (int i = 0; i < 4; i++)
        {
            using var stitches = CreateStitchLine(openSides, i);
            DrawDashes(canvas, stitches, paint, StitchLength, StitchGap);
        }
    }

    static void DrawCentreLine(SKCanvas canvas, int openSides, SKPaint paint)
    {
        paint.StrokeWidth = 8;
        paint.Color = Cream;
        SKPoint[] openDirections = GetOpenDirections(openSides);
        if (openDirections is [var from, var to])
        {
            using var builder = new SKPathBuilder();
            builder.MoveTo(from.X * HalfTileSize, from.Y * HalfTileSize);
            bool isStraight = from.X == -to.X && from.Y == -to.Y;
            if (isStraight) builder.LineTo(to.X * HalfTileSize, to.Y * HalfTileSize);
            else builder.ArcTo(new(0, 0), new(to.X * HalfTileSize, to.Y * HalfTileSize), HalfTileSize);
            using var line = builder.Detach();
            DrawDashes(canvas, line, paint, DashLength, DashGap);
            return;
        }
        // At a dead end or a junction, there is only a single dash at each open side.
        const float DashStart = HalfTileSize - DashGap / 2;
        const float DashEnd = DashStart - DashLength;
        foreach (var direction in openDirections)
            canvas.DrawLine(direction.X * DashStart, direction.Y * DashStart, direction.X * DashEnd, direction.Y * DashEnd, paint);
    }

    /// <summary>Draws a dashed line on a road tile. The lengths are adjusted so that the line consists of whole dashes.</summary>
    static void DrawDashes(SKCanvas canvas, SKPath line, SKPaint paint, float dashLength, float gapLength)
    {
        using var measure = new SKPathMeasure(line);
        float period = measure.Length / MathF.Max(MathF.Round(measure.Length / (dashLength + gapLength)), 1);
        float dashFraction = dashLength / (dashLength + gapLength);
        // The round ends make each dash longer by the width of the line.
        float visibleDash = period * dashFraction - paint.StrokeWidth;
        float visibleGap = period - visibleDash;
        using var dashes = SKPathEffect.CreateDash([visibleDash, visibleGap], visibleDash + visibleGap / 2);
        paint.PathEffect = dashes;
        canvas.DrawPath(line, paint);
        paint.PathEffect = null;
    }

    /// <summary>Returns whether a side of a tile is open.</summary>
    /// <param name="openSides">Bit mask of the open sides.</param>
    static bool IsOpen(int openSides, int index) => (openSides & 1 << index) != 0;

    static SKPoint[] GetOpenDirections(int openSides) => [.. directions.Where((_, i) => IsOpen(openSides, i))];

    /// <summary>Creates the outline of the road on a tile.</summary>
    /// <param name="halfWidth">Distance between the centre line and the edge of the road.</param>
    static SKPath CreateRoad(int openSides, float halfWidth)
    {
        var road = CreateDisc(0, 0, halfWidth);
        foreach (var direction in GetOpenDirections(openSides))
        {
            float x = halfWidth * MathF.Abs(direction.Y);
            float y = halfWidth * MathF.Abs(direction.X);
            var arm = CreateBox(-x, -y, direction.X * ArmLength + x, direction.Y * ArmLength + y);
            road = CombineAndDispose(road, arm, SKPathOp.Union);
        }
        for (int i = 0; i < 4; i++)
        {
            int next = (i + 1) % 4;
            bool isInnerCorner = IsOpen(openSides, i) && IsOpen(openSides, next);
            if (!isInnerCorner) continue;
            var corner = CreateRoundedInnerCorner(directions[i] + directions[next], halfWidth);
            road = CombineAndDispose(road, corner, SKPathOp.Union);
        }
        return road;
    }

    /// <summary>Creates the area between two neighbouring arms of a road that rounds the corner between them.</summary>
    /// <param name="direction">Direction from the centre to the corner of the tile, with coordinates of 1 or -1.</param>
    static SKPath CreateRoundedInnerCorner(SKPoint direction, float halfWidth)
    {
        float tileCornerX = direction.X * HalfTileSize;
        float tileCornerY = direction.Y * HalfTileSize;
        var corner = CreateBox(direction.X * halfWidth, direction.Y * halfWidth, tileCornerX, tileCornerY);
        return CombineAndDispose(corner, CreateDisc(tileCornerX, tileCornerY, HalfTileSize - halfWidth), SKPathOp.Difference);
    }

    /// <summary>Combines two paths with a boolean operation, and disposes of both.</summary>
    static SKPath CombineAndDispose(SKPath path, SKPath other, SKPathOp operation)
    {
        using (path)
        using (other) return path.Op(other, operation)!;
    }

    static SKPath CreateBox(float x1, float y1, float x2, float y2)
    {
        using var box = new SKPathBuilder();
        box.AddRect(new SKRect(x1, y1, x2, y2).Standardized);
        return box.Detach();
    }

    static SKPath CreateDisc(float x, float y, float radius)
    {
        using var disc = new SKPathBuilder();
        disc.AddCircle(x, y, radius);
        return disc.Detach();
    }

    /// <summary>Creates the line of stitches along the road between two neighbouring sides of a tile.</summary>
    /// <param name="quarter">Index of the first side.</param>
    static SKPath CreateStitchLine(int openSides, int quarter)
    {
        using var line = new SKPathBuilder();
        int next = (quarter + 1) % 4;
        SKPoint first = directions[quarter];
        SKPoint second = directions[next];
        bool isFirstOpen = IsOpen(openSides, quarter);
        bool isSecondOpen = IsOpen(openSides, next);
        var corner = new SKPoint((first.X + second.X) * StitchOffset, (first.Y + second.Y) * StitchOffset);
        if (isFirstOpen)
        {
            line.MoveTo(GetPointAtEdge(first, second));
            if (isSecondOpen) line.ArcTo(corner, GetPointAtEdge(second, first), HalfTileSize - StitchOffset);
            else line.LineTo(GetPointInside(second));
        }
        else if (isSecondOpen)
        {
            line.MoveTo(GetPointAtEdge(second, first));
            line.LineTo(GetPointInside(first));
        }
        else
        {
            line.MoveTo(GetPointInside(first));
            line.ArcTo(corner, GetPointInside(second), StitchOffset);
        }
        return line.Detach();

        // Returns the point at which the stitches along the road reach the edge of the tile.
        static SKPoint GetPointAtEdge(SKPoint direction, SKPoint side) =>
            new(direction.X * HalfTileSize + side.X * StitchOffset, direction.Y * HalfTileSize + side.Y * StitchOffset);

        // Returns the point at which the stitches along the road cross the axis of a closed side of the tile.
        static SKPoint GetPointInside(SKPoint direction) => new(direction.X * StitchOffset, direction.Y * StitchOffset);
    }
}
