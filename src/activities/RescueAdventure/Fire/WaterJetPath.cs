namespace Mobbi.RescueAdventure;

/// <summary>Predicts the trajectory of a water jet for aiming.</summary>
static class WaterJetPath
{
    const float TimeStep = .15f;
    const int MaxSteps = 50;

    /// <summary>
    /// Predicts where the water jet passes the target. Returns its intersection with the plane that contains the target and faces the
    /// nozzle, or null if the jet does not reach this plane.
    /// </summary>
    /// <param name="initVelocity">Initial velocity of the drops, in units per second.</param>
    /// <param name="gravity">Gravitational acceleration, in units per second squared.</param>
    public static Vector3? GetCurrentAimPosition(Vector3 nozzle, Vector3 target, Vector3 initVelocity, Vector3 gravity)
    {
        var normal = (nozzle - target).Normalized();
        var plane = new Plane(normal, -Vector3.Dot(normal, target));
        var position = nozzle;
        var velocity = initVelocity;
        Vector3? crossing = null;
        for (int i = 0; i < MaxSteps; i++)
        {
            crossing = GeometryClasses.FindIntersection(plane, new(position, velocity.Normalized()));
            var movement = velocity * TimeStep;
            if (crossing is { } point && movement.LengthSquared() > Vector3.DistanceSquared(point, position)) break;
            position += movement;
            velocity += gravity * TimeStep;
        }
        return crossing;
    }
}
