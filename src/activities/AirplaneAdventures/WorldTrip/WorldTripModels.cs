using static Mobbi.AirplaneAdventures.SceneBuilding;

namespace Mobbi.AirplaneAdventures;

/// <summary>3D models of the world trip: the plane, the ice, and scenery that is only used here.</summary>
static class WorldTripModels
{
    public const float IceRadius = 7;

    // Position of the plane's tail, relative to its pivot.
    const float TailX = 5.9f;
    const float TailY = 3;

    /// <summary>Points of the path down an ice slide, from top to bottom.</summary>
    public static readonly Vector3[] SlidePath = [new(0, 3, .8f), new(0, 2.3f, 2), new(0, .9f, 3.4f), new(0, .2f, 4.8f), new(0, 0, 6.4f)];

    static readonly Colour ice = new(0xA8E4F8);
    static readonly Colour jade = new(0x2E8C74);
    static readonly Colour lacquer = new(0xD03828);

    static readonly PaintRegion[] hullRegions =
    [
        // Nose of the plane, and stripe along its hull.
        new(Sdf.HalfSpace(Vector3.UnitX, height: -4.9f), Palette.Poppy.WithGloss(1)),
        new(Sdf.Box(12, .2f, 4, cornerRadius: .01f).At(0, 2.1f, 0), Palette.Poppy.WithGloss(1)),
    ];

    static readonly Model hull =
        ShapeMesher.Build(PlaneParts.CreateFuselage(new(6.2f, 3, 0)), Palette.Honey.WithGloss(1), hullRegions, cellSize: .16f);

    public static readonly Toy Plane = new()
    {
        Name = "Touring plane",
        Model = Model.Create(DrawPlane),
        Controller = WorldTripAnimators.Plane,
        // Thin, so that touches reach the characters in front of the plane.
        CollisionShapes = [CollisionShape.Box(new(12, 2.1f, .3f), new(0, 1.5f, 0))],
    };

