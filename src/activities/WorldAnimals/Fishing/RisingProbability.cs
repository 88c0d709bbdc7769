namespace Mobbi.WorldAnimals;

/// <summary>Probability of a random event that rises each time the event does not happen.</summary>
struct RisingProbability(float initialValue)
{
    float value = initialValue;

    /// <summary>Returns whether the event happens, and updates its probability.</summary>
    /// <param name="baseValue">Probability after the event has happened.</param>
    /// <param name="raise">Amount by which the probability rises if the event does not happen.</param>
    public bool Roll(float baseValue, float raise)
    {
        bool happens = GameRandom.NextValue > 1 - value;
        value = happens ? baseValue : value + raise;
        return happens;
    }
}
