namespace Toybox;

/// <summary>Temporary change of a transform, which a <see cref="VisualTweener"/> applies for rendering and reverts afterwards.</summary>
readonly record struct AppliedChange(LocalTransform Before, LocalTransform After)
{
    // Maximum rounding error from converting a position to the parent's space and back, in units.
    const float RoundingError = 1e-3f;

    /// <summary>
    /// Restores the transform, except for values that other code has changed in the meantime. The axes of the position are compared
    /// separately, so that a movement along one axis does not make the change on the other axes permanent.
    /// </summary>
    public void Revert(Transform transform)
    {
        var (position, rotation, scale) = transform.Local;
        var restoredPosition = new Vector3(RevertAxis(position.X, After.Position.X, Before.Position.X),
            RevertAxis(position.Y, After.Position.Y, Before.Position.Y), RevertAxis(position.Z, After.Position.Z, Before.Position.Z));
        transform.SetLocalTransform(restoredPosition, rotation == After.Rotation ? Before.Rotation : rotation,
            scale == After.Scale ? Before.Scale : scale);
    }

    static float RevertAxis(float current, float after, float before) => MathF.Abs(current - after) < RoundingError ? before : current;
}
