namespace Mobbi.RacingCars;

/// <summary>Extension method that adds the race track, with the prefabs of its road segments and obstacles.</summary>
static class RaceRoad
{
    public static RoadManager_GPRX AddRoad(this Scene scene, Car_GPRX car, RaceCarSetup cars)
    {
        // Floor on which the tyres of an obstacle bounce.
        scene.Add("Floor").WithBoxCollider(new(60, 2, 90), new(0, -1, 10));
        var roadsides = new RoadSegmentTemplates(scene);
        var templates = new ObstacleTemplates(scene);
        var road = scene.Add<RoadManager_GPRX>(name: "Road");
        road.car = car;
        road.startingRoad = roadsides.CreateStartRoad();
        road.roads = roadsides.CreateOrdinaryRoads();
        road.incidentalRoads = [scene.AddBreakdownRoad()];
        road.obstacles = CreateObstacles(templates);
        road.speedBoosterPrefab = templates.CreateSpeedBooster();
        road.finishLine = templates.CreateFinishLine();
        road.trafficLightPrefab = templates.CreateTrafficLight();
        road.passingCar = cars.AddCar<CarNPC_GPRX>("Passing car", 0, -40);
        road.passingCar.Object.IsActive = false;
        return road;
    }

    /// <summary>Creates the prefabs of the obstacles. Half of them are stars, so that stars appear most often.</summary>
    static Obstacle_GPRX[] CreateObstacles(ObstacleTemplates templates)
    {
        const int StarWeight = 6;
        var star = templates.CreateStar();
        return
        [
            .. Enumerable.Repeat(star, StarWeight),
            templates.CreateCone(),
            templates.CreateTyres(),
            templates.CreateRamp(hasStar: true),
            templates.CreateRamp(hasStar: false),
            templates.CreatePuddle(),
            templates.CreateBananaPeel(),
        ];
    }
}
