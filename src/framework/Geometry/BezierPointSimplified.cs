namespace Mobbi;

/// <summary>Control point of a Bézier curve. The rotation determines the direction of the curve at this point.</summary>
public sealed class BezierPointSimplified(Vector3 position, Quaternion rotation)
{
    public Vector3 Position = position;
    public Quaternion Rotation = rotation;

    public BezierPointSimplified() : this(default, Quaternion.Identity) { }
}
