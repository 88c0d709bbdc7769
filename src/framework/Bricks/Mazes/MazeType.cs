namespace Mobbi.Mazes;

public enum MazeType
{
    Invalid = 0,
    Easy = 1,
    Medium = 2,
    Hard = 3,

    /// <summary>Made anew each time.</summary>
    Random = 4,
}
