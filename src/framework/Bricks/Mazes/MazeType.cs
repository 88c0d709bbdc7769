namespace Mobbi.Mazes;

/// <summary>Difficulty of a stored maze, or a random maze.</summary>
public enum MazeType
{
    Invalid = 0,
    Easy = 1,
    Medium = 2,
    Hard = 3,

    /// <summary>A newly generated maze.</summary>
    Random = 4,
}
