namespace Mobbi.Cars;

/// <summary>Extension method that adds the tiled room of the car wash, with its gate and a row of rubber ducks.</summary>
static class WashingBay
{
    public static void AddBay(this Scene scene, CarWashController controller)
    {
        const float BackWallZ = 5.5f;
        const float SillHeight = 5;
        var floorPattern = Pattern.Tiles(WashColours.Aqua) with { Gloss = 1 };
        var wallPattern = Pattern.Tiles(WashColours.Cream, WashColours.Cream.Mix(WashColours.Pink, .3f));
        var bay = scene.Add(new RoomBackdrop(floorPattern, wallPattern)
        {
            WallZ = BackWallZ,
            LowerPattern = Pattern.Tiles(WashColours.Pink),
            LowerHeight = 1.6f,
            Windows = [new(-.9f, Width: 7.4f, Height: 2.5f, SillHeight) { Panes = (3, 1) }],
            View = Skyline.Hills(new(0xB9DFA0), new(0xCFEBC6)) with { Height = 1.6f },
        });
        scene.Add(Toy.Cloud(), new(.4f, 7.2f, 9), scale: .6f).AddTapResponse(sound: "cloud");
        // Rubber ducks on the window sill.
        foreach (var (x, scale) in new[] { (-1.5f, 1.4f), (-2.55f, .9f), (-3.25f, .8f), (-3.9f, .7f) })
            scene.Add(Toy.RubberDuck(), new(x, SillHeight - .1f, BackWallZ - .55f), yaw: -50, scale).AddTapResponse(sound: "squeaky_toy");
        bay.Add<CarWashFloor>().controller = controller;
        bay.Add<CarWashParticleCollisionHandler>();
        scene.AddGate();
    }

    static void AddGate(this Scene scene)
    {
        const int StripCount = 8;
        const float StripSpacing = .48f;
        var gate = scene.Add(CarWashGate.Toy, new(6.3f, 0, 4.9f));
        var building = gate.Add<CarWashBuilding>();
        for (int i = 0; i < StripCount; i++)
        {
            float x = (i - (StripCount - 1) / 2f) * StripSpacing;
            var strip = gate.AddChild("Strip", new(x, CarWashGate.CurtainHeight, 0));
            strip.Add<ModelRenderer>().Model = CarWashGate.GetCurtainStrip(i);
            building.curtainPieces.Add(strip.Transform);
        }
    }
}
