namespace Toybox.Playthroughs;

/// <summary>Results of repeated checks of whether the player can touch an object.</summary>
sealed class ReachabilityRecord
{
    // Width of the additional area that is visible on wide phones on each side, as a fraction of the screen width.
    const float WideScreenMargin = 1 / 6f;

    // Minimum distance that an object must have moved on the screen to count as scenery along the path of the camera, as a fraction of the
    // screen size.
    const float MinTravel = .5f;

    // Minimum number of checks in which a reported object must have been covered. With fewer checks, the object may have been touchable in
    // between.
    const int MinCoveredChecks = 30;

    // Name of the latest object that has covered this one, or null.
    string? cover;
    int coveredChecks;

    // Positions of the object's centre, as fractions of the screen size.
    Vector2 lastPosition;
    Vector2 minPosition = new(float.MaxValue);
    Vector2 maxPosition = new(float.MinValue);

    public bool WasReachable { get; private set; }

    /// <summary>Reason why the object could never be touched, or null if this is not a fault.</summary>
    public string? Fault
    {
        get
        {
            if (WasReachable) return null;
            return cover is null ? GetOffscreenFault() : GetCoverFault();
        }
    }

    /// <summary>Records the position of the object's centre, as a fraction of the screen size.</summary>
    public void AddPosition(Vector2 position)
    {
        lastPosition = position;
        minPosition = Vector2.Min(minPosition, position);
        maxPosition = Vector2.Max(maxPosition, position);
    }

    public void MarkReachable() => WasReachable = true;

    /// <summary>Records a check that found another object covering this one.</summary>
    public void AddCoveredCheck(string coverName)
    {
        cover = coverName;
        coveredChecks++;
    }

    string? GetCoverFault() => coveredChecks >= MinCoveredChecks ? $"it is covered by \"{cover}\"" : null;

    string? GetOffscreenFault()
    {
        var travel = maxPosition - minPosition;
        bool isBeside = lastPosition.X is < 0 or > 1;
        bool isAboveOrBelow = lastPosition.Y is < 0 or > 1;
        bool isOnCameraPath = isBeside && travel.X > MinTravel || isAboveOrBelow && travel.Y > MinTravel;
        if (isOnCameraPath) return null;
        if (isAboveOrBelow) return lastPosition.Y > 1 ? "it is above the screen" : "it is below the screen";
        bool isVisibleOnWidePhones = lastPosition.X is > -WideScreenMargin and < 1 + WideScreenMargin;
        return isVisibleOnWidePhones ? null : "it is beside the screen";
    }
}
