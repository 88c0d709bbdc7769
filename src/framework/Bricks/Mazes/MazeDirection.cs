namespace Mobbi.Mazes;

/// <summary>Direction in which the player's piece is moved by a button.</summary>
public enum MazeDirection
{
    None = 0,
    Left = 1,
    Right = 2,
    Up = 3,
    Down = 4,
}
