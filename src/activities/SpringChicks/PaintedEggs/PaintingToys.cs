namespace Mobbi.SpringToLife;

/// <summary>Models of the egg cup and the stickers, and textures of coloured eggshells.</summary>
static class PaintingToys
{
    public static readonly Toy Cup = CreateToy("Egg cup", static mesh =>
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.7f)).AddRevolved(30, .06f, new(0, 0), new(.62f, 0), new(.56f, .12f), new(.24f, .26f),
            new(.24f, .46f), new(.72f, .8f), new(.86f, 1.22f), new(.76f, 1.22f), new(0, .8f));
        mesh.SetPaint(Palette.Lagoon.WithGloss(.6f))
            .AddRevolved(new(0, 1.13f, 0), 30, .04f, new(.8f, 0), new(.89f, 0), new(.9f, .1f), new(.8f, .1f));
    });

    public static readonly Toy Bow = CreateToy("Bow", static mesh =>
    {
        mesh.SetPaint(Palette.Honey.WithGloss(.6f)).ForBothSides(1, side =>
        {
            mesh.AddMetaballs([new(side * .55f, .22f, 0, .4f), new(side * .95f, .42f, 0, .45f), new(side * .95f, -.02f, 0, .42f)],
                .2f, detail: 8);
            mesh.AddTube(8, static t => .12f + .09f * t, new(side * .1f, 0, 0), new(side * .32f, -.5f, 0), new(side * .72f, -.95f, 0));
        });
        mesh.SetPaint(Palette.Carrot.WithGloss(.5f)).AddSphere(new(0, .15f, -.2f), new Vector3(.27f, .3f, .27f), detail: 7);
    });

    public static readonly Toy Dots = CreateToy("Ring of dots", static mesh =>
    {
        foreach (var (i, direction) in Angle.Directions(8).Index())
            mesh.SetPaint((i % 2 == 0 ? Palette.Lagoon : Palette.Milk).WithGloss(.5f)).AddSphere(new(direction, 0),
                new Vector3(.3f, .3f, .14f), detail: 6);
        mesh.SetPaint(Palette.Lagoon.WithGloss(.5f)).AddSphere(default, new Vector3(.36f, .36f, .16f), detail: 6);
    });

    public static readonly Toy Target = CreateToy("Coloured circle", static mesh =>
    {
        foreach (var (i, colour) in new[] { Palette.Ocean, Palette.Milk, Palette.Poppy, Palette.Honey }.Index())
            using (mesh.PushTransform(0, 0, -.06f * i)) mesh.SetPaint(colour.WithGloss(.5f)).AddUprightDisc(1.15f - .29f * i, .16f);
    });

    public static readonly Toy Eyes = CreateToy("Crazy eyes", static mesh => mesh.ForBothSides(.62f, x =>
    {
        float size = x < 0 ? .62f : .54f;
        mesh.SetPaint(Palette.Milk.WithGloss(.8f)).AddSphere(new(x, 0, 0), new Vector3(size, size, .2f), detail: 9);
        mesh.SetPaint(Palette.Night.WithGloss(.9f))
            .AddSphere(new(x * .8f, x < 0 ? .16f : -.16f, -.18f), new Vector3(.25f, .25f, .08f), detail: 6);
        mesh.SetPaint(Palette.Milk).AddSphere(new(x * .8f - .08f, x < 0 ? .26f : -.06f, -.26f), new Vector3(.08f, .08f, .03f), detail: 4);
    }));

    public static readonly Toy Heart = CreateToy("Heart", static mesh => mesh.AddModel(ParticleArt.Heart, Palette.Poppy));

    public static readonly Toy Line = CreateToy("Zigzag", static mesh =>
    {
        mesh.SetPaint(Palette.Plum.WithGloss(.5f)).AddTube(.16f, 8, new(-1.5f, -.3f, 0), new(-.9f, .35f, 0), new(-.3f, -.3f, 0),
            new(.3f, .35f, 0), new(.9f, -.3f, 0), new(1.5f, .35f, 0));
    });

    public static readonly Toy Flower = CreateToy("Flower", static mesh =>
    {
        mesh.SetPaint(Palette.Blossom.WithGloss(.5f)).AddExtruded(Toybox.Toys.Scenery.Garden.CreatePetals(mesh, 6, .55f, 1.1f), .26f, .12f);
        mesh.SetPaint(Palette.Honey.WithGloss(.5f)).AddSphere(new(0, 0, -.12f), new Vector3(.4f, .4f, .2f), detail: 7);
    });

    public static readonly Toy Stars = CreateToy("Stars", static mesh =>
    {
        foreach (var (x, y, size, colour) in new[] { (-.5f, -.2f, 1.25f, Palette.Honey), (.55f, .45f, .9f, Palette.Carrot),
            (.5f, -.6f, .65f, Palette.Honey) })
            using (mesh.PushTransform(new Vector3(x, y, 0), scale: size, roll: x * 20)) mesh.AddModel(ParticleArt.Star, colour);
    });

    public static readonly Toy Mouth = CreateToy("Mouth", static mesh =>
    {
        mesh.SetPaint(Palette.Night).AddExtruded(mesh.RoundedOutline(.12f,
            [.. Angle.DirectionsBetween(180, 360, 12).Select(static direction => direction * new Vector2(1, .95f))]), .14f,
            .05f);
        mesh.SetPaint(Palette.Milk.WithGloss(.6f)).AddBox(0, -.12f, -.1f, new(1.5f, .24f, .12f), .07f);
        mesh.SetPaint(Palette.Poppy.Mix(Palette.Blossom, .4f).WithGloss(.6f))
            .AddMetaballs([new(-.12f, -.72f, -.12f, .3f), new(.14f, -.72f, -.12f, .3f), new(0, -.98f, -.16f, .26f)], .15f, detail: 7);
    });

    public static readonly Toy Hat = CreateToy("Hat", static mesh =>
    {
        mesh.SetPaint(Palette.Ocean.WithGloss(.4f))
            .AddRevolved(30, .08f, new(0, 0), new(1.35f, 0), new(1.35f, .13f), new(.82f, .2f), new(.76f, 1.15f), new(0, 1.2f));
        mesh.SetPaint(Palette.Honey.WithGloss(.5f)).AddRevolved(new(0, .22f, 0), 30, .05f, new(.7f, 0), new(.87f, 0), new(.85f, .28f),
            new(.7f, .28f));
        mesh.SetPaint(Palette.Poppy.WithGloss(.5f)).AddSphere(new(.45f, .5f, -.72f), new Vector3(.2f, .2f, .1f), detail: 5);
    });

    /// <summary>Creates the texture of one half of an eggshell. The textures of all colours fit together.</summary>
    public static Texture CreateShell(Colour colour, Colour trim, bool isTop) => new Portrait
    {
        Width = 600, Height = 684, Yaw = 0, Pitch = 0, Crop = (default, 2.06f), Margin = 0,
        Customise = sceneObject => sceneObject.AddRenderer(Model.Create(mesh =>
        {
            // The texture of the lower half includes a whole egg, so that there is no visible gap between the halves.
            if (!isTop)
                using (mesh.PushTransform(Vector3.Zero, scale: .985f)) EggToys.AddWholeEgg(mesh, colour);
            // The rim of the upper half is higher at the back, because it would otherwise be visible through the gaps between the teeth.
            EggToys.AddHalfShell(mesh, colour, trim, isTop, isTop ? 2 * EggToys.ToothHeight : EggToys.ToothHeight);
        })),
    }.CreateTexture();

    static Toy CreateToy(string name, Action<MeshBuilder> draw) => new()
    {
        Name = name,
        Model = Model.Create(draw),
        CollisionShapes = [],
    };
}
