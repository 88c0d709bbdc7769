namespace Toybox;

/// <summary>Degrees of freedom of a physics body: movement along and rotation about each world axis.</summary>
[Flags]
public enum Axes
{
    None = 0,
    MoveX = 1, MoveY = 2, MoveZ = 4,
    TurnX = 8, TurnY = 16, TurnZ = 32,
    Move = MoveX | MoveY | MoveZ,
    Turn = TurnX | TurnY | TurnZ,

    /// <summary>
    /// All degrees of freedom except movement within the x-y plane and rotation about the z axis. Freeze them for 2D physics.
    /// </summary>
    Depth = MoveZ | TurnX | TurnY,
}
