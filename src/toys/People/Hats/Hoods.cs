namespace Toybox.Toys.People;

/// <summary>3D models of hoods for animal costumes, which cover the hair and leave the face uncovered.</summary>
public static class Hoods
{
    static readonly FaceOpening opening = new(HalfWidth: .78f, HalfHeight: .66f, Height: -.10f);

    /// <summary>Dinosaur costume hood with a row of spikes.</summary>
    public static Hat Dinosaur => field ??= CreateHood(Palette.Carrot, CreateSpikes());

    public static Hat Bear => field ??= CreateHood(Palette.Straw, Sdf.Sphere(.26f).At(.66f, .88f, -.02f).Mirrored());

    public static Hat Bunny => field ??= CreateHood(Palette.Blossom,
        Sdf.Capsule(new(.34f, .94f, -.06f), new(.48f, 1.66f, -.16f), radius: .18f, endRadius: .17f).Mirrored());

    public static Hat Cat => field ??= CreateHood(Palette.Blossom,
        Sdf.Capsule(new(.56f, .78f, -.02f), new(.70f, 1.20f, -.02f), radius: .30f, endRadius: .07f).Mirrored());

    /// <summary>Creates the shape of the dinosaur's spikes, in a row from the forehead to the neck.</summary>
    static Shape CreateSpikes()
    {
        (float Height, float Depth)[] positions = [(1.10f, .42f), (1.16f, -.06f), (1.0f, -.54f), (.62f, -.92f), (.12f, -1.10f)];
        return Sdf.SmoothUnion(blendDistance: .02f,
            [.. positions.Select(spike => Sdf.Ellipsoid(.10f, .20f, .20f).At(0, spike.Height, spike.Depth))]);
    }

    /// <param name="ears">Shape of the ears or spikes on the hood, relative to the centre of the head.</param>
    static Hat CreateHood(Colour earColour, Shape ears) => new(HeadShell.Hood.Build(opening))
    {
        HidesHair = true,
        Details = ShapeMesher.Build(ears.At(0, HeadBuilder.CentreHeight, 0), earColour.WithGloss(.2f)),
        FaceEdge = HeadBuilder.CreateHeadModel(DrawHem),
    };

    static void DrawHem(MeshBuilder mesh) => HeadShell.Hood.DrawRim(mesh.SetPaint(HeadShell.Hood.Paint), opening, thickness: .075f);
}
