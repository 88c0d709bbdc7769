namespace Mobbi.TrainSetGo;

/// <summary>
/// Adds the railway station in late afternoon light. The luggage stands on the left, and figures wait on the right, in front of the train
/// and the station building.
/// </summary>
static class RailStationSetup
{
    /// <summary>Maximum z coordinate of the figures, far enough in front of the train not to hide its seats.</summary>
    public const float BackZ = .9f;

    /// <summary>Minimum z coordinate of the figures.</summary>
    public const float FrontZ = .1f;

    static readonly Toy paving =
        Paving.CreatePaving(CreateTerracotta(.34f), CreateTerracotta(.42f), rowsBehindTrack: 2, rowsInFront: 8, halfLength: 12);

    public static void Build(StationGround ground)
    {
        ground.Focus.LocalPosition = new(-.6f, 3.9f, 5);
        ground.SetLens(new(28, 7));
        AddSurroundings(ground);
        ground.AddController<SceneController_RAIL>(station =>
        {
            station.music = "switchto_scene02_music";
            station.stationClock = ground.AddStationHouse(new(8.6f, 0, 13.5f));
            station.stationClock.OnClockSpin += station.HandleClockSpin;
            ground.AddBench(station, new(8.2f, 0, 2.2f));
            station.propTower = ground.AddLuggageTower(station);
            station.propTower.OnActivityComplete += station.HandleActivityComplete;
            station.confetti = ground.AddConfetti();
            var hen = ground.AddPet<ChickenTottle_TSG>("hen", new(3.8f, 0, -.9f), yaw: 200, scale: .9f);
            // The first figure of the list gets tired and goes to the bench.
            station.trainStopTottles =
            [
                ground.AddFigure(Characters.Grandmother with { Name = "Dozer" }, new(5.1f, 0, BackZ), yaw: 170),
                ground.AddFigure(Characters.Ismera, new(2.1f, 0, .75f), yaw: 188),
                ground.AddFigure<TSG_Tottle>(Characters.Ekwa, new(.5f, 0, .6f), yaw: 172, girl => girl.pets = [hen]),
                station.propTower.passenger,
                station.propTower.worker,
            ];
            station.backDragBoundary = ground.AddPoint("Back", new(0, 0, BackZ));
            station.frontDragBoundary = ground.AddPoint("Front", new(0, 0, FrontZ));
            // The platform ends before the bench.
            station.platformEnds = (-9.4f, 5.7f);
            // The walkable area is wide enough for figures to leave the screen.
            station.agentBounds.width = 36;
        });
    }

    static Colour CreateTerracotta(float milk) => Palette.Carrot.Mix(Palette.Cocoa, .3f).Mix(Palette.Milk, milk);

    static void AddSurroundings(StationGround ground)
    {
        ground.Add(paving);
        // Sunny houses form a background against which the luggage stands out.
        AddHouse(ground, x: -15, walls: Palette.Carrot, roof: Palette.Poppy);
        AddHouse(ground, x: -9.4f, walls: Palette.Honey, roof: Palette.Carrot);
        AddHouse(ground, x: -3.8f, walls: Palette.Straw, roof: Palette.Poppy);
        ground.Add(Toy.LampPost(), new(-1.85f, 0, 9.6f), scale: 1.05f).AddTapResponse(sound: "sfx_tsg_lamp_ding");
        ground.Add(Toy.FlowerTub(Palette.Lagoon), new(-8.6f, 0, -3), scale: .8f).AddTapResponse(sound: "sfx_leaves_rustle");
        var bale = ground.Add(Toy.HayRoll(radius: .8f), new(-10.7f, 0, 3.4f), yaw: 15, name: "Hay bale");
        bale.AddTapResponse(sound: "").Tapped += bale.Add<HayBale>().PlaySound;
    }

    static void AddHouse(StationGround ground, float x, Colour walls, Colour roof)
    {
        var house = Toy.TownHouse(walls.Mix(Palette.Milk, .58f), roof.Mix(Palette.Milk, .45f), Palette.Straw);
        ground.Add(house, new(x, 0, 27), scale: 1.35f).AddTapResponse(sound: "sfx_tsg_door_knock", movement: "Pulse");
    }
}
