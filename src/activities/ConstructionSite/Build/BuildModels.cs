namespace Mobbi.ConstructionSite;

/// <summary>3D models for the house-building scene, such as the crane and the sign. Sizes are in world units.</summary>
static class BuildModels
{
    public const float BoomLength = 10.4f;

    /// <summary>Height of the sign board, in units.</summary>
    public const float SignBoardHeight = 1.7f;

    /// <summary>Y coordinate of the centre of the sign board, in units.</summary>
    public const float SignBoardY = 1.55f;

    /// <summary>Z coordinate of the scaffold's poles and railings, in units.</summary>
    const float RailingZ = -1.6f;

    public static Model House { get; } = MachineBody.Create(Palette.Honey, hasRoof: true);

    public static Model Boom { get; } = Model.Create(mesh =>
    {
        const float BoomScale = 1.4f;
        using (mesh.PushTransform(Vector3.Zero, scale: BoomScale))
            mesh.AddModel(MachineModels.CreateBoom(BoomLength / BoomScale, Palette.Honey.Mix(Palette.Milk, .4f)));
    });

    /// <summary>3D model of the crane's hook, hanging down from its origin.</summary>
    public static Model Hook { get; } = Model.Create(mesh =>
    {
        Vector3[] bend =
        [
            new(0, -.5f, 0), new(.03f, -.68f, 0), new(.27f, -.82f, 0),
            new(.25f, -1.1f, 0), new(0, -1.18f, 0), new(-.24f, -1.02f, 0),
        ];
        mesh.SetPaint(Palette.Poppy).AddBox(0, -.22f, 0, new(.66f, .58f, .4f), edgeRadius: .17f, steps: 3);
        using (mesh.PushTransform(0, -.22f, -.18f)) mesh.SetPaint(Palette.Milk).AddUprightDisc(radius: .14f, thickness: .06f);
        mesh.SetPaint(SiteModels.Rubber).AddTube(radius: .085f, segments: 8, bend);
    });

    public static Model Sign { get; } = Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Straw, .4f))
            .ForBothSides(.6f, x => mesh.AddStandingBox(x, 0, .12f, new(.14f, 2, .14f), edgeRadius: .04f));
        mesh.SetPaint(Palette.Straw).AddBox(0, SignBoardY, .04f, new(1.85f, SignBoardHeight, .1f), edgeRadius: .05f);
    });

    public static Model Crate { get; } = Model.Create(mesh => mesh.SetPaint(Palette.Lagoon).AddStandingBox(new(1.1f), edgeRadius: .1f));

    /// <summary>Texture of the blueprint paper on the sign, with a grid.</summary>
    public static Texture BlueprintSheet { get; } = Texture.FromSvg($"""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 140 128'>
        <rect x='2' y='2' width='136' height='124' rx='9' fill='#BFE4FA' stroke='#FFFAEE' stroke-width='4'/>
        <path stroke='#FFFFFF' stroke-opacity='.6' stroke-width='.6' d='{GetGridPath()}'/>
        </svg>
        """, width: 700, height: 640);

    /// <summary>3D model of the hoarding (a board fence) behind the building plot, running along the x axis.</summary>
    public static Model Hoarding => field ??= Model.Create(mesh =>
    {
        const int BoardCount = 24;
        const float BoardSpacing = 2.4f;
        const float CentreHeight = .95f;
        for (int i = -BoardCount / 2; i < BoardCount / 2; i++)
        {
            float postX = i * BoardSpacing;
            var boardColour = i % 2 == 0 ? Palette.Sky : Palette.Milk;
            mesh.SetPaint(boardColour)
                .AddBox(postX + BoardSpacing / 2, CentreHeight, 0, new(2.25f, 1.5f, .12f), edgeRadius: .05f, steps: 1);
            mesh.SetPaint(Palette.Honey).AddBox(postX, CentreHeight, -.05f, new(.24f, 2 * CentreHeight, .24f), edgeRadius: .06f, steps: 1);
        }
    });

    /// <summary>Creates the model of an unfinished house behind a scaffold.</summary>
    public static Model CreateScaffold(Colour walls) => Model.Create(mesh =>
    {
        DrawUnfinishedHouse(mesh, walls);
        DrawPoles(mesh);
        DrawPlatform(mesh, height: 1.9f);
        DrawPlatform(mesh, height: 3.7f);
    });

    static void DrawUnfinishedHouse(MeshBuilder mesh, Colour walls)
    {
        const float Depth = 2;
        const float FloorHeight = 3.6f;
        const float CourseHeight = .8f;
        mesh.Paint = walls;
        mesh.AddBox(0, FloorHeight / 2, 0, new(5, FloorHeight, Depth), edgeRadius: .08f, steps: 1);
        // The upper floor is unfinished, and only has walls on the left.
        DrawCourse(x: -1, index: 0, width: 3);
        DrawCourse(x: -1.75f, index: 1, width: 1.5f);
        mesh.Paint = Palette.Ocean;
        for (int window = -1; window <= 1; window++)
            mesh.AddBox(window * 1.7f, 2.7f, -Depth / 2, new(.8f, .95f, .1f), edgeRadius: .04f, steps: 1);

        void DrawCourse(float x, int index, float width) =>
            mesh.AddBox(x, FloorHeight + (index + .5f) * CourseHeight, 0, new(width, CourseHeight, Depth), edgeRadius: .08f, steps: 1);
    }

    static void DrawPoles(MeshBuilder mesh)
    {
        const int PoleCount = 4;
        const float PoleHeight = 5.6f;
        const float PoleSpacing = 1.8f;
        const float FirstPoleX = -2.7f;
        mesh.Paint = SiteModels.Steel;
        for (int i = 0; i < PoleCount; i++)
        {
            float x = FirstPoleX + i * PoleSpacing;
            mesh.AddBox(x, PoleHeight / 2, RailingZ, new(.14f, PoleHeight, .14f), edgeRadius: .05f, steps: 1);
        }
    }

    /// <summary>Adds a scaffold platform with a railing to the mesh.</summary>
    static void DrawPlatform(MeshBuilder mesh, float height)
    {
        mesh.SetPaint(Palette.Honey).AddBox(0, height, -1.35f, new(5.9f, .16f, .7f), edgeRadius: .04f, steps: 1);
        mesh.SetPaint(SiteModels.Steel).AddBox(0, height + 1.5f, RailingZ, new(5.6f, .1f, .1f), edgeRadius: .04f, steps: 1);
    }

    static string GetGridPath() => string.Concat(Enumerable.Range(1, 9).Select(i => $"M{14 * i} 4V124M4 {14 * i - 6}H136"));
}
