namespace Mobbi.WorldAnimals;

/// <summary>Drives the surfer's van to a target. The van brakes in time, but overshoots the target if it is too fast.</summary>
sealed class VanDrive(SurferVan van, VanEngine engine)
{
    /// <summary>
    /// Maximum distance from its target for the van to count as having arrived, in units. With a smaller value, the van could alternate
    /// between accelerating and braking forever.
    /// </summary>
    const float ArrivalDistance = .01f;

    /// <summary>Speed below which a van that has reached its target stops, in units per second.</summary>
    const float StoppingSpeed = 1;

    /// <summary>Speed of the van, in units per second. Negative while it rolls backwards.</summary>
    public float Speed { get; set; }

    /// <summary>Coroutine that drives the van to a target and stops it there.</summary>
    public IEnumerator<Wait> DriveTo(Vector3 target)
    {
        var direction = ((target - van.Transform.Position) with { Y = 0 }).Normalized();
        van.Transform.Rotation = Angle.LookRotation(direction);
        engine.Start();
        while (Vector3.Dot(direction, target - van.Transform.Position) > ArrivalDistance)
        {
            UpdateSpeed(Vector3.Distance(target, van.Transform.Position));
            Move(direction);
            yield return Wait.NextFrame;
        }
        while (MathF.Abs(Speed) > StoppingSpeed)
        {
            Speed *= 1 - van.excessiveSpeedDamp * Time.Delta;
            Move(direction);
            yield return Wait.NextFrame;
        }
        Speed = 0;
        engine.Stop();
    }

    void UpdateSpeed(float distanceToTarget)
    {
        float excessSpeed = MathF.Max(0, MathF.Abs(Speed) - van.topSpeed);
        Speed -= van.excessiveSpeedDamp * Time.Delta * MathF.Sign(Speed) * excessSpeed;
        if (Speed < 0) Speed += van.breakingForce * Time.Delta;
        else if (MustBrake(distanceToTarget)) Speed -= van.breakingForce * Time.Delta;
        else Speed += van.acceleration * Time.Delta;
    }

    /// <summary>Whether the van has to brake now to stop within the given distance, in units.</summary>
    public bool MustBrake(float distance) => Speed < 0 || distance <= Speed * Speed / (2 * van.breakingForce);

    void Move(Vector3 direction)
    {
        van.Transform.Position += direction * (Speed * Time.Delta);
        engine.SetSpeed(Speed);
    }
}
