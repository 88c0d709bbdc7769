namespace Mobbi.WorldAnimals;

/// <summary>Probability of a random event. It rises each time the event does not happen, and is reset when it does.</summary>
struct RisingProbability(float initialValue)
{
    float value = initialValue;

    /// <summary>Rolls for the event and updates its probability. Returns whether the event happens.</summary>
    /// <param name="baseValue">Probability after the event has happened.</param>
    /// <param name="raise">Increase in probability if the event does not happen.</param>
    public bool Roll(float baseValue, float raise)
    {
        bool happens = GameRandom.NextValue > 1 - value;
        value = happens ? baseValue : value + raise;
        return happens;
    }
}
