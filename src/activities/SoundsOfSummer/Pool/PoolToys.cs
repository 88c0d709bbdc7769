namespace Mobbi.SoundsOfSummer;

/// <summary>3D models for the pool party. Sizes are in world units.</summary>
static class PoolToys
{
    /// <summary>Height of the electric fan's hub above the ground, in units.</summary>
    public const float FanHeight = 1.7f;

    /// <summary>Height of the spinning flower head above the base of its pot, in units.</summary>
    public const float FlowerHeight = 1.75f;

    /// <summary>Height of the soil above the base of the flower pot, in units.</summary>
    const float SoilHeight = .7f;

    const float CoolerWidth = 1.3f;
    const float CoolerHeight = .95f;
    const float CoolerDepth = .9f;

    /// <summary>Pink trim colour of the DJ booth and the electric fan.</summary>
    public static readonly Colour Trim = new(0xFF7FC2);
    static readonly Colour wall = new(0xFFE9D2);

    /// <summary>Creates the model of the pool's rim along the left and back sides. The water is at ground level.</summary>
    public static Model CreatePoolEdge(float width, float depth) => Model.Create(mesh =>
    {
        const float EdgeWidth = .5f;
        const float EdgeHeight = .2f;
        // The rim is hardly higher than the water. Otherwise, guests who stand on it would sink into it.
        const float CentreHeight = -.03f;
        mesh.Paint = wall.WithGloss(.35f);
        DrawLeftEdge();
        DrawBackEdge();

        void DrawLeftEdge() =>
            mesh.AddBox(0, CentreHeight, depth / 2, new(EdgeWidth, EdgeHeight, depth + EdgeWidth), edgeRadius: .09f);

        void DrawBackEdge() => mesh.AddBox(width / 2, CentreHeight, depth, new(width, EdgeHeight, EdgeWidth), edgeRadius: .09f);
    });

    /// <summary>Creates the model of the illuminated pool floor.</summary>
    public static Model CreatePoolFloor(float width, float depth) => Model.Create(mesh =>
    {
        mesh.Paint = new Colour(0x35C7F2).WithGlow(.55f);
        mesh.AddBox(width / 2, -.02f, depth / 2, new(width, .08f, depth), edgeRadius: .01f, steps: 1);
    });

    /// <summary>Creates the model of a ring of flower petals around the y-axis.</summary>
    public static Model CreatePetals(Colour colour, float radius, int count, float height) => Model.Create(mesh =>
    {
        // Distance from the axis to the centre of a petal, as a fraction of the ring's radius.
        const float CentreFraction = .62f;
        mesh.Paint = colour.WithGloss(.4f);
        foreach (var direction in Angle.Directions(count))
        {
            Vector3 centre = new(direction.X * radius * CentreFraction, height, direction.Y * radius * CentreFraction);
            float radiusX = radius * (.2f + .26f * MathF.Abs(direction.X));
            float radiusZ = radius * (.2f + .26f * MathF.Abs(direction.Y));
            mesh.AddSphere(centre, new Vector3(radiusX, .07f, radiusZ), detail: 7);
        }
    });

    public static readonly Model FlowerPot = Model.Create(static mesh =>
    {
        DrawPot(mesh);
        DrawStemAndLeaves(mesh);
    });

