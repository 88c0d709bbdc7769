namespace Toybox;

/// <summary>Detects when a <see cref="Walker"/> is stuck on its way to the destination, and adjusts its <see cref="Patience"/>.</summary>
sealed class Perseverance
{
    // Fraction of the maximum speed below which a walker counts as stuck.
    const float MinSpeedFraction = .2f;

    Patience patience = new();
    ProgressWatch progress;
    bool hasGivenUp;

    /// <inheritdoc cref="Toybox.Patience"/>
    public float Patience => patience.Value;

    /// <summary>Restores the walker's full patience, for example after it has arrived.</summary>
    public void Reset()
    {
        patience.Reset();
        progress.Reset();
    }

    /// <summary>
    /// Records that the walker has discarded its path. If the next destination is a new one, its full patience is then restored.
    /// </summary>
    public void GiveUp() => hasGivenUp = true;

    /// <summary>
    /// Starts monitoring a new path. Restores the full patience if the destination is new and the walker had given up on the previous one.
    /// </summary>
    public void StartPath(bool isNewDestination)
    {
        if (isNewDestination) progress.Reset();
        if (isNewDestination && hasGivenUp) patience.Reset();
        hasGivenUp = false;
    }

    /// <summary>Updates the patience after the walker has moved in the current frame.</summary>
    public void Update(Walker walker, float movedDistance, float deltaTime)
    {
        bool isStuck = walker.IsFollowingPath && IsStuck(walker, movedDistance, deltaTime);
        bool isBlocked = !patience.IsFull && PersonalSpace.IsBlocked(walker);
        patience.Update(isStuck, isBlocked, deltaTime);
    }

    // Whether the walker hardly moves, or is blocked by others and gets no closer to its destination.
    bool IsStuck(Walker walker, float movedDistance, float deltaTime)
    {
        bool isSlow = movedDistance < MinSpeedFraction * walker.Speed * deltaTime;
        if (isSlow) return true;
        progress.Update(walker.PathLength, deltaTime);
        return progress.HasStalled && PersonalSpace.IsBlocked(walker);
    }
}
