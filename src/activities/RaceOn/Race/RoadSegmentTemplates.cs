using static Mobbi.RacingCars.RoadModels;

namespace Mobbi.RacingCars;

/// <summary>Creates the inactive prefabs of the road segments, with the objects beside the road.</summary>
sealed class RoadSegmentTemplates(Scene scene)
{
    const int HitboxesPerLane = 4;

    /// <summary>Minimum lateral offset of a bend in which cars drift, in units.</summary>
    const float MinDriftOffset = 3.5f;

    /// <summary>Index of the layer that pointers ignore.</summary>
    const int HiddenLayer = 2;

    // X coordinates of the road's lanes, in the order left, right, centre.
    static readonly float[] lanes = [-LaneWidth, LaneWidth, 0];

    public Road_GPRX CreateStartRoad()
    {
        var road = CreateSegment<Road_GPRX>("Start", CreatePath(0));
        // The camera flies over this part of the ground before the race.
        road.roadTransform.Object.AddModel("Apron", Apron, new(0, 0, -Length));
        AddStand(road, -11.5f, -9, firstFan: 11, isOnStartingLine: true);
        AddStand(road, 11.5f, -9, firstFan: 11, isOnStartingLine: true);
        AddStand(road, -11.5f, 4, firstFan: 24);
        AddToy(road, Toy.Flag(Palette.Honey, Palette.Poppy, Palette.Honey), 7.4f, 0, sound: "cloth_flap", scale: 2.2f);
        AddToy(road, RaceModels.Billboard, 12.5f, 6, sound: "wood_knock", scale: 1.1f, yaw: -14);
        AddToy(road, Toy.HotAirBalloon(), 19, 15, sound: "balloon_squeak", scale: 1.6f);
        return road;
    }

    public Road_GPRX[] CreateOrdinaryRoads() =>
        [CreateStraightRoad(), CreateLeftBend(), CreateRightBend(), CreateDoubleBend(), CreateCactusVillage()];

    public Road_GPRX CreateBreakdownRoad()
    {
        var road = CreateSegment<RoadWithBrokenCar>("Somebody has broken down", CreatePath(0));
        road.roadParentTransform = road.roadTransform;
        road.carSpawnPositions = [AddSpawnPosition(-9.6f, 2), AddSpawnPosition(9.6f, 4)];
        road.brokenCarPrefabs =
        [
            CreateBrokenCar(CarSelector.BodyType.Type_2, CarSelector.WheelType.Type_3),
            CreateBrokenCar(CarSelector.BodyType.Type_4, CarSelector.WheelType.Type_9),
            CreateBrokenCar(CarSelector.BodyType.Type_6, CarSelector.WheelType.Type_5),
        ];
        AddToy(road, Toy.Mesa(width: 6, height: 6), -20, 10, sound: "stone_knock", scale: 1.4f);
        return road;

        Transform AddSpawnPosition(float x, float z) => road.roadTransform.Object.AddChild("Beside the road", new(x, 0, z)).Transform;
    }

    Road_GPRX CreateStraightRoad()
    {
        var road = CreateSegment<Road_GPRX>("Straight", CreatePath(0));
        AddStand(road, 11.5f, 2, firstFan: 22);
        AddToy(road, Toy.Cactus(), -9.5f, 8, sound: "boing", scale: 1.7f);
        AddToy(road, Toy.Mesa(width: 7, height: 6), -20, -4, sound: "stone_knock", scale: 1.5f);
        return road;
    }

    Road_GPRX CreateLeftBend()
    {
        var road = CreateSegment<Road_GPRX>("Left bend", CreatePath(-5));
        AddToy(road, PitModels.CreateTyres(2, Palette.Poppy), 6, 3, SFX.rcrs_boing, scale: 1.2f);
        AddToy(road, PitModels.CreateTyres(3, Palette.Honey), 5.2f, -1.5f, SFX.rcrs_boing, scale: 1.2f);
        AddToy(road, PitModels.CreateTyres(2, Palette.Ocean), 5.6f, 7, SFX.rcrs_boing, scale: 1.2f);
        AddToy(road, Toy.Cactus(Palette.Poppy, arms: 1), -14.5f, 4, sound: "boing", scale: 1.7f);
        AddToy(road, Toy.Mesa(width: 6, height: 5), 17, 12, sound: "stone_knock", scale: 1.6f);
        return road;
    }

