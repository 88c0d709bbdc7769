using static Toybox.AnimatorState;

namespace Mobbi.BeeKeeping;

/// <summary>Models of the beehive, the shelf and the lavender in the farmyard.</summary>
static class YardToys
{
    /// <summary>Height of the shelf for honey jars, in toy units.</summary>
    public const float ShelfHeight = 1.3f;

    /// <summary>Height of the truck's loading bed, in the local space of the truck.</summary>
    public const float BedHeight = 1.86f;

    public static readonly AnimatorController Truck = ObjectControllers.GetLoopController(RideClips.Still)
        .With(new AnimatorLayer("Engine", While("IsEngineRunning", RideClips.Chugging)) { IsAdditive = true });

    static readonly Colour wood = new(0xB9784A);

    /// <summary>Model of a white beehive with two boxes and a red lid, from which honey drips.</summary>
    public static readonly Toy Hive = new()
    {
        Name = "White hive",
        Model = Model.Create(static mesh =>
        {
            const float LowerBoxY = .6f;
            const float BoxDistance = 1.65f;
            DrawFeet(mesh);
            DrawHiveBox(mesh, LowerBoxY);
            DrawHiveBox(mesh, LowerBoxY + BoxDistance);
            DrawEntrance(mesh);
            DrawHoneycombSign(mesh);
            DrawHoneyDrips(mesh);
            DrawLid(mesh);
        }),
        CollisionShapes = [CollisionShape.Box(new(4.4f, 4.5f, 3.4f), new(0, 2.25f, 0))],
    };

    public static readonly Toy Shelf = new()
    {
        Name = "Shelf",
        Model = Model.Create(DrawShelf),
        CollisionShapes = [],
    };

    /// <summary>
    /// Creates the model of a row of lavender, 43 units long. The seed determines the heights and colours of the flowers.
    /// </summary>
    public static Toy Lavender(Colour petals, int seed) => new()
    {
        Name = "Lavender",
        Model = Model.Create(mesh => DrawLavender(mesh, petals, seed)),
        CollisionShapes = [],
    };

    static void DrawFeet(MeshBuilder mesh)
    {
        Vector3 footSize = new(.4f, .7f, .4f);
        mesh.SetPaint(wood.WithGloss(.3f));
        foreach (float z in stackalloc[] { -1.1f, 1.1f })
            mesh.ForBothSides(1.6f, x => mesh.AddStandingBox(x, 0, z, footSize, edgeRadius: .08f));
    }

    static void DrawHiveBox(MeshBuilder mesh, float bottom)
    {
        mesh.SetPaint(new Colour(0xFFF8EA).WithGloss(.35f)).AddStandingBox(0, bottom, 0, new(4.2f, 1.6f, 3.2f), edgeRadius: .18f);
        mesh.SetPaint(new Colour(0xE4D6C0).WithGloss(.2f)).AddStandingBox(0, bottom + 1.5f, 0, new(4.3f, .14f, 3.3f), edgeRadius: .05f);
    }

    static void DrawEntrance(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Cocoa).AddBox(0, 1, -1.58f, new(2, .42f, .14f), edgeRadius: .06f);
        mesh.SetPaint(wood.WithGloss(.3f)).AddBox(0, .7f, -1.9f, new(2.6f, .14f, .8f), edgeRadius: .06f);
    }

    /// <summary>Adds the sign on the beehive to the mesh, in the shape of a honeycomb cell.</summary>
    static void DrawHoneycombSign(MeshBuilder mesh)
    {
        const float SignHeight = 3.05f;
        mesh.SetPaint(Palette.Honey.WithGloss(.6f));
        using (mesh.PushTransform(0, SignHeight, -1.62f))
            mesh.AddExtruded(CombToys.CreateHexagon(mesh, radius: .52f), thickness: .1f, edgeRadius: .04f);
        mesh.SetPaint(Palette.Carrot.WithGloss(.5f));
        using (mesh.PushTransform(0, SignHeight, -1.68f))
            mesh.AddExtruded(CombToys.CreateHexagon(mesh, radius: .3f), thickness: .1f, edgeRadius: .04f);
    }

    /// <summary>Adds a layer of honey below the lid of the beehive to the mesh, with drips of different lengths on the front.</summary>
    static void DrawHoneyDrips(MeshBuilder mesh)
    {
        const float FrontZ = -1.7f;
        (float X, float Length)[] drips = [(-1.7f, .7f), (-1.15f, .35f), (1.2f, .95f), (1.75f, .45f)];
        mesh.SetPaint(new Colour(0xFFB21E).WithGloss(1));
        mesh.AddStandingBox(0, 3.84f, 0, new(4.36f, .22f, 3.36f), edgeRadius: .1f);
        foreach (var (x, length) in drips)
        {
            mesh.AddTube(radius: .15f, segments: 7, new(x, 3.95f, -1.66f), new(x, 3.95f - length, FrontZ));
            mesh.AddSphere(new(x, 3.93f - length, FrontZ), radius: .2f, detail: 6);
        }
    }

    static void DrawLid(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy.WithGloss(.5f));
        mesh.AddStandingBox(0, 4, 0, new(4.7f, .36f, 3.7f), edgeRadius: .14f);
        mesh.AddStandingBox(0, 4.3f, 0, new(3.9f, .24f, 2.9f), edgeRadius: .1f);
    }

    static void DrawShelf(MeshBuilder mesh)
    {
        const float BoardThickness = .24f;
        Vector3 legSize = new(.32f, ShelfHeight - .2f, 1.4f);
        mesh.SetPaint(wood.WithGloss(.35f));
        mesh.AddStandingBox(0, ShelfHeight - BoardThickness, 0, new(5.9f, BoardThickness, 1.8f), edgeRadius: .08f);
        mesh.SetPaint(wood.Mix(Palette.Cocoa, .35f).WithGloss(.2f));
        mesh.ForBothSides(2.3f, x => mesh.AddStandingBox(x, 0, 0, legSize, edgeRadius: .06f));
    }

    static void DrawLavender(MeshBuilder mesh, Colour petals, int seed)
    {
        const int PlantCount = 40;
        const float PlantDistance = 1.08f;
        var random = new Random(seed);
        for (int i = 0; i < PlantCount; i++)
        {
            float x = (i - 19.5f) * PlantDistance;
            mesh.SetPaint(new Colour(0x86A878).WithGloss(.15f)).AddSphere(new(x, .25f, 0), new Vector3(.72f, .6f, .7f), detail: 3);
            for (int spike = 0; spike < 4; spike++) DrawLavenderSpike(mesh, x, spike, petals, random);
        }
    }

    static void DrawLavenderSpike(MeshBuilder mesh, float plantX, int spike, Colour petals, Random random)
    {
        float lean = (spike - 1.5f) * .34f;
        float height = 1 + .4f * random.NextSingle();
        Vector3 position = new(plantX + lean * 1.25f, height, (spike % 2 - .5f) * .3f);
        mesh.SetPaint(petals.Mix(Palette.Blossom, .3f * random.NextSingle()).WithGloss(.25f));
        mesh.AddSphere(position, new Vector3(.16f, .46f, .16f), detail: 2);
    }
}
