namespace Mobbi.Mazes;

/// <summary>Difficulty of a predefined maze, or the type of randomly generated mazes.</summary>
public enum MazeType
{
    Invalid = 0,
    Easy = 1,
    Medium = 2,
    Hard = 3,

    /// <summary>Randomly generated maze.</summary>
    Random = 4,
}
