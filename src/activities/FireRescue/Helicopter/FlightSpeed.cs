namespace Mobbi.FireRescue;

/// <summary>Speed of the rescue helicopter. The landscape scrolls past while the helicopter stays in the middle of the screen.</summary>
sealed class FlightSpeed
{
    const float MaxScrollSpeed = 10;

    const float missionParallaxSpeed = .8f;
    const float baseParallaxSpeed = 1;
    const float parallaxBaseMultiplier = 2;

    // Height of the helicopter above which the landscape scrolls at full speed, in units.
    const float FullSpeedHeight = 12;

    // Scroll speed without the momentum, in units per second.
    float scrollSpeed;

    /// <summary>Speed multiplier for all of the helicopter's movements. Builds up during a descent and drops during a climb.</summary>
    public float Momentum { get; private set; } = 1.4f;

    public void UpdateMomentum(bool isDescending)
    {
        Momentum += isDescending ? Time.Delta : -.5f * Time.Delta;
        Momentum = Math.Clamp(Momentum, 1.2f, 2);
    }

    /// <summary>
    /// Accelerates or decelerates the helicopter for one frame. Returns the new scroll speed of the landscape, in units per second.
    /// </summary>
    /// <param name="distance">Horizontal offset from the helicopter to its target, in units. A greater distance means a higher
    /// speed.</param>
    /// <param name="height">Height of the helicopter, in units. It flies more slowly near the ground.</param>
    /// <param name="isNearMission">Whether the helicopter is near a mission, where it flies more slowly.</param>
    public float UpdateScrollSpeed(float distance, float height, bool isNearMission)
    {
        const float Acceleration = 10;
        const float Deceleration = 7.5f;
        float heightMultiplier = Math.Clamp(height / FullSpeedHeight, 0, 1);
        float speedPerUnit = parallaxBaseMultiplier * (isNearMission ? missionParallaxSpeed : baseParallaxSpeed) * heightMultiplier;
        float target = Clamp(distance * speedPerUnit);
        if (scrollSpeed < target) scrollSpeed += Acceleration * Time.Delta;
        else if (scrollSpeed > target) scrollSpeed -= Deceleration * Time.Delta;
        return Clamp(Momentum * scrollSpeed);
    }

    /// <summary>Clamps a scroll speed of the landscape to the maximum in either direction, in units per second.</summary>
    public static float Clamp(float scrollSpeed) => Math.Clamp(scrollSpeed, -MaxScrollSpeed, MaxScrollSpeed);

    public void Stop()
    {
        scrollSpeed = 0;
        Momentum = 0;
    }
}
