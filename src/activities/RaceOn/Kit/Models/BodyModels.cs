using static Mobbi.RacingCars.CarDimensions;

namespace Mobbi.RacingCars;

/// <summary>Models of the ten car bodies. The x axis of their details points forward.</summary>
static class BodyModels
{
    /// <summary>Distance that reaches beyond any car body, for paint regions that are unbounded in a direction. In toy units.</summary>
    const float BeyondBody = 9;

    static readonly Colour sharkSkin = new(0x5C8FC4);
    static readonly Colour crocodileSkin = Palette.Leaf.Mix(Palette.Lime, .3f);
    static readonly Colour catFur = Palette.Carrot.Mix(Palette.Honey, .25f);

    static readonly Shape cockpit = Sdf.Box(.8f, 1, .82f, cornerRadius: .42f).At(0, 1.42f, -SeatOffset);

    /// <summary>Models of all car bodies, in the order of <see cref="CarSelector.BodyType"/>.</summary>
    public static IReadOnlyList<Model> All { get; } =
    [
        CreateComet(),
        CreateShark(),
        CreateBanana(),
        CreateBathtub(),
        CreateShoe(),
        CreateHotDog(),
        CreateBee(),
        CreateRocket(),
        CreateCrocodile(),
        CreateCat(),
    ];

    /// <summary>
    /// Heights of the attach points on the bonnets, in the order of <see cref="All"/>. They are so high that no part of the car hides the
    /// mouth of a character who rides there.
    /// </summary>
    public static IReadOnlyList<float> BonnetHeights { get; } = [1, 1.3f, 1.15f, 1.2f, 1.45f, 1.5f, 1.5f, 1.45f, .85f, 1.6f];

    static Model CreateComet()
    {
        var shape = Sdf.Capsule(new(0, .55f, -1.9f), new(0, .4f, 2.3f), radius: .98f, endRadius: .5f);
        var stripe = new PaintRegion(Sdf.Box(.28f, BeyondBody, BeyondBody, cornerRadius: .05f), Palette.Milk.WithGloss(1));
        return CreateBody(shape, Palette.Poppy, Palette.Cocoa, AddCometDetails, stripe);
    }

    static void AddCometDetails(MeshBuilder mesh)
    {
        AddWindscreen(mesh, x: .72f, y: .78f, Palette.Milk);
        // Front spoiler.
        mesh.SetPaint(Palette.Milk).AddStandingBox(2.75f, -.02f, 0, new(.62f, .16f, 2.5f), edgeRadius: .08f);
        AddRearWing(mesh, x: -2.55f, y: 1.15f, Palette.Milk);
        mesh.SetPaint(Steel);
        mesh.ForBothSides(.98f, z => AddExhaustPipes(mesh, z));
        mesh.DrawOnBothSides(x: -1.62f, y: .6f, width: 1.98f, DrawStarSign);
    }

    static void AddExhaustPipes(MeshBuilder mesh, float z)
    {
        for (int i = 0; i < 3; i++)
        {
            float offset = i * .32f;
            mesh.AddTube(radius: .09f, segments: 8, new(1 - offset, .6f, z * .8f), new(.85f - offset, .56f, z * 1.02f),
                new(.3f - offset, .54f, z * 1.04f));
        }
    }

    static void DrawStarSign(MeshBuilder sign)
    {
        sign.SetPaint(Palette.Milk).AddUprightDisc(radius: .42f, thickness: .06f);
        using (sign.PushTransform(0, 0, -.08f))
            sign.SetPaint(Palette.Poppy).AddExtruded(Symbols.CreateStar(sign, radius: .32f), thickness: .08f, edgeRadius: .03f);
    }

    static Model CreateShark()
    {
        var trunk = Sdf.Ellipsoid(1, .82f, 2.85f).At(0, .6f, .1f);
        var tail = Sdf.Capsule(new(0, .7f, -2), new(0, 1, -3), radius: .5f, endRadius: .2f);
        return CreateBody(trunk.UnionWith(.35f, tail), sharkSkin, Palette.Night, AddSharkDetails, PaintBelow(.38f, Palette.Milk));
    }

