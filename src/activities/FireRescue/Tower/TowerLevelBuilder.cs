namespace Mobbi.FireRescue;

/// <summary>
/// Builder for the levels of the rescue training. It adds floors, ladders, a fire and stops to the tower, and connects the stops to a
/// route.
/// </summary>
sealed class TowerLevelBuilder
{
    public const float StoreyHeight = 2.55f;

    // Z positions of the front edge of each floor, starting with the ground. The upper floors are set back, so that the poles do not hide
    // the figures.
    static readonly float[] edgeDepths = [-9, -.75f, 0];

    // Z positions of the figures on each floor, starting with the ground.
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

    public static SceneObject AddPlanks(SubScene scene, int floor, float from, float to, Transform? parent = null)
    {
        var planks = scene.Add("Planks", new((from + to) / 2, floor * StoreyHeight, 0), parent: parent);
        planks.Add<ModelRenderer>().Model = TowerArt.CreatePlanks(to - from, edgeDepths[floor], floor * StoreyHeight);
        return planks;
    }

    public TowerLevelBuilder WithCamera(CameraPose from)
    {
        view = from;
        return this;
    }

    public TowerLevelBuilder AddPlanks(int floor, float from, float to)
    {
        AddPlanks(scene, floor, from, to, level.Transform);
        return this;
    }

    /// <summary>Sets the horizontal range in which the player can drag the rescuer, for the stops that are added from now on.</summary>
    public TowerLevelBuilder WithDragRange(float from, float to)
    {
        leftBoundary = level.AddChild("Left end", new(from, 0, 0)).Transform;
        rightBoundary = level.AddChild("Right end", new(to, 0, 0)).Transform;
        return this;
    }

    public TowerLevelBuilder AddStoppingPoint(int floor, float x, float yaw = 150)
    {
        AddStop(floor, GetPosition(floor, x), yaw);
        return this;
    }

    /// <summary>Adds a ladder to the next floor up, and sets the horizontal range in which the player can drag the rescuer there.</summary>
    public TowerLevelBuilder AddLadderUp(int floor, float x, float from, float to) => AddLadder(floor, floor + 1, x, from, to);

    /// <summary>
    /// Adds a ladder to the next floor down, and sets the horizontal range in which the player can drag the rescuer there.
    /// </summary>
    public TowerLevelBuilder AddLadderDown(int floor, float x, float from, float to) => AddLadder(floor, floor - 1, x, from, to);

    /// <summary>Adds the fire, and a stop on its left where the rescuer extinguishes it.</summary>
    /// <param name="outTo">X position to which the player can drag the rescuer after the fire is out.</param>
    public TowerLevelBuilder AddFire(int floor, float x, float outTo)
    {
        var start = leftBoundary;
        rightBoundary.Position = GetPosition(floor, x - 1.15f);
        var end = level.AddChild("Right end without fire", GetPosition(floor, outTo)).Transform;
        fire = scene.Add("Fire", GetPosition(floor, x), parent: level.Transform).WithFire<RT_Fire>(2.9f, reach: 5, fire =>
        {
            fire.floorIndex = floor;
            fire.outLeft = start;
            fire.outRight = end;
            // The smoke is not a child of the fire, because it remains visible for a moment after the flames are out.
            var smoke = scene.Add(ParticleEffect.Smoke, GetPosition(floor, x).Add(y: .3f), parent: level.Transform);
            fire.smoke = smoke.Require<ParticleSystem>();
            fire.smoke.Loops = false;
            fire.smoke.PlaysOnStart = false;
            fire.smoke.Duration = 2.5f;
        });
        foreach (var stop in checkPoints.Where(stop => stop.rightBoundry == rightBoundary))
        {
            stop.fire = fire;
            stop.rightBoundryFire = end;
        }
        extinguishPoint = AddStop(floor, GetPosition(floor, x - 1.15f), 90);
        extinguishPoint.fire = fire;
        extinguishPoint.rightBoundryFire = end;
        return this;
    }

    public TowerLevelBuilder AddHydrant(float x)
    {
        hydrants.Add(TowerToys.Hydrant(scene, new(x, 0, -.62f), level.Transform));
        return this;
    }

    public TowerLevelBuilder AddPizza(int floor, float x, RT_Pizza template)
    {
        var crate = scene.Add("Crate", GetPosition(floor, x).Add(z: .75f), parent: level.Transform);
        crate.Add<ModelRenderer>().Model = TowerArt.Crate;
        pizzas.Add(crate.AddChild("Pizza", new(0, .58f, -.1f), new(-58, 0, 0)).Add<RT_PizzaSpawnPoint>(point => point.template = template));
        return this;
    }

    public RT_Level Build()
    {
        for (int i = 0; i + 1 < checkPoints.Count; i++) checkPoints[i].nextPoint = checkPoints[i + 1];
        foreach (var ladder in ladders)
        {
            // A rescuer on a rung continues in the direction of the route.
            bool leadsUp = checkPoints.IndexOf(ladder.top) > checkPoints.IndexOf(ladder.bottom);
            foreach (var rung in ladder.rungs) rung.nextPoint = leadsUp ? ladder.top : ladder.bottom;
        }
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

    // Adds the attach points to which the player can drag the rescuer from a floor: its stops, and the rungs and both ends of its ladders.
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

    TowerLevelBuilder AddLadder(int floor, int targetFloor, float x, float from, float to)
    {
        int lowerFloor = Math.Min(floor, targetFloor);
        int upperFloor = lowerFloor + 1;
        float z = edgeDepths[upperFloor] - LadderReach;
        Vector3 foot = new(x, lowerFloor * StoreyHeight, z);
        var start = AddStop(floor, foot with { Y = floor * StoreyHeight }, 0);
        WithDragRange(from, to);
        var end = AddStop(targetFloor, foot with { Y = targetFloor * StoreyHeight }, 0);
        var ladder = scene.Add("Ladder", foot with { Z = edgeDepths[upperFloor] - .06f }, parent: level.Transform);
        ladder.Add<ModelRenderer>().Model = TowerArt.Ladder(StoreyHeight);
        ladder.Add<BoxCollider>(static box =>
        {
            box.Centre = new(0, 1.75f, 0);
            box.Size = new(1, 3.5f, .3f);
        });
        ladders.Add(ladder.Add<RT_Ladder>(ladder =>
        {
            bool leadsUp = floor == lowerFloor;
            ladder.bottom = leadsUp ? start : end;
            ladder.top = leadsUp ? end : start;
            foreach (float fraction in (float[])[.33f, .67f])
            {
                var position = foot.Add(y: fraction * StoreyHeight);
                ladder.rungs.Add(AddCheckPoint(lowerFloor, position, 0, ladder.bottom.leftBoundry, ladder.bottom.rightBoundry));
            }
        }));
        return this;
    }

    RT_CheckPoint AddStop(int floor, Vector3 position, float yaw)
    {
        var stop = AddCheckPoint(floor, position, yaw, leftBoundary, rightBoundary);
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
