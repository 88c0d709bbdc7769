using static Mobbi.RacingCars.BrickHeadModel;

namespace Mobbi.RacingCars;

/// <summary>Adds hair, hats and headphones to the 3D models of the spectators.</summary>
static class SpectatorHeadwear
{
    static readonly Colour darkHair = new(0x3A2620);
    static readonly Colour blackHair = new(0x241A1A);
    static readonly Colour gingerHair = new(0xD9752E);
    static readonly Colour chestnutHair = new(0x6B4428);

    public static void AddShortHair(MeshBuilder mesh) => AddHair(mesh, darkHair, fringeLength: .34f, backLength: 1.05f);

    public static void AddCap(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Lagoon).AddStandingBox(0, Height - .12f, .04f, new(1.62f, .4f, 1.5f), edgeRadius: .16f);
        // The peak points backwards.
        mesh.AddBox(0, Height - .02f, .95f, new(1.1f, .1f, .5f), edgeRadius: .04f);
        AddPegs(mesh, Height + .28f, Palette.Honey);
    }

    public static void AddBun(MeshBuilder mesh)
    {
        const float Z = .15f;
        AddHair(mesh, blackHair, fringeLength: .2f, backLength: .95f);
        mesh.AddSphere(new(0, Height + .42f, Z), radius: .42f, detail: 6);
        var hairband = Angle.DirectionsBetween(0, 360, mesh.GetStepCount(16, min: 8))
            .Select(static direction => new Vector3(direction.X * .34f, Height + .16f, Z + direction.Y * .34f));
        mesh.SetPaint(Palette.Honey).AddTube(radius: .08f, segments: 8, [.. hairband]);
    }

    public static void AddPartyHat(MeshBuilder mesh)
    {
        AddHair(mesh, gingerHair, fringeLength: .16f, backLength: .75f);
        mesh.SetPaint(Palette.Plum)
            .AddRevolved(new(0, Height + .08f, 0), segments: 20, edgeRadius: .03f, new(0, 0), new(.44f, 0), new(0, 1));
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, Height + 1.1f, 0), radius: .17f, detail: 5);
    }

    public static void AddCurls(MeshBuilder mesh)
    {
        (float X, float Z)[] positions =
            [(-.55f, -.45f), (0, -.55f), (.55f, -.45f), (-.62f, .1f), (.62f, .1f), (-.4f, .55f), (.4f, .55f), (0, .05f)];
        mesh.SetPaint(new Colour(0xBFB6C8));
        foreach (var (x, z) in positions) mesh.AddSphere(new(x, Height + .04f, z), radius: .36f, detail: 5);
    }

    public static void AddHeadphones(MeshBuilder mesh)
    {
        const float EarOffset = .86f;
        AddHair(mesh, chestnutHair, fringeLength: .14f, backLength: .4f);
        Vector3[] headband = [new(-EarOffset, .75f, 0), new(-.7f, 1.55f, 0), new(0, 1.82f, 0), new(.7f, 1.55f, 0), new(EarOffset, .75f, 0)];
        mesh.SetPaint(Palette.Poppy)
            .AddTube(radius: .11f, segments: 8, Splines.CreateCatmullRomCurve(headband, mesh.GetStepCount(4, min: 2)));
        mesh.ForBothSides(EarOffset, x => mesh.AddSphere(new(x, .72f, 0), new Vector3(.18f, .34f, .34f), detail: 6));
    }

    static void AddHair(MeshBuilder mesh, Colour colour, float fringeLength, float backLength)
    {
        mesh.SetPaint(colour)
            .AddStandingBox(0, Height - fringeLength, .03f, new(1.62f, fringeLength + .14f, 1.52f), edgeRadius: .14f, steps: 2);
        mesh.AddStandingBox(0, Height - backLength, .4f, new(1.64f, backLength, .85f), edgeRadius: .14f, steps: 2);
        AddPegs(mesh, Height + .1f, colour);
    }
}
