namespace Mobbi.UI;

/// <summary>Position, rotation and scale of a cell in a carousel layout.</summary>
/// <param name="Position">Position in world space.</param>
/// <param name="EulerAngles">Local Euler angles, in degrees.</param>
/// <param name="Scale">Local scale.</param>
readonly record struct CellPose(Vector3 Position, Vector3 EulerAngles, Vector3 Scale)
{
    // Tolerance for the comparison of two positions, rotations or scales.
    const float Tolerance = 1e-5f;

    /// <summary>Moves a cell to this pose without an animation.</summary>
    public void ApplyTo(Transform cell)
    {
        cell.Position = Position;
        cell.LocalEulerAngles = EulerAngles;
        cell.LocalScale = Scale;
    }

    /// <summary>Animates a cell to this pose. Skips the position, rotation or scale if it already matches.</summary>
    /// <param name="duration">Duration in seconds.</param>
    public void AnimateTo(Transform cell, float duration)
    {
        if (AreDifferent(cell.Position, Position)) cell.MoveTo(Position, duration);
        if (AreDifferent(cell.LocalEulerAngles, EulerAngles)) cell.RotateLocalTo(EulerAngles, duration);
        if (AreDifferent(cell.LocalScale, Scale)) cell.ScaleTo(Scale, duration);
    }

    static bool AreDifferent(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) >= Tolerance * Tolerance;
}
