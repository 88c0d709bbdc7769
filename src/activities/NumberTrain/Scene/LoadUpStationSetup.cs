namespace Mobbi.NumberTrain;

/// <summary>Adds the load-up station, at a harbour with a crane, a ship and a lighthouse.</summary>
static class LoadUpStationSetup
{
    /// <summary>Adds the scenery and the bricks of the load-up station.</summary>
    public static void SetUpLoadUpStation(this Scene scene, LoadUpStation station)
    {
        station.fitWoman = scene.AddCarrier(Characters.Sailor, station);
        station.colors = [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Leaf, Palette.Night.Mix(Palette.Ocean, .25f)];
        station.loadUpBrickPrefabs = [.. BrickShapes.CargoBricks.Select(scene.AddCargo)];
        AddDeck(scene, station.Transform.Position);
        AddHarbour(scene, station.Transform);
    }

    // Adds the wooden deck of the load-up station, on which the colours of the cargo stand out.
    static void AddDeck(Scene scene, Vector3 position)
    {
        var deck = scene.Add("Deck", position);
        deck.Transform.Sizing = Sizing.Toy;
        var boards = new FloorPanel(Pattern.Boards(new(0xC9B48F))) { Width = 84, FrontZ = -10.6f, BackZ = -5.2f, IsSolid = false };
        deck.AddScaledPrefab(boards, new(0, .06f, 0));
    }

    static void AddHarbour(Scene scene, Transform ground)
    {
        var crane = Toy.Crane(new(0xB9C4CC), new(0xD8DEE2));
        var ship = Toy.Ship(new(0xA9B7C2), new(0xD6DCE0));
        var lighthouse = Toy.Lighthouse(new(0xC2CCD2));
        scene.AddTappable(ground, crane, new(-6.4f, 0, 5.2f), sound: "crane_creak", yaw: 118, scale: .9f);
        scene.AddTappable(ground, ship, new(5.4f, -.35f, 9.4f), sound: "ship_horn", yaw: 90, scale: 1.1f);
        scene.AddTappable(ground, lighthouse, new(11.6f, 0, 12), sound: "ship_horn", scale: .8f);
        AddFruitCrate(-3.1f, yaw: -10);
        AddFruitCrate(-1.9f, yaw: 4);
        AddFruitCrate(2.8f, yaw: 18);
        scene.AddTappable(ground, Toy.Animal("seagull"), new(-7.5f, 0, 2.6f), sound: "seagull", yaw: 150, scale: 1.4f);
        scene.Add(Toy.Cloud(kind: 0), new(-3, 9, 17), scale: 1.5f, parent: ground).AddTapResponse(sound: "sfx_default_cloud_puff");

        void AddFruitCrate(float x, float yaw) =>
            scene.AddTappable(ground, Toy.FruitCrate(new(0xD5CBB6)), new(x, 0, 3.2f), sound: "wood_knock", yaw, scale: .9f);
    }
}
