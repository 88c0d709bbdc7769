namespace Mobbi.OnTheRoad;

/// <summary>Builder for the road: the asphalt with its lines, and two tappable lanes.</summary>
sealed class TripRoad(SubScene scene)
{
    public const float NearLaneZ = -.35f;
    public const float FarLaneZ = 1.4f;

    /// <summary>Length of a tile of the scrolling landscape, in units.</summary>
    public const float TileLength = 15;

    // Z coordinates of the edges of the road.
    const float NearEdgeZ = -1.3f;
    const float FarEdgeZ = 2.3f;

    /// <summary>Length of the visible road, in units.</summary>
    const float RoadLength = 40;

    static readonly Colour asphalt = new(0x6B6F84);

    /// <summary>Adds the asphalt to the road. Returns the lanes, from the furthest from the camera to the nearest.</summary>
    public Transform[] Build(SceneObject road)
    {
        road.AddModel("Asphalt", BackdropParts.CreateModel(DrawAsphalt));
        return [AddLane(FarLaneZ, .85f, FarEdgeZ), AddLane(NearLaneZ, NearEdgeZ, .5f)];
    }

    static void DrawAsphalt(MeshBuilder mesh)
    {
        mesh.Paint = asphalt;
        using (mesh.PushTransform(0, -.3f, (NearEdgeZ + FarEdgeZ) / 2))
            mesh.AddStandingBox(new(RoadLength, .32f, FarEdgeZ - NearEdgeZ), edgeRadius: .05f);
        // Solid lines at both edges.
        mesh.Paint = Palette.Milk;
        foreach (float z in (float[])[NearEdgeZ + .14f, FarEdgeZ - .14f])
        {
            using (mesh.PushTransform(0, .02f, z)) mesh.AddBox(new(RoadLength, .02f, .07f), edgeRadius: .01f, steps: 1);
        }
    }

    /// <summary>Adds the dashed centre line to the mesh of a road tile.</summary>
    public static void DrawDashedLine(MeshBuilder mesh)
    {
        const int DashCount = 6;
        mesh.Paint = Palette.Honey;
        for (int i = 0; i < DashCount; i++)
        {
            float dashesFromCentre = i - (DashCount - 1) / 2f;
            using (mesh.PushTransform(dashesFromCentre * TileLength / DashCount, .02f, .68f))
                mesh.AddBox(new(1.3f, .02f, .1f), edgeRadius: .01f, steps: 1);
        }
    }

    /// <summary>Adds a tappable lane that covers the road between two z coordinates.</summary>
    Transform AddLane(float z, float minZ, float maxZ)
    {
        var lane = scene.Add("Lane", new(0, 0, z));
        lane.WithBoxCollider(new(RoadLength, .1f, maxZ - minZ), new(0, -.05f, (minZ + maxZ) / 2 - z), isTrigger: true);
        lane.Add<SwipeSurface>();
        lane.Add<ParticleFloor>().pattern = Pattern.Plain(asphalt);
        lane.Add<RoadLane>();
        return lane.Transform;
    }
}
