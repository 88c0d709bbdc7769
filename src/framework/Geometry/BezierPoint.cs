namespace Mobbi;

/// <summary>Point on a Bézier spline with explicit tangent handles, in world space.</summary>
public sealed class BezierPoint(Vector3 position, Vector3 leftTangent, Vector3 rightTangent)
{
    public Vector3 Position = position;
    public Vector3 LeftTangent = leftTangent;
    public Vector3 RightTangent = rightTangent;

    public BezierPoint() : this(default, default, default) { }
}
