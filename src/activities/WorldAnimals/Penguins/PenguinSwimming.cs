namespace Mobbi.WorldAnimals;

/// <summary>Swimming of a penguin under water, where only the ripples above it are visible.</summary>
sealed class PenguinSwimming(Penguin penguin)
{
    /// <summary>Drag coefficient of a penguin in the water: relative loss of speed per second.</summary>
    public const float WaterDrag = 5;

    const float SquaredArrivalDistance = .01f;

    /// <summary>Y coordinate of the ripples, slightly above the water.</summary>
    const float WakeHeight = .03f;

    /// <summary>Speed of the penguin in the water, in units per second.</summary>
    public float Speed { get; private set; }

    /// <summary>Hides the penguin, and sets its initial speed in units per second.</summary>
    public void Start(float initialSpeed)
    {
        Speed = initialSpeed;
        SetBodyVisible(false);
    }

    /// <summary>Stops the penguin. It stays invisible.</summary>
    public void Stop()
    {
        Speed = 0;
        penguin.animator.SetFloat(Penguin.swimSpeedHash, 0);
    }

    /// <summary>Shows the penguin above the water, or hides it below. A hidden penguin cannot be touched.</summary>
    public void SetBodyVisible(bool isShown)
    {
        if (!penguin.IsAlive) return;
        penguin.bodyRenderer?.IsEnabled = isShown;
        penguin.Require<Collider>().IsEnabled = isShown;
        if (isShown) penguin.wake.Stop();
        else penguin.wake.Play();
    }

    /// <summary>Moves the penguin towards a position by one frame's distance. Returns whether it has arrived.</summary>
    public bool MoveToward(Vector3 target)
    {
        var body = penguin.Transform;
        var direction = (target - body.Position).Normalized();
        penguin.TurnSmoothlyTo(Angle.LookRotation(direction), penguin.swimTurnSmoothTime);
        Accelerate(direction);
        body.Position += body.Forward * (Speed * Time.Delta);
        penguin.animator.SetFloat(Penguin.swimSpeedHash, Speed);
        penguin.wake.Transform.Position = body.Position with { Y = WakeHeight };
        return Vector3.DistanceSquared(body.Position, target) < SquaredArrivalDistance;
    }

    // Accelerates the penguin. It slows down while it is not facing the given direction.
    void Accelerate(Vector3 direction)
    {
        Speed += Time.Delta * penguin.swimAcceleration * Vector3.Dot(direction, penguin.Transform.Forward);
        Speed = Math.Clamp(Speed * (1 - WaterDrag * Time.Delta), 0, penguin.swimMaxSpeed);
    }
}
