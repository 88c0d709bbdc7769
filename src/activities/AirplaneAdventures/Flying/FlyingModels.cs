using static Mobbi.AirplaneAdventures.SceneBuilding;

namespace Mobbi.AirplaneAdventures;

/// <summary>
/// 3D models and textures of the flying scene: the small plane, the runway, clouds and stars. The nose of the plane points along positive
/// x.
/// </summary>
static class FlyingModels
{
    const string StarPath = "M128 22 L160 86 L230 97 L180 147 L191 217 L128 185 L65 217 L76 147 L26 97 L96 86 Z";

    // Z coordinate and thickness of the digits on the star with the number ten.
    const float DigitZ = -.4f;
    const float DigitThickness = .075f;

    // SVG paths of the digits 0 to 9, each 60 units wide and 100 units high.
    static readonly string[] digits =
    [
        "M30 4 C66 4 66 96 30 96 C-6 96 -6 4 30 4 Z",
        "M12 24 L36 4 V96",
        "M6 26 C8 -4 56 -2 54 28 C52 50 14 68 6 96 H56",
        "M8 14 C30 -6 62 10 50 34 C44 45 34 47 24 47 C70 46 62 100 26 96 Q12 94 5 84",
        "M44 96 V4 L2 68 H60",
        "M52 4 H13 L8 46 C66 24 72 100 26 96 Q12 94 5 85",
        "M46 5 C0 10 -8 96 30 96 C64 96 64 42 31 42 C18 42 8 52 6 64",
        "M5 4 H56 L22 96",
        "M30 46 C-2 40 2 4 30 4 C58 4 62 40 30 46 C-6 52 -2 96 30 96 C62 96 66 52 30 46",
        "M14 95 C60 90 68 4 30 4 C-4 4 -4 58 29 58 C42 58 52 48 54 36",
    ];

    static readonly Model hull = CreateHull();
    static readonly Model starModel = CreatePlumpStar();

    public static readonly Model Plane = Model.Create(mesh =>
    {
        mesh.AddModel(hull);
        AddWingsAndTail(mesh);
        AddStarBadges(mesh);
        AddWindscreen(mesh);
        AddWheelStruts(mesh);
        mesh.AddSideWheel(new(-2.85f, .1f, 0), radius: .2f, Palette.Milk);
    });

    public static readonly Model Wheel = Model.Create(mesh =>
    {
        mesh.AddSideWheel(default, radius: .42f, Palette.Milk);
        mesh.SetPaint(Palette.Poppy).ForBothSides(.2f, z => mesh.AddSphere(new(.14f, 0, z), radius: .06f, detail: 2));
    });

