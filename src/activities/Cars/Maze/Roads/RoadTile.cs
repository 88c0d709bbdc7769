using SkiaSharp;

namespace Mobbi.Cars;

/// <summary>Size and sides of a road tile. The open sides are stored as a bit mask, in the order right, up, left, down.</summary>
static class RoadTile
{
    /// <summary>Half the size of a road tile, in drawing units. In the drawing, y points down.</summary>
    public const float HalfSize = 75;

    /// <summary>Directions from the centre of a road tile to its sides: right, up, left and down.</summary>
    static readonly SKPoint[] directions = [new(1, 0), new(0, -1), new(-1, 0), new(0, 1)];

    /// <summary>Corner of a road tile, between two adjacent sides that can each be open or closed.</summary>
    /// <param name="First">Direction from the centre of the tile to the first side.</param>
    /// <param name="Second">Direction from the centre of the tile to the next side, anticlockwise.</param>
    public readonly record struct Corner(SKPoint First, SKPoint Second, bool IsFirstOpen, bool IsSecondOpen);

    /// <summary>Returns the four corners of a tile anticlockwise, starting between the right and upper sides.</summary>
    /// <param name="openSides">Bit mask of the open sides.</param>
    public static IEnumerable<Corner> GetCorners(int openSides)
    {
        for (int i = 0; i < directions.Length; i++)
        {
            int next = (i + 1) % directions.Length;
            yield return new(directions[i], directions[next], IsOpen(openSides, i), IsOpen(openSides, next));
        }
    }

    public static SKPoint[] GetOpenDirections(int openSides) => [.. directions.Where((_, i) => IsOpen(openSides, i))];

    /// <summary>Returns whether the road continues beyond a side of the tile.</summary>
    /// <param name="index">Index of the side in <see cref="directions"/>.</param>
    static bool IsOpen(int openSides, int index) => (openSides & 1 << index) != 0;
}
