namespace Mobbi.Cars;

/// <summary>
/// Scroll speed of the scenery past the player's car, as a multiplier for the speeds of the parallax layers. The wheels turn by the same
/// number of degrees per frame.
/// </summary>
sealed class RoadSpeed
{
    /// <summary>Distance to a roadside station at which the car starts to brake, in units.</summary>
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

    /// <summary>Multiplier applied to <see cref="panSpeed"/> in each frame.</summary>
    float adjSpeed;

    public float Current => panSpeed;

    /// <summary>Applies one frame of acceleration or braking to the scroll speed.</summary>
    public void Advance()
    {
        panSpeed = MathF.Min(panSpeed * adjSpeed, MaxSpeed);
        if (panSpeed < MinSpeed) panSpeed = 0;
    }

    /// <summary>Stops the scenery immediately.</summary>
    public void Stop() => Set(speed: 0, factor: 0);

    /// <summary>Scrolls the scenery at its maximum speed immediately.</summary>
    public void DriveAtFullSpeed() => Set(MaxSpeed, SteadyFactor);

    /// <summary>Starts scrolling slowly, then accelerates to the maximum speed.</summary>
    public void Accelerate() => Set(StartSpeed, AccelerationFactor);

    /// <summary>Gradually slows the scenery down to a stop.</summary>
    public void Brake() => adjSpeed = BrakingFactor;

    /// <summary>Keeps the current speed.</summary>
    public void KeepSteady() => adjSpeed = SteadyFactor;

    public void DriveOnLowBattery() => panSpeed = LowBatterySpeed;

    /// <summary>Slows the car down as it approaches a roadside station, in proportion to the remaining distance in units.</summary>
    public void SlowDown(float distance) => panSpeed = distance * MaxSpeed / SlowDownDistance;

    void Set(float speed, float factor)
    {
        panSpeed = speed;
        adjSpeed = factor;
    }
}
