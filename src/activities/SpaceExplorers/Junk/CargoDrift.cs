namespace Mobbi.SpaceExplorers;

/// <summary>Steers a drifting cargo item towards its target, if any, and away from the screen edges and the astronaut.</summary>
sealed class CargoDrift(Cargo cargo)
{
    /// <summary>Damping factor for the item's velocity per physics step, while it is faster than <see cref="ZeroGMaxVelocity"/>.</summary>
    const float ZeroGDamp = .87f;

    /// <summary>Drift speed above which a cargo item is slowed down, in units per second.</summary>
    const float ZeroGMaxVelocity = 3;

    /// <summary>Distance at which a cargo item has reached its drift target, in units.</summary>
    const float TargetReachedDistance = .4f;

    /// <summary>Speed at which a cargo item returns to <see cref="Cargo.zPlane"/>, in units per second per unit of distance.</summary>
    const float DepthCorrection = 4;

    /// <summary>Width of the screen border that cargo items avoid, as a fraction of the screen size. Buttons may cover this area.</summary>
    const float ScreenMargin = .15f;

    /// <summary>Acceleration of cargo items away from the screen edges, in units per second squared.</summary>
    const float MarginAcceleration = 1.5f;

    /// <summary>
    /// Minimum distance between a drifting cargo item and the astronaut, in units. Any closer, the astronaut would seem to be holding the
    /// item.
    /// </summary>
    const float ClearanceDistance = 2;

    /// <summary>Acceleration of cargo items away from the astronaut, in units per second squared.</summary>
    const float ClearanceAcceleration = 3;

    /// <summary>Position that the cargo item is drifting to. Null if there is none, or once it has been reached.</summary>
    public Vector3? Target { get; set; }

    Vector3 Position => cargo.Transform.Position;

    bool HasReachedTarget => Target is { } target && Vector3.Distance(target, Position) < TargetReachedDistance;

    /// <summary>Calculates the cargo item's new velocity for a physics step.</summary>
    /// <param name="velocity">Current velocity, in units per second.</param>
    public Vector3 Steer(Vector3 velocity)
    {
        var nextVelocity = GetSteeredVelocity(velocity);
        if (HasReachedTarget) Target = null;
        nextVelocity.Z = DepthCorrection * (cargo.zPlane - Position.Z);
        return nextVelocity + (GetEdgeAvoidance() + GetAstronautAvoidance()) * Time.PhysicsStep;
    }

    /// <summary>
    /// Returns the velocity towards <see cref="Target"/>, or the current velocity without a target, damped if it is too high.
    /// </summary>
    Vector3 GetSteeredVelocity(Vector3 velocity)
    {
        if (Target is { } target) return target - Position;
        return velocity.Length() > ZeroGMaxVelocity ? ZeroGDamp * velocity : velocity;
    }

    /// <summary>Returns the acceleration away from the screen edges, in units per second squared.</summary>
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
