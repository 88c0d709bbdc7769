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
    bool hasJustCaughtFish;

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
        bool isJunkDue = nextJunkIndex == 0 && hasJustCaughtFish;
        bool isFish = !isJunkDue && GameRandom.Range(0, 1.1f) > 1 - fishChance;
        hasJustCaughtFish = isFish;
        if (isFish) return PickFish();
        return isJunkDue ? PickFirstJunk() : PickNextJunk();
    }

    Catch PickFish()
    {
        fishChance = boat.catchFishBaseProbability;
        bool isKrill = GameRandom.NextValue > 1 - krillChance;
        krillChance = isKrill ? boat.catchKrillBaseProbability : krillChance + boat.catchKrillProbabilityRaise;
        return isKrill ? boat.krill : boat.fish;
    }

    /// <summary>Returns one of the first two pieces of junk, after which the order continues.</summary>
    Catch PickFirstJunk()
    {
        int first = GameRandom.Range(0, 2);
        ContinueAfterJunk(first);
        return boat.junks[first];
    }

    Catch PickNextJunk()
    {
        var junk = boat.junks[junkOrder[nextJunkIndex]];
        ContinueAfterJunk(nextJunkIndex);
        return junk;
    }

    void ContinueAfterJunk(int index)
    {
        fishChance += boat.catchFishProbabilityRaise;
        nextJunkIndex = index + 1;
        if (nextJunkIndex < junkOrder.Count) return;
        GameRandom.Shuffle(junkOrder);
        nextJunkIndex = 0;
    }
}
