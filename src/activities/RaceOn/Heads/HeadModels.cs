using static Mobbi.RacingCars.CarDimensions;

namespace Mobbi.RacingCars;

/// <summary>
/// Models of the brick heads: drivers and spectators that each consist of a single brick with a face and pegs on top, without arms and
/// legs. The origin is at the bottom.
/// </summary>
static class HeadModels
{
    public const float Width = 1.5f;
    public const float Height = 1.4f;

    public static readonly Colour Peach = new(0xF6C79E);
    public static readonly Colour Caramel = new(0xD3935F);
    public static readonly Colour Cocoa = new(0x8A5636);
    public static readonly Colour Sand = new(0xEBB17C);
    public static readonly Colour Umber = new(0x633E2A);

    static readonly Colour darkHair = new(0x3A2620);
    static readonly Colour blackHair = new(0x241A1A);
    static readonly Colour gingerHair = new(0xD9752E);
    static readonly Colour chestnutHair = new(0x6B4428);

    /// <summary>Prefabs of the drivers, in the order of <see cref="CarSelector.CharacterType"/>.</summary>
    public static IReadOnlyList<HeadPrefab> Drivers { get; } =
    [
        new("Zip", CreateHelmetedHead(Palette.Poppy, Palette.Milk, AddHelmetStripe), Cocoa),
        new("Bolt", CreateHelmetedHead(Palette.Ocean, Palette.Honey, AddHelmetStar), Peach),
        new("Whiskers", CreateHelmetedHead(Palette.Honey, Palette.Carrot, AddHelmetEars), Caramel),
    ];

    /// <summary>Prefabs of the spectators, which are brick heads like the drivers.</summary>
    public static IReadOnlyList<HeadPrefab> Fans { get; } =
    [
        new("Bob", CreateHead(static mesh => AddHair(mesh, darkHair, fringeLength: .34f, backLength: 1.05f)), Sand),
        new("Cap", CreateHead(AddCap), Cocoa),
        new("Bun", CreateHead(AddBun), Umber),
        new("Party", CreateHead(AddPartyHat), Peach),
        new("Curls", CreateHead(AddCurls), Caramel),
        new("Headphones", CreateHead(AddHeadphones), Sand),
    ];

    static Model CreateHead(Action<MeshBuilder> addHeadwear) => Model.Create(mesh =>
    {
        mesh.Paint = Paint.Tinted;
        mesh.AddStandingBox(new(Width, Height, 1.4f), edgeRadius: .3f, steps: 3);
        // The face is only printed on the skin, not on the hat or the hair.
        mesh.AddsSmallDetails = true;
        addHeadwear(mesh);
        mesh.AddsSmallDetails = false;
    });

    static Model CreateHelmetedHead(Colour colour, Colour trimColour, Action<MeshBuilder> addDecoration) => CreateHead(mesh =>
    {
        // Top and back of the helmet.
        mesh.SetPaint(colour.WithGloss(1)).AddStandingBox(0, Height - .3f, .06f, new(1.74f, .44f, 1.6f), edgeRadius: .2f, steps: 3);
        mesh.AddStandingBox(0, .12f, .42f, new(1.74f, Height - .1f, .9f), edgeRadius: .22f, steps: 2);
        // Visor.
        mesh.SetPaint(trimColour).AddBox(0, Height - .27f, -.68f, new(1.5f, .1f, .22f), edgeRadius: .04f, steps: 1);
        AddPegs(mesh, Height + .12f, trimColour);
        addDecoration(mesh);
    });

    static void AddHelmetStripe(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Milk).AddBox(0, Height + .13f, -.02f, new(.4f, .1f, 1.5f), edgeRadius: .04f, steps: 1);