    static void AddSharkDetails(MeshBuilder mesh)
    {
        mesh.SetPaint(sharkSkin);
        // Dorsal fin and tail fin.
        AddFin(mesh, new(-1.45f, 1.05f), new(-2.5f, 1.05f), new(-2.55f, 2.3f));
        AddFin(mesh, new(-2.6f, .9f), new(-3.15f, .85f), new(-3.75f, 2), new(-3.4f, 1.95f));
        mesh.ForBothSides(.92f, z => AddSharkSideFin(mesh, z));
        AddEyes(mesh, new(1.75f, 1.12f, .66f), radius: .27f);
        AddTeeth(mesh, x: 2.1f, y: .36f, sideOffset: .74f, count: 5);
    }

    static void AddSharkSideFin(MeshBuilder mesh, float z)
    {
        using (mesh.PushTransform(new Vector3(.35f, .42f, z), pitch: z > 0 ? 68 : -68))
            AddFin(mesh, new(.45f, 0), new(-.5f, 0), new(-.75f, .95f));
    }

    static Model CreateBanana()
    {
        var front = Sdf.CapsuleChain(radius: .96f, endRadius: .56f, new(0, .45f, -.6f), new(0, .5f, .8f), new(0, .72f, 1.8f),
            new(0, 1.2f, 2.75f));
        var back = Sdf.CapsuleChain(radius: .96f, endRadius: .4f, new(0, .45f, -.5f), new(0, .55f, -1.5f), new(0, .95f, -2.5f),
            new(0, 1.6f, -3.2f));
        var brownEnd = new PaintRegion(Sdf.Sphere(.62f).At(0, 1.85f, -3.5f), Palette.Cocoa.WithGloss(.6f));
        return CreateBody(front.UnionWith(.2f, back), Palette.Honey, new(0xFFF3C4), AddBananaDetails, brownEnd);
    }

    static void AddBananaDetails(MeshBuilder mesh)
    {
        // Stalk.
        mesh.SetPaint(Palette.Cocoa)
            .AddTube(8, static t => .26f - .06f * t, new(2.95f, 1.25f, 0), new(3.35f, 1.75f, 0), new(3.4f, 2.15f, 0));
        // Sticker.
        mesh.SetPaint(Palette.Poppy).AddStandingBox(.9f, 1.12f, .62f, new(.42f, .06f, .3f), edgeRadius: .03f, steps: 1);
        AddEyes(mesh, new(2.15f, 1.42f, .42f), radius: .24f);
        // Mouth.
        mesh.SetPaint(Palette.Cocoa)
            .AddTube(radius: .05f, segments: 6, new(2.62f, .86f, -.42f), new(2.78f, .74f, 0), new(2.62f, .86f, .42f));
    }

    static Model CreateBathtub()
    {
        var tub = Sdf.Box(1.12f, .62f, 2.45f, cornerRadius: .6f).At(0, .55f, 0).Tapered(0, .86f, 1.2f, 1.06f);
        var rim = Sdf.Box(1.25f, .1f, 2.62f, cornerRadius: .1f).At(0, 1.12f, 0);
        return CreateBody(tub.UnionWith(.12f, rim), Palette.Milk, Palette.Sky, AddBathtubDetails, PaintBelow(.62f, Palette.Blossom));
    }

    static void AddBathtubDetails(MeshBuilder mesh)
    {
        var water = Palette.Sky.Mix(Palette.Milk, .35f).WithGloss(1);
        mesh.SetPaint(water).AddStandingBox(1.42f, 1.08f, 0, new(1.75f, .12f, 1.75f), edgeRadius: .06f);
        AddFoam(mesh);
        using (mesh.PushTransform(new Vector3(1.15f, 1.32f, -.12f), yaw: 90, scale: .5f))
            mesh.AddModel(Toy.RubberDuck().Model!);
        AddTaps(mesh);
    }

