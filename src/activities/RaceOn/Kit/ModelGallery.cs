namespace Mobbi.RacingCars;

/// <summary>Scene that shows all car bodies, wheels, drivers and spectators, for developers.</summary>
sealed class ModelGallery : Scene
{
    const int Columns = 5;
    const float Spacing = 8.6f;
    const float Height = 5.8f;

    int count;

    protected override void Build()
    {
        var camera = Add<Camera>(new(0, 24, -90), "Camera");
        camera.IsMain = true;
        camera.Transform.LocalEulerAngles = new(14, 0, 0);
        camera.FieldOfView = 21;
        camera.FocusRange = new(0, 400);
        var zone = Add<LightingZone>();
        zone.Lighting = LightingPresets.Day with { FogRange = new(900, 999), SkyMiddle = Palette.Sky, SkyBottom = Palette.Sky };
        zone.ShadowBounds = new(new(-30, -1, -14), new(30, 30, 14));
        var carParts = new CarPartLibrary(this);
        for (int i = 0; i < 20; i++)
        {
            int body = i % 10;
            int wheels = i < 10 ? i : (i * 3 + 4) % 10;
            var car = Add("Car", GetNextPosition(), new(0, i < 10 ? 62 : 140, 0));
            var builder = carParts.AddBuilder<CarComponentBuilder>(car);
            GenerateNextFrame(builder, (CarSelector.BodyType)(body + 1), (CarSelector.WheelType)(wheels + 1),
                (CarSelector.CharacterType)(i % 3 + 1));
        }
        foreach (var head in HeadModels.Drivers.Concat(HeadModels.Fans))
        {
            Add(head, new((count - 24) * 4.6f, -11.5f, 0));
            count++;
        }
    }

    static void GenerateNextFrame(CarComponentBuilder builder, CarSelector.BodyType body, CarSelector.WheelType wheels,
        CarSelector.CharacterType driver) =>
        builder.Object.Add<CarGenerator>(generator => generator.generate = () => builder.GenerateCar(body, wheels, driver));

    Vector3 GetNextPosition()
    {
        int row = count / Columns;
        int column = count % Columns;
        count++;
        return new((column - (Columns - 1) / 2f) * Spacing, (2.2f - row) * Height, 0);
    }

    sealed class CarGenerator : Component
    {
        public Action generate = null!;

        protected override void OnStarted() => generate();
    }
}
