namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Steers the flying plane towards the player's touch. A touch that leads the plane around in a circle makes it fly a loop, which earns a
/// rainbow trail.
/// </summary>
sealed class PlaneSteering(Airplane plane)
{
    const float climbSpeed = 1.75f;
    const float TurnSpeed = 3;
    const float MaxClimbVelocity = 2.5f;

    readonly LoopDetector loopDetector = new();

    // Up vector of the plane while it turns.
    Vector3 planeOrientation = -Vector3.UnitZ;

    /// <summary>Point that the plane turns towards, usually the position of the player's finger.</summary>
    public Vector3 TapPosition { get; set; }

    Transform Transform => plane.Transform;

    /// <summary>Steers the plane towards <see cref="TapPosition"/>. Must be called once per frame during flight.</summary>
    public void Update()
    {
        var toTarget = TapPosition - Transform.Position;
        bool isNearGround = Transform.Position.Y < Airplane.minFlyHeight;
        TurnAndClimb(toTarget);

        loopDetector.Update(Transform, TapPosition, plane.Destination, plane.PlaneDirection);
        if (loopDetector.HasEarnedRainbow && !plane.tricks.IsRainbowShown) plane.tricks.ShowRainbowTrail();
        // Near the ground, a loop would push the pilot into the ground. The plane only flies this low after the last star.
        if (loopDetector.CanTurnUpright || isNearGround) PlaneFlip();
        plane.tricks.SetRockingEnabled(Transform.Position.Y > Airplane.groundLevel);
        plane.game.paralaxingTarget.SetDirection(toTarget.X >= 0 ? 1 : -1);
        plane.SetPlaneDestination(TapPosition);
        plane.PlaneClimbVelocity = Math.Clamp(toTarget.Y, -MaxClimbVelocity, MaxClimbVelocity);
    }

    void TurnAndClimb(Vector3 toTarget)
    {
        var position = Transform.Position;
        Transform.Rotation = Blend.Lerp(Transform.Rotation, Angle.LookRotation(toTarget, planeOrientation), TurnSpeed * Time.Delta);
        float height = position.Y + toTarget.Y * climbSpeed * Time.Delta;
        Transform.Position = position with { Y = plane.ClampToSky(height) };
    }

    /// <summary>
    /// Turns the plane upright. Uses the camera axis as the up vector, so that the nose can rotate through 360 degrees on the screen.
    /// </summary>
    public void PlaneFlip() => planeOrientation = new(0, 0, -plane.PlaneDirection);
}
