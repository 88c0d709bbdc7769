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
    const int HalfTile = 75;

    /// <summary>Distance from the centre of a road tile to the edge of the road, in SVG units.</summary>
    const int HalfRoad = 61;

    /// <summary>Distance from the centre of a road tile to the tyre tracks, in SVG units.</summary>
    const int TrackOffset = 24;

    /// <summary>Length of the road from the centre of a road tile across an open side, in SVG units.</summary>
    const int ArmLength = 120;

    /// <summary>
    /// Distance from the centre of a road tile to the end of a tyre track, slightly beyond the edge of the tile, in SVG units.
    /// </summary>
    const int TrackEnd = HalfTile + 5;

    /// <summary>Distance by which the tyre tracks of a dead end continue beyond the centre of the tile, in SVG units.</summary>
    const int TurningDistance = 20;

    const int StoneSpacing = 28;

    /// <summary>Distance by which the stone in a rounded corner is moved towards the centre of the tile, in SVG units.</summary>
    const int CornerInset = 11;

    /// <summary>Directions to the sides of a road tile, in the order of their bits in its shape. In SVG, y points down.</summary>
    static readonly (int X, int Y)[] directions = [(1, 0), (0, -1), (-1, 0), (0, 1)];

    public static IReadOnlyList<Texture> All { get; } = [.. Enumerable.Range(0, 16).Select(CreateRoadTexture)];

    /// <summary>Creates the texture of a road tile.</summary>
    /// <param name="sideMask">Bit mask of the open sides.</param>
    static Texture CreateRoadTexture(int sideMask)
    {
        const float Half = HalfTile * MazeRoad.PictureSize;
        // The sand consists of separate SVG shapes, because overlapping areas in a single path could become holes.
        string sand = CreateBoxSvg(-HalfRoad, -HalfRoad, 2 * HalfRoad, 2 * HalfRoad, cornerRadius: 34)
            + string.Concat(GetOpenSides(sideMask).Select(CreateArmSvg));
        return Texture.FromSvg(string.Create(CultureInfo.InvariantCulture, $"""
            <svg xmlns='http://www.w3.org/2000/svg' viewBox='{-Half} {-Half} {2 * Half} {2 * Half}'>
            <g fill='#5B3F56' stroke='#5B3F56' stroke-width='18'>{sand}</g>
            <g fill='#F3CB8C'>{sand}</g>
            <path d='{CreateTrackPaths(sideMask)}' fill='none' stroke='#D9A768' stroke-width='17' stroke-dasharray='7 5.5'/>
            {string.Concat(GetStonePositions(sideMask).Select(static stone => CreateStoneSvg(stone.X, stone.Y)))}
            </svg>
            """), width: 200, height: 200);
    }

    static string CreateBoxSvg(float x, float y, float width, float height, int cornerRadius) =>
        $"<rect x='{x}' y='{y}' width='{width}' height='{height}' rx='{cornerRadius}'/>";

    /// <summary>Returns the SVG code of the road between the centre of the tile and an open side.</summary>
    static string CreateArmSvg((int X, int Y) side) => side.X != 0
        ? CreateBoxSvg(MathF.Min(side.X * ArmLength, 0), -HalfRoad, ArmLength, 2 * HalfRoad, cornerRadius: 0)
        : CreateBoxSvg(-HalfRoad, MathF.Min(side.Y * ArmLength, 0), 2 * HalfRoad, ArmLength, cornerRadius: 0);

    static bool IsOpen(int sideMask, int side) => (sideMask & 1 << side) != 0;

    static IEnumerable<(int X, int Y)> GetOpenSides(int sideMask) => directions.Where((_, side) => IsOpen(sideMask, side));

    /// <summary>Returns the SVG path data of two tyre tracks between each pair of open sides.</summary>
    static string CreateTrackPaths(int sideMask)
    {
        (int X, int Y)[] sides = [.. GetOpenSides(sideMask)];
        if (sides is [var onlySide]) return CreateDeadEndPath(onlySide, -TrackOffset) + CreateDeadEndPath(onlySide, TrackOffset);
        string tracks = "";
        for (int i = 0; i < sides.Length; i++)
            for (int k = i + 1; k < sides.Length; k++)
                tracks += CreateTrackPath(sides[i], sides[k], -TrackOffset) + CreateTrackPath(sides[i], sides[k], TrackOffset);
        return tracks;
    }

    /// <summary>
    /// Returns the SVG path data of a tyre track that ends slightly beyond the centre of the tile, where vehicles have turned round.
    /// </summary>
    static string CreateDeadEndPath((int X, int Y) side, int offset) => side.X != 0
        ? $"M{TrackEnd * side.X} {offset}H{-TurningDistance * side.X}"
        : $"M{offset} {TrackEnd * side.Y}V{-TurningDistance * side.Y}";

    /// <summary>
    /// Returns the SVG path data of a tyre track between two sides of the tile: a straight line, or an arc around the corner between them.
    /// </summary>
    static string CreateTrackPath((int X, int Y) start, (int X, int Y) end, int offset)
    {
        bool isStraight = start.X == -end.X && start.Y == -end.Y;
        if (isStraight) return start.X != 0 ? $"M{-TrackEnd} {offset}H{TrackEnd}" : $"M{offset} {-TrackEnd}V{TrackEnd}";

        int cornerX = (start.X + end.X) * HalfTile;
        int cornerY = (start.Y + end.Y) * HalfTile;
        int radius = HalfTile + offset;
        var (horizontal, vertical) = start.X != 0 ? (start, end) : (end, start);
        int sweep = horizontal.X * vertical.Y > 0 ? 0 : 1;
        return $"M{cornerX} {cornerY - vertical.Y * radius}A{radius} {radius} 0 0 {sweep} {cornerX - horizontal.X * radius} {cornerY}";
    }

    /// <summary>Returns the positions of the stones on a road tile: one in each corner, and three along each closed side.</summary>
    static IEnumerable<(int X, int Y)> GetStonePositions(int sideMask)
    {
        for (int i = 0; i < directions.Length; i++)
        {
            var side = directions[i];
            var nextSide = directions[(i + 1) % 4];
            bool isOpen = IsOpen(sideMask, i);
            bool isNextOpen = IsOpen(sideMask, (i + 1) % 4);
            int corner = isOpen || isNextOpen ? HalfRoad : HalfRoad - CornerInset;
            yield return ((side.X + nextSide.X) * corner, (side.Y + nextSide.Y) * corner);
            if (isOpen) continue;
            for (int offset = -StoneSpacing; offset <= StoneSpacing; offset += StoneSpacing)
                yield return (side.X * HalfRoad + side.Y * offset, side.Y * HalfRoad + side.X * offset);
        }
    }

    static string CreateStoneSvg(int x, int y)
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
