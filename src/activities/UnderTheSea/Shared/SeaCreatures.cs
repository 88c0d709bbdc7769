namespace Mobbi.UnderTheSea;

/// <summary>Models of the fish and whales that appear in the underwater scenes.</summary>
static class SeaCreatures
{
    static readonly Colour bossyScales = new(0xF2683C);
    static readonly Colour mouth = new(0x7A1F3C);
    static readonly Colour tongue = new(0xF0788C);
    static readonly Colour belly = new(0xE8F2F4);
    static readonly Colour stripedFins = new(0xFFD870);

    static readonly Paint skinPaint = Paint.Tinted.WithGloss(.6f);

    // Positions of the whales' joints, in units.
    static readonly Vector3 jawHinge = new(0, -.32f, .35f);
    static readonly Vector3 tailBase = new(0, .05f, -1.15f);
    static readonly Vector3 flukeBase = new(0, .5f, -1.15f);

    static readonly Vector3 whaleCentre = new(0, 0, .55f);

    public static readonly Colour[] FishColours = [Palette.Honey, new(0xFF7FB0), new(0xF07A28), Palette.Lime, new(0xB47CF0), new(0x48E0D0)];

    /// <summary>Model of the bossy fish, who runs the flower shop: plump, with pursed lips, raised eyebrows and a straw hat.</summary>
    public static Toy BossyFish => field ??= CreateSwimmer("Shopkeeper", FishAnimators.Fish, new Fish
    {
        Body = new(.5f, .56f, .62f), BodyColour = bossyScales, BellyColour = new(0xFFE0B0),
        FinColour = Palette.Plum.Mix(Palette.Blossom, .25f),
        FinLength = .42f, EyeSize = .17f, EyeDirection = new(.62f, .22f, .9f), Smile = default, HasDorsalFin = false,
        Pattern = [new(CreateStripes(-.1f, -.36f), Palette.Honey.WithGloss(.6f))],
        Extras = [new(Joint.Body, AddShopkeeperDetails)],
    }.Build());

    /// <summary>Model of a fish with stripes. Its colour can be changed with <see cref="SetColour"/>.</summary>
    public static Toy StripedFish => field ??= CreateSwimmer("Fish", FishAnimators.Fish, new Fish
    {
        Body = new(.34f, .52f, .6f), BodyColour = Palette.Honey, FinColour = stripedFins, EyeSize = .16f,
        Pattern = [new(CreateStripes(.06f, -.3f), Palette.Milk.WithGloss(.6f))],
    }.Build());

    public static Toy Goldfish => field ??= CreateSwimmer("Goldfish", FishAnimators.Fish, new Fish { BodyColour = Palette.Honey,
        BellyColour = Palette.Milk, FinColour = Palette.Carrot, FinLength = .5f, EyeSize = .16f }.Build());

    public static Toy Whale => field ??= CreateSwimmer("Whale", FishAnimators.Whale, BuildWhale(new(0xA8A0F0), eyeSize: .2f));

    public static Toy Calf => field ??= CreateSwimmer("Whale calf", FishAnimators.Whale, BuildWhale(new(0x8EDCF0), eyeSize: .32f));

    /// <summary>Changes the colour of a <see cref="StripedFish"/>. The fins get a paler shade.</summary>
    public static void SetColour(RiggedModelRenderer fish, Colour colour)
    {
        var parts = StripedFish.RiggedModel!.Parts;
        fish.Colours[0] = colour;
        for (int i = 1; i < parts.Count; i++)
        {
            if (parts[i].Colour == stripedFins) fish.Colours[i] = colour.Mix(Palette.Milk, .25f);
        }
    }

    static Toy CreateSwimmer(string name, AnimatorController controller, RiggedModel model) =>
        new() { Name = name, RiggedModel = model, Controller = controller, HasProceduralAnimation = true, CollisionShapes = [] };

    /// <summary>Creates the shape of two vertical stripes on a fish, at the given z coordinates.</summary>
    static Shape CreateStripes(float frontZ, float backZ) => Sdf.SmoothUnion(0, Sdf.Box(9, 9, .06f, cornerRadius: .02f).At(0, 0, frontZ),
        Sdf.Box(9, 9, .05f, cornerRadius: .02f).At(0, 0, backZ));

    static void AddShopkeeperDetails(MeshBuilder mesh)
    {
        AddPursedLips(mesh);
        AddEyebrows(mesh);
        AddStrawHat(mesh);
    }

    static void AddPursedLips(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Berry.Mix(Palette.Blossom, .35f).WithGloss(.8f);
        mesh.AddSphere(new(0, -.1f, .74f), new Vector3(.17f, .065f, .1f), detail: 4);
        mesh.AddSphere(new(0, -.21f, .71f), new Vector3(.15f, .075f, .1f), detail: 4);
    }

    static void AddEyebrows(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Night;
        foreach (float side in (float[])[-1, 1])
            mesh.AddTube(radius: .032f, segments: 6, new(side * .13f, .4f, .56f), new(side * .24f, .42f, .49f),
                new(side * .34f, .37f, .41f));
    }

