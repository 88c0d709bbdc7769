namespace Mobbi.FoodFun;

/// <summary>Creates the café building, with its shelf, lamps and tiled kitchen floor.</summary>
static class CafeBuilding
{
    /// <summary>Adds the café building. Returns the trigger that detects characters behind it.</summary>
    public static BehindTheCafeTrigger AddTo(CafeScene scene, Vector3 position)
    {
        var house = scene.Add(CafeBuildingModel.Toy, position);
        scene.AddObstacle(position.Add(z: .2f), new(7, 1));
        var tiles = Pattern.Checks(Palette.Milk, new(0xF0B898)) with { Size = .6f };
        scene.Add(new FloorPanel(tiles) { Width = 13.6f, FrontZ = -5.6f, BackZ = 0, IsSolid = false }, position.Add(y: .02f));
        AddToShelf(Toy.Jar(Palette.Blossom), x: 2.1f);
        AddToShelf(Toy.Teapot(), x: 3.4f);
        AddToShelf(Toy.Jar(Palette.Honey, Palette.Poppy), x: 4.9f);
        scene.Add(Toy.WallClock(Palette.Lagoon), new(-2.4f, 3.9f, -.05f), scale: .8f, parent: house.Transform)
            .AddTapResponse(sound: "clock_tick");
        AddLamp(scene, new(-2.4f, 2.9f, .2f), reach: 10);
        AddLamp(scene, new(3.3f, 2.7f, -.9f), reach: 8);
        var trigger = scene.Add<BehindTheCafeTrigger>(position.Add(z: 2));
        trigger.size = new(7.4f, 3.6f);
        return trigger;

        void AddToShelf(Toy toy, float x) =>
            scene.Add(toy, new(x, CafeBuildingModel.ShelfTop, -.35f), parent: house.Transform).AddTapResponse(sound: "sfx_cup_knock");
    }

    static void AddLamp(CafeScene scene, Vector3 position, float reach) => scene.Add("Lamplight", position).Add<Glow>(lamp =>
    {
        lamp.Radius = 0;
        lamp.Range = reach;
        lamp.Intensity = .7f;
    });
}
