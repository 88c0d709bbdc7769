using static Mobbi.RacingCars.RoadModels;

namespace Mobbi.RacingCars;

/// <summary>Creates the inactive prefabs of the road segments, with the objects beside the road.</summary>
sealed class Roadsides(Scene scene)
{
    const int HitboxesPerLane = 4;

    /// <summary>Minimum sideways offset of a bend in which cars drift, in units.</summary>
    const float MinDriftOffset = 3.5f;

    /// <summary>Layer that pointers ignore.</summary>
    const int HiddenLayer = 2;

    // X coordinates of the lanes: left, right, centre.
    static readonly float[] lanes = [-LaneWidth, LaneWidth, 0];

    static readonly Colour rock = new(0xD98A4E);

    public Road_GPRX CreateStartRoad()
    {
        var road = CreateSegment<Road_GPRX>("Start", CreatePath(0));
        // The camera flies over this part of the ground before the race.
        road.roadTransform.Object.AddModel("Apron", Apron, new(0, 0, -Length));
        AddStand(road, -11.5f, -9, isOnStartingLine: true);
        AddStand(road, 11.5f, -9, isOnStartingLine: true);
        AddStand(road, -11.5f, 4);
        AddToy(road, Toy.Flag(Palette.Honey, Palette.Poppy, Palette.Honey), 7.4f, 0, 2.2f, "cloth_flap");
        AddToy(road, RaceModels.Billboard, 12.5f, 6, 1.1f, "wood_knock", yaw: -14);
        AddToy(road, Toy.HotAirBalloon(), 19, 15, 1.6f, "balloon_squeak");
        return road;
    }

    public Road_GPRX[] CreateOrdinaryRoads() =>
    [
        CreateSegment<Road_GPRX>("Straight", CreatePath(0), static (roadsides, road) =>
        {
            roadsides.AddStand(road, 11.5f, 2);
            roadsides.AddToy(road, Toy.Cactus(), -9.5f, 8, 1.7f, "boing");
            roadsides.AddToy(road, Toy.Mesa(width: 7, height: 6), -20, -4, 1.5f, "stone_knock");
        }),
        CreateSegment<Road_GPRX>("Left bend", CreatePath(-5), static (roadsides, road) =>
        {
            roadsides.AddToy(road, PitModels.CreateTyres(2, Palette.Poppy), 6, 3, 1.2f, SFX.rcrs_boing);
            roadsides.AddToy(road, PitModels.CreateTyres(3, Palette.Honey), 5.2f, -1.5f, 1.2f, SFX.rcrs_boing);
            roadsides.AddToy(road, PitModels.CreateTyres(2, Palette.Ocean), 5.6f, 7, 1.2f, SFX.rcrs_boing);
            roadsides.AddToy(road, Toy.Cactus(Palette.Poppy, arms: 1), -14.5f, 4, 1.7f, "boing");
            roadsides.AddToy(road, Toy.Mesa(width: 6, height: 5), 17, 12, 1.6f, "stone_knock");
        }),
        CreateSegment<Road_GPRX>("Right bend", CreatePath(5), static (roadsides, road) =>
        {
            roadsides.AddToy(road, PitModels.CreateTyres(3, Palette.Lagoon), -5.4f, 2, 1.2f, SFX.rcrs_boing);
            roadsides.AddToy(road, PitModels.CreateTyres(2, Palette.Poppy), -5, -3, 1.2f, SFX.rcrs_boing);
            roadsides.AddToy(road, RaceModels.Billboard, 16, 8, 1.1f, "wood_knock", yaw: -16);
            roadsides.AddToy(road, Toy.Mesa(width: 8, height: 5), -19, 8, 1.5f, "stone_knock");
        }),
        CreateSegment<Road_GPRX>("Double bend", CreatePath(-4, 4), static (roadsides, road) =>
        {
            roadsides.AddStand(road, -16, 2);
            roadsides.AddToy(road, Toy.Cactus(Palette.Honey), 13, 9, 1.9f, "boing");
            roadsides.AddToy(road, Toy.Boulder(rock), 12.5f, -9, 2, "stone_knock");
        }),
        CreateSegment<Road_GPRX>("Village of cacti", CreatePath(3), static (roadsides, road) =>
        {
            roadsides.AddToy(road, Toy.Cactus(), -9, -8, 1.9f, "boing");
            roadsides.AddToy(road, Toy.Cactus(Palette.Poppy, arms: 1), -11.5f, 2, 1.5f, "boing");
            roadsides.AddToy(road, Toy.BallCactus(), 12.5f, 4, 2.4f, "boing");
            roadsides.AddToy(road, Toy.HotAirBalloon(Palette.Plum, Palette.Honey, Palette.Sky), -19, 12, 1.5f, "balloon_squeak");
        }),
    ];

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
        AddToy(road, Toy.Mesa(width: 6, height: 6), -20, 10, 1.4f, "stone_knock");
        return road;

