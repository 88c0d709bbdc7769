namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Animates a brick that the vacuum cleaner sucks in. The brick shakes, and accelerates upwards out of view.</summary>
/// <param name="height">Height by which the brick is lifted, in units.</param>
sealed class SuckUpMotion(Transform brick, float height)
{
    /// <summary>Duration of the movement in seconds.</summary>
    public const float Duration = .5f;

    /// <summary>Maximum angle by which the brick shakes, in degrees.</summary>
    const float SwingAngle = 3;

    const float SwingsPerSecond = 20;

    readonly Vector3 position = brick.Position;
    readonly Quaternion rotation = brick.Rotation;

    /// <summary>Sets the pose of the brick for the progress of the animation, from 0 to 1.</summary>
    public void MoveTo(float progress)
    {
        float angle = -SwingAngle * MathF.Sin(progress * Duration * SwingsPerSecond * MathF.Tau);
        brick.SetPose(position.Add(y: height * Easing.Quintic.In(progress)), Quaternion.Concatenate(Angle.Euler(0, 0, angle), rotation));
    }
}
