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

    /// <summary>Movement along the z axis and rotation about the x and y axes. Freeze these degrees of freedom for 2D physics.</summary>
    OutOfPlane = MoveZ | RotateX | RotateY,
}
