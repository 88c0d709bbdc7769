namespace Mobbi.RacingCars;

/// <summary>Spawns cars that overtake the player. One may appear whenever the player has driven through a puddle.</summary>
sealed class PassingCars(SceneController_GPRX race)
{
    /// <summary>
    /// Initial probability of an overtaking car after the previous one, from 0 to 1. It rises by the same amount after each puddle without
    /// one.
    /// </summary>
    const float ChanceStep = .25f;

    float chance = 1;

    /// <summary>Decides at random whether a car overtakes now. The probability rises each time that none does.</summary>
    public bool RollForCar()
    {
        bool isDue = GameRandom.NextValue < chance;
        chance = isDue ? ChanceStep : chance + ChanceStep;
        return isDue;
    }

    /// <summary>Makes a car overtake the player in one of the other two lanes.</summary>
    public void SendCar()
    {
        var lane = GameRandom.Pick(Array.FindAll(race.roadsLanes, lane => lane != race.car.RoadLane));
        race.roadManager.TrySpawnPassingCar(lane, Array.IndexOf(race.roadsLanes, lane));
    }
}
