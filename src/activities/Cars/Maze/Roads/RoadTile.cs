using SkiaSharp;

namespace Mobbi.Cars;

/// <summary>Size and sides of a road tile. The open sides of a tile are stored as a bit mask, in the order right, up, left, down.</summary>
static class RoadTile
{
    public const int SideCount = 4;

    /// <summary>Half the size of a road tile, in drawing units. In the drawing, y points down.</summary>
    public const float HalfSize = 75;

    /// <summary>Directions from the centre of a road tile to its sides: right, up, left and down.</summary>
    public static readonly SKPoint[] Directions = [new(1, 0), new(0, -1), new(-1, 0), new(0, 1)];

    /// <summary>Returns whether a side of a tile is open, so that the road continues there.</summary>
    /// <param name="openSides">Bit mask of the open sides.</param>
    /// <param name="index">Index of the side in <see cref="Directions"/>.</param>
    public static bool IsOpen(int openSides, int index) => (openSides & 1 << index) != 0;

    public static SKPoint[] GetOpenDirections(int openSides) => [.. Directions.Where((_, i) => IsOpen(openSides, i))];
}
