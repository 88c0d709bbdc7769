namespace Mobbi.Cars;

/// <summary>
/// Scroll speed of the scenery past the player's car, as a multiplier of the speeds of its parallax layers. The wheels turn by the same
/// number of degrees per frame.
/// </summary>
sealed class RoadSpeed
{
    /// <summary>Distance from a roadside station at which the car starts to brake, in units.</summary>
    public const float SlowDownDistance = 10;

    const float MaxSpeed = 5;

    /// <summary>Scroll speed below which the scenery stops.</summary>
    const float MinSpeed = .1f;

    const float StartSpeed = .5f;
    const float LowBatterySpeed = 3.5f;

    const float AccelerationFactor = 1.5f;
    const float SteadyFactor = 1;
    const float BrakingFactor = .9f;

    /// <summary>Current scroll speed of the scenery.</summary>
    float panSpeed;

    /// <summary>Factor by which <see cref="panSpeed"/> is multiplied in each frame.</summary>
    float adjSpeed;

    public float Current => panSpeed;

    /// <summary>Accelerates or brakes for one frame.</summary>
    public void Advance()
    {
        panSpeed = MathF.Min(panSpeed * adjSpeed, MaxSpeed);
        if (panSpeed < MinSpeed) panSpeed = 0;
    }

    /// <summary>Stops the scenery immediately.</summary>
    public void Stop() => Set(speed: 0, factor: 0);

    /// <summary>Starts the scenery at its maximum speed immediately.</summary>
    public void DriveAtFullSpeed() => Set(MaxSpeed, SteadyFactor);

    /// <summary>Starts the scenery slowly, and accelerates up to the maximum speed.</summary>
    public void Accelerate() => Set(StartSpeed, AccelerationFactor);

    /// <summary>Slows the scenery down a little in each frame, until it stops.</summary>
    public void Brake() => adjSpeed = BrakingFactor;

    /// <summary>Keeps the current speed.</summary>
    public void KeepSteady() => adjSpeed = SteadyFactor;

    public void DriveOnLowBattery() => panSpeed = LowBatterySpeed;

    /// <summary>Sets the speed of a car that approaches a roadside station, in proportion to its distance from the station.</summary>
    public void SlowDown(float distance) => panSpeed = distance * MaxSpeed / SlowDownDistance;

    void Set(float speed, float factor)
    {
        panSpeed = speed;
        adjSpeed = factor;
    }
}