    Road_GPRX CreateRightBend()
    {
        var road = CreateSegment<Road_GPRX>("Right bend", CreatePath(5));
        AddToy(road, PitModels.CreateTyres(3, Palette.Lagoon), -5.4f, 2, SFX.rcrs_boing, scale: 1.2f);
        AddToy(road, PitModels.CreateTyres(2, Palette.Poppy), -5, -3, SFX.rcrs_boing, scale: 1.2f);
        AddToy(road, RaceModels.Billboard, 16, 8, sound: "wood_knock", scale: 1.1f, yaw: -16);
        AddToy(road, Toy.Mesa(width: 8, height: 5), -19, 8, sound: "stone_knock", scale: 1.5f);
        return road;
    }

    Road_GPRX CreateDoubleBend()
    {
        var road = CreateSegment<Road_GPRX>("Double bend", CreatePath(-4, 4));
        AddStand(road, -16, 2, firstFan: 22);
        AddToy(road, Toy.Cactus(Palette.Honey), 13, 9, sound: "boing", scale: 1.9f);
        AddToy(road, Toy.Boulder(new(0xD98A4E)), 12.5f, -9, sound: "stone_knock", scale: 2);
        return road;
    }

    Road_GPRX CreateCactusVillage()
    {
        var road = CreateSegment<Road_GPRX>("Village of cacti", CreatePath(3));
        AddToy(road, Toy.Cactus(), -9, -8, sound: "boing", scale: 1.9f);
        AddToy(road, Toy.Cactus(Palette.Poppy, arms: 1), -11.5f, 2, sound: "boing", scale: 1.5f);
        AddToy(road, Toy.BallCactus(), 12.5f, 4, sound: "boing", scale: 2.4f);
        AddToy(road, Toy.HotAirBalloon(Palette.Plum, Palette.Honey, Palette.Sky), -19, 12, sound: "balloon_squeak", scale: 1.5f);
        return road;
    }

    /// <summary>Creates the prefab of a road segment, without the objects beside the road.</summary>
    T CreateSegment<T>(string name, Vector3[] path) where T : Road_GPRX, new()
    {
        var sceneObject = scene.Add(name);
        sceneObject.IsActive = false;
        var movingPart = sceneObject.AddChild("Road");
        movingPart.AddModel("Ground", CreateModel(path));
        var road = sceneObject.Add<T>(component =>
        {
            component.roadTransform = movingPart.Transform;
            component.wayPath = AddPath(sceneObject, "Way", path, sideOffset: 0);
            component.passingWayPaths = [.. lanes.Select(laneX => AddPath(movingPart, "Passing way", path, laneX))];
            component.laneHitboxes = [.. lanes.Select((laneX, i) => AddLaneHitbox(movingPart, path, laneX, i))];
        });
        bool hasSharpBend = path.Any(static point => MathF.Abs(point.X) > MinDriftOffset);
        if (hasSharpBend) AddDriftTrigger(movingPart);
        return road;
    }

    static WayPath AddPath(SceneObject parent, string name, Vector3[] path, float sideOffset) =>
        parent.AddChild(name, new(sideOffset, 0, 0)).Add<WayPath>(wayPath =>
        {
            int curveCount = (path.Length - 1) / 3;
            wayPath.points = path;
            wayPath.modes = new WayPath.PathControlPointMode[curveCount + 1];
        });

    /// <summary>
    /// Adds the touch area of a lane to a road segment. The area consists of several boxes, which follow the bends of the road.
    /// </summary>
    static AbstractTappable AddLaneHitbox(SceneObject road, Vector3[] path, float sideOffset, int laneIndex)
    {
        var lane = road.AddChild($"Lane {laneIndex + 1}");
        for (int i = 0; i < HitboxesPerLane; i++)
        {
            var (centre, right) = SampleRoad(path, (i + .5f) / HitboxesPerLane);
            float yaw = float.RadiansToDegrees(MathF.Atan2(-right.Z, right.X));
            var box = lane.AddChild("Part", centre + right * sideOffset, new(0, yaw, 0));
            box.AddTouchArea(new(LaneWidth, .1f, Length / HitboxesPerLane + .2f));
        }
        return lane.Add<Tappable_GPRX>(component => component.laneIndex = laneIndex);
    }