    /// <summary>3D model of the spinning flower's centre, without the petals.</summary>
    public static readonly Model FlowerCentre = Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Honey.WithGloss(.5f);
        mesh.AddSphere(new(0, .14f, 0), new Vector3(.2f, .13f, .2f), detail: 7);
    });

    /// <summary>3D model of the electric fan's stand and cage, without the blades.</summary>
    public static readonly Model FanStand = Model.Create(static mesh =>
    {
        Vector2[] footProfile = [new(0, 0), new(.42f, 0), new(.38f, .12f), new(0, .16f)];
        mesh.Paint = Palette.Milk.WithGloss(.5f);
        mesh.AddRevolved(segments: 28, edgeRadius: .05f, footProfile);
        mesh.AddTube(radius: .06f, segments: 8, new(0, .1f, 0), new(0, FanHeight, .1f));
        mesh.Paint = Trim.WithGloss(.5f);
        using (mesh.PushTransform(0, FanHeight, .06f)) mesh.AddUprightRing(radius: .66f, thickness: .08f, segments: 32);
    });

    public static readonly Model FanBlades = Model.Create(static mesh =>
    {
        const float BladeDistance = .32f;
        mesh.Paint = Palette.Lagoon.WithGloss(.5f);
        foreach (var direction in Angle.Directions(3))
        {
            Vector3 radii = new(.12f + .2f * MathF.Abs(direction.X), .12f + .2f * MathF.Abs(direction.Y), .05f);
            mesh.AddSphere(new(direction * BladeDistance, 0), radii, detail: 7);
        }
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(default, radius: .12f, detail: 6);
    });

    /// <summary>3D model of the cooler without its drawer, which holds the ice and opens towards the viewer.</summary>
    public static readonly Model Cooler = Model.Create(static mesh =>
    {
        DrawCoolerBox(mesh);
        DrawCoolerLid(mesh);
    });

    public static readonly Model CoolerDrawer = Model.Create(static mesh =>
    {
        DrawDrawerBox(mesh);
        DrawDrawerHandle(mesh);
        DrawIceCubes(mesh);
    });

    static void DrawPot(MeshBuilder mesh)
    {
        const float BodyHeight = .62f;
        const float RimHeight = .78f;
        const float RimRadius = .56f;
        Vector2[] profile =
        [
            new(0, 0), new(.36f, 0), new(.5f, BodyHeight),
            new(RimRadius, BodyHeight), new(RimRadius, RimHeight), new(.4f, RimHeight),
            new(0, SoilHeight),
        ];
        mesh.Paint = new Colour(0xE8744F).WithGloss(.3f);
        mesh.AddRevolved(segments: 28, edgeRadius: .05f, profile);
    }

    static void DrawStemAndLeaves(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Leaf.WithGloss(.3f);
        mesh.AddTube(radius: .08f, segments: 8, new(0, SoilHeight, 0), new(.06f, 1.2f, 0), new(0, FlowerHeight - .05f, .05f));
        mesh.ForBothSides(.3f, x => mesh.AddSphere(new(x, 1.05f, 0), new Vector3(.32f, .09f, .16f), detail: 6));
    }

    static void DrawCoolerBox(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Lagoon.WithGloss(.5f);
        mesh.ForBothSides(.6f, DrawSideWall);
        DrawBackWall();
        DrawBottom();

        void DrawSideWall(float x) => mesh.AddStandingBox(x, 0, 0, new(.14f, CoolerHeight, CoolerDepth), edgeRadius: .05f);

        void DrawBackWall() => mesh.AddStandingBox(0, 0, .4f, new(CoolerWidth, CoolerHeight, .12f), edgeRadius: .05f);

        void DrawBottom() => mesh.AddStandingBox(0, 0, 0, new(CoolerWidth, .16f, CoolerDepth), edgeRadius: .05f);
    }

    static void DrawCoolerLid(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.WithGloss(.5f);
        mesh.AddStandingBox(0, .85f, 0, new(CoolerWidth + .12f, .16f, CoolerDepth + .1f), edgeRadius: .07f);
    }

    static void DrawDrawerBox(MeshBuilder mesh)
    {
        const float BottomHeight = .2f;
        mesh.Paint = Palette.Sky.WithGloss(.5f);
        DrawFront();
        DrawBottom();

        void DrawFront() => mesh.AddStandingBox(0, BottomHeight, -.38f, new(1.04f, .6f, .12f), edgeRadius: .05f);

        void DrawBottom() => mesh.AddStandingBox(0, BottomHeight, 0, new(1.02f, .08f, .7f), edgeRadius: .03f);
    }

    static void DrawDrawerHandle(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.WithGloss(.6f);
        mesh.AddBox(0, .56f, -.48f, new(.42f, .1f, .1f), edgeRadius: .04f);
    }

    static void DrawIceCubes(MeshBuilder mesh)
    {
        const float CubeSize = .24f;
        const float CubeHeight = .42f;
        mesh.Paint = Palette.Milk.Mix(Palette.Sky, .25f).WithGloss(.9f);
        foreach (var (x, z) in new[] { (-.3f, -.1f), (0f, .08f), (.28f, -.12f) })
            using (mesh.PushTransform(x, CubeHeight, z, yaw: 30 * x)) mesh.AddBox(new(CubeSize), edgeRadius: .05f);
    }
}
