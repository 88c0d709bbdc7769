using System.Globalization;
using Toybox.Toys.Mazes;

namespace Mobbi.ConstructionSite;

/// <summary>
/// Road tile textures for the maze: sand with tyre tracks, lined with stones. There is one texture for each combination of open sides.
/// Distances are measured from the centre of the tile, in SVG units.
/// </summary>
static class RoadPictures
{
    /// <summary>Distance from the centre of a tile to its edge.</summary>
    const int HalfTile = 75;

    /// <summary>Distance from the centre line of a road to its edge.</summary>
    const int HalfRoad = 61;

    /// <summary>Distance from the centre line of a road to each of its two tyre tracks.</summary>
    const int TrackOffset = 24;

    /// <summary>Distance from the centre of a tile to the end of a tyre track, slightly beyond the tile's edge.</summary>
    const int TrackEnd = HalfTile + 5;

    /// <summary>Sides of a tile, in the order of their bits in the index of a texture.</summary>
    static readonly TileSide[] sides = [new(1, 0), new(0, -1), new(-1, 0), new(0, 1)];

    /// <summary>Road tile textures. The index is a bit mask of the open sides.</summary>
    public static IReadOnlyList<Texture> All { get; } =
        [.. Enumerable.Range(0, 1 << sides.Length).Select(static bitMask => CreateRoadTexture(GetOpenSides(bitMask)))];

    static TileSide[] GetOpenSides(int bitMask) => [.. sides.Where((_, i) => (bitMask & 1 << i) != 0)];

    static Texture CreateRoadTexture(TileSide[] openSides)
    {
        const float Half = HalfTile * MazeRoad.PictureSize;
        // The sand consists of separate SVG shapes, because overlapping areas in a single path could become holes.
        string sand = $"<rect x='{-HalfRoad}' y='{-HalfRoad}' width='{2 * HalfRoad}' height='{2 * HalfRoad}' rx='34'/>"
            + string.Concat(openSides.Select(CreateArmSvg));
        return Texture.FromSvg(string.Create(CultureInfo.InvariantCulture, $"""
            <svg xmlns='http://www.w3.org/2000/svg' viewBox='{-Half} {-Half} {2 * Half} {2 * Half}'>
            <g fill='#5B3F56' stroke='#5B3F56' stroke-width='18'>{sand}</g>
            <g fill='#F3CB8C'>{sand}</g>
            <path d='{CreateTrackPaths(openSides)}' fill='none' stroke='#D9A768' stroke-width='17' stroke-dasharray='7 5.5'/>
            {string.Concat(GetStonePositions(openSides).Select(CreateStoneSvg))}
            </svg>
            """), width: 200, height: 200);
    }

    /// <summary>Returns the SVG markup for the part of the road from the centre of the tile across an open side.</summary>
    static string CreateArmSvg(TileSide side)
    {
        const int Length = 120;
        return $"<path d='M{side.At(0, -HalfRoad)}L{side.At(Length, -HalfRoad)}L{side.At(Length, HalfRoad)}L{side.At(0, HalfRoad)}z'/>";
    }

    /// <summary>Returns the SVG path data of the tyre tracks: two between each pair of open sides, or two that end in a dead end.</summary>
    static string CreateTrackPaths(TileSide[] openSides)
    {
        if (openSides is [var onlySide]) return CreateDeadEndPath(onlySide, -TrackOffset) + CreateDeadEndPath(onlySide, TrackOffset);
        string tracks = "";
        for (int i = 0; i < openSides.Length; i++)
            foreach (var end in openSides[(i + 1)..])
                tracks += CreateTrackPath(openSides[i], end, -TrackOffset) + CreateTrackPath(openSides[i], end, TrackOffset);
        return tracks;
    }

    /// <summary>
    /// Returns the SVG path data of a tyre track in a dead end. It ends slightly beyond the centre of the tile, where vehicles have turned
    /// round.
    /// </summary>
    static string CreateDeadEndPath(TileSide side, int offset) => $"M{side.At(TrackEnd, offset)}L{side.At(-20, offset)}";

    /// <summary>
    /// Returns the SVG path data of a tyre track between two sides of the tile: a straight line, or an arc around the corner between them.
    /// </summary>
    static string CreateTrackPath(TileSide start, TileSide end, int offset)
    {
        bool isStraight = end == start.Opposite;
        if (isStraight) return start.X != 0 ? $"M{-TrackEnd} {offset}H{TrackEnd}" : $"M{offset} {-TrackEnd}V{TrackEnd}";

        var (horizontal, vertical) = start.X != 0 ? (start, end) : (end, start);
        int cornerX = horizontal.X * HalfTile;
        int cornerY = vertical.Y * HalfTile;
        int radius = HalfTile + offset;
        int sweep = horizontal.X * vertical.Y > 0 ? 0 : 1;
        return $"M{cornerX} {cornerY - vertical.Y * radius}A{radius} {radius} 0 0 {sweep} {cornerX - horizontal.X * radius} {cornerY}";
    }

    /// <summary>Returns the positions of the stones on a road tile: one in each corner, and three along each closed side.</summary>
    static IEnumerable<SvgPoint> GetStonePositions(TileSide[] openSides)
    {
        const int StoneSpacing = 28;
        const int RoundedCorner = HalfRoad - 11;
        for (int i = 0; i < sides.Length; i++)
        {
            var side = sides[i];
            var nextSide = sides[(i + 1) % sides.Length];
            bool isOpen = openSides.Contains(side);
            int corner = isOpen || openSides.Contains(nextSide) ? HalfRoad : RoundedCorner;
            yield return new((side.X + nextSide.X) * corner, (side.Y + nextSide.Y) * corner);
            if (isOpen) continue;
            for (int offset = -StoneSpacing; offset <= StoneSpacing; offset += StoneSpacing) yield return side.At(HalfRoad, offset);
        }
    }

    static string CreateStoneSvg(SvgPoint position)
    {
        var (x, y) = position;
        // Varies the size of neighbouring stones.
        int variation = (x * 7 + y * 13 & 3) - 1;
        return $"""
            <ellipse cx='{x}' cy='{y + 3}' rx='{12 + variation}' ry='{11 - variation}' fill='#54405E'/>
            <ellipse cx='{x}' cy='{y}' rx='{12 + variation}' ry='{10 - variation}' fill='#BFA9BE'/>
            <ellipse cx='{x - 2}' cy='{y - 3}' rx='{8 + variation}' ry='{5 - variation}' fill='#F6E4D6'/>
            """;
    }

    /// <summary>Side of a tile, stored as the unit vector from the tile's centre. In SVG, the y axis points down.</summary>
    readonly record struct TileSide(int X, int Y)
    {
        public TileSide Opposite => new(-X, -Y);

        /// <summary>Returns a point on the tile.</summary>
        /// <param name="distance">Distance from the centre of the tile towards this side.</param>
        /// <param name="offset">Offset parallel to this side.</param>
        public SvgPoint At(int distance, int offset) => new(X * distance + Y * offset, Y * distance + X * offset);
    }

    readonly record struct SvgPoint(int X, int Y)
    {
        public override string ToString() => $"{X} {Y}";
    }
}
