using static Toybox.Palette;

namespace Mobbi.HomeDecorating;

/// <summary>Models of the bedroom's furniture. Sizes are in scene units.</summary>
static class BedroomToys
{
    /// <summary>Height of the platform at the top of the slide, in units.</summary>
    public const float TowerHeight = 1.62f;

    /// <summary>Height of the step beside the slide, in units.</summary>
    public const float StepHeight = .8f;

    /// <summary>Path along which figures slide down, in the local space of the slide.</summary>
    public static readonly Vector3[] SlidePath =
        [new(-.5f, TowerHeight, 0), new(-.95f, 1.5f, 0), new(-1.6f, 1, 0), new(-2.25f, .52f, 0), new(-2.85f, .3f, 0), new(-3.4f, .27f, 0)];

    public static readonly Vector3 StepPosition = new(1.12f, StepHeight, 0);
    public static readonly Vector3 SlideEndPosition = new(1.3f, 0, -1.45f);

    static readonly Colour lilac = new(0xB79BE8);
    static readonly Colour night = new(0x3B4BA8);

    public static readonly Model Slide = Model.Create(static mesh =>
    {
        const float TowerX = .05f;
        const float StepX = 1.12f;
        const float RailingX = -.45f;
        var path = Drawing.CreateCatmullRomCurve(SlidePath, 5);
        for (int i = 1; i < path.Length; i++) DrawChuteSection(path[i - 1], path[i]);
        DrawChuteEdges();
        DrawChuteFoot();
        DrawTower();
        DrawStep();
        DrawStar(new(TowerX, .78f, -.69f), Honey, radius: .36f, thickness: .1f, edgeRadius: .04f);
        DrawStar(new(StepX, .36f, -.62f), Milk, radius: .2f, thickness: .08f, edgeRadius: .03f);
        foreach (float z in stackalloc[] { -.62f, .62f }) DrawRailingPost(z);

        void DrawChuteSection(Vector3 start, Vector3 end)
        {
            var rotation = Matrix4x4.CreateFromQuaternion(Angle.LookRotation(end - start));
            var translation = Matrix4x4.CreateTranslation((end + start) / 2);
            float length = Vector3.Distance(end, start) + .07f;
            mesh.Paint = Honey.WithGloss(.6f);
            using (mesh.PushTransform(rotation * translation))
                mesh.AddBox(0, -.07f, 0, new(1.05f, .12f, length), edgeRadius: .03f, steps: 1);
        }

        void DrawChuteEdges()
        {
            mesh.Paint = Honey.Mix(Carrot, .35f).WithGloss(.6f);
            foreach (float z in stackalloc[] { -.55f, .55f })
                mesh.AddTube(radius: .12f, segments: 12, [.. path.Select(point => point.Add(y: .05f, z: z))]);
        }

        // Draws the support at the lower end of the chute.
        void DrawChuteFoot()
        {
            mesh.Paint = lilac.WithGloss(.4f);
            mesh.AddStandingBox(-2.9f, 0, 0, new(.5f, .16f, 1.1f), edgeRadius: .06f);
        }

        void DrawTower()
        {
            mesh.Paint = lilac.WithGloss(.4f);
            mesh.AddStandingBox(TowerX, 0, 0, new(1.25f, TowerHeight - .14f, 1.35f), edgeRadius: .1f);
            mesh.Paint = night.WithGloss(.4f);
            mesh.AddStandingBox(TowerX, TowerHeight - .16f, 0, new(1.38f, .16f, 1.48f), edgeRadius: .07f);
        }

        void DrawStep()
        {
            mesh.Paint = night.WithGloss(.4f);
            mesh.AddStandingBox(StepX, 0, 0, new(.95f, StepHeight - .12f, 1.2f), edgeRadius: .09f);
            mesh.Paint = lilac.Mix(Milk, .35f).WithGloss(.4f);
            mesh.AddStandingBox(StepX, StepHeight - .14f, 0, new(1, .14f, 1.26f), edgeRadius: .06f);
        }

        void DrawStar(Vector3 position, Colour colour, float radius, float thickness, float edgeRadius)
        {
            mesh.Paint = colour.WithGloss(.5f);
            using (mesh.PushTransform(position)) mesh.AddExtruded(Symbols.CreateStar(mesh, radius), thickness, edgeRadius);
        }

        void DrawRailingPost(float z)
        {
            mesh.Paint = lilac.Mix(Milk, .35f).WithGloss(.4f);
            mesh.AddTube(radius: .075f, segments: 10, new(RailingX, TowerHeight, z), new(RailingX, TowerHeight + .75f, z));
            mesh.Paint = Honey.WithGloss(.6f);
            mesh.AddSphere(new(RailingX, TowerHeight + .82f, z), radius: .14f, detail: 6);
        }
    });

