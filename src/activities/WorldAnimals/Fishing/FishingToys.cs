namespace Mobbi.WorldAnimals;

/// <summary>Models of the fishing sub-scene: the boat, the reeds, and the catches that have no shared model.</summary>
static class FishingToys
{
    public static readonly Toy Boat = new()
    {
        Name = "Boat",
        CollisionShapes = [],
        Model = Bodywork.CreateSideViewModel(static mesh =>
        {
            var planks = Palette.Straw.Mix(Palette.Cocoa, .25f).WithGloss(.4f);
            mesh.AddHull(length: 6.2f, width: 3, height: 1.3f, relativeSternWidth: .72f, sheer: .4f, Palette.Poppy, planks, Palette.Milk);
            mesh.Paint = Palette.Cocoa.Mix(Palette.Straw, .4f).WithGloss(.4f);
            DrawBench(mesh, x: .9f);
            DrawBench(mesh, x: -1);
        }),
    };

    public static readonly Toy Krill = CreateProp("Krill", static mesh =>
    {
        mesh.Paint = Palette.Blossom.Mix(Palette.Carrot, .45f).WithGloss(.7f);
        DrawKrillBody(mesh);
        DrawKrillLegs(mesh);
        foreach (float z in stackalloc[] { -.12f, .12f })
        {
            DrawKrillFeeler(mesh, z);
            DrawKrillEye(mesh, z * 1.5f);
        }
        mesh.Paint = Palette.Night;
        foreach (float z in stackalloc[] { -.2f, .2f }) DrawKrillPupil(mesh, z);
    });

    public static readonly Toy Boot = CreateProp("Boot", static mesh =>
    {
        DrawBootShaft(mesh);
        DrawBootSole(mesh);
        DrawToeThroughHole(mesh);
    });

    public static readonly Toy MoneyBag = CreateProp("Money bag", static mesh =>
    {
        DrawSack(mesh);
        DrawSackRibbon(mesh);
        DrawCoin(mesh);
    });

    public static readonly Model[] Flowers = [CreateFlower(Palette.Blossom), CreateFlower(Palette.Sky), CreateFlower(Palette.Carrot)];

    /// <summary>Creates the model of a bunch of reeds in the water.</summary>
    /// <param name="variant">Index of the shape, starting at 0.</param>
    public static Toy CreateReed(int variant) => new()
    {
        Name = "Reed",
        CollisionShapes = [CollisionShape.Box(new(1.5f, 3, 1), new(0, 1.4f, 0))],
        Model = Model.Create(mesh =>
        {
            for (int stalk = 0; stalk < 7; stalk++) DrawReedStalk(mesh, stalk, variant);
        }),
    };

    static Toy CreateProp(string name, Action<MeshBuilder> draw) =>
        new() { Name = name, CollisionShapes = [], Model = Model.Create(draw) };

    static void DrawBench(MeshBuilder mesh, float x)
    {
        using (mesh.PushTransform(x, .62f, 0)) mesh.AddBox(new(.9f, .16f, 2.3f), edgeRadius: .06f);
    }

    static void DrawKrillBody(MeshBuilder mesh)
    {
        for (int segment = 0; segment < 6; segment++)
        {
            var centre = GetKrillSegmentDirection(segment) * .62f;
            var radii = new Vector3(.34f - .035f * segment);
            mesh.AddSphere(new(centre.X - .2f, centre.Y, 0), radii, detail: 5);
        }
    }

    static void DrawKrillLegs(MeshBuilder mesh)
    {
        for (int segment = 1; segment < 4; segment++)
        {
            var direction = GetKrillSegmentDirection(segment);
            Vector3 hip = new(.4f * direction.X - .2f, .4f * direction.Y, -.12f);
            Vector3 foot = new(.1f * direction.X - .3f, .1f * direction.Y - .1f, -.2f);
            mesh.AddTube(4, t => .05f - .03f * t, hip, foot);
        }
    }

    /// <summary>Returns the direction from the centre of the krill's curved body to one of its segments. Segment 0 is the head.</summary>
    static Vector2 GetKrillSegmentDirection(int segment) => Angle.Direction(70 - 32 * segment);

