namespace Mobbi;

/// <summary>Camera position and target, relative to the origin of a sub-scene.</summary>
/// <param name="Position">Position of the camera on a wide screen.</param>
/// <param name="Pivot">Point that the camera looks at.</param>
public readonly record struct CameraPose(Vector3 Position, Vector3 Pivot)
{
    /// <summary>Returns this pose moved by an offset. The view direction stays the same.</summary>
    public CameraPose Moved(float x = 0, float y = 0, float z = 0) => Moved(new Vector3(x, y, z));

    /// <summary>Returns this pose moved by an offset. The view direction stays the same.</summary>
    public CameraPose Moved(Vector3 offset) => new(Position + offset, Pivot + offset);

    /// <summary>Returns a pose that looks at another point from the given distance. The view direction stays the same.</summary>
    public CameraPose LookingAt(Vector3 point, float distance) => new(point + (Position - Pivot).Normalized() * distance, point);

    /// <summary>Returns this pose moved away from its target by a distance in units. A negative distance moves the camera closer.</summary>
    public CameraPose PulledBack(float distance) => LookingAt(Pivot, Vector3.Distance(Position, Pivot) + distance);

    public static CameraPose Lerp(CameraPose from, CameraPose to, float progress) =>
        new(Blend.LerpUnclamped(from.Position, to.Position, progress), Blend.LerpUnclamped(from.Pivot, to.Pivot, progress));
}
