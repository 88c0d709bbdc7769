namespace Mobbi.WorldAnimals;

/// <summary>3D model of a three-storey pagoda, with a doorway for each animal of the matching game.</summary>
static class PagodaHouse
{
    const float DoorSpacing = 2.5f;
    const float StoreyHeight = 3.05f;
    const float PlinthHeight = .45f;
    const float Depth = 1.9f;
    const float PillarWidth = DoorSpacing - PagodaDoorToy.Width;
    const float LintelHeight = .3f;
    const float WallHeight = PagodaDoorToy.Height + LintelHeight;

    public static readonly Colour WallColour = Palette.Berry.Mix(Palette.Poppy, .35f);
    public static readonly Colour RoofColour = Palette.Poppy.Mix(Palette.Carrot, .12f);
    public static readonly Colour Gold = Palette.Honey.Mix(Palette.Carrot, .25f);

    /// <summary>Number of doorways on each storey, from bottom to top.</summary>
    static readonly int[] doorsPerStorey = [5, 4, 3];

    public static readonly Toy Toy = new()
    {
        Name = "Pagoda",
        CollisionShapes = [],
        Model = Model.Create(static mesh =>
        {
            DrawPlinth(mesh);
            foreach (var (storey, doorCount) in doorsPerStorey.Index())
                using (mesh.PushTransform(0, GetFloorHeight(storey), 0))
                    DrawStorey(mesh, doorCount, isTop: storey == doorsPerStorey.Length - 1);
        }),
    };

    /// <summary>Positions of all doorways, from left to right and bottom to top, at the centre of the threshold.</summary>
    public static IEnumerable<Vector3> Doorways =>
        from storey in doorsPerStorey.Index()
        from door in Enumerable.Range(0, storey.Item)
        select new Vector3((door - (storey.Item - 1) / 2f) * DoorSpacing, GetFloorHeight(storey.Index), 0);

    static float GetFloorHeight(int storey) => PlinthHeight + storey * StoreyHeight;

    static void DrawPlinth(MeshBuilder mesh)
    {
        const float Margin = .8f;
        float width = doorsPerStorey[0] * DoorSpacing;
        mesh.Paint = new Colour(0x8C7FA8).WithGloss(.2f);
        mesh.AddStandingBox(0, 0, Depth / 2, new(width + 2 * Margin, PlinthHeight, Depth + 2 * Margin), edgeRadius: .14f);
    }

    static void DrawStorey(MeshBuilder mesh, int doorCount, bool isTop)
    {
        float width = doorCount * DoorSpacing;
        float[] pillars = [.. Enumerable.Range(0, doorCount + 1).Select(i => i * DoorSpacing - width / 2)];
        DrawFrame(mesh, pillars, width);
        DrawLitBackWall(mesh, width);
        mesh.Paint = Gold;
        foreach (float x in pillars) mesh.AddSphere(new(x, PagodaDoorToy.Height + .08f, -.17f), radius: .13f, detail: 4);
        using var roof = mesh.PushTransform(0, PagodaDoorToy.Height + .2f, .4f);
        if (isTop) DrawTopRoof(mesh, width / 2 + .35f);
        else DrawLowRoof(mesh, width / 2 + .35f);
    }

    /// <summary>Draws the frame of a storey: pillars between the doorways, lintel, floor and side walls.</summary>
    /// <param name="pillars">X coordinates of the pillars, from left to right.</param>
    static void DrawFrame(MeshBuilder mesh, float[] pillars, float width)
    {
        mesh.Paint = WallColour;
        foreach (float x in pillars) mesh.AddStandingBox(x, 0, .1f, new(PillarWidth + .04f, WallHeight, .5f), edgeRadius: .1f);
        mesh.AddStandingBox(0, PagodaDoorToy.Height, .1f, new(width, LintelHeight, .44f), edgeRadius: .08f);
        mesh.AddStandingBox(0, -.1f, Depth / 2, new(width, .12f, Depth), edgeRadius: .05f);
        foreach (float x in stackalloc[] { pillars[0], pillars[^1] })
            mesh.AddStandingBox(x, 0, Depth / 2, new(.3f, WallHeight, Depth), edgeRadius: .08f);
    }

    /// <summary>Draws the back wall of a storey. It is made of backlit paper, so that the animals in front of it stand out.</summary>
    static void DrawLitBackWall(MeshBuilder mesh, float width)
    {
        mesh.Paint = new Colour(0xE89A48).WithGlow(.42f, coloured: true);
        mesh.AddStandingBox(0, 0, Depth, new(width, WallHeight, .2f), edgeRadius: .05f);
    }

    /// <summary>Draws the roof of a lower storey, which is flat because the next storey stands on it.</summary>
    static void DrawLowRoof(MeshBuilder mesh, float halfWidth) => DrawRoof(mesh, halfWidth, halfWidth - .7f, ridgeHeight: .62f);

    /// <summary>Draws the steep roof of the top storey, with a spire.</summary>
    static void DrawTopRoof(MeshBuilder mesh, float halfWidth)
    {
        DrawRoof(mesh, halfWidth, (halfWidth - .7f) * .45f, ridgeHeight: 1.5f);
        mesh.Paint = Gold.WithGloss(1);
        mesh.AddRevolved(new(0, 1.4f, 0), segments: 20, edgeRadius: .05f,
            new(.34f, 0), new(.12f, .18f), new(.3f, .42f), new(.05f, .75f), new(0, 1));
    }

    /// <summary>Draws a roof with upturned corners and a golden edge.</summary>
    static void DrawRoof(MeshBuilder mesh, float halfWidth, float halfRidge, float ridgeHeight)
    {
        const float CornerHeight = .62f;
        mesh.Paint = Gold;
        using (mesh.PushTransform(0, 0, .1f)) mesh.AddExtruded(CreateOutline(margin: .07f), thickness: 1.7f, edgeRadius: .06f);
        mesh.Paint = RoofColour;
        mesh.AddExtruded(CreateOutline(margin: 0), thickness: 1.75f, edgeRadius: .1f);

        // Returns the outline of the roof. The golden edge is a copy with a margin, which is visible behind the roof.
        Outline CreateOutline(float margin)
        {
            float corner = halfWidth + .5f + margin;
            float eaves = halfWidth - .2f;
            float bend = halfWidth - .5f;
            return mesh.RoundedOutline(.12f,
                new(-corner, CornerHeight + margin),
                new(-eaves, -margin),
                new(eaves, -margin),
                new(corner, CornerHeight + margin),
                new(bend, .5f + margin),
                new(halfRidge, ridgeHeight + margin),
                new(-halfRidge, ridgeHeight + margin),
                new(-bend, .5f + margin));
        }
    }
}
