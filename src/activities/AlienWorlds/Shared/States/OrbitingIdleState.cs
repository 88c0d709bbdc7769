namespace Mobbi.SpaceShuttle;

/// <summary>
/// State of a weightless astronaut, who drifts around and tumbles after a throw. It ends when the player drags the astronaut.
/// </summary>
/// <param name="drift">Movement of the astronaut in zero gravity.</param>
public sealed class OrbitingIdleState(GravityPropData drift) : SpaceJumpState
{
    /// <summary>Minimum height of a floating astronaut's centre, in units.</summary>
    const float MinHeight = 1.5f;

    /// <summary>Maximum height of a floating astronaut's centre, in units.</summary>
    const float MaxHeight = 3.9f;

    /// <summary>Distance between the astronaut's feet and centre, in units.</summary>
    const float CentreOffset = 1;

    /// <summary>Minimum horizontal distance between the centres of two floating astronauts, in units.</summary>
    const float PersonalSpace = 1.5f;

    /// <summary>Rotation of a tumbling astronaut per unit of horizontal distance, in degrees.</summary>
    const float TumbleDegreesPerUnit = 34;

    /// <summary>Target height of the astronaut's centre.</summary>
    readonly FloatingHeight height = new(MinHeight, MaxHeight, maxDifference: 1.2f);

    Vector3 velocity;

    /// <summary>Roll of the astronaut about the z axis, in degrees.</summary>
    float roll;

    Vector3 Centre => GetCentre(tottle.Transform);

    static Vector3 GetCentre(Transform astronaut) => astronaut.Position + CentreOffset * astronaut.Up;

    protected override void HandleEnter()
    {
        base.HandleEnter();
        (tottle as AstronautTottle)?.OnSurprisedReaction();
        height.Target = tottle.IsInAir ? Centre.Y : GameRandom.Range(MinHeight + .6f, MaxHeight - .4f);
        velocity = drift.TargetVelocity;
    }

    protected override void HandleUpdate(float deltaTime)
    {
        UpdateVelocity(deltaTime);
        UpdateRoll(deltaTime);
        var rotation = Quaternion.Concatenate(MobbiTottle.FacingCamera, Angle.Euler(0, 0, roll));
        var position = Centre + velocity * deltaTime - CentreOffset * Vector3.Transform(Vector3.UnitY, rotation);
        tottle.Transform.SetPose(position, rotation);
    }

    void UpdateVelocity(float deltaTime)
    {
        const float Responsiveness = 2;
        var targetVelocity = height.Steer(drift.TargetVelocity + GetSeparationVelocity(), Centre.Y, deltaTime);
        var newVelocity = velocity + (targetVelocity - velocity) * (Responsiveness * deltaTime);
        velocity = Camera.GetCameraOf(tottle).GetReturnVelocity(Centre, newVelocity, GravityProp.FloatingEdgeMargin);
    }

    /// <summary>
    /// Returns the velocity that moves the astronaut away from another one who is too close, or zero. Astronauts also move apart if one
    /// floats above the other, so that they land side by side when gravity returns.
    /// </summary>
    Vector3 GetSeparationVelocity()
    {
        const float AstronautHeight = 2;
        // Faster than any throw, so that a thrown astronaut pushes the other one along.
        const float PushSpeed = 4;
        const float AvoidanceSpeed = 1;
        foreach (var astronaut in SceneController_ZGRV.Instance.astronauts)
        {
            var offset = Centre - GetCentre(astronaut.Transform);
            if (astronaut.Transform == tottle.Transform || MathF.Abs(offset.X) > PersonalSpace) continue;
            float speed = MathF.Abs(offset.Y) < AstronautHeight ? PushSpeed : AvoidanceSpeed;
            return new(MathF.CopySign(speed, offset.X), 0, 0);
        }
        return default;
    }

    /// <summary>Updates the astronaut's roll. A fast astronaut tumbles, and a slow one turns upright.</summary>
    void UpdateRoll(float deltaTime)
    {
        const float MinTumblingSpeed = .5f;
        roll = (roll - velocity.X * TumbleDegreesPerUnit * deltaTime).Wrapped(360);
        if (MathF.Abs(velocity.X) < MinTumblingSpeed) roll += Angle.Difference(roll, 0) * MathF.Min(1, deltaTime);
    }
}