    /// <summary>Model of a propeller that rotates about the z axis.</summary>
    public static readonly Model Propeller = Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Honey).AddSphere(default, new Vector3(.32f, .32f, .45f), detail: 5);
        mesh.Paint = Palette.Milk.Mix(Palette.Cocoa, .35f);
        foreach (var direction in Angle.Directions(3))
            mesh.AddTube(segments: 7, static t => .07f + .11f * t, default, new(direction * 1.05f, 0));
    });

    public static readonly Model Cloud = Model.Create(mesh => mesh.AddCloud(kind: 0, hasStick: false));
    public static readonly Model SmallCloud = Model.Create(mesh => mesh.AddCloud(kind: 1, hasStick: false));

    /// <summary>Model of a pink cloud at sunrise.</summary>
    public static readonly Model DawnCloud =
        Model.Create(mesh => mesh.AddCloud(kind: 0, hasStick: false, Palette.Blossom.Mix(Palette.Milk, .6f)));

    public static readonly Toy Runway = CreateProp("Runway", mesh =>
    {
        AddTarmac(mesh);
        AddRunwayMarkings(mesh);
        AddRunwayLamps(mesh);
    }, []);

    public static readonly Toy Star = CreateProp("Star", mesh => mesh.AddModel(starModel));

    public static readonly Toy StarWithTen = CreateProp("Star of ten", mesh =>
    {
        mesh.AddModel(starModel);
        AddDigitOne(mesh);
        AddDigitZero(mesh);
    });

    public static readonly Texture EmptyStar = Texture.FromDrawing(width: 128, height: 128, canvas =>
    {
        canvas.Scale(.5f);
        canvas.FillPath(StarPath, Palette.Milk, rounding: 20);
        canvas.FillPath(StarPath, Palette.Ocean.Mix(Palette.Night, .3f), rounding: 8);
    });

    /// <summary>Textures of the numbers 1 to 10, which are drawn on top of a star.</summary>
    public static readonly Texture[] Numerals = [.. Enumerable.Range(1, 10).Select(DrawNumeral)];

    /// <summary>Renders a star to a texture, aligned with the textures in <see cref="Numerals"/>.</summary>
    public static Texture RenderStar(Toy star) => new Portrait(star)
    {
        Width = 512,
        Yaw = 0,
        Pitch = 0,
        Crop = (new(0, .04f), 2.35f),
        // The default lighting is bluish, and would make yellow look olive.
        Lighting = LightingPresets.Day with
        {
            SkyLight = new(.66f, .56f, .44f), SideLight = new(.66f, .52f, .4f), GroundLight = new(.7f, .44f, .2f),
        },
    }.CreateTexture();

    static Model CreateHull()
    {
        var nose = Sdf.Ellipsoid(1.7f, .92f, .95f).At(.65f, 0, 0);
        var tail = Sdf.Capsule(new(-.4f, .05f, 0), new(-2.8f, .5f, 0), radius: .8f, endRadius: .26f);
        var cockpit = Sdf.Ellipsoid(.85f, 1.1f, .7f).At(.05f, .75f, 0);
        PaintRegion nosePaint = new(Sdf.HalfSpace(-Vector3.UnitX, height: -1.85f), Palette.Milk.WithGloss(1));
        PaintRegion tailStripe = new(Sdf.Box(.16f, 2, 2, cornerRadius: .01f).At(-1.75f, 0, 0), Palette.Milk.WithGloss(1));
        return ShapeMesher.Build(nose.UnionWith(.6f, tail).SubtractedBy(.1f, cockpit), Paint.Tinted,
            [nosePaint, tailStripe], cellSize: .1f);
    }

    static Model CreatePlumpStar()
    {
        var star = Sdf.Ellipsoid(.6f, .6f, .66f);
        foreach (var direction in Angle.Directions(5, startAngle: 90))
            star = star.UnionWith(.08f, Sdf.Capsule(default, new(.92f * direction, 0), radius: .54f, endRadius: .16f));
        return ShapeMesher.Build(star, Palette.Honey.WithGloss(1), [], cellSize: .035f).Scaled(1, 1, .58f);
    }

    static Texture DrawNumeral(int number) => Texture.FromDrawing(width: 384, height: 384, canvas =>
    {
        const float DigitScale = .76f;
        const float DigitSpacing = 64;
        const float SingleDigitLeft = 105;
        const float TwoDigitsLeft = 78;
        const float Top = 94;
        string text = $"{number}";
        float left = text.Length == 1 ? SingleDigitLeft : TwoDigitsLeft;
        // All positions are relative to a texture that is 256 pixels wide.
        canvas.Scale(1.5f);
        canvas.Translate(left, Top);
        canvas.Scale(DigitScale);
        foreach (char digit in text)
        {
            string path = digits[digit - '0'];
            canvas.StrokePath(path, Palette.Milk, width: 31);
            canvas.StrokePath(path, Palette.Berry, width: 21);
            canvas.Translate(DigitSpacing, 0);
        }
    });

    static void AddDigitOne(MeshBuilder mesh)
    {
        Vector3 top = new(-.24f, .3f, DigitZ);
        mesh.SetPaint(Palette.Berry).AddTube(DigitThickness, segments: 8, new(-.24f, -.28f, DigitZ), top);
        mesh.AddTube(DigitThickness, segments: 8, top, new(-.39f, .17f, DigitZ));
    }

    static void AddDigitZero(MeshBuilder mesh)
    {
        const int Points = 17;
        var ellipse = Enumerable.Range(0, Points)
            .Select(static i => new Vector3(Angle.Direction(i * 360f / (Points - 1)) * new Vector2(.17f, .29f), DigitZ).Add(x: .2f));
        mesh.AddTube(DigitThickness, segments: 8, [.. ellipse]);
    }

    static void AddWingsAndTail(MeshBuilder mesh)
    {
        // The nose of the shared parts points along negative x.
        using var _ = mesh.PushTransform(0, 0, 0, yaw: 180);
        mesh.SetPaint(Palette.Milk).AddWings(-.7f, -.35f, halfSpan: 3.1f, chord: 1.5f, sweep: .15f);
        mesh.AddWings(2.6f, .5f, halfSpan: 1.3f, chord: .85f, sweep: .2f);
        mesh.Paint = Paint.Tinted;
        // Coloured bands across the plane's wings.
        mesh.ForBothSides(2.45f, z => mesh.AddBox(-.55f, -.35f, z, new(1.3f, .35f, .4f), edgeRadius: .14f));
        using (mesh.PushTransform(new Vector3(2.55f, .5f, 0), scale: .55f)) mesh.AddFin(0, 0);
    }

    static void AddStarBadges(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .2f)).ForBothSides(.74f, z =>
        {
            using (mesh.PushTransform(-1.05f, .15f, z))
                mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .32f), thickness: .14f, edgeRadius: .05f);
        });
    }

    static void AddWindscreen(MeshBuilder mesh)
    {
        using (mesh.PushTransform(new Vector3(1.05f, 1.05f, 0), roll: 25))
            mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .4f)).AddBox(new(.1f, .65f, 1.1f), edgeRadius: .05f);
    }

    static void AddWheelStruts(MeshBuilder mesh) => mesh.SetPaint(PlaneParts.Metal)
        .ForBothSides(1, z => mesh.AddTube(radius: .08f, segments: 6, new(.5f, -.4f, .6f * z), new(.1f, -.92f, .85f * z)));

    static void AddTarmac(MeshBuilder mesh) =>
        mesh.SetPaint(new Colour(0x7C7F9C).WithGloss(.15f)).AddStandingBox(0, -.08f, 0, new(52, .12f, 9), edgeRadius: .05f, steps: 1);

    static void AddRunwayMarkings(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.WithGloss(.1f);
        // Dashes along the centre of the runway, and stripes across both ends.
        for (int i = -5; i <= 5; i++) mesh.AddStandingBox(i * 4, 0, 0, new(2.2f, .06f, .5f), edgeRadius: .02f, steps: 1);
        for (int i = -3; i <= 3; i++)
            mesh.ForBothSides(24, x => mesh.AddStandingBox(x, 0, i * 1.15f, new(2.6f, .06f, .55f), edgeRadius: .02f, steps: 1));
    }

    static void AddRunwayLamps(MeshBuilder mesh)
    {
        for (int i = -6; i <= 6; i++)
            mesh.SetPaint((i % 2 == 0 ? Palette.Honey : Palette.Poppy).Unlit())
                .ForBothSides(4.4f, z => mesh.AddSphere(new(i * 4, .14f, z), radius: .2f, detail: 3));
    }
}
