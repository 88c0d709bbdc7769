namespace Mobbi.WorldAnimals;

/// <summary>
/// Selects the fisherman's catches at random. The first one is a fish, and each piece of junk makes the next fish more likely.
/// </summary>
sealed class CatchSelector(BoatAndFisherman boat)
{
    readonly JunkOrder junk = new(boat.junks);
    float fishChance = 1;
    RisingProbability krillChance;
    bool hasJustCaughtFish;

    /// <summary>Picks the fisherman's next catch.</summary>
    public Catch PickCatch()
    {
        // At the start of a new junk round, a fish is always followed by junk.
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
