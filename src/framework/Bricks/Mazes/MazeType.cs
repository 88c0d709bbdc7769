namespace Mobbi.Mazes;

/// <summary>Type of a maze: the difficulty of a predefined maze, or randomly generated.</summary>
public enum MazeType
{
    Invalid = 0,
    Easy = 1,
    Medium = 2,
    Hard = 3,

    /// <summary>Randomly generated maze.</summary>
    Random = 4,
}
