namespace Mobbi.RacingCars;

/// <summary>Extension method that adds the race track with its road segment and obstacle prefabs.</summary>
static class RaceRoad
{
    public static RoadManager_GPRX AddRoad(this Scene scene, Car_GPRX car, RaceCarSetup cars)
    {
        // Floor on which the tyres of an obstacle bounce.
        scene.Add("Floor").WithBoxCollider(new(60, 2, 90), new(0, -1, 10));
        var segmentTemplates = new RoadSegmentTemplates(scene);
        var obstacleTemplates = new ObstacleTemplates(scene);
        var roadManager = scene.Add<RoadManager_GPRX>(name: "Road");
        roadManager.car = car;
        roadManager.startingRoad = segmentTemplates.CreateStartRoad();
        roadManager.roads = segmentTemplates.CreateOrdinaryRoads();
        roadManager.incidentalRoads = [scene.AddBreakdownRoad()];
        roadManager.obstacles = CreateObstacles(obstacleTemplates);
        roadManager.speedBoosterPrefab = obstacleTemplates.CreateSpeedBooster();
        roadManager.finishLine = obstacleTemplates.CreateFinishLine();
        roadManager.trafficLightPrefab = obstacleTemplates.CreateTrafficLight();
        roadManager.passingCar = cars.AddCar<CarNPC_GPRX>("Passing car", 0, -40);
        roadManager.passingCar.Object.IsActive = false;
        return roadManager;
    }

    /// <summary>Creates the obstacle prefabs. Half of them are stars, to make stars the most frequent.</summary>
    static Obstacle_GPRX[] CreateObstacles(ObstacleTemplates obstacleTemplates)
    {
        const int StarWeight = 6;
        var star = obstacleTemplates.CreateStar();
        return
        [
            .. Enumerable.Repeat(star, StarWeight),
            obstacleTemplates.CreateCone(),
            obstacleTemplates.CreateTyres(),
            obstacleTemplates.CreateRamp(hasStar: true),
            obstacleTemplates.CreateRamp(hasStar: false),
            obstacleTemplates.CreatePuddle(),
            obstacleTemplates.CreateBananaPeel(),
        ];
    }
}
