namespace Mobbi.OnTheRoad;

/// <summary>3D models of the gorge, shown as a cross-section through the rock.</summary>
static class Gorge
{
    /// <summary>Colours of the rock layers, from bottom to top.</summary>
    static readonly Colour[] layerColours = [new(0x8A90A4), new(0x9DA4B4), new(0xB2B7C2), new(0xC9CBD0)];

    /// <summary>Creates the 3D model of one bank of the gorge: rock, with grass behind the road.</summary>
    /// <param name="minX">X coordinate of the left end.</param>
    /// <param name="maxX">X coordinate of the right end.</param>
    /// <param name="depth">Depth of the road along the z axis, in units.</param>
    public static Model CreateBank(float minX, float maxX, float height, float depth) => BackdropParts.CreateModel(mesh =>
    {
        const float GroundBehindRoad = 6;
        float width = maxX - minX;
        float centreX = (minX + maxX) / 2;
        float frontZ = -depth / 2;
        mesh.Paint = layerColours[1];
        float blockDepth = 2 * (GroundBehindRoad - frontZ) - .1f;
        using (mesh.PushTransform(centreX, -2, GroundBehindRoad))
            mesh.AddStandingBox(new(width, height + 1.9f, blockDepth), edgeRadius: .2f);
        AddRockLayers(mesh, minX, maxX, height, frontZ);
        // Grass on the bank.
        mesh.Paint = Palette.Leaf.Mix(Palette.Milk, .35f);
        using (mesh.PushTransform(centreX, height - .3f, depth / 2 + GroundBehindRoad))
            mesh.AddStandingBox(new(width + .1f, .36f, 2 * GroundBehindRoad), edgeRadius: .12f);
    });

    /// <summary>Creates the 3D model of a two-lane road with a dashed centre line. The road surface is at y = 0.</summary>
    public static Model CreateRoad(float minX, float maxX, float depth) => BackdropParts.CreateModel(mesh =>
    {
        const float DashSpacing = 1.6f;
        const float DashMargin = .4f;
        float width = maxX - minX;
        float centreX = (minX + maxX) / 2;
        mesh.Paint = new Colour(0x5D6378);
        using (mesh.PushTransform(centreX, -.34f, 0)) mesh.AddStandingBox(new(width, .34f, depth + .1f), edgeRadius: .08f);

        // Solid lines at both edges.
        mesh.Paint = Palette.Milk;
        foreach (float z in (float[])[-depth / 2 + .14f, depth / 2 - .14f]) AddRoadLine(mesh, centreX, z, width - .1f, thickness: .09f);

        // Dashed line in the middle. The dashes of neighbouring roads have the same rhythm.
        mesh.Paint = Palette.Honey;
        for (float x = MathF.Ceiling(minX / DashSpacing) * DashSpacing; x < maxX - DashMargin; x += DashSpacing)
        {
            if (x > minX + DashMargin) AddRoadLine(mesh, x, z: 0, length: .8f, thickness: .1f);
        }
    });

    /// <summary>3D model of an animal's dark burrow in the rock of the gorge.</summary>
    public static Model Burrow { get; } = BackdropParts.CreateModel(static mesh =>
    {
        var ellipse = Angle.Directions(40).Select(static direction => new Vector2(direction.X * 1.25f, direction.Y * .95f));
        mesh.Paint = new Colour(0x5A5468);
        using (mesh.PushTransform(0, .72f, .1f)) mesh.AddExtruded(Outline.SmoothClosed([.. ellipse]), thickness: .08f, edgeRadius: .02f);
    });

    /// <summary>3D model of an ammonite fossil.</summary>
    public static Toy Ammonite { get; } = new()
    {
        Name = "Ammonite",
        Model = Model.Create(static mesh =>
        {
            var spiral = new Vector3[30];
            for (int i = 0; i < spiral.Length; i++)
                spiral[i] = new Vector3(Angle.Direction(i * 28) * (.1f + .026f * i), 0) + new Vector3(0, .8f, 0);
            mesh.Paint = new Colour(0xC99A6B);
            mesh.AddTube(9, static progress => .07f + .16f * progress, spiral);
        }),
    };

    /// <summary>Adds the visible rock face to a mesh. Each layer is slightly in front of the one above it.</summary>
    static void AddRockLayers(MeshBuilder mesh, float minX, float maxX, float height, float frontZ)
    {
        int topLayer = layerColours.Length - 1;
        for (int layer = topLayer; layer >= 0; layer--)
        {
            float top = height - .16f - (topLayer - layer) * height / layerColours.Length;
            mesh.Paint = layerColours[layer];
            using (mesh.PushTransform(0, 0, frontZ - .02f - .07f * (topLayer - layer)))
                mesh.AddExtruded(CreateLayerOutline(minX, maxX, top, seed: layer), thickness: .3f, edgeRadius: .06f);
        }
    }

    /// <summary>Creates the outline of a rock layer with a wavy upper edge.</summary>
    static Outline CreateLayerOutline(float minX, float maxX, float top, int seed)
    {
        int stepCount = (int)(maxX - minX) * 2;
        var corners = new List<Vector2>();
        // From right to left along the upper edge.
        for (int i = stepCount; i >= 0; i--)
        {
            float x = minX + (maxX - minX) * i / stepCount;
            corners.Add(new(x, top + .12f * MathF.Sin(x * 1.3f + seed * 2) + .07f * MathF.Sin(x * 2.9f + seed)));
        }
        corners.Add(new(minX, -2));
        corners.Add(new(maxX, -2));
        return Outline.SmoothClosed([.. corners]);
    }

    static void AddRoadLine(MeshBuilder mesh, float x, float z, float length, float thickness)
    {
        using (mesh.PushTransform(x, .005f, z)) mesh.AddBox(new(length, .02f, thickness), edgeRadius: .01f, steps: 1);
    }
}
