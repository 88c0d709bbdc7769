namespace Mobbi.AirplaneAdventures;

/// <summary>Tells from the way that the plane is steered whether it climbs into a loop.</summary>
sealed class LoopWatch
{
    // Seconds, and the degrees off its way from which it counts as steered steeply.
    const float loopTimerTrigger = .5f, counterLoopTrigger = .1f, leveloutTrigger = 1, Steep = 12.5f;

    float loopTimer, leveloutTimer;
    Vector3 previousTapPosition;
    bool loopTrigger;

    /// <summary>It loops toward a finger right above it.</summary>
    public bool EarnsRainbow { get; private set; }

    /// <summary>Not in a loop, where the nose has to go over the top.</summary>
    public bool MayTurnUpright { get; private set; }

    /// <summary>Once a frame.</summary>
    public void Follow(Transform plane, Vector3 tapPosition, Vector3 destination, float direction)
    {
        var way = tapPosition - plane.Position;
        bool inAboveLoopBounds = way.Y > 0 && MathF.Abs(way.X) < 1.5f;
        bool isSteep = Angle.Between(plane.Forward, destination - plane.Position) >= Steep;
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
        EarnsRainbow = isSteep && loopTrigger && inAboveLoopBounds;
        MayTurnUpright = leveloutTimer >= leveloutTrigger || !loopTrigger && way.Y < -1 && way.X != 0;
    }
}
