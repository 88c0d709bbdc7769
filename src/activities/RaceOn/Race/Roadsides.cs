using static Mobbi.RacingCars.RoadModels;

namespace Mobbi.RacingCars;

/// <summary>Builds the sleeping stretches of road, and what stands beside them in the canyon.</summary>
sealed class Roadsides(Scene scene)
{
    const int HitboxesPerLane = 4;

    // In the order of the lanes: left, right, centre.
    static readonly float[] lanes = [-LaneWidth, LaneWidth, 0];

    static readonly Colour rock = new(0xD98A4E);

    public Road_GPRX Start()
    {
        var road = CreateStretch<Road_GPRX>("Start", Path(0));
        // What the camera flies over before the race.
        road.roadTransform.Object.Show("Apron", Apron, new(0, 0, -Length));
        AddStand(road, -11.5f, -9, isOnStartingLine: true);
        AddStand(road, 11.5f, -9, isOnStartingLine: true);
        AddStand(road, -11.5f, 4);
        AddToy(road, Toy.Flag(Palette.Honey, Palette.Poppy, Palette.Honey), 7.4f, 0, 2.2f, "cloth_flap");
        AddToy(road, RaceModels.Billboard, 12.5f, 6, 1.1f, "wood_knock", -14);
        AddToy(road, Toy.HotAirBalloon(), 19, 15, 1.6f, "balloon_squeak");
        return road;
    }

    public Road_GPRX[] CreateOrdinaryRoads() =>
    [
        CreateStretch<Road_GPRX>("Straight", Path(0), static (land, road) =>
        {
            land.AddStand(road, 11.5f, 2);
            land.AddToy(road, Toy.Cactus(), -9.5f, 8, 1.7f, "boing");
            land.AddToy(road, Toy.Mesa(7, 6), -20, -4, 1.5f, "stone_knock");
        }),
        CreateStretch<Road_GPRX>("Left bend", Path(-5), static (land, road) =>
        {
            land.AddToy(road, PitModels.Tyres(2, Palette.Poppy), 6, 3, 1.2f, SFX.rcrs_boing);
            land.AddToy(road, PitModels.Tyres(3, Palette.Honey), 5.2f, -1.5f, 1.2f, SFX.rcrs_boing);
            land.AddToy(road, PitModels.Tyres(2, Palette.Ocean), 5.6f, 7, 1.2f, SFX.rcrs_boing);
            land.AddToy(road, Toy.Cactus(Palette.Poppy, 1), -14.5f, 4, 1.7f, "boing");
            land.AddToy(road, Toy.Mesa(6, 5), 17, 12, 1.6f, "stone_knock");
        }),
        CreateStretch<Road_GPRX>("Right bend", Path(5), static (land, road) =>
        {
            land.AddToy(road, PitModels.Tyres(3, Palette.Lagoon), -5.4f, 2, 1.2f, SFX.rcrs_boing);
            land.AddToy(road, PitModels.Tyres(2, Palette.Poppy), -5, -3, 1.2f, SFX.rcrs_boing);
            land.AddToy(road, RaceModels.Billboard, 16, 8, 1.1f, "wood_knock", -16);
            land.AddToy(road, Toy.Mesa(8, 5), -19, 8, 1.5f, "stone_knock");
        }),
        CreateStretch<Road_GPRX>("Double bend", Path(-4, 4), static (land, road) =>
        {
            land.AddStand(road, -16, 2);
            land.AddToy(road, Toy.Cactus(Palette.Honey), 13, 9, 1.9f, "boing");
            land.AddToy(road, Toy.Boulder(rock), 12.5f, -9, 2, "stone_knock");
        }),
        CreateStretch<Road_GPRX>("Village of cacti", Path(3), static (land, road) =>
        {
            land.AddToy(road, Toy.Cactus(), -9, -8, 1.9f, "boing");
            land.AddToy(road, Toy.Cactus(Palette.Poppy, 1), -11.5f, 2, 1.5f, "boing");
            land.AddToy(road, Toy.BallCactus(), 12.5f, 4, 2.4f, "boing");
            land.AddToy(road, Toy.HotAirBalloon(Palette.Plum, Palette.Honey, Palette.Sky), -19, 12, 1.5f, "balloon_squeak");
        }),
    ];

    public Road_GPRX CreateBreakdownRoad()
    {
        var road = CreateStretch<RoadWithBrokenCar>("Somebody has broken down", Path(0));
        road.roadParentTransform = road.roadTransform;
        road.carSpawnPositions = [.. new[] { (-9.6f, 2f), (9.6f, 4f) }.Select(at =>
            road.roadTransform.Object.AddChild("Beside the road", new(at.Item1, 0, at.Item2)).Transform)];
        road.brokenCarPrefabs = [.. new[] { (2, 3), (4, 9), (6, 5) }.Select(type =>
            CreateBrokenCar((CarSelector.BodyType)type.Item1, (CarSelector.WheelType)type.Item2))];
        AddToy(road, Toy.Mesa(6, 6), -20, 10, 1.4f, "stone_knock");
        return road;
    }

