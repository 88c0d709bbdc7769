namespace Mobbi.OnTheRoad;

/// <summary>Scrolling speed of the road, as a multiplier. Grows every frame up to a maximum, which depends on the radio station.</summary>
sealed class RoadSpeed
{
    /// <summary>Distance between the roadside station and the stop line at which the road starts to slow down, in units.</summary>
    const float BrakingDistance = 3;

    /// <summary>
    /// Maximum distance from the stop line at which the roadside station counts as arrived and the road stops scrolling, in units.
    /// </summary>
    const float ArrivalDistance = .03f;

    /// <summary>Minimum speed multiplier while the road slows down for a roadside station.</summary>
    const float MinBrakingSpeed = .06f;

    /// <summary>Growth factor of the speed per frame at constant speed.</summary>
    const float NoGrowth = 1;

    /// <summary>Growth factor of the speed per frame after a stop.</summary>
    const float GentleGrowth = 1.01f;

    /// <summary>Growth factor of the speed per frame after the radio station has changed.</summary>
    const float QuickGrowth = 1.5f;

    float maximum;

    /// <summary>Current growth factor of the speed per frame, applied until the speed reaches its maximum.</summary>
    float growth;

    public float Current { get; private set; }

    /// <summary>Sets a constant speed, which is also the new maximum.</summary>
    public void Reset(float speed)
    {
        Current = speed;
        maximum = speed;
        growth = NoGrowth;
    }

    /// <summary>Sets the maximum speed, and makes the road accelerate quickly.</summary>
    public void SetMaximum(float speed)
    {
        maximum = speed;
        growth = QuickGrowth;
    }

    /// <summary>Sets the current speed, and makes the road accelerate slowly from there.</summary>
    public void AccelerateFrom(float speed)
    {
        Current = speed;
        growth = GentleGrowth;
    }

    /// <summary>Stops accelerating, and holds the current speed.</summary>
    public void StopAccelerating() => growth = NoGrowth;

    /// <summary>Stops the road immediately.</summary>
    public void Stop() => Current = 0;

    /// <summary>Updates the speed. Called once per frame while the car is on the road.</summary>
    /// <param name="minSpeed">Speed below which the road stops.</param>
    public void Advance(float minSpeed)
    {
        Current = MathF.Min(Current * growth, maximum);
        if (Current < minSpeed) Current = 0;
    }

    /// <summary>Whether the road must slow down for a nearby roadside station.</summary>
    /// <param name="distance">Distance between the station and the stop line, in units.</param>
    public static bool IsBrakingNeeded(float distance) => distance < BrakingDistance;

    /// <summary>Slows the road down so that the roadside station stops exactly at the stop line. Called once per frame.</summary>
    /// <inheritdoc cref="IsBrakingNeeded"/>
    public void Brake(float distance)
    {
        if (distance <= ArrivalDistance)
        {
            Current = 0;
            return;
        }
        float brakingSpeed = maximum * MathF.Sqrt(distance / BrakingDistance);
        Current = MathF.Min(Current, MathF.Max(brakingSpeed, MinBrakingSpeed));
    }
}
