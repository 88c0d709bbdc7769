using static Mobbi.RacingCars.CarBodyDetails;
using static Mobbi.RacingCars.CarBodyShell;

namespace Mobbi.RacingCars;

/// <summary>3D model of a racing car body shaped like a banana with a face.</summary>
static class BananaCar
{
    public static Model Create()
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
            .AddTube(8, static t => .22f - .05f * t, new(2.95f, 1.25f, 0), new(3.4f, 1.47f, 0), new(3.7f, 1.85f, 0));
        // Sticker.
        mesh.SetPaint(Palette.Poppy).AddStandingBox(.9f, 1.12f, .62f, new(.42f, .06f, .3f), edgeRadius: .03f, steps: 1);
        AddEyes(mesh, new(2.15f, 1.42f, .42f), radius: .24f);
        // Mouth.
        mesh.SetPaint(Palette.Cocoa)
            .AddTube(radius: .05f, segments: 6, new(2.62f, .86f, -.42f), new(2.78f, .74f, 0), new(2.62f, .86f, .42f));
    }
}
