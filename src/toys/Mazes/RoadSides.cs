namespace Toybox.Toys.Mazes;

/// <summary>Open sides of a road tile, where the road continues on the neighbouring tile.</summary>
[Flags]
public enum RoadSides
{
    None = 0,
    Right = 1,
    Up = 2,
    Left = 4,
    Down = 8,
}
