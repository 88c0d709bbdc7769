namespace Toybox;

/// <summary>Degrees of freedom of a physics body: movement along and rotation about each world axis.</summary>
[Flags]
public enum Axes
{
    None = 0,
    MoveX = 1, MoveY = 2, MoveZ = 4,
    RotateX = 8, RotateY = 16, RotateZ = 32,
    Move = MoveX | MoveY | MoveZ,
    Rotate = RotateX | RotateY | RotateZ,

    /// <summary>
    /// All degrees of freedom except movement within the x-y plane and rotation about the z axis. Freeze them for 2D physics.
    /// </summary>
    OutOfPlane = MoveZ | RotateX | RotateY,
}
