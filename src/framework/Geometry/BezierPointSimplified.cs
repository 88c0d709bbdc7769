namespace Mobbi;

/// <summary>A place that a soft line passes through, facing the way that it goes there.</summary>
public sealed class BezierPointSimplified(Vector3 position, Quaternion rotation)
{
    public Vector3 Position = position;
    public Quaternion Rotation = rotation;

    public BezierPointSimplified() : this(default, Quaternion.Identity) { }
}
