using SkiaSharp;

namespace Toybox.Toys.Mazes;

/// <summary>Colour scheme and renderer of road tile images.</summary>
/// <param name="RimColour">Colour of the road's edge, as 0xRRGGBB.</param>
/// <param name="GroundColour">Colour of the road surface, as 0xRRGGBB.</param>
/// <param name="LineColour">Colour of the tyre tracks or the dashed centre line, as 0xRRGGBB.</param>
/// <param name="HasTracks">Whether the road has two tyre tracks instead of a dashed centre line.</param>
public sealed record RoadTileSet(uint RimColour, uint GroundColour, uint LineColour, bool HasTracks)
{
    const int TextureSize = 200;

    /// <summary>Half the width of a road tile, in drawing units.</summary>
    const float HalfTile = 50;

    /// <summary>Midpoint of each side of a road tile, in drawing units. The y axis points down.</summary>
    static readonly (RoadSides Side, SKPoint Middle)[] sides =
    [
        (RoadSides.Right, new(HalfTile, 0)),
        (RoadSides.Up, new(0, -HalfTile)),
        (RoadSides.Left, new(-HalfTile, 0)),
        (RoadSides.Down, new(0, HalfTile)),
    ];

    /// <summary>Renders all road tile images, in the order of <see cref="MazeRoad.tileTextures"/>.</summary>
    public IReadOnlyList<Texture> Draw()
    {
        int combinations = 1 << sides.Length;
        return [.. Enumerable.Range(0, combinations).Select(openSides => DrawTile((RoadSides)openSides))];
    }

    Texture DrawTile(RoadSides openSides) => Texture.FromDrawing(TextureSize, TextureSize, canvas =>
    {
        canvas.Translate(TextureSize / 2, TextureSize / 2);
        canvas.Scale(TextureSize / 2 / (HalfTile * MazeRoad.PictureSize));
        using var road = CreateCentreLine(openSides);
        Stroke(canvas, road, RimColour, width: 88);
        Stroke(canvas, road, GroundColour, width: 74);
        if (HasTracks) DrawTracks(canvas, road);
        else DrawDashes(canvas, road);
    });

    // The ground between the tracks covers the middle of a wide line.
    void DrawTracks(SKCanvas canvas, SKPath road)
    {
        Stroke(canvas, road, LineColour, width: 40);
        Stroke(canvas, road, GroundColour, width: 27);
    }

    void DrawDashes(SKCanvas canvas, SKPath road)
    {
        using var dashes = SKPathEffect.CreateDash([16, 17], phase: 8);
        Stroke(canvas, road, LineColour, width: 6, dashes);
    }

    static void Stroke(SKCanvas canvas, SKPath road, uint colour, float width, SKPathEffect? dashes = null)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeCap = dashes is null ? SKStrokeCap.Round : SKStrokeCap.Butt,
            StrokeJoin = SKStrokeJoin.Round,
            Color = new(0xFF000000 | colour),
            StrokeWidth = width,
            PathEffect = dashes,
        };
        canvas.DrawPath(road, paint);
    }

    /// <summary>
    /// Returns the centre line of the road on a tile: a bend for two adjacent open sides, and otherwise a straight line from each open side
    /// to the centre.
    /// </summary>
    static SKPath CreateCentreLine(RoadSides openSides)
    {
        SKPoint[] ends = [.. sides.Where(side => openSides.HasFlag(side.Side)).Select(static side => side.Middle)];
        using var path = new SKPathBuilder();
        if (ends is [var from, var to] && !IsStraight(from, to)) AddBend(path, from, to);
        else foreach (var end in ends) AddArm(path, end);
        return path.Detach();
    }

    static bool IsStraight(SKPoint from, SKPoint to) => from.X == -to.X && from.Y == -to.Y;

    static void AddBend(SKPathBuilder path, SKPoint from, SKPoint to)
    {
        path.MoveTo(Extend(from));
        path.LineTo(from);
        path.ArcTo(new(0, 0), to, HalfTile);
        path.LineTo(Extend(to));
    }

    static void AddArm(SKPathBuilder path, SKPoint end)
    {
        path.MoveTo(0, 0);
        path.LineTo(Extend(end));
    }

    // Moves the end of a line slightly beyond the edge of the tile, so that there is no gap between neighbouring tiles.
    static SKPoint Extend(SKPoint end) => new(end.X * 1.1f, end.Y * 1.1f);
}
