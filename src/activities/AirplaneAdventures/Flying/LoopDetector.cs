namespace Mobbi.AirplaneAdventures;

/// <summary>Detector for loops. It determines from the player's steering whether the plane is flying a loop.</summary>
sealed class LoopDetector
{
    // Duration of steep flight after which a loop can start, in seconds.
    const float loopTimerTrigger = .5f;

    // Duration of level flight after which a loop has ended, in seconds.
    const float counterLoopTrigger = .1f;

    // Duration of level flight after which the plane may turn upright, in seconds.
    const float leveloutTrigger = 1;

    // Minimum angle between the plane's nose and its destination in steep flight, in degrees.
    const float SteepAngle = 12.5f;

    float loopTimer;
    float leveloutTimer;
    Vector3 previousTapPosition;
    bool loopTrigger;

    /// <summary>Whether the plane is looping towards a touch directly above it. Such a loop is rewarded with a rainbow trail.</summary>
    public bool HasEarnedRainbow { get; private set; }

    /// <summary>Whether the plane may turn upright. False during a loop, because the plane flies upside down.</summary>
    public bool CanTurnUpright { get; private set; }

    /// <summary>Updates both properties from the player's steering. Must be called once per frame.</summary>
    public void Update(Transform plane, Vector3 tapPosition, Vector3 destination, float direction)
    {
        var toTouch = tapPosition - plane.Position;
        bool inAboveLoopBounds = toTouch.Y > 0 && MathF.Abs(toTouch.X) < 1.5f;
        bool isSteep = Angle.Between(plane.Forward, destination - plane.Position) >= SteepAngle;
        bool climbs = inAboveLoopBounds ? direction > 0 : tapPosition.Y > previousTapPosition.Y;
        previousTapPosition = tapPosition;
        leveloutTimer = isSteep ? 0 : leveloutTimer + Time.Delta;
        if (isSteep)
        {
            loopTimer += Time.Delta;
            loopTrigger |= climbs && loopTimer >= loopTimerTrigger;
        }
        else if (leveloutTimer >= counterLoopTrigger)
        {
            loopTrigger = false;
            loopTimer = 0;
        }
        HasEarnedRainbow = isSteep && loopTrigger && inAboveLoopBounds;
        bool aimsDown = toTouch.Y < -1 && toTouch.X != 0;
        CanTurnUpright = leveloutTimer >= leveloutTrigger || !loopTrigger && aimsDown;
    }
}
