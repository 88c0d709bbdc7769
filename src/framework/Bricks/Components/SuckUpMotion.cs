namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Animates a building piece that the vacuum cleaner sucks in. The piece shakes, and accelerates upwards out of view.</summary>
/// <param name="height">Height by which the piece is lifted, in units.</param>
sealed class SuckUpMotion(Transform piece, float height)
{
    /// <summary>Duration of the movement in seconds.</summary>
    public const float Duration = .5f;

    /// <summary>Maximum angle by which the building piece shakes, in degrees.</summary>
    const float SwingAngle = 3;

    const float SwingsPerSecond = 20;

    readonly Vector3 position = piece.Position;
    readonly Quaternion rotation = piece.Rotation;

    /// <summary>Sets the pose of the building piece for the progress of the animation, from 0 to 1.</summary>
    public void MoveTo(float progress)
    {
        float angle = -SwingAngle * MathF.Sin(progress * Duration * SwingsPerSecond * MathF.Tau);
        piece.SetPose(position.Add(y: height * Easing.Quintic.In(progress)), Quaternion.Concatenate(Angle.Euler(0, 0, angle), rotation));
    }
}
