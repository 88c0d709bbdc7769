namespace Mobbi;

/// <summary>Point on a Bézier spline whose rotation defines the direction of the spline there.</summary>
public sealed class BezierPointSimplified(Vector3 position, Quaternion rotation)
{
    public Vector3 Position = position;
    public Quaternion Rotation = rotation;

    public BezierPointSimplified() : this(default, Quaternion.Identity) { }
}
