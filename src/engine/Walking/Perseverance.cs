namespace Toybox;

/// <summary>Detects when a <see cref="Walker"/> is stuck on its way to the destination, and changes its <see cref="Patience"/>.</summary>
sealed class Perseverance
{
    // Fraction of the maximum speed below which a walker counts as stuck.
    const float MinSpeedFraction = .2f;

    Patience patience = new();
    ProgressWatch progress;
    bool hasGivenUp;

    /// <inheritdoc cref="Toybox.Patience"/>
    public float Patience => patience.Value;

    /// <summary>Restores the full patience. Called when the walker has arrived.</summary>
    public void Reset()
    {
        patience.Reset();
        progress.Reset();
    }

    /// <summary>Called when the walker discards its path.</summary>
    public void GiveUp() => hasGivenUp = true;

    /// <summary>
    /// Called when the walker starts a path to a destination. Restores the full patience if the destination is new and the walker had given
    /// up on the previous one.
    /// </summary>
    public void StartPath(bool isNewDestination)
    {
        if (isNewDestination) progress.Reset();
        if (isNewDestination && hasGivenUp) patience.Reset();
        hasGivenUp = false;
    }

    /// <summary>Updates the patience after the walker's movement in a frame.</summary>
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
