namespace Mobbi.RacingCars;

/// <summary>Spawns cars that overtake the player. One may appear each time the player's car has driven through a puddle.</summary>
sealed class PassingCars(SceneController_GPRX race)
{
    /// <summary>
    /// Amount by which the probability of a passing car rises with each puddle after which none appears. Also the value to which the
    /// probability is reset when a car appears.
    /// </summary>
    const float ChanceStep = .25f;

    float chance = 1;

    /// <summary>Decides at random whether a car passes now. Each time that none does, the next one becomes more probable.</summary>
    public bool RollForCar()
    {
        bool isDue = GameRandom.NextValue < chance;
        chance = isDue ? ChanceStep : chance + ChanceStep;
        return isDue;
    }

    /// <summary>Makes a car pass the player in one of the other two lanes.</summary>
    public void SendCar()
    {
        var lane = GameRandom.Pick(Array.FindAll(race.roadsLanes, lane => lane != race.car.RoadLane));
        race.roadManager.TrySpawnPassingCar(lane, Array.IndexOf(race.roadsLanes, lane));
    }
}
