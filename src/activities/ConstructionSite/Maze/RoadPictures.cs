using System.Globalization;
using Toybox.Toys.Mazes;

namespace Mobbi.ConstructionSite;

/// <summary>
/// Textures of the road tiles in the maze: packed sand with tyre tracks, between rows of stones. There is one tile for each combination of
/// open sides.
/// </summary>
static class RoadPictures
{
    /// <summary>Distance from the centre of a road tile to its edge, in SVG units.</summary>
    const int Cell = 75;

    /// <summary>Distance from the centre of a road tile to the edge of the road, in SVG units.</summary>
    const int Edge = 61;

    /// <summary>Distance from the centre of a road tile to the tyre tracks, in SVG units.</summary>
    const int Tyre = 24;

    /// <summary>Length of the road from the centre of a road tile across an open side, in SVG units.</summary>
    const int ArmLength = 120;

    /// <summary>Directions to the sides of a road tile, in the order of their bits in its shape. In SVG, y points down.</summary>
    static readonly (int X, int Y)[] directions = [(1, 0), (0, -1), (-1, 0), (0, 1)];

    public static IReadOnlyList<Texture> All { get; } = [.. Enumerable.Range(0, 16).Select(Draw)];

    /// <summary>Creates the texture of a road tile.</summary>
    /// <param name="shape">Bit mask of the open sides.</param>
    static Texture Draw(int shape)
    {
        const float Half = Cell * MazeRoad.PictureSize;
        // The sand consists of separate SVG shapes, because overlapping areas in a single path could become holes.
        string sand = Box(-Edge, -Edge, 2 * Edge, 2 * Edge, cornerRadius: 34) + string.Concat(OpenSides(shape).Select(Arm));
        return Texture.FromSvg(string.Create(CultureInfo.InvariantCulture, $"""
            <svg xmlns='http://www.w3.org/2000/svg' viewBox='{-Half} {-Half} {2 * Half} {2 * Half}'>
            <g fill='#5B3F56' stroke='#5B3F56' stroke-width='18'>{sand}</g>
            <g fill='#F3CB8C'>{sand}</g>
            <path d='{Tracks(shape)}' fill='none' stroke='#D9A768' stroke-width='17' stroke-dasharray='7 5.5'/>
            {string.Concat(Stones(shape).Select(static stone => Stone(stone.X, stone.Y)))}
            </svg>
            """), width: 200, height: 200);
    }

    static string Box(float x, float y, float width, float height, int cornerRadius) =>
        $"<rect x='{x}' y='{y}' width='{width}' height='{height}' rx='{cornerRadius}'/>";

    /// <summary>Returns the SVG code of the road between the centre of the tile and an open side.</summary>
    static string Arm((int X, int Y) side) => side.X != 0
        ? Box(MathF.Min(side.X * ArmLength, 0), -Edge, ArmLength, 2 * Edge, cornerRadius: 0)
        : Box(-Edge, MathF.Min(side.Y * ArmLength, 0), 2 * Edge, ArmLength, cornerRadius: 0);

    static bool IsOpen(int shape, int side) => (shape & 1 << side) != 0;

    static IEnumerable<(int X, int Y)> OpenSides(int shape) => directions.Where((_, side) => IsOpen(shape, side));

    /// <summary>Returns the SVG path data of two tyre tracks between each pair of open sides.</summary>
    static string Tracks(int shape)
    {
        (int X, int Y)[] sides = [.. OpenSides(shape)];
        if (sides is [var onlySide]) return DeadEndTrack(onlySide, -Tyre) + DeadEndTrack(onlySide, Tyre);
        string tracks = "";
        for (int i = 0; i < sides.Length; i++)
            for (int k = i + 1; k < sides.Length; k++)
                tracks += Track(sides[i], sides[k], -Tyre) + Track(sides[i], sides[k], Tyre);
        return tracks;
    }

    /// <summary>
    /// Returns the SVG path data of a tyre track that ends slightly beyond the centre of the tile, where vehicles have turned round.
    /// </summary>
    static string DeadEndTrack((int X, int Y) side, int offset) => side.X != 0
        ? $"M{80 * side.X} {offset}H{-20 * side.X}"
        : $"M{offset} {80 * side.Y}V{-20 * side.Y}";

    /// <summary>
    /// Returns the SVG path data of a tyre track between two sides of the tile: a straight line, or an arc around the corner between them.
    /// </summary>
    static string Track((int X, int Y) start, (int X, int Y) end, int offset)
    {
        bool isStraight = start.X == -end.X && start.Y == -end.Y;
        if (isStraight) return start.X != 0 ? $"M-80 {offset}H80" : $"M{offset} -80V80";

        int cornerX = (start.X + end.X) * Cell;
        int cornerY = (start.Y + end.Y) * Cell;
        int radius = Cell + offset;
        var (horizontal, vertical) = start.X != 0 ? (start, end) : (end, start);
        int sweep = horizontal.X * vertical.Y > 0 ? 0 : 1;
        return $"M{cornerX} {cornerY - vertical.Y * radius}A{radius} {radius} 0 0 {sweep} {cornerX - horizontal.X * radius} {cornerY}";
    }

    /// <summary>Returns the positions of the stones on a road tile: one in each corner, and three along each closed side.</summary>
    static IEnumerable<(int X, int Y)> Stones(int shape)
    {
        for (int i = 0; i < directions.Length; i++)
        {
            var side = directions[i];
            var nextSide = directions[(i + 1) % 4];
            bool isOpen = IsOpen(shape, i);
            bool isNextOpen = IsOpen(shape, (i + 1) % 4);
            int corner = isOpen || isNextOpen ? Edge : Edge - 11;
            yield return ((side.X + nextSide.X) * corner, (side.Y + nextSide.Y) * corner);
            if (isOpen) continue;
            for (int offset = -28; offset <= 28; offset += 28)
                yield return (side.X * Edge + side.Y * offset, side.Y * Edge + side.X * offset);
        }
    }

    static string Stone(int x, int y)
    {
        // Varies the size of neighbouring stones.
        int variation = (x * 7 + y * 13 & 3) - 1;
        return $"""
            <ellipse cx='{x}' cy='{y + 3}' rx='{12 + variation}' ry='{11 - variation}' fill='#54405E'/>
            <ellipse cx='{x}' cy='{y}' rx='{12 + variation}' ry='{10 - variation}' fill='#BFA9BE'/>
            <ellipse cx='{x - 2}' cy='{y - 3}' rx='{8 + variation}' ry='{5 - variation}' fill='#F6E4D6'/>
            """;
    }
}
