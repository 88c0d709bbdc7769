namespace Mobbi.RacingCars;

/// <summary>Creates the prefabs of the road segments, including the roadside objects.</summary>
sealed class RoadSegmentTemplates(Scene scene)
{
    public Road_GPRX CreateStartRoad()
    {
        var road = scene.AddSegment<Road_GPRX>("Start", RoadPath.Create(0));
        // The camera flies over this part of the ground before the race.
        road.roadTransform.Object.AddModel("Apron", RoadModel.Apron, new(0, 0, -RoadPath.Length));
        road.AddBleachers(-11.5f, -9, firstSpectator: 11).isOnStartingLine = true;
        road.AddBleachers(11.5f, -9, firstSpectator: 11).isOnStartingLine = true;
        road.AddBleachers(-11.5f, 4, firstSpectator: 24);
        road.AddToy(Toy.Flag(Palette.Honey, Palette.Poppy, Palette.Honey), 7.4f, 0, sound: "cloth_flap", scale: 2.2f);
        road.AddToy(TracksideModels.Billboard, 12.5f, 6, sound: "wood_knock", scale: 1.1f, yaw: -14);
        road.AddToy(Toy.HotAirBalloon(), 19, 15, sound: "balloon_squeak", scale: 1.6f);
        return road;
    }

    public Road_GPRX[] CreateOrdinaryRoads() =>
        [CreateStraightRoad(), CreateLeftBend(), CreateRightBend(), CreateDoubleBend(), CreateCactusVillage()];

    Road_GPRX CreateStraightRoad()
    {
        var road = scene.AddSegment<Road_GPRX>("Straight", RoadPath.Create(0));
        road.AddBleachers(11.5f, 2, firstSpectator: 22);
        road.AddToy(Toy.Cactus(), -9.5f, 8, sound: "boing", scale: 1.7f);
        road.AddToy(Toy.Mesa(width: 7, height: 6), -20, -4, sound: "stone_knock", scale: 1.5f);
        return road;
    }

    Road_GPRX CreateLeftBend()
    {
        var road = scene.AddSegment<Road_GPRX>("Left bend", RoadPath.Create(-5));
        road.AddToy(TyreStack.Create(2, Palette.Poppy), 6, 3, SFX.rcrs_boing, scale: 1.2f);
        road.AddToy(TyreStack.Create(3, Palette.Honey), 5.2f, -1.5f, SFX.rcrs_boing, scale: 1.2f);
        road.AddToy(TyreStack.Create(2, Palette.Ocean), 5.6f, 7, SFX.rcrs_boing, scale: 1.2f);
        road.AddToy(Toy.Cactus(Palette.Poppy, arms: 1), -14.5f, 4, sound: "boing", scale: 1.7f);
        road.AddToy(Toy.Mesa(width: 6, height: 5), 17, 12, sound: "stone_knock", scale: 1.6f);
        return road;
    }

    Road_GPRX CreateRightBend()
    {
        var road = scene.AddSegment<Road_GPRX>("Right bend", RoadPath.Create(5));
        road.AddToy(TyreStack.Create(3, Palette.Lagoon), -5.4f, 2, SFX.rcrs_boing, scale: 1.2f);
        road.AddToy(TyreStack.Create(2, Palette.Poppy), -5, -3, SFX.rcrs_boing, scale: 1.2f);
        road.AddToy(TracksideModels.Billboard, 16, 8, sound: "wood_knock", scale: 1.1f, yaw: -16);
        road.AddToy(Toy.Mesa(width: 8, height: 5), -19, 8, sound: "stone_knock", scale: 1.5f);
        return road;
    }

    Road_GPRX CreateDoubleBend()
    {
        var road = scene.AddSegment<Road_GPRX>("Double bend", RoadPath.Create(-4, 4));
        road.AddBleachers(-16, 2, firstSpectator: 22);
        road.AddToy(Toy.Cactus(Palette.Honey), 13, 9, sound: "boing", scale: 1.9f);
        road.AddToy(Toy.Boulder(new(0xD98A4E)), 12.5f, -9, sound: "stone_knock", scale: 2);
        return road;
    }

    Road_GPRX CreateCactusVillage()
    {
        var road = scene.AddSegment<Road_GPRX>("Cactus village", RoadPath.Create(3));
        road.AddToy(Toy.Cactus(), -9, -8, sound: "boing", scale: 1.9f);
        road.AddToy(Toy.Cactus(Palette.Poppy, arms: 1), -11.5f, 2, sound: "boing", scale: 1.5f);
        road.AddToy(Toy.BallCactus(), 12.5f, 4, sound: "boing", scale: 2.4f);
        road.AddToy(Toy.HotAirBalloon(Palette.Plum, Palette.Honey, Palette.Sky), -19, 12, sound: "balloon_squeak", scale: 1.5f);
        return road;
    }
}
