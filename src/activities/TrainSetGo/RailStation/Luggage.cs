namespace Mobbi.TrainSetGo;

/// <summary>3D models of six pieces of luggage. They face +z and have flat lids for stacking.</summary>
static class Luggage
{
    static readonly Paint brass = Palette.Honey;
    static readonly Paint leather = Palette.Cocoa.WithGloss(.4f);

    public static readonly (Toy Toy, Vector3 Size)[] All =
    [
        Create("Trunk", new(2.2f, 1.25f, 1.3f), DrawTrunk),
        Create("Hat box", new(1.5f, 1.1f, 1.4f), DrawHatBox),
        Create("Suitcase", new(2.15f, .9f, 1.35f), DrawSuitcase),
        Create("Kit bag", new(2, 1.1f, 1.15f), DrawKitBag),
        Create("Hamper", new(1.85f, 1.1f, 1.25f), DrawHamper),
        Create("Spotted case", new(1.55f, 1.2f, 1.05f), DrawSpottedCase),
    ];

    static (Toy, Vector3) Create(string name, Vector3 size, Action<MeshBuilder, Vector3> draw) =>
        (new() { Name = name, Model = Model.Create(mesh => draw(mesh, size)), CollisionShapes = [] }, size);

    // Adds a trunk with a sock hanging out to the mesh.
    static void DrawTrunk(MeshBuilder mesh, Vector3 size)
    {
        DrawCase(mesh, size, Palette.Ocean, seam: leather, straps: brass);
        DrawSock(mesh, frontZ: size.Z / 2 + .1f);
    }

    static void DrawSock(MeshBuilder mesh, float frontZ)
    {
        const float LegX = .42f;
        mesh.SetPaint(Palette.Poppy.WithGloss(.1f)).AddTube(radius: .1f, segments: 7, new(LegX, .85f, frontZ - .15f),
            new(LegX, .74f, frontZ), new(LegX, .34f, frontZ), new(.22f, .24f, frontZ));
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddSphere(new(.2f, .24f, frontZ), radius: .115f, detail: 3);
    }

    static void DrawSuitcase(MeshBuilder mesh, Vector3 size) => DrawCase(mesh, size, Palette.Poppy, seam: Palette.Milk, straps: leather);

    static void DrawSpottedCase(MeshBuilder mesh, Vector3 size)
    {
        DrawCase(mesh, size, Palette.Plum, seam: brass);
        foreach (var (x, y) in new[] { (-.42f, .58f), (0, .34f), (.42f, .58f) })
            mesh.SetPaint(Palette.Milk).ForBothSides(size.Z / 2, z => mesh.AddDot(new(x, y, z), new(0, 0, z), radius: .15f));
    }

    /// <summary>Adds a suitcase with a handle and a seam below the lid.</summary>
    /// <param name="seam">Paint of the seam.</param>
    /// <param name="straps">Paint of the straps, or null for none.</param>
    static void DrawCase(MeshBuilder mesh, Vector3 size, Colour colour, Paint seam, Paint? straps = null)
    {
        float seamHeight = size.Y * .68f;
        mesh.SetPaint(colour).AddStandingBox(size, edgeRadius: .22f, steps: 3);
        mesh.SetPaint(seam).AddBox(0, seamHeight, 0, new(size.X + .05f, .1f, size.Z + .05f), edgeRadius: .05f);
        DrawHandle(mesh, seamHeight, frontZ: size.Z / 2);
        if (straps is { } strapPaint) DrawStraps(mesh, size, strapPaint, seamHeight);
    }

    static void DrawHandle(MeshBuilder mesh, float height, float frontZ)
    {
        Vector3[] curve =
        [
            new(-.3f, height, frontZ), new(-.24f, height - .08f, frontZ + .2f),
            new(.24f, height - .08f, frontZ + .2f), new(.3f, height, frontZ),
        ];
        mesh.SetPaint(brass).AddTube(radius: .07f, segments: 7, curve);
    }

