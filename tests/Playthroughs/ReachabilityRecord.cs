namespace Toybox.Playthroughs;

/// <summary>Results of the checks whether the player can touch an object.</summary>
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

    public bool WasReachable;
    public string? Cover;
    public int CoveredChecks;

    /// <summary>Last position of the object's centre, as a fraction of the screen size.</summary>
    public Vector2 LastPosition { get; private set; }
    public Vector2 MinPosition { get; private set; } = new(float.MaxValue);
    public Vector2 MaxPosition { get; private set; } = new(float.MinValue);

    /// <summary>Reason why the object could never be touched, or null if this is not a fault.</summary>
    public string? Fault
    {
        get
        {
            if (WasReachable) return null;
            return Cover is null ? GetOffscreenFault() : GetCoverFault();
        }
    }

    /// <summary>Records the position of the object's centre, as a fraction of the screen size.</summary>
    public void NotePosition(Vector2 position)
    {
        LastPosition = position;
        MinPosition = Vector2.Min(MinPosition, position);
        MaxPosition = Vector2.Max(MaxPosition, position);
    }

    string? GetCoverFault() => CoveredChecks >= MinCoveredChecks ? $"it is covered by \"{Cover}\"" : null;

    string? GetOffscreenFault()
    {
        var travel = MaxPosition - MinPosition;
        bool isBeside = LastPosition.X is < 0 or > 1;
        bool isAboveOrBelow = LastPosition.Y is < 0 or > 1;
        bool isOnCameraPath = isBeside && travel.X > MinTravel || isAboveOrBelow && travel.Y > MinTravel;
        if (isOnCameraPath) return null;
        if (isAboveOrBelow) return LastPosition.Y > 1 ? "it is above the screen" : "it is below the screen";
        bool isVisibleOnWidePhones = LastPosition.X is > -WideScreenMargin and < 1 + WideScreenMargin;
        return isVisibleOnWidePhones ? null : "it is beside the screen";
    }
}
