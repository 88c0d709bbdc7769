namespace Mobbi;

/// <summary>From where a place is looked at, counted from its own middle.</summary>
/// <param name="Position">Where the camera stands on a wide screen.</param>
/// <param name="Pivot">What it looks at.</param>
public readonly record struct CameraPose(Vector3 Position, Vector3 Pivot)
{
    /// <summary>The same view, moved along without turning.</summary>
    public CameraPose Moved(float x = 0, float y = 0, float z = 0) => Moved(new Vector3(x, y, z));

    /// <inheritdoc cref="Moved(float, float, float)"/>
    public CameraPose Moved(Vector3 direction) => new(Position + direction, Pivot + direction);

    /// <summary>Looks the same way, at a point from so many units off.</summary>
    public CameraPose LookingAt(Vector3 point, float distance) => new(point + (Position - Pivot).Normalized() * distance, point);

    /// <summary>That many units further back; below 0, nearer.</summary>
    public CameraPose PulledBack(float units) => LookingAt(Pivot, Vector3.Distance(Position, Pivot) + units);

    public static CameraPose Lerp(CameraPose from, CameraPose to, float progress) =>
        new(Blend.LerpUnclamped(from.Position, to.Position, progress), Blend.LerpUnclamped(from.Pivot, to.Pivot, progress));
}
