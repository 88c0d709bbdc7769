namespace Mobbi.WorldAnimals;

/// <summary>
/// Decides what bites next. A fish comes first, and junk after it. Each piece of junk makes a fish likelier; when all of them have had
/// their turn, their order changes.
/// </summary>
sealed class CatchSelector
{
    readonly BoatAndFisherman boat;
    readonly List<int> junkOrder;
    float fishChance = 1;
    float krillChance;
    int nextJunk;

    public CatchSelector(BoatAndFisherman boat)
    {
        this.boat = boat;
        junkOrder = [.. Enumerable.Range(0, boat.junks.Count)];
        junkOrder.ShuffleRange(0, 2);
        junkOrder.ShuffleRange(1, junkOrder.Count - 1);
    }

    public Catch Next()
    {
        // The first thing after a fish, and after all junk has been out, is junk.
        bool isJunkDue = nextJunk == 0 && fishChance == boat.catchFishBaseProbability;
        return !isJunkDue && Chance.Range(0, 1.1f) > 1 - fishChance ? NextFish() : NextJunk(isJunkDue);
    }

    Catch NextFish()
    {
        fishChance = boat.catchFishBaseProbability;
        bool isRare = Chance.Value > 1 - krillChance;
        krillChance = isRare ? boat.catchKrillBaseProbability : krillChance + boat.catchKrillProbabilityRaise;
        return isRare ? boat.krill : boat.fish;
    }

    Catch NextJunk(bool isDue)
    {
        fishChance += boat.catchFishProbabilityRaise;
        if (isDue) nextJunk = Chance.Range(0, 2);
        var junk = boat.junks[isDue ? nextJunk : junkOrder[nextJunk]];
        if (++nextJunk == junkOrder.Count)
        {
            Chance.Shuffle(junkOrder);
            nextJunk = 0;
        }
        return junk;
    }
}
