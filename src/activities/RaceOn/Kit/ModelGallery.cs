namespace Mobbi.RacingCars;

/// <summary>Developer scene that shows all racing car bodies, wheels, drivers and spectators.</summary>
sealed class ModelGallery : Scene
{
    const int Columns = 5;
    const float CarSpacing = 8.6f;
    const float RowHeight = 5.8f;
    const float HeadSpacing = 4.6f;

    static readonly CarSelector.BodyType[] bodyTypes = Enum.GetValues<CarSelector.BodyType>()[1..];
    static readonly CarSelector.WheelType[] wheelTypes = Enum.GetValues<CarSelector.WheelType>()[1..];
    static readonly CarSelector.CharacterType[] driverTypes = Enum.GetValues<CarSelector.CharacterType>()[1..];

    protected override void Build()
    {
        AddCamera();
        AddLighting();
        var carParts = new CarPartLibrary(this);
        for (int i = 0; i < 2 * bodyTypes.Length; i++) AddCar(i, carParts);
        AddHeads();
    }

    void AddCamera()
    {
        var camera = Add<Camera>(new(0, 24, -90), name: "Camera");
        camera.IsMain = true;
        camera.Transform.LocalEulerAngles = new(14, 0, 0);
        camera.FieldOfView = 21;
        camera.FocusRange = new(0, 400);
    }

    void AddLighting()
    {
        var zone = Add<LightingZone>();
        zone.Lighting = LightingPresets.Day with { FogRange = new(900, 999), SkyMiddle = Palette.Sky, SkyBottom = Palette.Sky };
        zone.ShadowBounds = new(new(-30, -1, -14), new(30, 30, 14));
    }

    /// <summary>Adds a car to the gallery. The first ten cars show all designs from the front, the others from behind.</summary>
    void AddCar(int index, CarPartLibrary carParts)
    {
        bool isSeenFromFront = index < bodyTypes.Length;
        // From behind, the bodies are combined with other wheels.
        int wheelsIndex = isSeenFromFront ? index : index * 3 + 4;
        var bodyType = bodyTypes[index % bodyTypes.Length];
        var wheelType = wheelTypes[wheelsIndex % wheelTypes.Length];
        var driverType = driverTypes[index % driverTypes.Length];

        var car = Add("Car", GetCarPosition(index), new(0, isSeenFromFront ? 62 : 140, 0));
        var builder = carParts.AddBuilder<CarComponentBuilder>(car);
        car.Add<CarGenerator>(generator => generator.generate = () => builder.GenerateCar(bodyType, wheelType, driverType));
    }

    static Vector3 GetCarPosition(int index)
    {
        int row = index / Columns;
        int column = index % Columns;
        return new((column - (Columns - 1) / 2f) * CarSpacing, (2.2f - row) * RowHeight, 0);
    }

    /// <summary>Adds all drivers and spectators in a row below the cars.</summary>
    void AddHeads()
    {
        HeadPrefab[] heads = [.. HeadPrefabs.Drivers.Values, .. HeadPrefabs.Spectators];
        for (int i = 0; i < heads.Length; i++) Add(heads[i], new((i - 4) * HeadSpacing, -11.5f, 0));
    }

    /// <summary>Builds a car of the gallery once the scene has started.</summary>
    sealed class CarGenerator : Component
    {
        public Action generate = null!;

        protected override void OnStarted() => generate();
    }
}
