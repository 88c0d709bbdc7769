namespace Mobbi.ConstructionSite;

/// <summary>Models of the snack stall, the toilet and the furniture of the lunch scene, in world units.</summary>
static class LunchModels
{
    public const float CounterHeight = 1;
    public const float TableHeight = .72f;
    public const float TableRadius = 1.2f;
    public const float StoolHeight = .42f;
    public const float ToiletSeatHeight = .62f;

    static readonly Colour cream = new(0xFFF1D2);
    static readonly Colour cabin = new(0x2F8FE0);

    /// <summary>Model of the snack stall. The front edge of its counter is at z = 0.</summary>
    public static Model Stall { get; } = Model.Create(mesh =>
    {
        DrawCounter(mesh);
        DrawBackWall(mesh);
        mesh.SetPaint(cream).ForBothSides(1.55f, x => mesh.AddTube(radius: .06f, segments: 8, new(x, .9f, .55f), new(x, 2.9f, .55f)));
        DrawAwning(mesh);
    });

    /// <summary>Model of a sauce bottle. Its origin is at its centre, so that it can be tilted.</summary>
    public static Model Bottle { get; } = Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Poppy)
            .AddRevolved(segments: 20, edgeRadius: .06f, new(0, -.3f), new(.17f, -.3f), new(.17f, .14f), new(.1f, .22f), new(0, .22f));
        mesh.SetPaint(cream)
            .AddRevolved(segments: 20, edgeRadius: .01f, new(.16f, -.16f), new(.178f, -.16f), new(.178f, .04f), new(.16f, .04f));
        mesh.SetPaint(Palette.Honey).AddRevolved(segments: 14, edgeRadius: .02f, new(0, .2f), new(.11f, .2f), new(.11f, .28f),
            new(.04f, .29f), new(.025f, .42f), new(0, .42f));
        mesh.SetPaint(Palette.Poppy).AddSphere(new(0, -.06f, -.16f), new Vector3(.07f, .065f, .035f));
    });

    public static Model Table { get; } = Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Carrot).AddRevolved(segments: 28, edgeRadius: .04f, new(0, 0), new(.7f, 0), new(.7f, .1f), new(.36f, .1f),
            new(.36f, TableHeight - .1f), new(0, TableHeight - .1f));
        using (mesh.PushTransform(0, TableHeight - .12f, 0))
            mesh.SetPaint(Palette.Straw).AddCylinder(TableRadius, height: .12f, edgeRadius: .04f, segments: 40);
    });

    public static Model Plate { get; } = Model.Create(mesh =>
    {
        using (mesh.PushTransform(0, -.03f, 0))
            mesh.SetPaint(Palette.Milk).AddCylinder(radius: .43f, height: .035f, edgeRadius: .015f, segments: 22);
    });

    public static Model Stool { get; } = Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Lagoon).AddRevolved(segments: 22, edgeRadius: .04f, new(0, 0), new(.3f, 0), new(.26f, StoolHeight - .08f),
            new(0, StoolHeight - .08f));
        using (mesh.PushTransform(0, StoolHeight - .1f, 0))
            mesh.SetPaint(Palette.Honey).AddCylinder(radius: .34f, height: .1f, edgeRadius: .04f, segments: 22);
    });

    public static Model Parasol { get; } = Model.Create(mesh =>
    {
        mesh.SetPaint(cream).AddTube(radius: .04f, segments: 8, default, new(0, 3.3f, 0));
        using (mesh.PushTransform(0, 2.7f, 0))
            mesh.AddRevolvedPanels(40, mesh.CreateSmoothProfile(new(0, .04f), new(1.33f, 0), new(1.38f, .06f), new(.85f, .4f), new(0, .6f)),
                Palette.Honey, cream, Palette.Carrot, cream, Palette.Honey, cream, Palette.Carrot, cream);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(0, 3.36f, 0), radius: .1f);
    });

    /// <summary>Model of the portable toilet, which is open towards +z.</summary>
    public static Model Cabin { get; } = Model.Create(mesh =>
    {
        DrawCabinWalls(mesh);
        DrawToilet(mesh);
        mesh.SetPaint(SiteModels.Steel).AddTube(radius: .07f, segments: 8, new(.45f, 2.6f, -.4f), new(.45f, 3.05f, -.4f));
    });

    /// <summary>
    /// Model of the toilet's door, with its hinge at x = 0. It is so low that the head of a sitting figure is visible above it.
    /// </summary>
    public static Model Door { get; } = Model.Create(mesh =>
    {
        mesh.SetPaint(cabin.Mix(Palette.Milk, .15f)).AddStandingBox(.63f, .16f, 0, new(1.26f, 1.08f, .09f), edgeRadius: .04f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(1.1f, .75f, .08f), radius: .07f);
        using (mesh.PushTransform(new Vector3(.6f, .78f, .1f), scale: .5f))
            mesh.SetPaint(Palette.Blossom).AddModel(ParticleArt.Heart, Palette.Blossom);
    });

    /// <summary>Model of a scaffold with one floor of planks.</summary>
    public static Model Scaffolding { get; } = Model.Create(mesh =>
    {
        const float PoleSpacing = 2.9f;
        const float PoleHeight = 7;
        mesh.Paint = SiteModels.Steel.Mix(Palette.Milk, .35f);
        for (int i = -4; i <= 4; i++)
            foreach (float z in stackalloc[] { 0, 1f })
                mesh.AddTube(radius: .06f, segments: 6, new(i * PoleSpacing, 0, z), new(i * PoleSpacing, PoleHeight, z));
        for (int i = -4; i < 4; i += 3)
            mesh.AddTube(radius: .04f, segments: 6, new(i * PoleSpacing, .4f, 1), new((i + 1) * PoleSpacing, 3.2f, 1));
        mesh.AddTube(radius: .05f, segments: 6, new(-12, 4.6f, 0), new(12, 4.6f, 0));
        mesh.SetPaint(Palette.Straw).AddStandingBox(0, 3.25f, .5f, new(24, .24f, 1.2f), edgeRadius: .04f, steps: 1);
    });

    /// <summary>Model of planks above the lunch scene. They are off the screen, but sunlight falls through the gaps between them.</summary>
    public static Model OverheadPlanks { get; } = Model.Create(mesh =>
    {
        const float PlankSpacing = 3.4f;
        mesh.Paint = Palette.Straw;
        for (int row = 0; row < 5; row++)
        {
            float rowOffset = row * 3.1f % PlankSpacing;
            for (int i = -3; i < 3; i++)
                mesh.AddBox((i + .5f) * PlankSpacing + rowOffset, 0, -1.2f + row * 1.1f, new(2.2f, .1f, .75f), edgeRadius: .03f, steps: 1);
        }
    });

    static void DrawCounter(MeshBuilder mesh)
    {
        mesh.SetPaint(cream).AddStandingBox(0, 0, .35f, new(3.2f, CounterHeight - .08f, .6f), edgeRadius: .06f);
        for (int board = 0; board < 7; board++)
            mesh.SetPaint(GetStripeColour(board))
                .AddStandingBox((board - 3) * .45f, .1f, .04f, new(.42f, .72f, .06f), edgeRadius: .03f, steps: 1);
        mesh.SetPaint(Palette.Honey).AddStandingBox(0, CounterHeight - .1f, .3f, new(3.5f, .1f, .85f), edgeRadius: .04f);
    }

    /// <summary>Adds the back wall of the snack stall with a shelf, and the platform on which the cook stands.</summary>
    static void DrawBackWall(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Lagoon.Mix(Palette.Sky, .4f)).AddStandingBox(0, 0, 1.65f, new(3.2f, 3, .14f), edgeRadius: .05f);
        mesh.SetPaint(Palette.Straw).AddStandingBox(0, 0, 1.15f, new(3.1f, .5f, .9f), edgeRadius: .04f, steps: 1);
        mesh.SetPaint(Palette.Straw).AddStandingBox(1, 1.75f, 1.5f, new(1, .06f, .25f), edgeRadius: .02f, steps: 1);
    }

    /// <summary>Adds the striped awning of the snack stall, with a round flap at the front of each stripe.</summary>
    static void DrawAwning(MeshBuilder mesh)
    {
        const float StripeWidth = .45f;
        for (int stripe = 0; stripe < 8; stripe++)
        {
            float x = (stripe - 3.5f) * StripeWidth;
            mesh.Paint = GetStripeColour(stripe);
            using (mesh.PushTransform(new Vector3(x, 3.05f, .85f), pitch: -14))
                mesh.AddBox(new(StripeWidth, .1f, 1.8f), edgeRadius: .03f, steps: 1);
            using (mesh.PushTransform(x, 2.8f, 0)) mesh.AddUprightDisc(StripeWidth / 2, thickness: .07f, edgeRadius: .03f, segments: 16);
        }
    }

    static Colour GetStripeColour(int index) => index % 2 == 0 ? Palette.Poppy : cream;

    static void DrawCabinWalls(MeshBuilder mesh)
    {
        Paint floor = SiteModels.Steel;
        Paint backWall = Palette.Sky;
        Paint roof = Palette.Milk;
        mesh.SetPaint(floor).AddStandingBox(new(1.55f, .12f, 1.4f), edgeRadius: .04f);
        mesh.SetPaint(cabin).ForBothSides(.68f, x => mesh.AddStandingBox(x, .1f, 0, new(.12f, 2.4f, 1.3f), edgeRadius: .05f));
        mesh.SetPaint(backWall).AddStandingBox(0, .1f, -.6f, new(1.4f, 2.4f, .1f), edgeRadius: .04f);
        mesh.SetPaint(cabin).AddStandingBox(0, 2.25f, .6f, new(1.4f, .3f, .12f), edgeRadius: .04f);
        mesh.SetPaint(roof).AddStandingBox(0, 2.48f, 0, new(1.7f, .26f, 1.6f), edgeRadius: .12f);
    }

    static void DrawToilet(MeshBuilder mesh)
    {
        const float RimHeight = ToiletSeatHeight - .1f;
        mesh.Paint = Palette.Milk;
        mesh.AddRevolved(new(0, .1f, -.05f), segments: 22, edgeRadius: .05f, new(0, 0), new(.25f, 0), new(.24f, .25f), new(.4f, RimHeight),
            new(0, RimHeight));
        mesh.AddStandingBox(0, .65f, -.45f, new(.7f, .55f, .22f), edgeRadius: .06f);
    }
}
