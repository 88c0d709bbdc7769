namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Speed control of the player's plane. The plane constantly decelerates, but stays within the speed limits of its flight state.
/// </summary>
sealed class PlaneThrottle(Airplane plane)
{
    const float TopSpeed = 30;

    // Decelerations, in units per second squared.
    const float AirDeceleration = 5;
    const float GroundDeceleration = 2;

    /// <summary>Whether the minimum speed is lowered, as in the first part of a loop.</summary>
    bool slowMomentum;

    (float Min, float Max) SpeedLimits
    {
        get
        {
            bool isTakingOff = plane.planeState == Airplane.MoveType.TakingOff;
            if (!plane.IsInAir) return (0, isTakingOff ? TopSpeed : Airplane.CruisingSpeed);
            if (plane.IsLanding) return (Airplane.LandingSpeed, Airplane.CruisingSpeed);
            return (slowMomentum ? Airplane.LandingSpeed : Airplane.CruisingSpeed, TopSpeed);
        }
    }

    /// <summary>Decelerates the plane. Must be called once per frame.</summary>
    public void SpeedDecrease()
    {
        float deceleration = plane.IsInAir || slowMomentum ? AirDeceleration : GroundDeceleration;
        ChangeSpeed(-Time.Delta * deceleration);
    }

    /// <summary>Changes the plane's speed, clamped to the range of the current flight state.</summary>
    /// <param name="delta">Speed change, in units per second.</param>
    public void ChangeSpeed(float delta)
    {
        var (min, max) = SpeedLimits;
        plane.PlaneSpeed = Math.Clamp(plane.PlaneSpeed + delta, min, max);
    }

    /// <summary>Slows the plane down for the first part of a loop, and lowers its minimum speed.</summary>
    public void FlySlowly()
    {
        slowMomentum = true;
        ChangeSpeed(-Airplane.CruisingSpeed);
    }

    /// <summary>Accelerates the plane to full speed for the second part of a loop, and restores its minimum speed.</summary>
    public void SpeedUp()
    {
        ChangeSpeed(TopSpeed);
        slowMomentum = false;
    }
}