    T CreateStretch<T>(string name, Vector3[] path, Action<Roadsides, T>? furnish = null) where T : Road_GPRX, new()
    {
        var sceneObject = scene.Add(name);
        sceneObject.IsActive = false;
        var moving = sceneObject.AddChild("Road");
        moving.Show("Ground", Draw(path));
        var road = sceneObject.Add<T>(it =>
        {
            it.roadTransform = moving.Transform;
            it.wayPath = Way(sceneObject, "Way", 0);
            it.passingWayPaths = [.. lanes.Select(lane => Way(moving, "Passing way", lane))];
            it.laneHitboxes = [.. lanes.Select((lane, i) => AddHitbox(moving, path, lane, i))];
        });
        if (path.Any(static point => MathF.Abs(point.X) > 3.5f))
        {
            var bend = moving.AddChild("Bend");
            bend.Touchable(new(2 * Width, 1, Length * .5f), new(0, .5f, 0));
            // Fingers go for the lanes.
            bend.Layer = HiddenLayer;
            bend.Add<DriftTrigger_GPRX>();
        }
        furnish?.Invoke(this, road);
        return road;

        WayPath Way(SceneObject parent, string called, float sideOffset) =>
            parent.AddChild(called, new(sideOffset, 0, 0)).Add<WayPath>(way =>
        {
            way.points = path;
            way.modes = new WayPath.PathControlPointMode[(path.Length - 1) / 3 + 1];
        });
    }

    const int HiddenLayer = 2;

    static AbstractTappable AddHitbox(SceneObject road, Vector3[] path, float sideOffset, int index)
    {
        var lane = road.AddChild($"Lane {index + 1}");
        for (int i = 0; i < HitboxesPerLane; i++)
        {
            var (centre, right) = Sample(path, (i + .5f) / HitboxesPerLane);
            var part = lane.AddChild("Part", centre + right * sideOffset,
                new(0, float.RadiansToDegrees(MathF.Atan2(-right.Z, right.X)), 0));
            part.Touchable(new(LaneWidth, .1f, Length / HitboxesPerLane + .2f));
        }
        return lane.Add<Tappable_GPRX>(it => it.laneIndex = index);
    }

    void AddStand(Road_GPRX road, float x, float z, bool isOnStartingLine = false)
    {
        const float HeadSize = 1.15f;
        var stand = road.roadTransform.Object.AddChild("Stand", new(x, 0, z), new(0, x < 0 ? -24 : 24, 0));
        var seats = stand.AddChild("Seats");
        seats.Transform.Sizing = Sizing.Toy;
        seats.AddRenderer(RaceModels.Stand);
        stand.Touchable(new(5.6f, 3.2f, 2.4f), new(0, 1.6f, .7f));
        var heads = new CrowdBrickHead_GPRX[8];
        for (int i = 0; i < heads.Length; i++)
        {
            int row = i / 4;
            int column = i % 4;
            var design = HeadModels.Fans[(i * 5 + (int)z + 20) % HeadModels.Fans.Count];
            var head = scene.Add(design, new((column - 1.5f + .25f * row) * 1.28f, .45f + row * .75f, row * 1.1f - .1f), scale: HeadSize,
                parent: stand.Transform);
            var body = head.Add<BrickHead>(it =>
            {
                it.defaultDecal = HeadPrefab.Resting;
                it.jumpDecal = HeadPrefab.Jumping;
                it.face = head.Require<BrickHeadFace>();
                it.faceExpression = head.Require<KiroPlasticMaterial>();
            });
            heads[i] = head.Add<CrowdBrickHead_GPRX>(it => it.brickHead = body);
        }
        stand.Add<Bleachers_GPRX>(it =>
        {
            it.crowdBrickHeads = heads;
            it.isOnStartingLine = isOnStartingLine;
        });
    }

    BrokenDownCar_GPRX CreateBrokenCar(CarSelector.BodyType body, CarSelector.WheelType wheels)
    {
        var sceneObject = scene.Add("Broken-down car");
        sceneObject.IsActive = false;
        var parts = sceneObject.AddChild("Parts");
        parts.Transform.Sizing = Sizing.Toy;
        BrokenCarPrefabs.AddBody(parts, body);
        BrokenCarPrefabs.AddWheels(parts, wheels);
        sceneObject.Touchable(new(2.2f, 1.8f, 3.2f), new(0, .9f, 0));
        var pole = sceneObject.AddChild("Flag", new(1.3f, 0, 0));
        pole.Transform.Sizing = Sizing.Toy;
        pole.AddRenderer(RaceModels.HelpFlag);
        return sceneObject.Add<BrokenDownCar_GPRX>(it => it.flag = pole.Add<Flag_GPRX>());
    }

    void AddToy(Road_GPRX road, IPrefab toy, float x, float z, float size, string sound, float yaw = 0) =>
        scene.Add(toy, new(x, 0, z), yaw, size, road.roadTransform).WithTapResponse(sound);
}