    /// <summary>
    /// Creates the model of a brick in the wall that the player paints. The pivot is its centre, and its pegs point towards the viewer.
    /// </summary>
    public static Model CreateWallBrick(Vector2 size) => Model.Create(mesh =>
    {
        mesh.AddBox(0, 0, 0, new(size.X - .04f, size.Y - .04f, .3f), edgeRadius: .06f);
        mesh.ForBothSides(size.X / 4, x =>
        {
            using (mesh.PushTransform(x, 0, -.17f)) mesh.AddUprightDisc(radius: .15f, thickness: .12f, edgeRadius: .04f, segments: 18);
        });
    });

    public static Model CreateFrame(Vector2 size) => Model.Create(mesh =>
    {
        const float Border = .34f;
        mesh.Paint = night.WithGloss(.3f);
        mesh.AddBox(size.X / 2, size.Y / 2, .14f, new(size.X + Border, size.Y + Border, .2f), edgeRadius: .1f);
    });

    public static readonly Model Drawer = Model.Create(static mesh =>
    {
        // Front.
        mesh.Paint = lilac.Mix(Milk, .5f).WithGloss(.4f);
        mesh.AddBox(0, .24f, 0, new(1.42f, .46f, .1f), edgeRadius: .05f);
        // Bottom and side walls.
        mesh.Paint = Milk;
        mesh.AddStandingBox(0, .05f, .36f, new(1.25f, .06f, .7f), edgeRadius: .02f);
        mesh.ForBothSides(.6f, x => mesh.AddStandingBox(x, .05f, .36f, new(.06f, .34f, .7f), edgeRadius: .02f));
        // Knob.
        mesh.Paint = Honey.WithGloss(.5f);
        mesh.AddSphere(new(0, .26f, -.09f), radius: .08f, detail: 5);
        // Rolled-up clothes.
        foreach (var (x, colour) in new[] { (-.36f, Blossom), (0f, Honey), (.36f, Palette.Sky) })
        {
            mesh.Paint = colour.WithGloss(.3f);
            mesh.AddSphere(new(x, .24f, .3f), new Vector3(.17f, .15f, .24f), detail: 5);
        }
    });

    public static readonly Model Chest = Model.Create(static mesh =>
    {
        // Side walls, back wall and bottom.
        mesh.Paint = night.Mix(lilac, .4f).WithGloss(.35f);
        mesh.ForBothSides(.78f, x => mesh.AddStandingBox(x, 0, 0, new(.12f, 1.24f, .9f), edgeRadius: .04f));
        mesh.AddStandingBox(0, 0, .36f, new(1.6f, 1.24f, .12f), edgeRadius: .04f);
        mesh.AddStandingBox(0, .02f, 0, new(1.6f, .12f, .86f), edgeRadius: .04f);
        // Top.
        mesh.Paint = Milk.Mix(lilac, .2f).WithGloss(.4f);
        mesh.AddStandingBox(0, 1.2f, -.02f, new(1.8f, .13f, 1.06f), edgeRadius: .05f);
        // Lower drawer, which does not open.
        mesh.Paint = lilac.Mix(Milk, .5f).WithGloss(.4f);
        mesh.AddBox(0, .38f, -.42f, new(1.42f, .46f, .1f), edgeRadius: .05f);
        mesh.Paint = Honey.WithGloss(.5f);
        mesh.AddSphere(new(0, .4f, -.51f), radius: .08f, detail: 5);
    });
}