    static void AddFoam(MeshBuilder mesh)
    {
        (float X, float Y, float Z, float Radius)[] bubbles =
        [
            (2.2f, 1.2f, 0, .36f),
            (2.15f, 1.16f, -.6f, .32f),
            (2.1f, 1.18f, .62f, .34f),
            (1.75f, 1.18f, .8f, .25f),
            (1.7f, 1.16f, -.82f, .27f),
            (1.85f, 1.42f, .35f, .24f),
            (1.9f, 1.4f, -.3f, .26f),
            (.72f, 1.16f, -.75f, .24f),
            (.75f, 1.15f, .75f, .26f),
            (2.42f, .95f, .3f, .24f),
        ];
        mesh.SetPaint(Palette.Milk);
        foreach (var (x, y, z, radius) in bubbles) mesh.AddSphere(new(x, y, z), radius, detail: 5);
    }

    static void AddTaps(MeshBuilder mesh)
    {
        const float TapX = -2.35f;
        const float RimHeight = 1.1f;
        var gold = Palette.Honey.Mix(Palette.Carrot, .25f);
        mesh.SetPaint(gold).AddTube(radius: .13f, segments: 10, new(TapX, RimHeight, 0), new(TapX, 2, 0), new(-2.05f, 2.25f, 0),
            new(-1.72f, 2.05f, 0));
        mesh.ForBothSides(.55f, z =>
        {
            mesh.SetPaint(gold).AddTube(radius: .1f, segments: 8, new(TapX, RimHeight, z), new(TapX, 1.48f, z));
            mesh.SetPaint(z < 0 ? Palette.Poppy : Palette.Ocean).AddSphere(new(TapX, 1.55f, z), radius: .19f, detail: 5);
        });
    }

    static Model CreateShoe()
    {
        var sole = Sdf.Box(1, .55f, 2.7f, cornerRadius: .5f).At(0, .5f, 0);
        var toe = Sdf.Ellipsoid(1, .8f, 1.2f).At(0, .65f, 1.55f);
        var heel = Sdf.Box(1, .95f, 1.25f, cornerRadius: .5f).At(0, .9f, -1.4f);
        var toeCap = new PaintRegion(Sdf.Sphere(1.25f).At(0, .2f, 2.85f), Palette.Milk.WithGloss(1));
        return CreateBody(sole.UnionWith(.45f, toe, heel), Palette.Ocean, Palette.Carrot, AddShoeDetails,
            PaintBelow(.26f, Palette.Milk), toeCap);
    }