        Transform AddSpawnPosition(float x, float z) => road.roadTransform.Object.AddChild("Beside the road", new(x, 0, z)).Transform;
    }

    /// <summary>Creates the prefab of a road segment.</summary>
    /// <param name="addObjects">Adds the objects beside the road.</param>
    T CreateSegment<T>(string name, Vector3[] path, Action<Roadsides, T>? addObjects = null) where T : Road_GPRX, new()
    {
        var sceneObject = scene.Add(name);
        sceneObject.IsActive = false;
        var movingPart = sceneObject.AddChild("Road");
        movingPart.AddModel("Ground", CreateModel(path));
        var road = sceneObject.Add<T>(component =>
        {
            component.roadTransform = movingPart.Transform;
            component.wayPath = AddPath(sceneObject, "Way", 0);
            component.passingWayPaths = [.. lanes.Select(lane => AddPath(movingPart, "Passing way", lane))];
            component.laneHitboxes = [.. lanes.Select((lane, i) => AddHitbox(movingPart, path, lane, i))];
        });
        bool hasSharpBend = path.Any(static point => MathF.Abs(point.X) > MinDriftOffset);
        if (hasSharpBend)
        {
            var bend = movingPart.AddChild("Bend");
            bend.AddTouchArea(new(2 * Width, 1, Length * .5f), new(0, .5f, 0));
            // The trigger must not block touches on the lanes.
            bend.Layer = HiddenLayer;
            bend.Add<DriftTrigger_GPRX>();
        }
        addObjects?.Invoke(this, road);
        return road;

        WayPath AddPath(SceneObject parent, string pathName, float sideOffset) =>
            parent.AddChild(pathName, new(sideOffset, 0, 0)).Add<WayPath>(wayPath =>
            {
                wayPath.points = path;
                wayPath.modes = new WayPath.PathControlPointMode[(path.Length - 1) / 3 + 1];
            });
    }

    static AbstractTappable AddHitbox(SceneObject road, Vector3[] path, float sideOffset, int index)
    {
        var lane = road.AddChild($"Lane {index + 1}");
        for (int i = 0; i < HitboxesPerLane; i++)
        {
            var (centre, right) = Sample(path, (i + .5f) / HitboxesPerLane);
            float yaw = float.RadiansToDegrees(MathF.Atan2(-right.Z, right.X));
            var part = lane.AddChild("Part", centre + right * sideOffset, new(0, yaw, 0));
            part.AddTouchArea(new(LaneWidth, .1f, Length / HitboxesPerLane + .2f));
        }
        return lane.Add<Tappable_GPRX>(component => component.laneIndex = index);
    }

    void AddStand(Road_GPRX road, float x, float z, bool isOnStartingLine = false)
    {
        const float HeadSize = 1.15f;
        var stand = road.roadTransform.Object.AddChild("Stand", new(x, 0, z), new(0, x < 0 ? -24 : 24, 0));
        var seats = stand.AddChild("Seats");
        seats.Transform.Sizing = Sizing.Toy;
        seats.AddRenderer(RaceModels.Stand);
        stand.AddTouchArea(new(5.6f, 3.2f, 2.4f), new(0, 1.6f, .7f));
        var spectators = new CrowdBrickHead_GPRX[8];
        for (int i = 0; i < spectators.Length; i++)
        {
            int row = i / 4;
            int column = i % 4;
            var design = HeadModels.Fans[(i * 5 + (int)z + 20) % HeadModels.Fans.Count];
            var position = new Vector3((column - 1.5f + .25f * row) * 1.28f, .45f + row * .75f, row * 1.1f - .1f);
            var head = scene.Add(design, position, scale: HeadSize, parent: stand.Transform);
            var brickHead = head.Add<BrickHead>(component =>
            {
                component.defaultDecal = HeadPrefab.Resting;
                component.jumpDecal = HeadPrefab.Jumping;
                component.face = head.Require<BrickHeadFace>();
                component.faceExpression = head.Require<KiroPlasticMaterial>();
            });
            spectators[i] = head.Add<CrowdBrickHead_GPRX>(spectator => spectator.brickHead = brickHead);
        }
        stand.Add<Bleachers_GPRX>(bleachers =>
        {
            bleachers.crowdBrickHeads = spectators;
            bleachers.isOnStartingLine = isOnStartingLine;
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
        sceneObject.AddTouchArea(new(2.2f, 1.8f, 3.2f), new(0, .9f, 0));
        var pole = sceneObject.AddChild("Flag", new(1.3f, 0, 0));
        pole.Transform.Sizing = Sizing.Toy;
        pole.AddRenderer(RaceModels.HelpFlag);
        return sceneObject.Add<BrokenDownCar_GPRX>(car => car.flag = pole.Add<Flag_GPRX>());
    }

    void AddToy(Road_GPRX road, IPrefab toy, float x, float z, float size, string sound, float yaw = 0) =>
        scene.Add(toy, new(x, 0, z), yaw, size, road.roadTransform).AddTapResponse(sound);
}
