namespace Mobbi.Mazes;

/// <summary>Directions in which buttons move the player's piece.</summary>
public enum MazeDirection
{
    None = 0,
    Left = 1,
    Right = 2,
    Up = 3,
    Down = 4,
}