    static void DrawKrillFeeler(MeshBuilder mesh, float z) =>
        mesh.AddTube(radius: .025f, segments: 4, new(-.05f, .8f, z), new(-.5f, 1.1f, z * 2), new(-.9f, .9f, z * 3));

    static void DrawKrillEye(MeshBuilder mesh, float z) => mesh.AddSphere(new(-.22f, .74f, z), radius: .11f, detail: 4);

    static void DrawKrillPupil(MeshBuilder mesh, float z) => mesh.AddSphere(new(-.3f, .76f, z), radius: .06f, detail: 3);

    static void DrawBootShaft(MeshBuilder mesh)
    {
        ReadOnlySpan<Vector4> legAndFoot =
        [
            new(0, 1, 0, .42f),
            new(0, .55f, 0, .44f),
            new(0, .2f, .05f, .42f),
            new(0, .12f, .45f, .36f),
            new(0, .1f, .7f, .32f),
        ];
        mesh.Paint = Palette.Leaf.Mix(Palette.Cocoa, .3f).WithGloss(.5f);
        mesh.AddMetaballs(legAndFoot, blendDistance: .2f, detail: 8);
        mesh.AddRevolved(new(0, 1.1f, 0), segments: 20, edgeRadius: .04f, new(.3f, 0), new(.5f, 0), new(.48f, .2f), new(.36f, .2f));
    }

    static void DrawBootSole(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa.Mix(Palette.Night, .4f);
        mesh.AddStandingBox(0, -.28f, .25f, new(.66f, .16f, 1.3f), edgeRadius: .07f);
    }

    static void DrawToeThroughHole(MeshBuilder mesh)
    {
        mesh.Paint = new Colour(0xF0B898);
        mesh.AddSphere(new(.12f, .14f, 1), radius: .13f, detail: 4);
    }

    static void DrawSack(MeshBuilder mesh)
    {
        ReadOnlySpan<Vector4> bellyAndNeck =
        [
            new(0, .45f, 0, .7f),
            new(.2f, .3f, 0, .6f),
            new(-.2f, .3f, 0, .6f),
            new(0, 1.1f, 0, .25f),
        ];
        mesh.Paint = Palette.Straw.Mix(Palette.Cocoa, .35f).WithGloss(.2f);
        mesh.AddMetaballs(bellyAndNeck, blendDistance: .2f, detail: 8);
        mesh.AddRevolved(new(0, 1.15f, 0), segments: 18, edgeRadius: .05f, new(.18f, 0), new(.42f, .34f), new(.3f, .34f), new(.1f, .05f));
    }

    static void DrawSackRibbon(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Poppy;
        using (mesh.PushTransform(0, 1.14f, 0)) mesh.AddFlatRing(radius: .24f, thickness: .08f, segments: 16);
    }

    static void DrawCoin(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey.WithGloss(1);
        using (mesh.PushTransform(new Vector3(0, .5f, -.7f), pitch: -90)) mesh.AddCylinder(radius: .34f, height: .1f);
    }

    static Model CreateFlower(Colour petals) => Model.Create(mesh => mesh.AddFlower(petals, Palette.Honey, height: 1.2f));

    static void DrawReedStalk(MeshBuilder mesh, int stalk, int variant)
    {
        float lean = (stalk - 3) * .13f + .05f * MathF.Sin(stalk * 5 + variant);
        float height = 2.5f + .7f * MathF.Sin(stalk * 2.3f + variant);
        float z = .25f * MathF.Cos(stalk * 4);
        mesh.Paint = Palette.Leaf.Mix(Palette.Lime, .25f + .12f * (stalk % 3)).WithGloss(.2f);
        mesh.AddTube(5, t => .09f - .07f * t, new(lean * 1.5f, -.6f, z), new(lean * 2.2f, height / 2, z), new(lean * 4, height, z));

        bool hasSeedHead = stalk % 3 == variant % 3;
        if (!hasSeedHead) return;
        mesh.Paint = Palette.Cocoa.WithGloss(.2f);
        mesh.AddSphere(new(lean * 3.6f, height - .1f, z), new Vector3(.15f, .42f, .15f), detail: 4);
    }
}
