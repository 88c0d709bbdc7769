namespace Mobbi;

/// <summary>A point of a soft line, in the world, with the handles that pull the line on its way in and out.</summary>
public sealed class BezierPoint(Vector3 position, Vector3 leftTangent, Vector3 rightTangent)
{
    public Vector3 Position = position;
    public Vector3 LeftTangent = leftTangent;
    public Vector3 RightTangent = rightTangent;

    public BezierPoint() : this(default, default, default) { }
}
