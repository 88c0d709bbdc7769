namespace Mobbi.SpaceExplorers;

/// <summary>
/// Steering of a lost cargo item that drifts in space. The item moves to its target, if it has one, and keeps away from the edges of the
/// screen and from the astronaut.
/// </summary>
sealed class CargoDrift(Cargo cargo)
{
    /// <summary>
    /// Damping factor that is applied to the item's velocity in each physics step while it is faster than <see cref="ZeroGMaxVelocity"/>.
    /// </summary>
    const float ZeroGDamp = .87f;

    /// <summary>Maximum speed of a drifting cargo item, in units per second.</summary>
    const float ZeroGMaxVelocity = 3;

    /// <summary>Distance from its drift target within which the item stops steering towards it, in units.</summary>
    const float TargetReachedDistance = .4f;

    /// <summary>
    /// Speed at which a cargo item returns to <see cref="Cargo.zPlane"/>, in units per second for each unit of distance from it.
    /// </summary>
    const float DepthCorrection = 4;

    /// <summary>Width of the border that items avoid because buttons may cover it, as a fraction of the screen size.</summary>
    const float ScreenMargin = .15f;

    /// <summary>Acceleration of items away from the edges of the screen, in units per second squared.</summary>
    const float MarginAcceleration = 1.5f;

    /// <summary>
    /// Minimum distance of a drifting item from the astronaut, in units. An item that drifts closer would seem to be held by the astronaut.
    /// </summary>
    const float ClearanceDistance = 2;

    /// <summary>Acceleration of items away from the astronaut, in units per second squared.</summary>
    const float ClearanceAcceleration = 3;

    /// <summary>Position to which the item drifts, or null. Becomes null when the item has arrived.</summary>
    public Vector3? Target { get; set; }

    Vector3 Position => cargo.Transform.Position;

    bool HasReachedTarget => Target is { } target && Vector3.Distance(target, Position) < TargetReachedDistance;

    /// <summary>Steers the item for one physics step, and returns its new velocity.</summary>
    /// <param name="velocity">Current velocity, in units per second.</param>
    public Vector3 Steer(Vector3 velocity)
    {
        var nextVelocity = GetSteeredVelocity(velocity);
        if (HasReachedTarget) Target = null;
        nextVelocity.Z = DepthCorrection * (cargo.zPlane - Position.Z);
        return nextVelocity + (GetEdgeAvoidance() + GetAstronautAvoidance()) * Time.PhysicsStep;
    }

    /// <summary>Returns the velocity towards <see cref="Target"/>, or the damped current velocity if there is no target.</summary>
    Vector3 GetSteeredVelocity(Vector3 velocity)
    {
        if (Target is { } target) return target - Position;
        return velocity.Length() > ZeroGMaxVelocity ? ZeroGDamp * velocity : velocity;
    }

    /// <summary>Returns the acceleration away from the edges of the screen, in units per second squared.</summary>
    Vector3 GetEdgeAvoidance()
    {
        var position = Camera.GetCameraOf(cargo).ToViewport(Position);
        return new Vector3(AccelerationAt(position.X), AccelerationAt(position.Y), 0);

        static float AccelerationAt(float viewportCoordinate)
        {
            if (viewportCoordinate < ScreenMargin) return MarginAcceleration;
            return viewportCoordinate > 1 - ScreenMargin ? -MarginAcceleration : 0;
        }
    }

    /// <summary>Returns the acceleration away from <see cref="Cargo.AvoidedTransform"/>, in units per second squared.</summary>
    Vector3 GetAstronautAvoidance()
    {
        if (!cargo.AvoidedTransform.IsAlive()) return default;
        var offset = (Position - cargo.AvoidedTransform.Position) with { Z = 0 };
        return offset.Length() < ClearanceDistance ? ClearanceAcceleration * offset.Normalized() : default;
    }
}
