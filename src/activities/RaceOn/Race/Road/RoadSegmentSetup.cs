namespace Mobbi.RacingCars;

/// <summary>Extension methods that add three-lane road segments and roadside objects.</summary>
static class RoadSegmentSetup
{
    const int HitboxesPerLane = 6;

    /// <summary>Minimum lateral offset of a bend for cars to drift in it, in units.</summary>
    const float MinDriftOffset = 3.5f;

    /// <summary>Index of the layer that is ignored by pointers.</summary>
    const int HiddenLayer = 2;

    // X coordinates of the road's lanes, in the order left, right, centre.
    static readonly float[] lanes = [-RoadModel.LaneWidth, RoadModel.LaneWidth, 0];

    /// <summary>Adds the prefab of a road segment as an inactive object, without any roadside objects.</summary>
    public static T AddSegment<T>(this Scene scene, string name, Vector3[] path) where T : Road_GPRX, new()
    {
        var sceneObject = scene.Add(name);
        sceneObject.IsActive = false;
        var movingPart = sceneObject.AddChild("Road");
        movingPart.AddModel("Ground", RoadModel.Create(path));
        var road = sceneObject.Add<T>(component =>
        {
            component.roadTransform = movingPart.Transform;
            component.wayPath = AddPath(sceneObject, "Road path", path, sideOffset: 0);
            component.passingWayPaths = [.. lanes.Select(laneX => AddPath(movingPart, "Passing lane path", path, laneX))];
            component.laneHitboxes = [.. lanes.Select((laneX, i) => AddLaneHitbox(movingPart, path, laneX, i))];
        });
        bool hasSharpBend = path.Any(static point => MathF.Abs(point.X) > MinDriftOffset);
        if (hasSharpBend) AddDriftTrigger(movingPart);
        return road;
    }

    /// <summary>Adds a roadside object that plays a sound when tapped.</summary>
    public static void AddToy(this Road_GPRX road, IPrefab toy, float x, float z, string sound, float scale, float yaw = 0) =>
        road.Object.Scene.Add(toy, new(x, 0, z), yaw, scale, road.roadTransform).AddTapResponse(sound);

    static WayPath AddPath(SceneObject parent, string name, Vector3[] path, float sideOffset) =>
        parent.AddChild(name, new(sideOffset, 0, 0)).Add<WayPath>(wayPath =>
        {
            int curveCount = (path.Length - 1) / 3;
            wayPath.points = path;
            wayPath.modes = new WayPath.PathControlPointMode[curveCount + 1];
        });

    /// <summary>Adds the touch area of a lane to a road segment. It consists of several boxes that follow the bends of the road.</summary>
    static AbstractTappable AddLaneHitbox(SceneObject road, Vector3[] path, float sideOffset, int laneIndex)
    {
        // Closes the gaps between the boxes on the outside of a bend.
        const float Overlap = .4f;
        var lane = road.AddChild($"Lane {laneIndex + 1}");
        var start = GetLanePoint(0);
        for (int i = 1; i <= HitboxesPerLane; i++)
        {
            var end = GetLanePoint(i);
            var box = lane.AddChild("Part", (start + end) / 2);
            box.Transform.Rotation = Angle.LookRotation(end - start);
            box.AddTouchArea(new(RoadModel.LaneWidth, .1f, Vector3.Distance(start, end) + Overlap));
            start = end;
        }
        return lane.Add<Tappable_GPRX>(component => component.laneIndex = laneIndex);

        Vector3 GetLanePoint(int index)
        {
            var (middle, right) = RoadPath.Sample(path, (float)index / HitboxesPerLane);
            return middle + right * sideOffset;
        }
    }

    static void AddDriftTrigger(SceneObject road)
    {
        var bend = road.AddChild("Bend");
        bend.AddTouchArea(new(2 * RoadModel.Width, 1, RoadPath.Length * .5f), new(0, .5f, 0));
        // The trigger must not block touches on the lanes.
        bend.Layer = HiddenLayer;
        bend.Add<DriftTrigger_GPRX>();
    }
}