    static void AddShoeDetails(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk);
        for (int i = 0; i < 3; i++) AddLace(mesh, .72f + i * .42f, 1.42f - i * .04f);
        AddBow(mesh);
        mesh.SetPaint(Palette.Honey);
        mesh.DrawOnBothSides(x: -1.55f, y: .85f, width: 2.06f,
            static sign => sign.AddExtruded(Symbols.CreateStar(sign, radius: .44f), thickness: .1f, edgeRadius: .04f));
    }

    static void AddLace(MeshBuilder mesh, float x, float y) => mesh.AddTube(radius: .09f, segments: 8, new(x, y - .32f, -.72f),
        new(x + .08f, y, -.3f), new(x + .08f, y, .3f), new(x, y - .32f, .72f));

    static void AddBow(MeshBuilder mesh) => mesh.ForBothSides(1, side => mesh.AddTube(radius: .08f, segments: 8,
        new(.6f, 1.52f, 0), new(.55f, 1.95f, side * .5f), new(.62f, 1.62f, side * .72f), new(.6f, 1.5f, 0)));

    static Model CreateHotDog()
    {
        var bun = Sdf.Box(1.06f, .55f, 2.35f, cornerRadius: .55f).At(0, .5f, 0);
        return CreateBody(bun, new(0xE8AC5C), Palette.Cocoa, AddHotDogDetails, PaintBelow(height: .3f, new(0xD08A40), gloss: .6f));
    }

    static void AddHotDogDetails(MeshBuilder mesh)
    {
        AddSausage(mesh);
        AddMustard(mesh);
        mesh.SetPaint(Palette.Lime);
        mesh.ForBothSides(.62f, z => AddGherkin(mesh, z));
    }

    // The cockpit divides the sausage into two halves.
    static void AddSausage(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xC8553A).WithGloss(1));
        mesh.AddTube(segments: 18, GetSausageRadius, new(.55f, 1.05f, 0), new(1.6f, 1.05f, 0), new(2.95f, 1.18f, 0));
        mesh.AddTube(segments: 18, GetSausageRadius, new(-1.35f, 1.05f, 0), new(-2, 1.05f, 0), new(-2.95f, 1.18f, 0));
    }

    static float GetSausageRadius(float t) => .5f * MathF.Sqrt(MathF.Max(1 - MathF.Pow(2 * t - 1, 8), .05f));

    static void AddMustard(MeshBuilder mesh)
    {
        var zigzag = new Vector3[9];
        for (int i = 0; i < zigzag.Length; i++) zigzag[i] = new(.85f + i * .24f, 1.56f + .002f * i * i, i % 2 * .44f - .22f);
        mesh.SetPaint(Palette.Honey.WithGloss(1));
        mesh.AddTube(radius: .09f, segments: 8, Drawing.CreateCatmullRomCurve(zigzag, mesh.GetStepCount(4, min: 2)));
    }

    static void AddGherkin(MeshBuilder mesh, float z) =>
        mesh.AddMetaballs([new(1, .98f, z, .2f), new(1.45f, 1.02f, z, .22f), new(1.9f, .98f, z, .2f)], blendDistance: .2f, detail: 5);

    static Model CreateBee()
    {
        var trunk = Sdf.Ellipsoid(1.08f, .92f, 2.3f).At(0, .66f, -.35f);
        var head = Sdf.Sphere(.86f).At(0, .78f, 2);
        var stripes = Sdf.SmoothUnion(0, CreateStripe(halfWidth: .24f, .95f), CreateStripe(halfWidth: .24f, -.3f),
            CreateStripe(halfWidth: .24f, -1.5f));
        return CreateBody(trunk.UnionWith(.3f, head), Palette.Honey, Palette.Carrot, AddBeeDetails, new PaintRegion(stripes, Dark));
    }

    static void AddBeeDetails(MeshBuilder mesh)
    {
        AddEyes(mesh, new(2.55f, 1.12f, .44f), radius: .28f);
        mesh.SetPaint(Dark);
        mesh.ForBothSides(.34f, z => AddFeeler(mesh, z));
        // Mouth.
        mesh.AddTube(radius: .05f, segments: 6, new(2.74f, .7f, -.3f), new(2.86f, .58f, 0), new(2.74f, .7f, .3f));
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .55f).WithGloss(1));
        mesh.ForBothSides(1.15f, z => AddInsectWing(mesh, z));
        // Sting.
        mesh.SetPaint(Dark).AddTube(10, static t => .2f * (1 - t) + .02f, new(-2.5f, .66f, 0), new(-3.05f, .62f, 0));
    }

    static void AddFeeler(MeshBuilder mesh, float z)
    {
        mesh.AddTube(radius: .06f, segments: 6, new(2.1f, 1.5f, z), new(2.35f, 2.05f, z * 1.3f), new(2.7f, 2.2f, z * 1.5f));
        mesh.AddSphere(new(2.74f, 2.2f, z * 1.5f), radius: .15f, detail: 4);
    }

    static void AddInsectWing(MeshBuilder mesh, float z)
    {
        using (mesh.PushTransform(new Vector3(-1.5f, 1.35f, z), yaw: z > 0 ? 28 : -28, pitch: z > 0 ? -24 : 24))
            mesh.AddSphere(default, new Vector3(.62f, .1f, 1));
    }

    static Model CreateRocket()
    {
        var hull = Sdf.Capsule(new(0, .58f, -2.1f), new(0, .58f, 1.5f), radius: .94f, endRadius: .9f);
        var nose = Sdf.Capsule(new(0, .58f, 1.5f), new(0, .58f, 3.1f), radius: .85f, endRadius: .12f);
        var redNose = new PaintRegion(Sdf.HalfSpace(-Vector3.UnitZ, height: -2.15f), Palette.Poppy.WithGloss(1));
        var ring = new PaintRegion(CreateStripe(halfWidth: .16f, -2.35f), Palette.Plum.WithGloss(1));
        return CreateBody(hull.UnionWith(.4f, nose), Palette.Milk, Palette.Plum, AddRocketDetails, redNose, ring);
    }

    static void AddRocketDetails(MeshBuilder mesh)
    {
        AddWindscreen(mesh, x: .66f, y: 1.24f, Palette.Poppy);
        mesh.SetPaint(Palette.Poppy);
        AddFin(mesh, new(-1.5f, 1.3f), new(-2.7f, 1.2f), new(-3.2f, 2.5f), new(-2.75f, 2.5f));
        mesh.ForBothSides(.85f, z => AddRocketSideFin(mesh, z));
        AddEngine(mesh);
        mesh.DrawOnBothSides(x: 1.2f, y: .72f, width: 1.86f, DrawPorthole);
    }

    static void AddRocketSideFin(MeshBuilder mesh, float z)
    {
        using (mesh.PushTransform(new Vector3(0, .5f, z), pitch: z > 0 ? 90 : -90))
            AddFin(mesh, new(-2.3f, 0), new(-3, 0), new(-3.5f, .85f), new(-3.1f, .85f));
    }

    // Adds the rocket's nozzle with a flame.
    static void AddEngine(MeshBuilder mesh)
    {
        const float Y = .58f;
        mesh.SetPaint(Steel).AddTube(18, static t => .55f + .2f * t, new(-2.85f, Y, 0), new(-3.3f, Y, 0));
        mesh.SetPaint(Palette.Carrot.WithGlow(.7f, coloured: true)).AddSphere(new(-3.45f, Y, 0), new Vector3(.75f, .5f, .5f));
        mesh.SetPaint(Palette.Honey.WithGlow(.8f, coloured: true)).AddSphere(new(-3.95f, Y, 0), new Vector3(.5f, .26f, .26f));
    }

    static void DrawPorthole(MeshBuilder sign)
    {
        sign.SetPaint(Palette.Poppy).AddUprightDisc(radius: .36f, thickness: .08f);
        using (sign.PushTransform(0, 0, -.07f))
            sign.SetPaint(Palette.Sky.WithGlow(.5f)).AddUprightDisc(radius: .25f, thickness: .06f);
    }

    static Model CreateCrocodile()
    {
        var trunk = Sdf.Ellipsoid(1.04f, .72f, 2).At(0, .55f, -.8f);
        var snout = Sdf.Box(.72f, .34f, 1.25f, cornerRadius: .32f).At(0, .46f, 1.75f);
        var tail = Sdf.Capsule(new(0, .5f, -2.2f), new(0, .62f, -3.5f), radius: .5f, endRadius: .14f);
        return CreateBody(trunk.UnionWith(.35f, snout, tail), crocodileSkin, Palette.Pine, AddCrocodileDetails,
            PaintBelow(.3f, new(0xE4F0A8)));
    }

    static void AddCrocodileDetails(MeshBuilder mesh)
    {
        mesh.SetPaint(crocodileSkin);
        // Eyelids.
        mesh.ForBothSides(.46f, z => mesh.AddSphere(new(.95f, 1.12f, z), radius: .36f));
        AddEyes(mesh, new(1.12f, 1.26f, .46f), radius: .24f);
        AddSpikes(mesh);
        // Nostrils.
        mesh.SetPaint(Dark);
        mesh.ForBothSides(.28f, z => mesh.AddSphere(new(2.82f, .78f, z), radius: .08f, detail: 3));
        AddTeeth(mesh, x: 2.3f, y: .3f, sideOffset: .74f, count: 6);
    }

    static void AddSpikes(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey);
        for (int i = 0; i < 5; i++)
        {
            using (mesh.PushTransform(-i * .42f, -i * .1f, 0))
                AddFin(mesh, new(-1.5f, 1.02f), new(-1.9f, .95f), new(-1.75f, 1.55f - i * .04f));
        }
    }

    static Model CreateCat()
    {
        var trunk = Sdf.Ellipsoid(1.05f, .85f, 2.2f).At(0, .6f, -.5f);
        var head = Sdf.Ellipsoid(.98f, .82f, .85f).At(0, .82f, 1.95f);
        var stripes = Sdf.SmoothUnion(0, CreateStripe(halfWidth: .13f, .75f), CreateStripe(halfWidth: .13f, -1.65f),
            CreateStripe(halfWidth: .13f, -2.15f));
        return CreateBody(trunk.UnionWith(.3f, head), catFur, Palette.Blossom, AddCatDetails,
            PaintBelow(.28f, Palette.Milk), new PaintRegion(stripes, new Colour(0xC85A12).WithGloss(1)));
    }

    static void AddCatDetails(MeshBuilder mesh)
    {
        mesh.SetPaint(catFur);
        mesh.ForBothSides(.55f, z => AddEar(mesh, z));
        AddEyes(mesh, new(2.58f, 1.08f, .4f), radius: .26f);
        // Nose.
        mesh.SetPaint(Palette.Blossom).AddSphere(new(2.82f, .82f, 0), new Vector3(.12f, .1f, .15f), detail: 4);
        mesh.SetPaint(Dark);
        mesh.ForBothSides(1, side => AddMouthAndWhiskers(mesh, side));
        AddTail(mesh);
    }

    static void AddEar(MeshBuilder mesh, float z)
    {
        using (mesh.PushTransform(new Vector3(1.8f, 1.4f, z), yaw: 90))
            mesh.AddExtruded(mesh.RoundedOutline(.14f, new(-.36f, 0), new(.36f, 0), new(z * .3f, .78f)), thickness: .3f, edgeRadius: .1f);
    }

    static void AddMouthAndWhiskers(MeshBuilder mesh, float side)
    {
        mesh.AddTube(radius: .04f, segments: 6, new(2.78f, .7f, 0), new(2.76f, .58f, side * .16f), new(2.7f, .64f, side * .3f));
        for (int i = 0; i < 2; i++)
            mesh.AddTube(radius: .03f, segments: 5, new(2.62f, .74f - i * .14f, side * .42f), new(2.5f, .82f - i * .26f, side * 1.15f));
    }

    static void AddTail(MeshBuilder mesh)
    {
        Vector3[] points = [new(-2.45f, .7f, 0), new(-3.1f, 1, 0), new(-3.2f, 1.8f, 0), new(-2.75f, 2.3f, 0)];
        var curve = Drawing.CreateCatmullRomCurve(points, mesh.GetStepCount(6, min: 2));
        mesh.SetPaint(catFur).AddTube(14, static t => .24f - .04f * t, curve);
        mesh.SetPaint(Palette.Milk).AddSphere(new(-2.72f, 2.34f, 0), radius: .25f, detail: 5);
    }

    /// <summary>Creates the model of a car body with a cockpit for the driver.</summary>
    /// <param name="addDetails">Adds the details, in a coordinate system whose x axis points forward.</param>
    /// <param name="paintRegions">Regions in other colours.</param>
    static Model CreateBody(Shape shape, Colour colour, Colour cockpitColour, Action<MeshBuilder> addDetails,
        params PaintRegion[] paintRegions)
    {
        var flatBottom = Sdf.HalfSpace(-Vector3.UnitY, height: .03f);
        var hollowShape = shape.IntersectedWith(.06f, flatBottom).SubtractedBy(.16f, cockpit);
        var cockpitPaint = new PaintRegion(cockpit.Inflated(.15f), cockpitColour.WithGloss(.6f));
        var shell = ShapeMesher.Build(hollowShape, colour.WithGloss(1), [.. paintRegions, cockpitPaint]);
        return Model.Create(mesh =>
        {
            mesh.AddModel(shell);
            using (mesh.PushTransform(Vector3.Zero, yaw: -90)) addDetails(mesh);
        });
    }

    /// <summary>Creates a paint region for the part of a car body below a height.</summary>
    static PaintRegion PaintBelow(float height, Colour colour, float gloss = 1) =>
        new(Sdf.HalfSpace(Vector3.UnitY, height), colour.WithGloss(gloss));

    /// <summary>Creates the shape of a stripe around a body, for a paint region.</summary>
    static Shape CreateStripe(float halfWidth, float z) => Sdf.Box(BeyondBody, BeyondBody, halfWidth, cornerRadius: .02f).At(0, 0, z);

    /// <summary>Adds a flat fin with the given corners, which can be in clockwise or anticlockwise order.</summary>
    static void AddFin(MeshBuilder mesh, params ReadOnlySpan<Vector2> corners)
    {
        Span<Vector2> anticlockwise = stackalloc Vector2[corners.Length];
        corners.CopyTo(anticlockwise);
        if (GetSignedArea(corners) < 0) anticlockwise.Reverse();
        mesh.AddExtruded(mesh.RoundedOutline(.1f, anticlockwise), thickness: .26f, edgeRadius: .1f);
    }

    /// <summary>Returns twice the signed area of a polygon, which is negative if the corners are in clockwise order.</summary>
    static float GetSignedArea(ReadOnlySpan<Vector2> corners)
    {
        float area = 0;
        for (int i = 0; i < corners.Length; i++)
        {
            var corner = corners[i];
            var next = corners[(i + 1) % corners.Length];
            area += corner.X * next.Y - next.X * corner.Y;
        }
        return area;
    }

    static void AddRearWing(MeshBuilder mesh, float x, float y, Colour colour)
    {
        mesh.SetPaint(colour).AddBox(x, y + .55f, 0, new(.75f, .15f, 2.7f), edgeRadius: .07f);
        // End plates and supports.
        mesh.ForBothSides(1.32f, z => mesh.SetPaint(Palette.Honey).AddBox(x, y + .5f, z, new(.95f, .6f, .14f), edgeRadius: .06f));
        mesh.ForBothSides(.42f, z => mesh.SetPaint(Steel).AddBox(x + .05f, y + .2f, z, new(.3f, .75f, .12f), edgeRadius: .05f, steps: 1));
    }

    /// <summary>Adds a row of teeth on each side of the crocodile's lower jaw, pointing up.</summary>
    static void AddTeeth(MeshBuilder mesh, float x, float y, float sideOffset, int count)
    {
        const float Spacing = .26f;
        mesh.SetPaint(Palette.Milk);
        mesh.ForBothSides(sideOffset, z =>
        {
            for (int i = 0; i < count; i++)
            {
                // The jaw is narrower at the first tooth.
                float jawWidth = 1 - .1f * MathF.Max(1 - i, 0);
                Vector3 position = new(x + .35f - i * Spacing, y, z * jawWidth);
                mesh.AddRevolved(position, segments: 8, edgeRadius: .02f, new(0, 0), new(.1f, 0), new(0, .24f));
            }
        });
    }

    static void AddWindscreen(MeshBuilder mesh, float x, float y, Colour frameColour)
    {
        using (mesh.PushTransform(new Vector3(x, y, 0), yaw: 90))
        using (mesh.PushTransform(Vector3.Zero, pitch: -28))
        {
            var frame = mesh.RoundedOutline(.24f, new(-.62f, -.1f), new(.62f, -.1f), new(.5f, .48f), new(-.5f, .48f));
            var pane = mesh.RoundedOutline(.18f, new(-.48f, .03f), new(.48f, .03f), new(.37f, .35f), new(-.37f, .35f));
            mesh.SetPaint(frameColour).AddExtruded(frame, thickness: .14f, edgeRadius: .05f, pane);
            mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .5f).WithGlow(.4f)).AddExtruded(pane, thickness: .04f, edgeRadius: 0);
        }
    }

    /// <summary>Adds a pair of round eyes that look forward and slightly outward.</summary>
    /// <param name="position">Position of one eye. The other one is on the opposite side of the car.</param>
    static void AddEyes(MeshBuilder mesh, Vector3 position, float radius) => mesh.ForBothSides(position.Z, z =>
    {
        var centre = position with { Z = z };
        mesh.SetPaint(Palette.Milk).AddSphere(centre, radius);
        using (mesh.PushTransform(centre, yaw: z > 0 ? 68 : 112)) AddPupil(mesh, radius);
    });

    static void AddPupil(MeshBuilder mesh, float eyeRadius)
    {
        Vector3 radii = new(eyeRadius * .55f, eyeRadius * .62f, eyeRadius * .45f);
        mesh.SetPaint(Dark).AddSphere(new(0, eyeRadius * .12f, eyeRadius * .62f), radii, detail: 5);
        Vector3 highlight = new(eyeRadius * .16f, eyeRadius * .36f, eyeRadius * .98f);
        mesh.SetPaint(Palette.Milk.Unlit()).AddSphere(highlight, eyeRadius * .17f, detail: 3);
    }
}
