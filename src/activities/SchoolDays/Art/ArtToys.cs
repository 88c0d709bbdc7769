namespace Mobbi.SchoolDays;

/// <summary>Models that are only used for stickers: clothes, a paint splat and numbers.</summary>
static class ArtToys
{
    public static readonly Toy Boots = CreateToy("Boots", static mesh => mesh.ForBothSides(.62f, x =>
    {
        mesh.SetPaint(Palette.Poppy.WithGloss(.6f)).AddRevolved(new(x, .2f, 0), 22, .06f, new(.34f, 0), new(.36f, .9f), new(.46f, 1.7f),
            new(.36f, 1.72f), new(.3f, .9f), new(0, .8f));
        mesh.AddSphere(new(x, .34f, -.38f), new Vector3(.42f, .36f, .62f));
        mesh.SetPaint(Palette.Milk).AddRevolved(new(x, 1.72f, 0), 22, .05f, new(.34f, 0), new(.5f, 0), new(.5f, .18f), new(.34f, .18f));
        mesh.SetPaint(Palette.Night).AddBox(x, .08f, -.3f, new(.84f, .16f, 1.4f), .07f);
    }));

    public static readonly Toy Raincoat = CreateToy("Raincoat", static mesh =>
    {
        mesh.SetPaint(Palette.Honey.WithGloss(.5f)).AddExtruded(Outline.RoundedClosed(.16f, 4, new(-1.05f, 0), new(1.05f, 0),
            new(.72f, 1.55f), new(1.55f, .75f),
            new(1.85f, 1.15f), new(.75f, 2.55f), new(-.75f, 2.55f), new(-1.85f, 1.15f), new(-1.55f, .75f), new(-.72f, 1.55f)), .5f, .2f);
        mesh.AddSphere(new(0, 2.75f, .05f), new Vector3(.72f, .62f, .5f));
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Honey, .4f)).AddSphere(new(0, 2.7f, -.32f), new Vector3(.46f, .4f, .2f));
        mesh.AddBox(0, 1.2f, -.27f, new(.07f, 2.2f, .06f), .03f);
        mesh.SetPaint(Palette.Ocean);
        for (int i = 0; i < 3; i++) mesh.AddSphere(new Vector3(.22f, .55f + .6f * i, -.3f), .13f);
    });

    public static readonly Toy SunHat = CreateToy("Sun hat", static mesh =>
    {
        mesh.SetPaint(Palette.Straw).AddRevolved(36, .06f, new(0, .12f), new(1.9f, 0), new(1.95f, .1f), new(.98f, .28f), new(.92f, .9f),
            new(.7f, 1.2f), new(0, 1.3f));
        mesh.SetPaint(Palette.Poppy).AddRevolved(new(0, .26f, 0), 36, .04f, new(.8f, 0), new(1.04f, 0), new(1, .3f), new(.8f, .3f));
    });

    public static readonly Toy Sunglasses = CreateToy("Sunglasses", static mesh =>
    {
        mesh.ForBothSides(.82f, x =>
        {
            mesh.SetPaint(Palette.Blossom.Mix(Palette.Poppy, .3f)).AddExtruded(Outline.Circle(new(x, .8f), .76f, 40), .22f, .09f);
            mesh.SetPaint(Palette.Night.WithGloss(.9f)).AddExtruded(Outline.Circle(new(x, .8f), .55f, 36), .34f, .08f);
            mesh.SetPaint(Palette.Milk).AddSphere(new(x - .2f, 1.02f, -.17f), new Vector3(.14f, .09f, .02f));
        });
        mesh.SetPaint(Palette.Blossom.Mix(Palette.Poppy, .3f)).AddTube(.1f, 10, new(-.2f, 1, 0), new(0, 1.1f, 0), new(.2f, 1, 0));
        mesh.ForBothSides(1.5f, x => mesh.AddTube(.08f, 10, new(x, 1, 0), new(x * 1.08f, 1.04f, .7f), new(x * 1.06f, .86f, 1.3f)));
    });

    public static readonly Toy Splat = CreateToy("Splat", static mesh =>
    {
        Vector2[] rim = new Vector2[22];
        for (int i = 0; i < rim.Length; i++)
        {
            float radius = i % 2 == 0 ? .8f : 1.15f + .3f * MathF.Sin(i * 2.7f);
            rim[i] = new Vector2(0, 1.4f) + Angle.Direction(i * 360f / rim.Length) * radius;
        }
        mesh.SetPaint(Palette.Plum.WithGloss(.8f)).AddExtruded(Outline.SmoothClosed(rim), .35f, .17f);
        foreach (var (x, y, size) in new[] { (-1.5f, 2.4f, .2f), (1.6f, .6f, .25f), (1.2f, 2.6f, .16f), (-1.35f, .3f, .15f) })
            mesh.AddSphere(new Vector3(x, y, 0), size);
        mesh.SetPaint(Palette.Milk).AddSphere(new(-.35f, 1.8f, -.18f), new Vector3(.2f, .12f, .03f));
    });

    static readonly Colour[] numberColours = [Palette.Poppy, Palette.Ocean, Palette.Leaf, Palette.Plum, Palette.Carrot, Palette.Lagoon,
        Palette.Blossom, Palette.Honey, Palette.Lime];

    /// <summary>Returns the model of a thick digit from 1 to 9.</summary>
    public static Toy CreateNumber(int number) => CreateToy($"Number {number}", mesh =>
        mesh.SetPaint(numberColours[number - 1].WithGloss(.7f)).AddGlyph((char)('0' + number), height: 3, thickness: .13f));

    static Toy CreateToy(string name, Action<MeshBuilder> draw) => new()
    {
        Name = name,
        CollisionShapes = [],
        Model = Model.Create(draw),
    };
}
