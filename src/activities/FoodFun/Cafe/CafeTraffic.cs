namespace Mobbi.FoodFun;

/// <summary>Spawns the pedestrians who cross the square in front of the café, and the drivers of the passing sports car.</summary>
sealed class CafeTraffic(CornerCafeActivityController cafe)
{
    /// <summary>Coroutine that spawns pedestrians at regular intervals while the café is the active sub-scene.</summary>
    public IEnumerator<Wait> SendPedestrians()
    {
        var templates = new CustomerRotation(cafe.pedestrianPrefabs);
        while (true)
        {
            while (!cafe.IsActiveScene) yield return Wait.Seconds(1);
            var path = GameRandom.Pick(cafe.PedestrianPaths);
            var pedestrian = templates.PickNext().Copy(position: path[0], isActive: true).Require<CafeCustomer>();
            pedestrian.AddSnapPegs(cafe.SnapPegsAtTable);
            pedestrian.WalkPath(path);
            yield return Wait.Seconds(cafe.pedestrianInterval);
        }
    }

    /// <summary>Coroutine that repeatedly drives the sports car around the square, each time with a different driver.</summary>
    public IEnumerator<Wait> SendSportsCars()
    {
        float driveSeconds = cafe.SportsCar.GetDriveSeconds(cafe.squareRadius);
        var templates = new CustomerRotation(cafe.driverPrefabs);
        while (true)
        {
            var driver = cafe.Spawn<CafeCustomer>(templates.PickNext());
            int direction = GameRandom.Happens(.5f) ? -1 : 1;
            cafe.SportsCar.DriveAround(cafe.squareCenter.Position, cafe.squareRadius, direction, driver);
            yield return Wait.Seconds(driveSeconds * GameRandom.Range(1.1f, 2));
        }
    }
}