    static void AddStrawHat(MeshBuilder mesh)
    {
        using var hat = mesh.PushTransform(new Vector3(0, .52f, .12f), pitch: -8);
        mesh.Paint = Palette.Straw;
        mesh.AddRevolved(segments: 18, edgeRadius: .02f, new(0, 0), new(.42f, 0), new(.42f, .05f), new(.25f, .06f),
            new(.23f, .24f), new(0, .24f));
        // The ribbon of the straw hat.
        mesh.Paint = Palette.Lagoon;
        mesh.AddRevolved(segments: 18, edgeRadius: .01f, new(.24f, .05f), new(.265f, .05f), new(.255f, .14f), new(.23f, .14f));
    }

    /// <summary>Builds the model of a whale with a length of about five units. Head and jaw are cut out of the same shape.</summary>
    static RiggedModel BuildWhale(Colour skin, float eyeSize)
    {
        var torso = Sdf.Capsule(new(0, 0, -.2f), tailBase, radius: .95f, endRadius: .66f);
        var body = Sdf.Ellipsoid(1.2f, 1.18f, 1.6f).At(whaleCentre).UnionWith(.5f, torso);
        var mouthSpace = body.Inflated(-.12f);
        var jawSpace = Sdf.HalfSpace(Vector3.Normalize(new(0, 1, .1f)), height: -.27f)
            .IntersectedWith(.1f, Sdf.HalfSpace(-Vector3.UnitZ, -jawHinge.Z));

        var model = CreateWhaleSkeleton();
        AddWhaleBody(model, body.SubtractedBy(.06f, jawSpace), mouthSpace, skin);
        AddWhaleJaw(model, body.Inflated(.03f).IntersectedWith(.08f, jawSpace), mouthSpace);
        AddWhaleTail(model, skin);
        AddWhaleFins(model, skin);
        AnimalEyes.AddPair(model, body, whaleCentre, new(1, .1f, .62f), eyeSize);
        AddWhaleCheeks(model, body);
        return model;
    }

    static RiggedModel CreateWhaleSkeleton()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Hips, Joint.Root, default);
        model.AddBone(Joint.Body, Joint.Hips, default);
        model.AddBone(Joint.Head, Joint.Body, default);
        model.AddBone(Joint.Jaw, Joint.Head, jawHinge);
        model.AddBone(Joint.Tail, Joint.Body, tailBase);
        model.AddBone(Joint.TailTip, Joint.Tail, flukeBase);
        return model;
    }

    static void AddWhaleBody(RiggedModel model, Shape body, Shape mouthSpace, Colour skin)
    {
        var bellyPatch = new PaintRegion(Sdf.Below(-.36f), belly.WithGloss(.6f));
        var dots = Patterns.Dots(new(.8f, .88f, .2f, .15f), new(1, .58f, -.1f, .12f), new(.62f, .9f, -.3f, .11f)).Mirrored();
        var spots = new PaintRegion(dots, belly.WithGloss(.6f));
        model.AddPart(Joint.Body, ShapeMesher.Build(body, skinPaint, [bellyPatch, spots, new(mouthSpace, mouth)]), skin);
    }

    static void AddWhaleJaw(RiggedModel model, Shape jaw, Shape mouthSpace)
    {
        var tonguePatch = new PaintRegion(mouthSpace.At(-jawHinge), tongue);
        model.AddPart(Joint.Jaw, ShapeMesher.Build(jaw.At(-jawHinge), belly.WithGloss(.6f), [tonguePatch]));
    }

    static void AddWhaleTail(RiggedModel model, Colour skin)
    {
        var tail = Sdf.CapsuleChain(radius: .66f, endRadius: .24f, default, new(0, .12f, -.6f), flukeBase);
        var flukes = Sdf.Capsule(default, new(.8f, 0, -.6f), radius: .2f, endRadius: .4f).Mirrored().Scaled(1, .5f, 1).Rotated(x: 38);
        model.AddPart(Joint.Tail, ShapeMesher.Build(tail, skinPaint), skin);
        model.AddPart(Joint.TailTip, ShapeMesher.Build(flukes, skinPaint), skin);
    }

    static void AddWhaleFins(RiggedModel model, Colour skin)
    {
        var fin = Sdf.Capsule(default, new(0, -.7f, -.45f), radius: .24f, endRadius: .32f);
        var finMesh = ShapeMesher.Build(fin, skinPaint).Scaled(x: .45f);
        model.AddLimbPair(Joint.ArmRight, Joint.Body, new(1.02f, -.42f, .05f), finMesh, skin, eulerAngles: new(0, 0, 40));
    }

    static void AddWhaleCheeks(RiggedModel model, Shape body)
    {
        var cheek = body.FindSurfacePoint(whaleCentre, new(1, -.12f, .22f));
        model.AddPart(Joint.Head, Model.Create(mesh =>
        {
            mesh.Paint = Palette.Blossom;
            foreach (float side in (float[])[-1, 1])
                mesh.AddSphere(cheek with { X = side * (cheek.X - .04f) }, new Vector3(.08f, .13f, .2f), detail: 4);
        }));
    }
}
