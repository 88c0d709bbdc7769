namespace Mobbi.AnimalNurturing;

/// <summary>Annoyance level of the pet, which rises with each unwanted offer.</summary>
sealed class PetAnnoyance
{
    /// <summary>Maximum annoyance level, at which the pet cries.</summary>
    public const int MaxLevel = 3;

    /// <summary>Number of consecutive unwanted offers that cost the pet a heart.</summary>
    const int OffersPerLostHeart = 3;

    int annoyanceLevel;
    int heartRemovalCounter;

    /// <summary>Current annoyance level, from 0 to <see cref="MaxLevel"/>.</summary>
    public int Level => annoyanceLevel;

    public void Reset()
    {
        heartRemovalCounter = 0;
        annoyanceLevel = 0;
    }

    /// <summary>Raises the annoyance level after an unwanted offer. Returns true if the pet loses a heart.</summary>
    public bool Increase()
    {
        annoyanceLevel = Math.Min(annoyanceLevel + 1, MaxLevel);
        heartRemovalCounter++;
        if (heartRemovalCounter < OffersPerLostHeart) return false;
        heartRemovalCounter = 0;
        return true;
    }
}