    /// <summary>Branch with a flat end on which a character can sit.</summary>
    public static readonly Toy Branch = CreateProp("Branch", mesh =>
    {
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Carrot, .2f).WithGloss(.3f))
            .AddTube(8, static t => .3f - .1f * t, new(-1.7f, -1, 1.4f), new(-.9f, -.4f, .6f), new(.4f, -.22f, 0));
        mesh.SetPaint(Palette.Leaf).AddSphere(new(0, -.12f, 0), new Vector3(.95f, .16f, .8f), detail: 5);
    }, collisionShapes: []);

    public static readonly Toy Pagoda = CreateProp("Pagoda", mesh =>
    {
        for (int storey = 0; storey < 3; storey++) AddStorey(mesh, storey);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 7.6f, 0), radius: .3f, detail: 4);
    });

    /// <summary>Open food cupboard, without its door.</summary>
    public static readonly Toy FoodBox = CreateProp("Food box", mesh =>
    {
        // Base, sides, back and top of the cupboard.
        mesh.AddStandingBox(new(2.5f, .7f, 1.9f), edgeRadius: .12f);
        mesh.ForBothSides(1.15f, x => mesh.AddStandingBox(x, 0, 0, new(.22f, 2.7f, 1.9f), edgeRadius: .1f));
        mesh.SetPaint(Palette.Straw).AddStandingBox(0, 0, .85f, new(2.3f, 2.7f, .2f), edgeRadius: .08f);
        mesh.SetPaint(Palette.Honey).AddStandingBox(0, 2.6f, 0, new(2.8f, .3f, 2.2f), edgeRadius: .14f);
    }, [CollisionShape.Box(new(2.5f, 2.9f, .3f), new(0, 1.45f, .85f))]);

    /// <summary>Model of the food cupboard's door, decorated with an apple. The pivot is the hinge.</summary>
    public static readonly Model FoodBoxDoor = Model.Create(mesh =>
    {
        mesh.AddStandingBox(-1.2f, 0, 0, new(2.4f, 1.95f, .16f), edgeRadius: .07f);
        AddDoorPlate(mesh);
        AddDoorKnob(mesh);
        AddApple(mesh);
    });

    public static readonly Toy Ice = new()
    {
        Name = "Ice",
        Role = RenderRole.Backdrop,
        Model = Model.Create(mesh =>
        {
            mesh.SetPaint(ice).AddCylinder(IceRadius, height: .04f, edgeRadius: .01f, segments: 48);
            mesh.SetPaint(Palette.Milk.WithGloss(.2f)).AddFlatRing(IceRadius, thickness: .16f, segments: 48);
            AddSkateTracks(mesh);
        }),
    };

    public static readonly Toy Slide = CreateProp("Ice slide", mesh =>
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.3f)).AddStandingBox(0, 0, -.1f, new(2.5f, 3, 2.2f), edgeRadius: .45f, steps: 3);
        AddRamp(mesh);
        AddHandrails(mesh);
    }, collisionShapes: []);

    static void DrawPlane(MeshBuilder mesh)
    {
        mesh.AddModel(hull);
        AddWingsAndTail(mesh);
        AddTailBadge(mesh);
        AddStuds(mesh);
        mesh.AddCushions(Palette.Lagoon);
        mesh.AddUndercarriage(Palette.Poppy);
    }

    static void AddWingsAndTail(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy).AddWings(2.3f, 1.3f, halfSpan: 4.2f, chord: 2.6f, sweep: .2f);
        mesh.AddWings(TailX, TailY, halfSpan: 2, chord: 1.3f, sweep: .3f);
        mesh.AddFin(TailX, TailY);
    }

    static void AddTailBadge(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Sky).ForBothSides(.18f, z => mesh.AddDot(new(6.3f, 4.5f, z), new(0, 0, z), radius: .45f));
        mesh.SetPaint(Palette.Leaf).ForBothSides(.3f, z => mesh.AddDot(new(6.2f, 4.58f, z), new(0, 0, z), radius: .2f));
    }

    static void AddStuds(MeshBuilder mesh)
    {
        Vector3[] positions = [new(2.5f, 1.4f, -3), new(3.9f, 3.4f, 0), new(-5.1f, 3.3f, 0)];
        mesh.Paint = Palette.Milk;
        foreach (var position in positions)
            using (mesh.PushTransform(position)) mesh.AddCylinder(radius: .55f, height: .22f);
    }

    static void AddStorey(MeshBuilder mesh, int storey)
    {
        float width = 2.3f - .5f * storey;
        float y = storey * 2.3f;
        mesh.SetPaint(lacquer).AddStandingBox(0, y, 0, new(1.5f * width, 1.8f, 1.5f * width), edgeRadius: .1f);
        // Door of the pagoda.
        mesh.SetPaint(Palette.Honey).AddStandingBox(0, y + .1f, -.75f * width, new(.8f, 1.1f, .1f), edgeRadius: .04f, steps: 1);
        var roof = Outline.SmoothOpen(new(0, 0), new(width * 1.3f, .05f), new(width * 1.5f, .35f), new(width * .8f, .55f), new(0, 1.5f));
        mesh.SetPaint(jade).AddRevolved(new Vector3(0, y + 1.4f, 0), segments: 16, roof);
    }

    static void AddDoorPlate(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Milk).AddDot(new(-1.15f, 1, -.08f), -Vector3.UnitZ, radius: .72f, detail: 5);

    static void AddDoorKnob(MeshBuilder mesh) => mesh.AddSphere(new(-2.2f, 1, -.14f), radius: .13f, detail: 3);

    static void AddApple(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy)
            .ForBothSides(.13f, x => mesh.AddSphere(new(x - 1.15f, .92f, -.3f), new Vector3(.3f, .36f, .12f), detail: 4));
        mesh.SetPaint(Palette.Leaf).AddSphere(new(-1.02f, 1.36f, -.3f), new Vector3(.17f, .09f, .08f), detail: 3);
    }

    static void AddSkateTracks(MeshBuilder mesh)
    {
        (float X, float Z)[] starts = [(-3.5f, -2), (2.5f, -3), (4, 0), (-1, -.5f)];
        foreach (var (x, z) in starts)
            mesh.AddTube(radius: .035f, segments: 4, new(x, .04f, z), new(x + .9f, .04f, z + .2f), new(x + 1.5f, .04f, z + .9f));
    }

    static void AddRamp(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, 0, 0, yaw: -90);
        var surface = SlidePath[..^1].Reverse().Select(static point => new Vector2(point.Z + .1f, point.Y));
        var profile = mesh.RoundedOutline(.5f, [new(.4f, 0), new(5.6f, 0), .. surface, new(.4f, 3)]);
        mesh.SetPaint(ice).AddExtruded(profile, thickness: 1.9f, edgeRadius: .1f);
    }

    static void AddHandrails(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Blossom;
        mesh.ForBothSides(1, x =>
        {
            var rail = SlidePath[..^1].Select(point => point + new Vector3(x, .12f, 0));
            mesh.AddTube(radius: .2f, segments: 8, [.. rail]);
        });
    }
}