    static void AddHelmetStar(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey);
        using (mesh.PushTransform(0, Height - .02f, -.86f))
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .24f), thickness: .1f, edgeRadius: .04f);
    }

    static void AddHelmetEars(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey);
        mesh.ForBothSides(.5f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, Height + .1f, -.25f), roll: x * -20))
                mesh.AddExtruded(mesh.RoundedOutline(.09f, new(-.28f, 0), new(.28f, 0), new(0, .6f)), thickness: .26f, edgeRadius: .08f);
        });
    }

    static void AddCap(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Lagoon).AddStandingBox(0, Height - .12f, .04f, new(1.62f, .4f, 1.5f), edgeRadius: .16f);
        // The peak points backwards.
        mesh.AddBox(0, Height - .02f, .95f, new(1.1f, .1f, .5f), edgeRadius: .04f);
        AddPegs(mesh, Height + .28f, Palette.Honey);
    }

    static void AddBun(MeshBuilder mesh)
    {
        const float Z = .15f;
        AddHair(mesh, blackHair, fringeLength: .2f, backLength: .95f);
        mesh.AddSphere(new(0, Height + .42f, Z), radius: .42f, detail: 6);
        var hairband = Angle.DirectionsBetween(0, 360, mesh.GetStepCount(16, min: 8))
            .Select(static direction => new Vector3(direction.X * .34f, Height + .16f, Z + direction.Y * .34f));
        mesh.SetPaint(Palette.Honey).AddTube(radius: .08f, segments: 8, [.. hairband]);
    }

    static void AddPartyHat(MeshBuilder mesh)
    {
        AddHair(mesh, gingerHair, fringeLength: .16f, backLength: .75f);
        mesh.SetPaint(Palette.Plum)
            .AddRevolved(new(0, Height + .08f, 0), segments: 20, edgeRadius: .03f, new(0, 0), new(.44f, 0), new(0, 1));
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, Height + 1.1f, 0), radius: .17f, detail: 5);
    }

    static void AddCurls(MeshBuilder mesh)
    {
        (float X, float Z)[] positions =
            [(-.55f, -.45f), (0, -.55f), (.55f, -.45f), (-.62f, .1f), (.62f, .1f), (-.4f, .55f), (.4f, .55f), (0, .05f)];
        mesh.SetPaint(new Colour(0xBFB6C8));
        foreach (var (x, z) in positions) mesh.AddSphere(new(x, Height + .04f, z), radius: .36f, detail: 5);
    }

    static void AddHeadphones(MeshBuilder mesh)
    {
        const float EarOffset = .86f;
        AddHair(mesh, chestnutHair, fringeLength: .14f, backLength: .4f);
        Vector3[] headband = [new(-EarOffset, .75f, 0), new(-.7f, 1.55f, 0), new(0, 1.82f, 0), new(.7f, 1.55f, 0), new(EarOffset, .75f, 0)];
        mesh.SetPaint(Palette.Poppy)
            .AddTube(radius: .11f, segments: 8, Drawing.CreateCatmullRomCurve(headband, mesh.GetStepCount(4, min: 2)));
        mesh.ForBothSides(EarOffset, x => mesh.AddSphere(new(x, .72f, 0), new Vector3(.18f, .34f, .34f), detail: 6));
    }

    static void AddPegs(MeshBuilder mesh, float y, Colour colour)
    {
        mesh.SetPaint(colour);
        mesh.ForBothSides(.42f, x =>
            mesh.AddRevolved(new(x, y, .1f), segments: 16, edgeRadius: .05f, new(0, 0), new(.27f, 0), new(.27f, .18f), new(0, .18f)));
    }

    static void AddHair(MeshBuilder mesh, Colour colour, float fringeLength, float backLength)
    {
        mesh.SetPaint(colour)
            .AddStandingBox(0, Height - fringeLength, .03f, new(1.62f, fringeLength + .14f, 1.52f), edgeRadius: .14f, steps: 2);
        mesh.AddStandingBox(0, Height - backLength, .4f, new(1.64f, backLength, .85f), edgeRadius: .14f, steps: 2);
        AddPegs(mesh, Height + .1f, colour);
    }
}
