namespace Toybox;

/// <summary>Ways to move and to turn, along and about the axes of the world.</summary>
[Flags]
public enum Axes
{
    None = 0,
    MoveX = 1, MoveY = 2, MoveZ = 4,
    TurnX = 8, TurnY = 16, TurnZ = 32,
    Move = MoveX | MoveY | MoveZ,
    Turn = TurnX | TurnY | TurnZ,

    /// <summary>All that leaves the picture plane.</summary>
    Depth = MoveZ | TurnX | TurnY,
}