    // Adds two straps around a suitcase to the mesh, with buckles at the height of its seam.
    static void DrawStraps(MeshBuilder mesh, Vector3 size, Paint paint, float buckleHeight)
    {
        const float SideOffset = .7f;
        float frontZ = size.Z / 2;
        Vector3 strapSize = new(.19f, size.Y + .03f, size.Z + .08f);
        mesh.SetPaint(paint).ForBothSides(SideOffset, x => mesh.AddStandingBox(x, -.01f, 0, strapSize, edgeRadius: .09f));
        mesh.SetPaint(brass)
            .ForBothSides(SideOffset, x => mesh.AddBox(x, buckleHeight, frontZ + .03f, new(.28f, .26f, .1f), edgeRadius: .04f));
    }

    static void DrawHatBox(MeshBuilder mesh, Vector3 size)
    {
        const float LidHeight = .32f;
        float radius = size.X / 2;
        var profile = Outline.RoundedOpen(radius: .08f, steps: 2, new(0, 0), new(radius - .05f, 0), new(radius - .05f, .85f));
        Paint[] stripes = [.. Enumerable.Range(0, 12).Select(static i => (Paint)(i % 2 == 0 ? Palette.Blossom : Palette.Milk))];
        mesh.AddRevolvedPanels(2, profile, stripes);
        mesh.SetPaint(Palette.Berry.Mix(Palette.Blossom, .35f));
        using (mesh.PushTransform(0, size.Y - LidHeight, 0)) mesh.AddCylinder(radius + .03f, LidHeight, edgeRadius: .1f);
        DrawBow(mesh, frontZ: radius);
    }

    static void DrawBow(MeshBuilder mesh, float frontZ)
    {
        const float Height = .9f;
        mesh.SetPaint(brass);
        mesh.ForBothSides(.22f, x => mesh.AddSphere(new(x, Height, frontZ + .02f), new Vector3(.22f, .16f, .09f), detail: 4));
        mesh.SetPaint(Palette.Carrot).AddSphere(new(0, Height, frontZ + .08f), radius: .1f, detail: 3);
    }

    static void DrawKitBag(MeshBuilder mesh, Vector3 size)
    {
        const float BandWidth = .18f;
        float radius = size.Y / 2;
        float bandRadius = radius + .03f;
        using var _ = mesh.PushTransform(new Vector3(size.X / 2, radius, 0), roll: 90);
        mesh.SetPaint(Palette.Leaf.WithGloss(.25f)).AddCylinder(radius, size.X, edgeRadius: .3f, segments: 20);
        mesh.SetPaint(Palette.Milk.WithGloss(.25f));
        mesh.ForBothSides(.45f, y => mesh.AddRevolved(new Vector3(0, size.X / 2 + y - BandWidth / 2, 0), segments: 20, edgeRadius: .03f,
            new(0, 0), new(bandRadius, 0), new(bandRadius, BandWidth), new(0, BandWidth)));
    }

    static void DrawHamper(MeshBuilder mesh, Vector3 size)
    {
        const float BasketHeight = .9f;
        DrawWickerwork(mesh, size);
        DrawChequeredCloth(mesh, size);
        mesh.SetPaint(Palette.Carrot.WithGloss(.3f))
            .AddStandingBox(0, BasketHeight, 0, new(size.X + .08f, size.Y - BasketHeight, size.Z + .1f), edgeRadius: .09f);
    }

    static void DrawWickerwork(MeshBuilder mesh, Vector3 size)
    {
        for (int row = 0; row < 4; row++)
        {
            Vector3 rowSize = new(size.X - .28f + row * .07f, .25f, size.Z - .24f + row * .06f);
            mesh.SetPaint(Palette.Straw.Mix(Palette.Carrot, row % 2 == 0 ? .65f : .4f).WithGloss(.3f));
            mesh.AddStandingBox(0, row * .22f, 0, rowSize, edgeRadius: .11f);
        }
    }

    // Adds the geometry of the piece of chequered cloth that hangs out below the lid of the luggage.
    static void DrawChequeredCloth(MeshBuilder mesh, Vector3 size)
    {
        const float SquareSize = .26f;
        for (int i = 0; i < 7; i++)
        {
            mesh.SetPaint((i % 2 == 0 ? Palette.Poppy : Palette.Milk).WithGloss(.1f));
            mesh.AddBox((i - 3) * SquareSize, .8f, 0, new(SquareSize, SquareSize, size.Z + .04f), edgeRadius: .06f, steps: 1);
        }
    }
}
