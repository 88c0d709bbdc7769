namespace Mobbi.FireRescue;

/// <summary>Draws one level of the tower: says where floors, ladders, fire and stops are, and joins them to a way.</summary>
sealed class TowerPlan
{
    public const float Storey = 2.55f;

    // Each floor is set back from the one below, so that nobody stands behind a pole. The first is the ground.
    static readonly float[] edgeDepths = [-9, -.75f, 0];
    static readonly float[] walkDepths = [-1.5f, -.35f, .4f];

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
    Transform left = null!;
    Transform right = null!;

    public TowerPlan(SubScene scene, string name)
    {
        this.scene = scene;
        level = scene.Add(name);
        for (int i = 0; i < walkDepths.Length; i++)
            floors.Add(level.AddChild($"Floor {i}", PositionOn(i, 0)).Add<RT_Floor>(static floor => floor.draggingPlane = floor.Transform));
    }

    public static Vector3 PositionOn(int floor, float x) => new(x, floor * Storey, walkDepths[floor]);

    public static SceneObject AddPlanks(SubScene scene, int floor, float from, float to, Transform? parent = null)
    {
        var planks = scene.Add("Planks", new((from + to) / 2, floor * Storey, 0), parent: parent);
        planks.Add<ModelRenderer>().Model = TowerArt.Planks(to - from, edgeDepths[floor], floor * Storey);
        return planks;
    }

    public TowerPlan WithCamera(CameraPose from)
    {
        view = from;
        return this;
    }

    public TowerPlan AddPlanks(int floor, float from, float to)
    {
        AddPlanks(scene, floor, from, to, level.Transform);
        return this;
    }

    /// <summary>The next stops are on a stretch where a finger may lead the rescuer so far.</summary>
    public TowerPlan WithDragRange(float from, float to)
    {
        left = level.AddChild("Left end", new(from, 0, 0)).Transform;
        right = level.AddChild("Right end", new(to, 0, 0)).Transform;
        return this;
    }

    public TowerPlan Stop(int floor, float x, float yaw = 150)
    {
        Point(floor, PositionOn(floor, x), yaw);
        return this;
    }

    /// <summary>Up to the next floor; there the stretch is another one.</summary>
    public TowerPlan Up(int floor, float x, float from, float to) => Climb(floor, floor + 1, x, from, to);

    public TowerPlan Down(int floor, float x, float from, float to) => Climb(floor, floor - 1, x, from, to);

    /// <summary>From the left the rescuer gets no further than to its edge, until it is out.</summary>
    /// <param name="outTo">How far he may be led then.</param>
    public TowerPlan Fire(int floor, float x, float outTo)
    {
        var start = left;
        right.Position = PositionOn(floor, x - 1.15f);
        var end = level.AddChild("Right end without fire", PositionOn(floor, outTo)).Transform;
        fire = scene.Add("Fire", PositionOn(floor, x), parent: level.Transform).WithFire<RT_Fire>(2.9f, reach: 5, fire =>
        {
            fire.floorIndex = floor;
            fire.outLeft = start;
            fire.outRight = end;
            // It stays for a moment when the flames have gone.
            fire.smoke =
                scene.Add(ParticleEffect.Smoke, PositionOn(floor, x).Add(y: .3f), parent: level.Transform).Require<ParticleSystem>();
            fire.smoke.Loops = false;
            fire.smoke.PlaysOnStart = false;
            fire.smoke.Duration = 2.5f;
        });
        foreach (var stop in checkPoints.Where(stop => stop.rightBoundry == right))
        {
            stop.fire = fire;
            stop.rightBoundryFire = end;
        }
        extinguishPoint = Point(floor, PositionOn(floor, x - 1.15f), 90);
        extinguishPoint.fire = fire;
        extinguishPoint.rightBoundryFire = end;
        return this;
    }

    public TowerPlan Hydrant(float x)
    {
        hydrants.Add(TowerToys.Hydrant(scene, new(x, 0, -.62f), level.Transform));
        return this;
    }

    public TowerPlan Pizza(int floor, float x, RT_Pizza template)
    {
        var crate = scene.Add("Crate", PositionOn(floor, x).Add(z: .75f), parent: level.Transform);
        crate.Add<ModelRenderer>().Model = TowerArt.Crate;
        pizzas.Add(crate.AddChild("Pizza", new(0, .58f, -.1f), new(-58, 0, 0)).Add<RT_PizzaSpawnPoint>(point => point.template = template));
        return this;
    }

    public RT_Level Build()
    {
        for (int i = 0; i + 1 < checkPoints.Count; i++) checkPoints[i].nextPoint = checkPoints[i + 1];
        foreach (var ladder in ladders)
            foreach (var rung in ladder.rungs)
                // Whoever hangs there goes on upwards or downwards, as the way does.
                rung.nextPoint = checkPoints.IndexOf(ladder.top) > checkPoints.IndexOf(ladder.bottom) ? ladder.top : ladder.bottom;
        for (int i = 0; i < floors.Count; i++)
        {
            floors[i].rescuerAttachPoints.AddRange(checkPoints.Where(stop => stop.floorIndex == i));
            foreach (var ladder in ladders.Where(ladder => ladder.bottom.floorIndex == i || ladder.top.floorIndex == i))
                floors[i].rescuerAttachPoints.AddRange([.. ladder.rungs, ladder.bottom.floorIndex == i ? ladder.top : ladder.bottom]);
        }
        return level.Add<RT_Level>(it =>
        {
            it.floors = floors;
            it.ladders = ladders;
            it.hydrants = hydrants;
            it.pizzaPoints = pizzas;
            it.fire = fire;
            it.start = checkPoints[0];
            it.extinguishPoint = extinguishPoint;
            it.rescuePoint = checkPoints[^1];
            it.view = view;
        });
    }

    TowerPlan Climb(int floor, int goal, float x, float from, float to)
    {
        int low = Math.Min(floor, goal);
        int height = low + 1;
        float z = edgeDepths[height] - LadderReach;
        Vector3 foot = new(x, low * Storey, z);
        var first = Point(floor, foot with { Y = floor * Storey }, 0);
        WithDragRange(from, to);
        var last = Point(goal, foot with { Y = goal * Storey }, 0);
        var ladder = scene.Add("Ladder", foot with { Z = edgeDepths[height] - .06f }, parent: level.Transform);
        ladder.Add<ModelRenderer>().Model = TowerArt.Ladder(Storey);
        ladder.Add<BoxCollider>(static box =>
        {
            box.Centre = new(0, 1.75f, 0);
            box.Size = new(1, 3.5f, .3f);
        });
        ladders.Add(ladder.Add<RT_Ladder>(it =>
        {
            it.bottom = floor == low ? first : last;
            it.top = floor == low ? last : first;
            foreach (float progress in (float[])[.33f, .67f])
                it.rungs.Add(AddCheckPoint(low, foot.Add(y: progress * Storey), 0, it.bottom.leftBoundry, it.bottom.rightBoundry));
        }));
        return this;
    }

    RT_CheckPoint Point(int floor, Vector3 position, float yaw)
    {
        var point = AddCheckPoint(floor, position, yaw, left, right);
        checkPoints.Add(point);
        return point;
    }

    RT_CheckPoint AddCheckPoint(int floor, Vector3 position, float yaw, Transform left, Transform right) =>
        level.AddChild("Check point", position, new(0, yaw, 0)).Add<RT_CheckPoint>(point =>
        {
            point.floorIndex = floor;
            point.leftBoundry = left;
            point.rightBoundry = right;
        });
}
