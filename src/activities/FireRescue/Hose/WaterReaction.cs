namespace Mobbi.FireRescue;

/// <summary>A figure's reaction to a water jet. The figure laughs at first, then panics repeatedly until the water stops.</summary>
sealed class WaterReaction(MobbiTottle figure)
{
    // Number of hits by the water jet between two reactions of the figure.
    const int HitsToReact = 20;

    // Time without a reaction after which the figure laughs again instead of panicking, in seconds.
    const float resetDelay = 5;

    int hitCount;
    int reactionCount;
    Coroutine? resetting;

    /// <summary>Registers a water hit. Call every frame while the water jet hits the figure.</summary>
    public void HandleHit()
    {
        bool shouldReact = hitCount % HitsToReact == 0;
        hitCount++;
        if (!shouldReact) return;
        if (reactionCount == 0) figure.Laugh();
        else figure.Freak();
        reactionCount++;
        resetting?.Stop();
        resetting = figure.After(resetDelay, Reset);
    }

    void Reset()
    {
        reactionCount = 0;
        hitCount = 0;
    }
}
