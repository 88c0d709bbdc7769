namespace Toybox.Toys.Mazes;

/// <summary>Sides of a tile on which the road of a maze continues.</summary>
[Flags]
public enum RoadSides
{
    None = 0,
    Right = 1,
    Up = 2,
    Left = 4,
    Down = 8,
}
