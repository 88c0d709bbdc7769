namespace Mobbi.BeeKeeping;

/// <summary>3D model of a white beehive with two boxes and a red lid, from which honey drips.</summary>
static class WhiteHiveModel
{
    public static readonly Toy Toy = new()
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

    static void DrawFeet(MeshBuilder mesh)
    {
        Vector3 footSize = new(.4f, .7f, .4f);
        mesh.SetPaint(YardToys.Wood.WithGloss(.3f));
        mesh.ForFourCorners(1.6f, 1.1f, (x, z) => mesh.AddStandingBox(x, 0, z, footSize, edgeRadius: .08f));
    }

    static void DrawHiveBox(MeshBuilder mesh, float bottom)
    {
        mesh.SetPaint(new Colour(0xFFF8EA).WithGloss(.35f)).AddStandingBox(0, bottom, 0, new(4.2f, 1.6f, 3.2f), edgeRadius: .18f);
        mesh.SetPaint(new Colour(0xE4D6C0).WithGloss(.2f)).AddStandingBox(0, bottom + 1.5f, 0, new(4.3f, .14f, 3.3f), edgeRadius: .05f);
    }

    static void DrawEntrance(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Cocoa).AddBox(0, 1, -1.58f, new(2, .42f, .14f), edgeRadius: .06f);
        mesh.SetPaint(YardToys.Wood.WithGloss(.3f)).AddBox(0, .7f, -1.9f, new(2.6f, .14f, .8f), edgeRadius: .06f);
    }

    /// <summary>Adds the geometry of the beehive's sign, which is shaped like a honeycomb cell.</summary>
    static void DrawHoneycombSign(MeshBuilder mesh)
    {
        const float SignHeight = 3.05f;
        mesh.SetPaint(Palette.Honey.WithGloss(.6f));
        using (mesh.PushTransform(0, SignHeight, -1.62f))
            mesh.AddExtruded(CombModels.CreateHexagon(mesh, radius: .52f), thickness: .1f, edgeRadius: .04f);
        mesh.SetPaint(Palette.Carrot.WithGloss(.5f));
        using (mesh.PushTransform(0, SignHeight, -1.68f))
            mesh.AddExtruded(CombModels.CreateHexagon(mesh, radius: .3f), thickness: .1f, edgeRadius: .04f);
    }

    /// <summary>Adds the geometry of a layer of honey below the beehive's lid, with drips of different lengths on the front.</summary>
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
}
