namespace Mobbi.TrainSetGo;

/// <summary>Solves the ballistic trajectory that aims a water jet at a target.</summary>
static class JetTrajectory
{
    /// <summary>
    /// Returns the launch direction for a jet to hit a target, using the lower of the two possible trajectories. Not normalised. If the
    /// target is out of reach, the jet gets as close as possible.
    /// </summary>
    /// <param name="targetOffset">Position of the target relative to the nozzle, in units.</param>
    /// <param name="speed">Initial speed of the water, in units per second.</param>
    /// <param name="gravity">Downward acceleration of the water, in units per second squared.</param>
    public static Vector3 GetDirection(Vector3 targetOffset, float speed, float gravity)
    {
        float reach = speed * speed / gravity;
        float distance = targetOffset.With(y: 0).Length();
        float discriminant = reach * reach - distance * distance - 2 * targetOffset.Y * reach;
        float height = discriminant > 0
            ? reach - MathF.Sqrt(discriminant)
            : MathF.Min(reach, targetOffset.Y + targetOffset.Length());
        return targetOffset with { Y = height };
    }
}
