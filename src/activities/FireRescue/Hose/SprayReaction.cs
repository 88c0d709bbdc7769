using Mobbi.Tottle;

namespace Mobbi.FireRescue;

/// <summary>Reaction of a figure to a water jet: it laughs at first, and then freaks out repeatedly until the water stops.</summary>
sealed class SprayReaction(MobbiTottle figure)
{
    // The figure reacts to the first hit, and then to every hit after this many.
    const int HitsToReact = 20;

    // Time after a reaction until the figure laughs again, in seconds.
    const float resetDelay = 5;

    int hitCount;
    int reactionCount;
    Coroutine? resetting;

    /// <summary>Called each time that water hits the figure.</summary>
    public void Hit()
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
