namespace Mobbi.FireRescue;

/// <summary>
/// Builder for rescue training levels. Add the parts of the route in the order that the rescuer takes them: start, ladders, fire and
/// destination.
/// </summary>
sealed class TowerLevelBuilder
{
    public const float StoreyHeight = 2.55f;

    // Z position of the front edge of each floor, starting with the ground. The upper floors are set back, so that the poles do not hide
    // the figures.
    static readonly float[] edgeDepths = [-9, -.75f, 0];

    // Z position of the figures on each floor, starting with the ground.
    static readonly float[] walkDepths = [-1.5f, -.35f, .4f];

    // Distance between a ladder and the figure on it, in units.
    const float LadderReach = .42f;

    readonly SubScene scene;
    readonly SceneObject level;
    readonly List<RT_Floor> floors = [];
    readonly List<RT_Ladder> ladders = [];
    readonly List<RT_Hydrant> hydrants = [];
    readonly List<RT_PizzaSpawnPoint> pizzas = [];
    readonly List<RT_CheckPoint> checkPoints = [];
    CameraPose view;
    RT_Fire fire = null!;
    RT_CheckPoint extinguishPoint = null!;

    // Index of the floor on which the route currently ends. The next checkpoint is added there.
    int routeFloor;

    // Left and right limits of the rescuer's drag range on this floor.
    Transform leftBoundary = null!;
    Transform rightBoundary = null!;

    public TowerLevelBuilder(SubScene scene, string name)
    {
        this.scene = scene;
        level = scene.Add(name);
        for (int i = 0; i < walkDepths.Length; i++)
            floors.Add(level.AddChild($"Floor {i}", GetPosition(i, 0))
                .Add<RT_Floor>(static floor => floor.draggingPlane = floor.Transform));
    }

    public static Vector3 GetPosition(int floor, float x) => new(x, floor * StoreyHeight, walkDepths[floor]);

    public static SceneObject AddPlatform(SubScene scene, int floor, float minX, float maxX, Transform? parent = null)
    {
        var planks = scene.Add("Planks", new((minX + maxX) / 2, floor * StoreyHeight, 0), parent: parent);
        planks.Add<ModelRenderer>().Model = TowerPlatformModel.CreatePlatform(maxX - minX, edgeDepths[floor], floor * StoreyHeight);
        return planks;
    }

    public TowerLevelBuilder WithCamera(CameraPose pose)
    {
        view = pose;
        return this;
    }

    public TowerLevelBuilder AddPlatform(int floor, float minX, float maxX)
    {
        AddPlatform(scene, floor, minX, maxX, level.Transform);
        return this;
    }

    /// <summary>Starts the route on the ground.</summary>
    /// <param name="minX">Left drag limit for the rescuer on the ground.</param>
    /// <param name="maxX">Right drag limit for the rescuer on the ground.</param>
    public TowerLevelBuilder StartRoute(float x, float minX, float maxX)
    {
        SetDragRange(minX, maxX);
        return StopAt(x, yaw: 150);
    }

    /// <summary>Extends the route to a checkpoint on the same floor.</summary>
    public TowerLevelBuilder StopAt(float x, float yaw)
    {
        AddStop(GetPosition(routeFloor, x), yaw);
        return this;
    }

    /// <summary>Extends the route with a ladder to the next floor up.</summary>
    /// <param name="minX">Left drag limit for the rescuer on the new floor.</param>
    /// <param name="maxX">Right drag limit for the rescuer on the new floor.</param>
    public TowerLevelBuilder ClimbUp(float x, float minX, float maxX) => Climb(routeFloor + 1, x, minX, maxX);

    /// <summary>Extends the route with a ladder to the next floor down.</summary>
    /// <param name="minX">Left drag limit for the rescuer on the new floor.</param>
    /// <param name="maxX">Right drag limit for the rescuer on the new floor.</param>
    public TowerLevelBuilder ClimbDown(float x, float minX, float maxX) => Climb(routeFloor - 1, x, minX, maxX);

    /// <summary>Adds a fire that blocks the route, with a checkpoint to its left where the rescuer extinguishes it.</summary>
    /// <param name="maxXWithoutFire">Right drag limit for the rescuer once the fire is out.</param>
    public TowerLevelBuilder ExtinguishFire(float x, float maxXWithoutFire)
    {
        const float ExtinguishDistance = 1.15f;
        var stopPosition = GetPosition(routeFloor, x - ExtinguishDistance);
        // The fire limits the range in which the player can drag the rescuer on this floor, until it is out.
        rightBoundary.Position = stopPosition;
        var boundaryWithoutFire = level.AddChild("Fire-free right boundary", GetPosition(routeFloor, maxXWithoutFire)).Transform;
        fire = AddFire(GetPosition(routeFloor, x), boundaryWithoutFire);
        extinguishPoint = AddStop(stopPosition, yaw: 90);
        foreach (var stop in checkPoints.Where(stop => stop.rightBoundry == rightBoundary))
        {
            stop.fire = fire;
            stop.rightBoundryFire = boundaryWithoutFire;
        }
        return this;
    }

    public TowerLevelBuilder AddHydrant(float x)
    {
        hydrants.Add(TowerObjects.AddHydrant(scene, new(x, 0, -.62f), level.Transform));
        return this;
    }

    public TowerLevelBuilder AddPizza(int floor, float x, RT_Pizza template)
    {
        // Near enough to the edge for the rescuer to touch the pizza on his way from ladder to ladder.
        var crate = scene.Add("Crate", GetPosition(floor, x).Add(z: .5f), parent: level.Transform);
        crate.Add<ModelRenderer>().Model = TowerModels.Crate;
        pizzas.Add(crate.AddChild("Pizza", new(0, .58f, -.1f), new(-58, 0, 0)).Add<RT_PizzaSpawnPoint>(point => point.template = template));
        return this;
    }

