namespace Mobbi.RescueAdventure;

/// <summary>Moves the robber or the officer around the police station's yard, and keeps them within it.</summary>
public sealed class YardMovement(YardRunner runner)
{
    /// <summary>Half the width of the yard, in units.</summary>
    const float HalfWidth = 4;

    /// <summary>Maximum distance of the character behind the centre of the yard, towards the police station, in units.</summary>
    const float StationDistance = .1f;

    /// <summary>Distance from the centre of the yard to its front edge, in units.</summary>
    const float Depth = 2.5f;

    /// <summary>Minimum distance between the standing character and the edge of the screen, in units.</summary>
    const float ScreenMargin = 1;

    /// <summary>
    /// Maximum angle between the character's facing direction and a target for the character to count as facing it, in degrees.
    /// </summary>
    const float MaxFacingError = 20;

    float turnVelocity;

    /// <summary>Current running velocity, in units per second.</summary>
    public Vector3 Velocity { get; private set; }

    /// <summary>Position relative to the centre of the yard.</summary>
    public Vector3 LocalPosition => Body.Position - YardCentre;

    /// <summary>Whether the character is between the left and right ends of the yard, and so on-screen.</summary>
    public bool IsOnScreen => MathF.Abs(LocalPosition.X) < HalfWidth;

    /// <summary>Whether the character is so close to the police station that they have to turn.</summary>
    public bool IsTooCloseToStation => LocalPosition.Z > StationDistance;

    Transform Body => runner.Transform;

    Vector3 YardCentre => runner.midPoint.Position;

    /// <summary>Moves the character in a direction, without leaving the yard. Must be called once per frame.</summary>
    /// <param name="turnTime">Smoothing time of the turn in seconds, or 0 to turn instantly.</param>
    public void Run(Vector3 direction, float speed, float turnTime)
    {
        Turn(direction, turnTime);
        runner.CurrentWalkSpeed = speed;
        Velocity = Body.Forward * speed;
        var position = Body.Position;
        var nextPosition = position + Velocity * Time.Delta;
        float maxZ = MathF.Max(position.Z, YardCentre.Z + StationDistance);
        float minZ = YardCentre.Z - Depth;
        Body.Position = nextPosition with { Z = Math.Clamp(nextPosition.Z, minZ, maxZ) };
        runner.ResetNeckRotations();
    }

    /// <summary>Makes the character run away from a danger along their lane. Must be called once per frame.</summary>
    public void RunFrom(Transform danger, float laneZ, float speed)
    {
        float direction = Body.Position.X >= danger.Position.X ? 1 : -1;
        Run(new(direction, 0, laneZ - Body.Position.Z), speed, turnTime: 0);
    }

    /// <summary>Gradually turns the character to face a direction. Must be called once per frame.</summary>
    /// <param name="turnTime">Smoothing time of the turn in seconds, or 0 to turn instantly.</param>
    public void Turn(Vector3 direction, float turnTime)
    {
        direction.Y = 0;
        if (direction == default) return;
        var targetRotation = Angle.LookRotation(direction);
        Body.Rotation = turnTime > 0
            ? GeometryClasses.SmoothDampRotation(Body.Rotation, targetRotation, ref turnVelocity, turnTime)
            : targetRotation;
    }

    public bool IsTurnedAwayFrom(Transform target) =>
        Angle.Between(Body.Forward with { Y = 0 }, (target.Position - Body.Position).With(y: 0)) > MaxFacingError;

    /// <summary>Gradually turns the character towards a target, while stepping on the spot. Must be called once per frame.</summary>
    /// <param name="turnTime">Smoothing time of the turn, in seconds.</param>
    public void TurnTowards(Transform target, float turnTime)
    {
        Turn(target.Position - Body.Position, turnTime);
        runner.CurrentWalkSpeed = 1;
    }

    /// <summary>Stops the character.</summary>
    public void Halt()
    {
        runner.CurrentWalkSpeed = 0;
        Velocity = default;
    }

    /// <summary>Coroutine that makes the character run to a position.</summary>
    /// <param name="maxDistance">Arrival distance: how close the character has to get to the position, in units.</param>
    public IEnumerator<Wait> RunTo(Vector3 target, float speed, float maxDistance, float turnTime)
    {
        float distance = GetDistanceTo(target);
        while (distance > maxDistance)
        {
            // Turns immediately near the target, because a smooth turn would lead the character in circles there.
            Run(target - Body.Position, speed, distance > 1 ? turnTime : 0);
            yield return Wait.NextFrame;
            distance = GetDistanceTo(target);
        }
        Halt();
    }

    /// <summary>
    /// Coroutine that makes the character run to their lane and brake there. If they stop off-screen, they walk back into view.
    /// </summary>
    /// <param name="speed">Initial running speed, in units per second.</param>
    public IEnumerator<Wait> ComeToLane(float laneZ, float speed, float turnTime)
    {
        var laneCentre = YardCentre with { Z = laneZ };
        while (!IsOnScreen || Body.Position.Z > laneZ + 2)
        {
            speed = Math.Clamp(speed + runner.acceleration * Time.Delta, 0, 2 * runner.walkMaxSpeed);
            Run(laneCentre - Body.Position, speed, turnTime);
            yield return Wait.NextFrame;
        }
        while (speed > 0)
        {
            Run(Body.Forward, speed, turnTime: 0);
            yield return Wait.NextFrame;
            speed -= runner.breakingForce * Time.Delta;
        }
        while (!Camera.GetCameraOf(runner).IsInView(Body.Position, ScreenMargin))
        {
            Run(laneCentre - Body.Position, runner.walkMaxSpeed, turnTime);
            yield return Wait.NextFrame;
        }
        Halt();
    }

    float GetDistanceTo(Vector3 target) => (target - Body.Position).With(y: 0).Length();
}
