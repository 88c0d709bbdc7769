namespace Mobbi.Zelt.BrickBuilding;

/// <summary>Animates a brick that the vacuum cleaner sucks in: it shakes and accelerates upwards until it is off-screen.</summary>
/// <param name="height">Height by which the brick is lifted, in units.</param>
sealed class SuckUpMotion(Transform brick, float height)
{
    /// <summary>Duration of the suck-in animation, in seconds.</summary>
    public const float Duration = .5f;

    /// <summary>Maximum angle to which the brick tilts to either side while it shakes, in degrees.</summary>
    const float SwingAngle = 3;

    const float SwingsPerSecond = 20;

    readonly Vector3 position = brick.Position;
    readonly Quaternion rotation = brick.Rotation;

    /// <summary>Sets the brick's pose for a given progress of the suck-in animation, from 0 to 1.</summary>
    public void MoveTo(float progress)
    {
        float angle = -SwingAngle * MathF.Sin(progress * Duration * SwingsPerSecond * MathF.Tau);
        brick.SetPose(position.Add(y: height * Easing.Quintic.In(progress)), Quaternion.Concatenate(Angle.Euler(0, 0, angle), rotation));
    }
}