    static void AddDriftTrigger(SceneObject road)
    {
        var bend = road.AddChild("Bend");
        bend.AddTouchArea(new(2 * Width, 1, Length * .5f), new(0, .5f, 0));
        // The trigger must not block touches on the lanes.
        bend.Layer = HiddenLayer;
        bend.Add<DriftTrigger_GPRX>();
    }

    /// <summary>Adds a grandstand beside the road, with two rows of four spectators.</summary>
    /// <param name="firstFan">Design of the first spectator, as an index that wraps around.</param>
    void AddStand(Road_GPRX road, float x, float z, int firstFan, bool isOnStartingLine = false)
    {
        const int SeatsPerRow = 4;
        var stand = road.roadTransform.Object.AddChild("Stand", new(x, 0, z), new(0, x < 0 ? -24 : 24, 0));
        var seats = stand.AddChild("Seats");
        seats.Transform.Sizing = Sizing.Toy;
        seats.AddRenderer(RaceModels.Grandstand);
        stand.AddTouchArea(new(5.6f, 3.2f, 2.4f), new(0, 1.6f, .7f));
        var spectators = new CrowdBrickHead_GPRX[2 * SeatsPerRow];
        for (int i = 0; i < spectators.Length; i++)
        {
            var design = PickFan(firstFan, seat: i);
            spectators[i] = AddSpectator(stand, design, GetSeatPosition(i));
        }
        stand.Add<Bleachers_GPRX>(bleachers =>
        {
            bleachers.crowdBrickHeads = spectators;
            bleachers.isOnStartingLine = isOnStartingLine;
        });

        static Vector3 GetSeatPosition(int seat)
        {
            const float SeatSpacing = 1.28f, RowHeight = .75f, RowDepth = 1.1f;
            int row = seat / SeatsPerRow;
            int column = seat % SeatsPerRow;
            float x = (column - (SeatsPerRow - 1) / 2f + .25f * row) * SeatSpacing;
            return new(x, .45f + row * RowHeight, row * RowDepth - .1f);
        }
    }

    static HeadPrefab PickFan(int firstFan, int seat)
    {
        const int FansBetweenSeats = 5;
        return HeadModels.Fans[(firstFan + seat * FansBetweenSeats) % HeadModels.Fans.Count];
    }

    CrowdBrickHead_GPRX AddSpectator(SceneObject stand, HeadPrefab design, Vector3 position)
    {
        var head = scene.Add(design, position, scale: 1.15f, parent: stand.Transform);
        var brickHead = head.Add<BrickHead>(component =>
        {
            component.defaultDecal = HeadPrefab.Resting;
            component.jumpDecal = HeadPrefab.Jumping;
            component.face = head.Require<BrickHeadFace>();
            component.faceExpression = head.Require<KiroPlasticMaterial>();
        });
        return head.Add<CrowdBrickHead_GPRX>(spectator => spectator.brickHead = brickHead);
    }

    /// <summary>Creates the prefab of a broken-down car with a flag.</summary>
    BrokenDownCar_GPRX CreateBrokenCar(CarSelector.BodyType body, CarSelector.WheelType wheels)
    {
        var sceneObject = scene.Add("Broken-down car");
        sceneObject.IsActive = false;
        var parts = sceneObject.AddChild("Parts");
        parts.Transform.Sizing = Sizing.Toy;
        BrokenCarPrefabs.AddBody(parts, body);
        BrokenCarPrefabs.AddWheels(parts, wheels);
        sceneObject.AddTouchArea(new(2.2f, 1.8f, 3.2f), new(0, .9f, 0));
        var flag = sceneObject.AddChild("Flag", new(1.3f, 0, 0));
        flag.Transform.Sizing = Sizing.Toy;
        flag.AddRenderer(RaceModels.HelpFlag);
        return sceneObject.Add<BrokenDownCar_GPRX>(car => car.flag = flag.Add<Flag_GPRX>());
    }

    /// <summary>Adds a model beside the road, which plays a sound when tapped.</summary>
    void AddToy(Road_GPRX road, IPrefab toy, float x, float z, string sound, float scale, float yaw = 0) =>
        scene.Add(toy, new(x, 0, z), yaw, scale, road.roadTransform).AddTapResponse(sound);
}
