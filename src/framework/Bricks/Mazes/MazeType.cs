namespace Mobbi.Mazes;

/// <summary>Type of a maze: one of three difficulties for built-in mazes, or randomly generated.</summary>
public enum MazeType
{
    Invalid = 0,
    Easy = 1,
    Medium = 2,
    Hard = 3,

    /// <summary>Randomly generated maze.</summary>
    Random = 4,
}
