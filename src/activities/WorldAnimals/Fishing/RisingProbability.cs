namespace Mobbi.WorldAnimals;

/// <summary>Probability of a random event. It rises each time the event does not happen, and is reset when the event happens.</summary>
struct RisingProbability(float initialValue)
{
    float value = initialValue;

    /// <summary>Determines at random whether the event happens, and updates its probability.</summary>
    /// <param name="baseValue">Probability to which the value is reset when the event happens.</param>
    /// <param name="raise">Amount by which the probability rises if the event does not happen.</param>
    public bool Roll(float baseValue, float raise)
    {
        bool happens = GameRandom.NextValue > 1 - value;
        value = happens ? baseValue : value + raise;
        return happens;
    }
}
