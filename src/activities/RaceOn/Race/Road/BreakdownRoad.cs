namespace Mobbi.RacingCars;

/// <summary>Extension method that adds the prefab of a road segment with a broken-down car.</summary>
static class BreakdownRoad
{
    public static Road_GPRX AddBreakdownRoad(this Scene scene)
    {
        var road = scene.AddSegment<RoadWithBrokenCar>("Breakdown", RoadPath.Create(0));
        road.roadParentTransform = road.roadTransform;
        road.carSpawnPositions = [AddSpawnPosition(-9.6f, 2), AddSpawnPosition(9.6f, 4)];
        road.brokenCarPrefabs =
        [
            scene.AddBrokenCar(CarSelector.BodyType.Type_2, CarSelector.WheelType.Type_3),
            scene.AddBrokenCar(CarSelector.BodyType.Type_4, CarSelector.WheelType.Type_9),
            scene.AddBrokenCar(CarSelector.BodyType.Type_6, CarSelector.WheelType.Type_5),
        ];
        road.AddToy(Toy.Mesa(width: 6, height: 6), -20, 10, sound: "stone_knock", scale: 1.4f);
        return road;

        Transform AddSpawnPosition(float x, float z) => road.roadTransform.Object.AddChild("Roadside spawn point", new(x, 0, z)).Transform;
    }

    /// <summary>Adds the prefab of a broken-down car with a warning flag.</summary>
    static BrokenDownCar_GPRX AddBrokenCar(this Scene scene, CarSelector.BodyType body, CarSelector.WheelType wheels)
    {
        var sceneObject = scene.Add("Broken-down car");
        sceneObject.IsActive = false;
        var parts = sceneObject.AddChild("Parts");
        parts.Transform.Sizing = Sizing.Toy;
        BrokenCarPrefabs.AddBody(parts, body);
        BrokenCarPrefabs.AddWheels(parts, wheels);
        sceneObject.AddTouchArea(new(2.2f, 1.8f, 3.2f), new(0, .9f, 0));
        var flag = sceneObject.AddChild("Flag", new(1.3f, 0, 0));
        flag.Transform.Sizing = Sizing.Toy;
        flag.AddRenderer(TracksideModels.HelpFlag);
        return sceneObject.Add<BrokenDownCar_GPRX>(car => car.flag = flag.Add<Flag_GPRX>());
    }
}
