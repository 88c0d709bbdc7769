namespace Mobbi.Mazes;

/// <summary>Direction from one maze cell to another.</summary>
public enum MoveDirection
{
    None = 0,
    Left = 1,
    Right = 2,
    Up = 3,
    Down = 4,
}
