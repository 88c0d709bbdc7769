namespace Mobbi.WorldAnimals;

/// <summary>Selects the fisherman's next catch: first a fish, then junk. Each piece of junk increases the probability of a fish.</summary>
sealed class CatchSelector(BoatAndFisherman boat)
{
    readonly JunkOrder junk = new(boat.junks);
    float fishChance = 1;
    RisingProbability krillChance;
    bool hasJustCaughtFish;

    /// <summary>Returns the object that the fisherman catches next.</summary>
    public Catch PickCatch()
    {
        // A fish is always followed by junk when a new round of junk begins.
        bool startsJunkRound = junk.IsRoundStart && hasJustCaughtFish;
        hasJustCaughtFish = !startsJunkRound && RollForFish();
        if (hasJustCaughtFish) return PickFish();
        fishChance += boat.catchFishProbabilityRaise;
        return startsJunkRound ? junk.TakeEasyJunk() : junk.TakeNext();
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
}
