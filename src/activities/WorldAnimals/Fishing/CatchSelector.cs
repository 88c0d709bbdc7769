namespace Mobbi.WorldAnimals;

/// <summary>
/// Selects the fisherman's next catch: first a fish, then junk. Each piece of junk increases the probability of a fish. When all junk has
/// been caught once, its order is shuffled.
/// </summary>
sealed class CatchSelector
{
    readonly BoatAndFisherman boat;

    /// <summary>Indices of <see cref="BoatAndFisherman.junks"/>, in the order in which the junk is caught.</summary>
    readonly List<int> junkOrder;

    float fishChance = 1;
    float krillChance;

    /// <summary>Index in <see cref="junkOrder"/> of the junk that is caught next.</summary>
    int nextJunkIndex;

    public CatchSelector(BoatAndFisherman boat)
    {
        this.boat = boat;
        junkOrder = [.. Enumerable.Range(0, boat.junks.Count)];
        junkOrder.ShuffleRange(0, 2);
        junkOrder.ShuffleRange(1, junkOrder.Count - 1);
    }

    /// <summary>Returns the object that the fisherman catches next.</summary>
    public Catch PickCatch()
    {
        // A fish is always followed by junk when the order of the junk has just been shuffled.
        bool isJunkDue = nextJunkIndex == 0 && fishChance == boat.catchFishBaseProbability;
        bool isFish = !isJunkDue && GameRandom.Range(0, 1.1f) > 1 - fishChance;
        return isFish ? PickFish() : PickJunk(isJunkDue);
    }

    Catch PickFish()
    {
        fishChance = boat.catchFishBaseProbability;
        bool isKrill = GameRandom.NextValue > 1 - krillChance;
        krillChance = isKrill ? boat.catchKrillBaseProbability : krillChance + boat.catchKrillProbabilityRaise;
        return isKrill ? boat.krill : boat.fish;
    }

    Catch PickJunk(bool isDue)
    {
        fishChance += boat.catchFishProbabilityRaise;
        if (isDue) nextJunkIndex = GameRandom.Range(0, 2);
        var junk = boat.junks[isDue ? nextJunkIndex : junkOrder[nextJunkIndex]];
        nextJunkIndex++;
        if (nextJunkIndex == junkOrder.Count)
        {
            GameRandom.Shuffle(junkOrder);
            nextJunkIndex = 0;
        }
        return junk;
    }
}
