namespace Mobbi.SchoolDays;

/// <summary>Models that are only used for the stickers of the art class: clothes, a paint splat and numbers.</summary>
static class ArtToys
{
    static readonly Colour sunglassesPink = Palette.Blossom.Mix(Palette.Poppy, .3f);

    static readonly Colour[] numberColours =
    [
        Palette.Poppy, Palette.Ocean, Palette.Leaf,
        Palette.Plum, Palette.Carrot, Palette.Lagoon,
        Palette.Blossom, Palette.Honey, Palette.Lime,
    ];

    public static readonly Toy Boots = CreateToy("Boots", static mesh => mesh.ForBothSides(.62f, x => DrawBoot(mesh, x)));

    public static readonly Toy Raincoat = CreateToy("Raincoat", static mesh =>
    {
        DrawCoatWithHood(mesh);
        DrawButtons(mesh);
    });

    public static readonly Toy SunHat = CreateToy("Sun hat", static mesh =>
    {
        Vector2[] hatProfile = [new(0, .12f), new(1.9f, 0), new(1.95f, .1f), new(.98f, .28f), new(.92f, .9f), new(.7f, 1.2f), new(0, 1.3f)];
        mesh.SetPaint(Palette.Straw).AddRevolved(segments: 36, edgeRadius: .06f, hatProfile);
        Vector2[] ribbonProfile = [new(.8f, 0), new(1.04f, 0), new(1, .3f), new(.8f, .3f)];
        mesh.SetPaint(Palette.Poppy).AddRevolved(new(0, .26f, 0), segments: 36, edgeRadius: .04f, ribbonProfile);
    });

    public static readonly Toy Sunglasses = CreateToy("Sunglasses", static mesh =>
    {
        mesh.ForBothSides(.82f, x => DrawLens(mesh, x));
        mesh.SetPaint(sunglassesPink);
        DrawBridge(mesh);
        mesh.ForBothSides(1.5f, x => DrawTemple(mesh, x));
    });

    public static readonly Toy Splat = CreateToy("Splat", static mesh =>
    {
        DrawPuddle(mesh);
        DrawDrops(mesh);
        Vector3 highlightRadii = new(.2f, .12f, .03f);
        mesh.SetPaint(Palette.Milk).AddSphere(new(-.35f, 1.8f, -.18f), highlightRadii);
    });

    /// <summary>Creates the model of a thick digit from 1 to 9.</summary>
    public static Toy CreateNumber(int number) => CreateToy($"Number {number}", mesh =>
        mesh.SetPaint(numberColours[number - 1].WithGloss(.7f)).AddGlyph((char)('0' + number), height: 3, thickness: .13f));

    static Toy CreateToy(string name, Action<MeshBuilder> draw) => new()
    {
        Name = name,
        CollisionShapes = [],
        Model = Model.Create(draw),
    };

    static void DrawBoot(MeshBuilder mesh, float x)
    {
        Vector2[] legProfile = [new(.34f, 0), new(.36f, .9f), new(.46f, 1.7f), new(.36f, 1.72f), new(.3f, .9f), new(0, .8f)];
        mesh.SetPaint(Palette.Poppy.WithGloss(.6f)).AddRevolved(new(x, .2f, 0), segments: 22, edgeRadius: .06f, legProfile);
        Vector3 toeRadii = new(.42f, .36f, .62f);
        mesh.AddSphere(new(x, .34f, -.38f), toeRadii);
        Vector2[] cuffProfile = [new(.34f, 0), new(.5f, 0), new(.5f, .18f), new(.34f, .18f)];
        mesh.SetPaint(Palette.Milk).AddRevolved(new(x, 1.72f, 0), segments: 22, edgeRadius: .05f, cuffProfile);
        Vector3 soleSize = new(.84f, .16f, 1.4f);
        mesh.SetPaint(Palette.Night).AddBox(x, .08f, -.3f, soleSize, edgeRadius: .07f);
    }

    static void DrawCoatWithHood(MeshBuilder mesh)
    {
        Vector2[] coatCorners =
        [
            new(-1.05f, 0), new(1.05f, 0), new(.72f, 1.55f),
            new(1.55f, .75f), new(1.85f, 1.15f), new(.75f, 2.55f),
            new(-.75f, 2.55f), new(-1.85f, 1.15f), new(-1.55f, .75f),
            new(-.72f, 1.55f),
        ];
        mesh.SetPaint(Palette.Honey.WithGloss(.5f))
            .AddExtruded(Outline.RoundedClosed(radius: .16f, steps: 4, coatCorners), thickness: .5f, edgeRadius: .2f);
        Vector3 hoodRadii = new(.72f, .62f, .5f);
        mesh.AddSphere(new(0, 2.75f, .05f), hoodRadii);
        Vector3 hoodOpeningRadii = new(.46f, .4f, .2f);
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Honey, .4f)).AddSphere(new(0, 2.7f, -.32f), hoodOpeningRadii);
    }

    static void DrawButtons(MeshBuilder mesh)
    {
        Vector3 buttonStripSize = new(.07f, 2.2f, .06f);
        mesh.AddBox(0, 1.2f, -.27f, buttonStripSize, edgeRadius: .03f);
        mesh.SetPaint(Palette.Ocean);
        for (int i = 0; i < 3; i++) mesh.AddSphere(new Vector3(.22f, .55f + .6f * i, -.3f), radius: .13f);
    }

    static void DrawLens(MeshBuilder mesh, float x)
    {
        Vector2 centre = new(x, .8f);
        mesh.SetPaint(sunglassesPink).AddExtruded(Outline.Circle(centre, radius: .76f, segments: 40), thickness: .22f, edgeRadius: .09f);
        mesh.SetPaint(Palette.Night.WithGloss(.9f))
            .AddExtruded(Outline.Circle(centre, radius: .55f, segments: 36), thickness: .34f, edgeRadius: .08f);
        Vector3 highlightRadii = new(.14f, .09f, .02f);
        mesh.SetPaint(Palette.Milk).AddSphere(new(x - .2f, 1.02f, -.17f), highlightRadii);
    }

    static void DrawBridge(MeshBuilder mesh) => mesh.AddTube(radius: .1f, segments: 10, new(-.2f, 1, 0), new(0, 1.1f, 0), new(.2f, 1, 0));

    static void DrawTemple(MeshBuilder mesh, float x) =>
        mesh.AddTube(radius: .08f, segments: 10, new(x, 1, 0), new(x * 1.08f, 1.04f, .7f), new(x * 1.06f, .86f, 1.3f));

    static void DrawPuddle(MeshBuilder mesh)
    {
        Vector2 centre = new(0, 1.4f);
        var rim = new Vector2[22];
        for (int i = 0; i < rim.Length; i++)
        {
            float radius = i % 2 == 0 ? .8f : 1.15f + .3f * MathF.Sin(i * 2.7f);
            rim[i] = centre + Angle.Direction(i * 360f / rim.Length) * radius;
        }
        mesh.SetPaint(Palette.Plum.WithGloss(.8f)).AddExtruded(Outline.SmoothClosed(rim), thickness: .35f, edgeRadius: .17f);
    }

    static void DrawDrops(MeshBuilder mesh)
    {
        (float X, float Y, float Radius)[] drops = [(-1.5f, 2.4f, .2f), (1.6f, .6f, .25f), (1.2f, 2.6f, .16f), (-1.35f, .3f, .15f)];
        foreach (var (x, y, radius) in drops) mesh.AddSphere(new Vector3(x, y, 0), radius);
    }
}
