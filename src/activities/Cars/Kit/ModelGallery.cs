namespace Mobbi.Cars;

/// <summary>Developer scene that shows all car bases and tops, some complete cars, and the drivers.</summary>
sealed class ModelGallery : Scene
{
    const int Columns = 6;
    const int MiddleRow = 2;
    const float Spacing = 7.4f;
    const float Height = 6.4f;

    int modelCount;

    protected override void Build()
    {
        var camera = Add<Camera>(new(0, 15, -90), name: "Camera");
        camera.IsMain = true;
        camera.Transform.LocalEulerAngles = new(8, 0, 0);
        camera.FieldOfView = 21;
        camera.FocusRange = new(0, 400);
        var zone = Add<LightingZone>();
        zone.Lighting = LightingPresets.Day with { FogRange = new(900, 999), SkyMiddle = Palette.Sky, SkyBottom = Palette.Sky };
        zone.ShadowBounds = new(new(-30, -1, -14), new(30, 30, 14));
        foreach (var carBase in CarBases.All.Values) AddToGrid(carBase);
        foreach (var (i, top) in CarTops.All.Values.Index()) AddCar(top, i);
        foreach (var driver in CarDrivers.All.Values) AddToGrid(Toy.RoundPerson(driver), yaw: 160);
    }

    /// <summary>Adds a complete car, cycling through the matching bases and the drivers.</summary>
    void AddCar(CarTop top, int index)
    {
        const int FirstYaw = 130;
        const int YawStep = 10;
        const int YawCount = 8;
        var fittingBases = CarBases.All.Values.Where(carBase => carBase.IsSmall == top.IsSmall).ToArray();
        var carBase = fittingBases[index % fittingBases.Length];
        int yaw = FirstYaw - YawStep * ((index + 1) % YawCount);
        var car = AddToGrid(new Car(carBase.Type, top.Type), yaw);
        var driver = CarDrivers.All.Values.ElementAt((index + 1) % CarDrivers.All.Count);
        var seat = car.RequireInChildren<ComponentType_Top>().Seat.Transform;
        Add(Toy.RoundPerson(driver), parent: seat).Require<Animator>().SetBool("isDriving", true);
    }

    /// <summary>Adds a model at the next free position in the gallery grid.</summary>
    SceneObject AddToGrid(IPrefab toy, float yaw = 62)
    {
        int row = modelCount / Columns;
        int column = modelCount % Columns;
        modelCount++;
        return Add(toy, new((column - (Columns - 1) / 2f) * Spacing, (MiddleRow - row) * Height, 0), yaw);
    }
}
