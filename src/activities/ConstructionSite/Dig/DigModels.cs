namespace Mobbi.ConstructionSite;

/// <summary>Models of the digger's arm and of the objects in the quarry, in world units. The parts of the arm extend along +z.</summary>
static class DigModels
{
    public const float Arm1Length = 1.2f;
    public const float Arm2Length = 1.1f;

    static readonly Colour orange = new(0xFF7A14);
    static readonly Colour earth = new(0x7C4A2C);
    static readonly Colour seam = new(0xA8583C);

    public static Model House { get; } = MachineModels.House(orange, hasRoof: true);

    public static Model Foot { get; } = Model.Create(mesh => mesh.SetPaint(SiteModels.Rubber).AddStandingBox(new(.38f, .65f, .45f), .1f));

    public static Model Arm1 { get; } = CreateBeam(Arm1Length, .22f);

    public static Model Arm2 { get; } = CreateBeam(Arm2Length, .17f);

    /// <summary>Model of the digger's bucket, which is open toward -y.</summary>
    public static Model Claw { get; } = Model.Create(mesh =>
    {
        Vector2[] back = [new(-.02f, -.05f), new(.12f, .3f), new(.5f, .34f), new(.78f, .02f), new(.8f, -.26f)];
        mesh.SetPaint(SiteModels.Steel).AddPin(0, .13f, .44f);
        mesh.Paint = Palette.Lagoon;
        mesh.ForBothSides(.38f, x =>
        {
            using (mesh.PushTransform(x, 0, 0, yaw: -90)) mesh.AddExtruded(mesh.RoundedOutline(.08f, [.. back.Reverse()]), .08f, .03f);
        });
        using (mesh.PushTransform(0, 0, 0, yaw: -90))
            mesh.AddExtruded(mesh.RoundedOutline(.03f,
                [.. back.Select(static corner => Vector2.Lerp(corner, new(.38f, -.1f), .2f)), .. back.Reverse()]),
                .78f, .03f);
        mesh.Paint = Palette.Milk;
        for (int i = 0; i < 4; i++) mesh.AddBox((i - 1.5f) * .21f, -.33f, .76f, new(.12f, .22f, .09f), .035f, steps: 1);
    });

    // Model of a boulder that consists of overlapping boxes at different angles, which results in edges and flat sides.
    public static Model Boulder { get; } = Model.Create(mesh =>
    {
        for (int i = 0; i < 3; i++)
            using (mesh.PushTransform(new Vector3(.07f * (i - 1), 0, 0), yaw: 50 * i, pitch: 35 * i + 10, roll: 25 - 40 * i))
                mesh.SetPaint(new Colour(0x8494BC).Mix(Palette.Milk, .07f * i).WithGloss(.25f))
                    .AddBox(new(.66f, .54f, .6f), .12f, steps: 1);
    });

    public static Model Rubble { get; } = CreateLumps(earth.Mix(Palette.Carrot, .3f),
        [new(0, 0, 0, .22f), new(.26f, -.1f, 0, .16f), new(-.24f, -.08f, -.1f, .18f), new(.05f, .22f, 0, .14f)], .03f);

    public static Model Dirt { get; } = CreateLumps(earth, [new(0, 0, 0, .24f), new(.17f, 0, .05f, .19f), new(-.17f, -.02f, 0, .2f)], .1f);

    /// <summary>Model of clods of earth and pebbles around the hole.</summary>
    public static Model Clods { get; } = Model.Create(mesh =>
    {
        for (int i = 0; i < 17; i++)
        {
            float size = .07f + .05f * (i * 7 % 5 / 4f);
            float distance = DigMound.Radius * (.8f + .34f * (i * 11 % 7 / 6f));
            var position = Angle.Direction(i * 137.5f) * distance;
            mesh.SetPaint(i % 3 == 0 ? new Colour(0xE8C890) : i % 3 == 1 ? new(0xA8602E) : new(0xC98442))
                .AddSphere(new(position.X, distance > DigMound.Radius ? size * .5f : .1f, position.Y),
                    new Vector3(size * 1.25f, size, size));
        }
    });

