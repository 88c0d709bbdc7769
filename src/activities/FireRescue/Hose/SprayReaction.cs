using Mobbi.Tottle;

namespace Mobbi.FireRescue;

/// <summary>
/// What a figure makes of being sprayed: it laughs at once, and then freaks out again and again until the water has stopped.
/// </summary>
sealed class SprayReaction(MobbiTottle figure)
{
    const int HitsToReact = 20;

    const float resetDelay = 5;

    int hitCounter = -1;
    int numTimesHitByWater;
    Coroutine? forgetting;

    public void Hit()
    {
        if (++hitCounter % HitsToReact != 0) return;
        if (numTimesHitByWater++ == 0) figure.Laugh();
        else figure.Freak();
        forgetting?.Stop();
        forgetting = figure.After(resetDelay, () => (numTimesHitByWater, hitCounter) = (0, -1));
    }
}
