using static Toybox.Toys.People.HelmetShell;

namespace Toybox.Toys.People;

/// <summary>Models of the hoods of animal costumes, which cover the hair and leave the face uncovered.</summary>
public static class Hoods
{
    /// <summary>Hood of a dinosaur costume, with a row of spikes.</summary>
    public static Hat Dinosaur => field ??= CreateHood(Palette.Carrot, CreateSpikes());

    public static Hat Bear => field ??= CreateHood(Palette.Straw, Sdf.Sphere(.26f).At(.66f, .88f, -.02f).Mirrored());

    public static Hat Bunny => field ??= CreateHood(Palette.Blossom,
        Sdf.Capsule(new(.34f, .94f, -.06f), new(.48f, 1.66f, -.16f), radius: .18f, endRadius: .17f).Mirrored());

    public static Hat Cat => field ??= CreateHood(Palette.Blossom,
        Sdf.Capsule(new(.56f, .78f, -.02f), new(.70f, 1.20f, -.02f), radius: .30f, endRadius: .07f).Mirrored());

    static Shape CreateSpikes()
    {
        (float Height, float Depth)[] positions = [(1.10f, .42f), (1.16f, -.06f), (1.0f, -.54f), (.62f, -.92f), (.12f, -1.10f)];
        return Sdf.SmoothUnion(blendDistance: .02f,
            [.. positions.Select(spike => Sdf.Ellipsoid(.10f, .20f, .20f).At(0, spike.Height, spike.Depth))]);
    }

    static Hat CreateHood(Colour decorationColour, Shape decoration)
    {
        var cloth = Sdf.Ellipsoid(1.12f, .98f, 1.02f).At(0, .07f, -.06f);
        FaceOpening opening = new(HalfWidth: .78f, HalfHeight: .66f, Height: -.10f);
        var hood = ShapeMesher.Build(
            cloth.SubtractedBy(blendDistance: .06f, opening.Shape).At(0, HeadBuilder.CentreHeight, 0), Paint.Tinted.WithGloss(.2f));
        var decorationModel = ShapeMesher.Build(decoration.At(0, HeadBuilder.CentreHeight, 0), decorationColour.WithGloss(.2f));
        var hem = Model.Create(mesh =>
        {
            using var _ = mesh.PushTransform(0, HeadBuilder.CentreHeight, 0);
            mesh.Paint = Paint.Tinted.WithGloss(.2f);
            DrawFrame(mesh, opening, thickness: .075f, cloth);
        });
        return new(hood) { HidesHair = true, Details = decorationModel, FaceEdge = hem };
    }
}
