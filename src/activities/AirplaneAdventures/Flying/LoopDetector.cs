namespace Mobbi.AirplaneAdventures;

/// <summary>Detects from the player's steering whether the plane is flying a loop.</summary>
sealed class LoopDetector
{
    // Duration of steep flight after which a loop is detected, in seconds.
    const float loopTimerTrigger = .5f;

    // Duration of level flight after which a loop counts as ended, in seconds.
    const float counterLoopTrigger = .1f;

    // Duration of level flight after which an upside-down plane may turn upright, in seconds.
    const float leveloutTrigger = 1;

    // Minimum angle between the plane's nose and its destination that counts as steep flight, in degrees.
    const float SteepAngle = 12.5f;

    float loopTimer;
    float leveloutTimer;
    Vector3 previousTapPosition;
    bool loopTrigger;

    /// <summary>Whether the plane is looping towards a touch directly above it, which earns a rainbow trail.</summary>
    public bool HasEarnedRainbow { get; private set; }

    /// <summary>Whether an upside-down plane may turn upright. False during a loop.</summary>
    public bool CanTurnUpright { get; private set; }

    /// <summary>
    /// Updates <see cref="HasEarnedRainbow"/> and <see cref="CanTurnUpright"/> from the player's steering. Must be called once per frame.
    /// </summary>
    public void Update(Transform plane, Vector3 tapPosition, Vector3 destination, float planeDirection)
    {
        const float MaxSideOffset = 1.5f;
        const float MinDepthBelow = 1;
        var toTouch = tapPosition - plane.Position;
        bool isTouchAbove = toTouch.Y > 0 && MathF.Abs(toTouch.X) < MaxSideOffset;
        bool isTouchBelow = toTouch.Y < -MinDepthBelow && toTouch.X != 0;
        bool isTouchRising = tapPosition.Y > previousTapPosition.Y;
        // A touch directly above the plane starts a loop only if the plane flies to the right.
        bool isClimbing = isTouchAbove ? planeDirection > 0 : isTouchRising;
        bool isSteep = Angle.Between(plane.Forward, destination - plane.Position) >= SteepAngle;
        previousTapPosition = tapPosition;
        if (isSteep) UpdateSteepFlight(isClimbing);
        else UpdateLevelFlight();
        HasEarnedRainbow = isSteep && loopTrigger && isTouchAbove;
        CanTurnUpright = leveloutTimer >= leveloutTrigger || (!loopTrigger && isTouchBelow);
    }

    void UpdateSteepFlight(bool isClimbing)
    {
        leveloutTimer = 0;
        loopTimer += Time.Delta;
        if (isClimbing && loopTimer >= loopTimerTrigger) loopTrigger = true;
    }

    void UpdateLevelFlight()
    {
        leveloutTimer += Time.Delta;
        if (leveloutTimer < counterLoopTrigger) return;
        loopTrigger = false;
        loopTimer = 0;
    }
}
