namespace Mobbi.Mazes;

/// <summary>Where the player's piece is told to go.</summary>
public enum MazeDirection
{
    None = 0,
    Left = 1,
    Right = 2,
    Up = 3,
    Down = 4,
}
