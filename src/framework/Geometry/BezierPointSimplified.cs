namespace Mobbi;

/// <summary>Point of a smooth curve with the direction in which the curve passes through it.</summary>
public sealed class BezierPointSimplified(Vector3 position, Quaternion rotation)
{
    public Vector3 Position = position;
    public Quaternion Rotation = rotation;

    public BezierPointSimplified() : this(default, Quaternion.Identity) { }
}