    /// <summary>Creates a heap of excavated sand.</summary>
    public static Toy CreateHeap(Colour colour) => SiteModels.CreateProp("Heap", mesh => mesh.SetPaint(colour.WithGloss(0))
        .AddRevolved(36, .3f, new(0, 0), new(2.3f, 0), new(1.25f, 1.05f), new(.4f, 1.75f), new(0, 1.85f)));

    /// <summary>Creates the model of a step in the quarry wall: a wavy ledge on top of darker layers of rock.</summary>
    /// <param name="wave">Phase of the wave along the edge, in radians.</param>
    public static Model CreateTerrace(float height, Colour colour, float wave) => Model.Create(mesh =>
    {
        const float Half = 15, Depth = 6;
        Layer(colour, .55f, height, 0);
        Layer(colour.Mix(seam, .45f), .45f, height - .55f, .16f);
        Layer(colour.Mix(seam, .12f), height - 1, height - 1, .04f);

        void Layer(Colour paint, float thickness, float top, float back)
        {
            var front = Enumerable.Range(0, 61).Select(i => (X: Half * (1 - i / 30f), Angle: .5f * i + wave))
                .Select(point => new Vector2(point.X, .5f * MathF.Sin(point.Angle) + .22f * MathF.Sin(2.3f * point.Angle + back) + back));
            using var place = mesh.PushTransform(new Vector3(0, top - thickness / 2, 0), pitch: 90);
            mesh.SetPaint(paint.WithGloss(0)).AddExtruded(mesh.RoundedOutline(.2f, [.. front, new(-Half, Depth), new(Half, Depth)]),
                thickness, .15f);
        }
    });

    public static Model DirtHole { get; } = Model.Create(mesh =>
    {
        mesh.SetPaint(earth).AddFlatRing(.28f, .09f);
        mesh.SetPaint(earth.Mix(Palette.Night, .5f)).AddFlatDisc(.26f, .02f, edge: .005f, segments: 16);
    });

    /// <summary>Model of the sand in the bed of the truck, in toy units.</summary>
    public static Model Sand { get; } =
        Model.Create(mesh => mesh.SetPaint(earth.Mix(Palette.Straw, .35f)).AddStandingBox(new(2.6f, .9f, 4.2f), .3f));

    public static Toy MoneyBag { get; } = SiteModels.CreateProp("Money bag", mesh =>
    {
        mesh.SetPaint(Palette.Leaf).AddMetaballs([new(0, .6f, 0, .66f), new(0, 1.2f, 0, .22f), new(0, 1.55f, 0, .3f)], .2f, floor: 0);
        using (mesh.PushTransform(0, 1.27f, 0)) mesh.SetPaint(Palette.Poppy).AddFlatRing(.27f, .07f);
        using (mesh.PushTransform(0, .62f, -.62f)) mesh.SetPaint(Palette.Honey).AddUprightDisc(.32f, .1f);
    });

    static Model CreateLumps(Colour colour, Vector4[] balls, float blend) =>
        Model.Create(mesh => mesh.SetPaint(colour.WithGloss(.4f)).AddMetaballs(balls, blend));

    static Model CreateBeam(float length, float halfHeight) => Model.Create(mesh =>
    {
        using (mesh.PushTransform(0, 0, 0, yaw: -90))
            mesh.SetPaint(orange).AddExtruded(mesh.RoundedOutline(.12f, new(-.18f, -halfHeight), new(length + .1f, -halfHeight * .6f),
                new(length + .1f, halfHeight * .6f), new(length * .4f, halfHeight * 1.5f), new(-.18f, halfHeight)), .3f, .07f);
        mesh.SetPaint(SiteModels.Steel).AddPin(0, .13f, .42f);
        mesh.SetPaint(SiteModels.Rubber).AddTube(.07f, 8, new(0, halfHeight * 1.9f, length * .3f), new(0, halfHeight * 1.6f, length * .7f));
        mesh.SetPaint(SiteModels.Steel).AddTube(.04f, 8, new(0, halfHeight * 1.6f, length * .7f),
            new(0, halfHeight * 1.2f, length * 1.05f));
    });
}
