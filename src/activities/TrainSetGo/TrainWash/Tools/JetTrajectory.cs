namespace Mobbi.TrainSetGo;

/// <summary>Calculates the aim of a water jet with a ballistic trajectory.</summary>
static class JetTrajectory
{
    /// <summary>
    /// Returns the launch direction with which a jet hits a target, on the lower of the two possible trajectories. The direction is not
    /// normalised. If the target is out of reach, the jet comes as close as possible.
    /// </summary>
    /// <param name="targetOffset">Offset of the target from the start of the jet, in units.</param>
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
