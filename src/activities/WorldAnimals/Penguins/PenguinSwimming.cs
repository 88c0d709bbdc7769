namespace Mobbi.WorldAnimals;

/// <summary>
/// Swim of a penguin from the pond back to a free place in the queue or the row. Under water, only the ripples above it are visible.
/// </summary>
sealed class PenguinSwimming(Penguin penguin, PenguinJumps jumps)
{
    /// <summary>Drag coefficient of a penguin in the water, per second.</summary>
    public const float WaterDrag = 5;

    const float SquaredArrivalDistance = .01f;

    /// <summary>Y coordinate of the ripples, slightly above the water.</summary>
    const float WakeHeight = .03f;

    /// <summary>Swimming speed of the penguin, in units per second.</summary>
    float speed;

    /// <summary>Coroutine in which the penguin swims to a free place in a line and jumps out of the water there.</summary>
    public IEnumerator<Wait> SwimBack()
    {
        Start(MathF.Abs(penguin.BodyVelocity.Y));
        try
        {
            while (true)
            {
                var route = LandingRoute.ChooseNext();
                var detour = route.GetRandomDetour();
                while (!TryReach(detour)) yield return Wait.NextFrame;

                Vector3 place;
                do
                {
                    // Another penguin may have taken the last free place in the line.
                    route = route.AvoidFullLine();
                    place = route.Line.GetClosestOpenQueueSpotPosition(penguin.Transform.Position);
                    yield return Wait.NextFrame;
                }
                while (!TryReach(route.GetTakeOffPosition(place)));

                if (!route.CanJumpOut) continue;
                yield return Wait.For(JumpInto(route.Line, place));
                yield break;
            }
        }
        finally
        {
            SetBodyVisible(true);
            penguin.IsInAir = false;
        }
    }

    /// <summary>Makes the penguin jump out of the water to a free place in a line.</summary>
    IEnumerator<Wait> JumpInto(QueueLine line, Vector3 landingPosition)
    {
        penguin.SetActiveQueueLine(line);
        line.Add(penguin, landingPosition);
        // The penguin already has its place in the line, but does not stand there yet.
        penguin.IsQueueing = false;
        Stop();
        penguin.IsInAir = true;
        SetBodyVisible(true);
        yield return jumps.JumpOutOfWater(landingPosition);
        penguin.ArriveInLine();
    }

    /// <summary>Starts the swim: hides the penguin and sets its initial speed, in units per second.</summary>
    void Start(float initialSpeed)
    {
        speed = initialSpeed;
        SetBodyVisible(false);
    }

    /// <summary>Stops the penguin, which stays invisible.</summary>
    void Stop()
    {
        speed = 0;
        penguin.animator.SetFloat(Penguin.swimSpeedHash, 0);
    }

    /// <summary>Shows or hides the penguin's body. A hidden penguin leaves ripples on the water, and cannot be touched.</summary>
    void SetBodyVisible(bool isShown)
    {
        if (!penguin.IsAlive) return;
        penguin.bodyRenderer?.IsEnabled = isShown;
        penguin.Require<Collider>().IsEnabled = isShown;
        if (isShown) penguin.wake.Stop();
        else penguin.wake.Play();
    }

    /// <summary>Moves the penguin towards a position for one frame. Returns whether it has arrived.</summary>
    bool TryReach(Vector3 target)
    {
        var body = penguin.Transform;
        var direction = (target - body.Position).Normalized();
        penguin.TurnSmoothlyTo(Angle.LookRotation(direction), penguin.swimTurnSmoothTime);
        Accelerate(direction);
        body.Position += body.Forward * (speed * Time.Delta);
        penguin.animator.SetFloat(Penguin.swimSpeedHash, speed);
        penguin.wake.Transform.Position = body.Position with { Y = WakeHeight };
        return Vector3.DistanceSquared(body.Position, target) < SquaredArrivalDistance;
    }

    // Accelerates the penguin. It slows down while it is not facing the given direction.
    void Accelerate(Vector3 direction)
    {
        speed += Time.Delta * penguin.swimAcceleration * Vector3.Dot(direction, penguin.Transform.Forward);
        speed = Math.Clamp(speed * (1 - WaterDrag * Time.Delta), 0, penguin.swimMaxSpeed);
    }
}
