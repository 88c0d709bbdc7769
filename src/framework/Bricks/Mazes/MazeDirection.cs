namespace Mobbi.Mazes;

/// <summary>Directions of the arrow buttons that move the player's maze piece.</summary>
public enum MazeDirection
{
    None = 0,
    Left = 1,
    Right = 2,
    Up = 3,
    Down = 4,
}
