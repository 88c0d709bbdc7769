using SkiaSharp;

namespace Toybox.Toys.Mazes;

/// <summary>Colours of a road, from which the images of all its tiles are drawn.</summary>
/// <param name="RimColour">Colour of the edge, as 0xRRGGBB.</param>
/// <param name="GroundColour">Colour of the surface, as 0xRRGGBB.</param>
/// <param name="LineColour">Colour of the tracks or the dashed line, as 0xRRGGBB.</param>
/// <param name="HasTracks">Whether the road has two tyre tracks instead of a dashed line along its middle.</param>
public sealed record RoadTileSet(uint RimColour, uint GroundColour, uint LineColour, bool HasTracks)
{
    // Half the size of a road tile, in hundredths of a cell.
    const float HalfSize = 50;
    const float RimWidth = 88;
    const float OuterTrackWidth = 40;
    const float InnerTrackWidth = 27;
    const float DashWidth = 6;
    const float GroundWidth = 74;

    static readonly SKPoint[] directions = [new(HalfSize, 0), new(0, -HalfSize), new(-HalfSize, 0), new(0, HalfSize)];

    /// <summary>Draws the images of all road tiles, in the order of <see cref="MazeRoad.tileTextures"/>.</summary>
    public IReadOnlyList<Texture> Draw() =>
        [.. Enumerable.Range(0, 16).Select(mask => Texture.FromDrawing(width: 200, height: 200, canvas => Draw(canvas, mask)))];

    /// <summary>
    /// Draws a soft, oval shadow for the obstacles and vehicles of a maze. All lengths are in hundredths of the texture's size.
    /// </summary>
    /// <param name="centreY">Distance of the shadow's centre from the upper edge.</param>
    public static Texture CreateShadowTexture(float centreY, float width, float height) =>
        Texture.FromDrawing(width: 128, height: 128, canvas =>
    {
        canvas.Scale(1.28f);
        canvas.Translate(50, centreY);
        canvas.Scale(width, height);
        SKColor[] colours = [new(0x90202850), new(0x60202850), new(0x00202850)];
        float[] positions = [0, .55f, 1];
        using var gradient = SKShader.CreateRadialGradient(default, radius: 1, colours, positions, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = gradient };
        canvas.DrawCircle(0, 0, radius: 1, paint);
    });

    void Draw(SKCanvas canvas, int openSideMask)
    {
        canvas.Translate(100, 100);
        canvas.Scale(100 / (HalfSize * MazeRoad.PictureSize));
        var sides = directions.Where((_, i) => (openSideMask & (1 << i)) != 0);
        using var path = CreateCentreLine([.. sides]);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
        Stroke(RimColour, RimWidth);
        Stroke(GroundColour, GroundWidth);
        if (HasTracks)
        {
            // The ground between the tracks covers the middle of a wide line.
            Stroke(LineColour, OuterTrackWidth);
            Stroke(GroundColour, InnerTrackWidth);
            return;
        }
        using var dashes = SKPathEffect.CreateDash([16, 17], 8);
        paint.PathEffect = dashes;
        paint.StrokeCap = SKStrokeCap.Butt;
        Stroke(LineColour, DashWidth);

        void Stroke(uint colour, float width)
        {
            paint.Color = new(0xFF000000 | colour);
            paint.StrokeWidth = width;
            canvas.DrawPath(path, paint);
        }
    }

    // Returns the path along the middle of a road tile. Bends are round. On other tiles, the straight arms meet in the middle. All lines
    // extend slightly beyond their tile.
    static SKPath CreateCentreLine(SKPoint[] openSides)
    {
        using var path = new SKPathBuilder();
        bool isBend = openSides is [var first, var second] && first.X * second.X + first.Y * second.Y == 0;
        if (isBend) AddBend(openSides[0], openSides[1]);
        else foreach (var side in openSides) AddArm(side);
        return path.Detach();

        void AddBend(SKPoint from, SKPoint to)
        {
            path.MoveTo(Extend(from));
            path.LineTo(from);
            path.ArcTo(new(0, 0), to, HalfSize);
            path.LineTo(Extend(to));
        }

        void AddArm(SKPoint side)
        {
            path.MoveTo(0, 0);
            path.LineTo(Extend(side));
        }

        static SKPoint Extend(SKPoint side) => new(side.X * 1.1f, side.Y * 1.1f);
    }
}