    public RT_Level Build()
    {
        LinkStops();
        foreach (var ladder in ladders) LinkRungs(ladder);
        for (int i = 0; i < floors.Count; i++) AddAttachPoints(floors[i].rescuerAttachPoints, i);
        return level.Add<RT_Level>(level =>
        {
            level.floors = floors;
            level.ladders = ladders;
            level.hydrants = hydrants;
            level.pizzaPoints = pizzas;
            level.fire = fire;
            level.start = checkPoints[0];
            level.extinguishPoint = extinguishPoint;
            level.rescuePoint = checkPoints[^1];
            level.view = view;
        });
    }

    void SetDragRange(float minX, float maxX)
    {
        leftBoundary = level.AddChild("Left end", new(minX, 0, 0)).Transform;
        rightBoundary = level.AddChild("Right end", new(maxX, 0, 0)).Transform;
    }

    void LinkStops()
    {
        for (int i = 0; i + 1 < checkPoints.Count; i++) checkPoints[i].nextPoint = checkPoints[i + 1];
    }

    // A rescuer on a rung continues in the direction of the route.
    void LinkRungs(RT_Ladder ladder)
    {
        bool leadsUp = checkPoints.IndexOf(ladder.top) > checkPoints.IndexOf(ladder.bottom);
        foreach (var rung in ladder.rungs) rung.nextPoint = leadsUp ? ladder.top : ladder.bottom;
    }

    RT_Fire AddFire(Vector3 position, Transform boundaryWithoutFire) =>
        scene.Add("Fire", position, parent: level.Transform).AddFireWithFace<RT_Fire>(height: 2.9f, reach: 5, fire =>
        {
            fire.floorIndex = routeFloor;
            fire.outLeft = leftBoundary;
            fire.outRight = boundaryWithoutFire;
            fire.smoke = AddSmoke(position.Add(y: .3f));
        });

    // Adds the smoke of the fire. The smoke is not a child of the fire, because it remains visible for a moment after the flames are out.
    ParticleSystem AddSmoke(Vector3 position)
    {
        var smoke = scene.Add(ParticleEffect.Smoke, position, parent: level.Transform).Require<ParticleSystem>();
        smoke.Loops = false;
        smoke.PlaysOnStart = false;
        smoke.Duration = 2.5f;
        return smoke;
    }

    // Adds the attach points to which the player can drag the rescuer from a floor: the stops of the floor, and the rungs and both ends of
    // its ladders.
    void AddAttachPoints(List<AttachPoint> points, int floor)
    {
        points.AddRange(checkPoints.Where(stop => stop.floorIndex == floor));
        foreach (var ladder in ladders)
        {
            bool startsHere = ladder.bottom.floorIndex == floor;
            if (!startsHere && ladder.top.floorIndex != floor) continue;
            points.AddRange(ladder.rungs);
            points.Add(startsHere ? ladder.top : ladder.bottom);
        }
    }

    TowerLevelBuilder Climb(int targetFloor, float x, float minX, float maxX)
    {
        int lowerFloor = Math.Min(routeFloor, targetFloor);
        bool leadsUp = routeFloor == lowerFloor;
        float edgeZ = edgeDepths[lowerFloor + 1];
        Vector3 foot = new(x, lowerFloor * StoreyHeight, edgeZ - LadderReach);
        var start = AddStop(foot with { Y = routeFloor * StoreyHeight }, yaw: 0);
        SetDragRange(minX, maxX);
        routeFloor = targetFloor;
        var end = AddStop(foot with { Y = routeFloor * StoreyHeight }, yaw: 0);
        ladders.Add(AddLadderObject(foot with { Z = edgeZ - .06f }).Add<RT_Ladder>(ladder =>
        {
            ladder.bottom = leadsUp ? start : end;
            ladder.top = leadsUp ? end : start;
            ladder.rungs.Add(AddRung(ladder.bottom, foot, fraction: .33f));
            ladder.rungs.Add(AddRung(ladder.bottom, foot, fraction: .67f));
        }));
        return this;
    }

    SceneObject AddLadderObject(Vector3 position)
    {
        const float Height = 3.5f;
        var ladder = scene.Add("Ladder", position, parent: level.Transform);
        ladder.Add<ModelRenderer>().Model = TowerModels.CreateLadder(StoreyHeight);
        ladder.WithBoxCollider(new(1, Height, .3f), new(0, Height / 2, 0));
        return ladder;
    }

    /// <summary>Adds a checkpoint on a ladder rung that the rescuer can hold on to.</summary>
    /// <param name="foot">Position of the rescuer at the foot of the ladder.</param>
    /// <param name="fraction">Height of the checkpoint, as a fraction of the ladder's height.</param>
    RT_CheckPoint AddRung(RT_CheckPoint bottom, Vector3 foot, float fraction) =>
        AddCheckPoint(bottom.floorIndex, foot.Add(y: fraction * StoreyHeight), yaw: 0, bottom.leftBoundry, bottom.rightBoundry);

    RT_CheckPoint AddStop(Vector3 position, float yaw)
    {
        var stop = AddCheckPoint(routeFloor, position, yaw, leftBoundary, rightBoundary);
        checkPoints.Add(stop);
        return stop;
    }

    RT_CheckPoint AddCheckPoint(int floor, Vector3 position, float yaw, Transform left, Transform right) =>
        level.AddChild("Check point", position, new(0, yaw, 0)).Add<RT_CheckPoint>(point =>
        {
            point.floorIndex = floor;
            point.leftBoundry = left;
            point.rightBoundry = right;
        });
}
