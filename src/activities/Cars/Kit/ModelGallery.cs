namespace Mobbi.Cars;

/// <summary>All parts of the kit and some whole cars, to look at.</summary>
sealed class ModelGallery : Scene
{
    const int Columns = 6;
    const float Spacing = 7.4f;
    const float Height = 6.4f;

    int count;

    protected override void Build()
    {
        var camera = Add<Camera>(new(0, 15, -90), "Camera");
        camera.IsMain = true;
        camera.Transform.LocalAngles = new(8, 0, 0);
        camera.FieldOfView = 21;
        camera.FocusRange = new(0, 400);
        var zone = Add<LightingZone>();
        zone.Lighting = LightingPresets.Day with { FogRange = new(900, 999), SkyMiddle = Palette.Sky, SkyBottom = Palette.Sky };
        zone.ShadowBounds = new(new(-30, -1, -14), new(30, 30, 14));
        foreach (var part in CarBases.All.Values) AddModel(part);
        int next = 0;
        foreach (var top in CarTops.All.Values)
        {
            var bases = CarBases.All.Keys.Where(type => type == CarSelector.BaseType.Small == top.IsSmall).ToArray();
            var car = AddModel(new Car(bases[next++ % bases.Length], top.Type), 130 - 10 * (next % 8));
            var driver = CarDrivers.All.Values.ElementAt(next % CarDrivers.All.Count);
            Add(Toy.RoundPerson(driver), parent: car.RequireBelow<ComponentType_Top>().Seat.Transform).Require<Animator>()
                .SetBool("isDriving", true);
        }
        foreach (var driver in CarDrivers.All.Values) AddModel(Toy.RoundPerson(driver), 160);
    }

    SceneObject AddModel(IPrefab toy, float yaw = 62)
    {
        int row = count / Columns;
        int column = count++ % Columns;
        return Add(toy, new((column - (Columns - 1) / 2f) * Spacing, (2 - row) * Height, 0), yaw);
    }
}
