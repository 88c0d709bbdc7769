namespace Mobbi.WorldAnimals;

/// <summary>
/// Selects the fisherman's next catch: first a fish, then junk. Each piece of junk increases the probability of a fish. When all junk has
/// been caught once, its order is shuffled.
/// </summary>
sealed class CatchSelector
{
    readonly BoatAndFisherman boat;

    /// <summary>Elements of <see cref="BoatAndFisherman.junks"/>, in the order in which they are caught.</summary>
    readonly List<Catch> junkOrder;

    float fishChance = 1;
    RisingProbability krillChance;
    bool hasJustCaughtFish;

    /// <summary>Index in <see cref="junkOrder"/> of the junk that is caught next.</summary>
    int nextJunkIndex;

    public CatchSelector(BoatAndFisherman boat)
    {
        this.boat = boat;
        junkOrder = [.. boat.junks];
        ShuffleWithEasyStart(junkOrder);
    }

    /// <summary>Returns the object that the fisherman catches next.</summary>
    public Catch PickCatch()
    {
        // A fish is always followed by junk when the order of the junk has just been shuffled.
        bool isFirstJunkDue = nextJunkIndex == 0 && hasJustCaughtFish;
        bool isFish = !isFirstJunkDue && RollForFish();
        hasJustCaughtFish = isFish;
        if (isFish) return PickFish();
        return isFirstJunkDue ? PickFirstJunk() : PickNextJunk();
    }

    /// <summary>Shuffles the junk so that the first piece is one of the first three in the list.</summary>
    static void ShuffleWithEasyStart(List<Catch> order)
    {
        order.ShuffleRange(0, 2);
        order.ShuffleRange(1, order.Count - 1);
    }

    bool RollForFish()
    {
        // A roll above 1 is always a fish.
        const float MaxRoll = 1.1f;
        return GameRandom.Range(0, MaxRoll) > 1 - fishChance;
    }

    Catch PickFish()
    {
        fishChance = boat.catchFishBaseProbability;
        bool isKrill = krillChance.Roll(boat.catchKrillBaseProbability, boat.catchKrillProbabilityRaise);
        return isKrill ? boat.krill : boat.fish;
    }

    /// <summary>Returns one of the first two pieces of junk at random. The next catches continue the order after this piece.</summary>
    Catch PickFirstJunk()
    {
        int first = GameRandom.Range(0, 2);
        ContinueAfterJunk(first);
        return boat.junks[first];
    }

    Catch PickNextJunk()
    {
        var junk = junkOrder[nextJunkIndex];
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
