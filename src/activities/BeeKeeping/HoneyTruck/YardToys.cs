namespace Mobbi.BeeKeeping;

/// <summary>3D models of the farmyard's shelf and lavender.</summary>
static class YardToys
{
    /// <summary>Height of the shelf for honey jars, in toy units.</summary>
    public const float ShelfHeight = 1.3f;

    public static readonly Colour Wood = new(0xB9784A);

    public static readonly Toy Shelf = new()
    {
        Name = "Shelf",
        Model = Model.Create(DrawShelf),
        CollisionShapes = [],
    };

    /// <summary>Creates a 3D model of a row of lavender, 43 units long.</summary>
    /// <param name="seed">Random seed for the heights and colours of the flowers.</param>
    public static Toy Lavender(Colour petals, int seed) => new()
    {
        Name = "Lavender",
        Model = Model.Create(mesh => DrawLavender(mesh, petals, seed)),
        CollisionShapes = [],
    };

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

    static void DrawShelf(MeshBuilder mesh)
    {
        const float BoardThickness = .24f;
        Vector3 legSize = new(.32f, ShelfHeight - .2f, 1.4f);
        mesh.SetPaint(Wood.WithGloss(.35f));
        mesh.AddStandingBox(0, ShelfHeight - BoardThickness, 0, new(5.9f, BoardThickness, 1.8f), edgeRadius: .08f);
        mesh.SetPaint(Wood.Mix(Palette.Cocoa, .35f).WithGloss(.2f));
        mesh.ForBothSides(2.3f, x => mesh.AddStandingBox(x, 0, 0, legSize, edgeRadius: .06f));
    }
}
