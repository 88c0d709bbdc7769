using static Toybox.Toys.People.FaceSurface;

namespace Toybox.Toys.People;

/// <summary>Beard or other accessory on a face, such as goggles or a red nose.</summary>
public sealed record FaceAccessory(Model Model)
{
    public static FaceAccessory Beard => field ??= CreateFacialHair(CreateBeard(thickness: .09f, blendDistance: .10f, -.30f));

    public static FaceAccessory LongBeard => field ??= CreateFacialHair(CreateBeard(thickness: .11f, blendDistance: .10f, -.26f)
        .UnionWith(blendDistance: .20f, Sdf.Capsule(new(0, -.50f, .44f), new(0, -.88f, .52f), radius: .54f, endRadius: .32f)));

    public static FaceAccessory Moustache => field ??= CreateFacialHair(Sdf.CapsuleChain(radius: .095f, endRadius: .045f,
        new(.03f, -.20f, .86f), new(.18f, -.235f, .83f), new(.34f, -.17f, .79f)).Mirrored());

    public static FaceAccessory Stubble => field ??= CreateFacialHair(CreateBeard(thickness: .025f, blendDistance: .06f, -.30f));

    public static FaceAccessory RedNose => field ??= new(HeadBuilder.CreateHeadModel(mesh =>
    {
        mesh.Paint = Palette.Poppy.WithGloss(.8f);
        mesh.AddSphere(PointOnFace(0, -.12f, distance: .10f), radius: .17f, detail: 5);
    }));

    /// <summary>Swimming goggles with a single lens across both eyes.</summary>
    public static FaceAccessory Goggles => field ??= new(HeadBuilder.CreateHeadModel(DrawGoggles));

    public static FaceAccessory Snorkel => field ??= new(HeadBuilder.CreateHeadModel(mesh =>
    {
        DrawGoggles(mesh);
        Vector3[] tube = [new(1.0f, -.30f, .34f), new(1.07f, .10f, .22f), new(1.07f, .62f, .10f), new(1.04f, 1.06f, 0)];
        mesh.AddTube(radius: .075f, segments: 8, tube);
        mesh.Paint = Palette.Honey.WithGloss(.6f);
        mesh.AddTube(radius: .09f, segments: 8, new(1.05f, .94f, .03f), new(1.04f, 1.10f, 0));
    }));

    /// <summary>Ski goggles pushed up onto the forehead, over the hair or a hat.</summary>
    public static FaceAccessory SkiGoggles => field ??= new(HeadBuilder.CreateHeadModel(mesh =>
    {
        mesh.Paint = Palette.Night.WithGloss(.4f);
        var strap = Angle.DirectionsBetween(-38, 218, mesh.GetStepCount(20, min: 10))
            .Select(direction => new Vector3(direction.X * 1.06f, .44f - .04f * direction.Y, direction.Y * .96f - .02f));
        mesh.AddTube(radius: .05f, segments: 6, [.. strap]);
        mesh.Paint = Palette.Milk.WithGloss(.5f);
        mesh.AddTube(radius: .20f, segments: 9, new(-.44f, .44f, .82f), new(0, .46f, .98f), new(.44f, .44f, .82f));
        mesh.Paint = Paint.Tinted.WithGloss(1);
        mesh.AddTube(radius: .15f, segments: 9, new(-.40f, .45f, .92f), new(0, .47f, 1.07f), new(.40f, .45f, .92f));
    }));

    /// <summary>Baby's dummy (pacifier).</summary>
    public static FaceAccessory Pacifier => field ??= new(HeadBuilder.CreateHeadModel(mesh =>
    {
        mesh.Paint = Paint.Tinted.WithGloss(.6f);
        using (mesh.PushTransform(PointOnFace(0, -.33f, distance: .03f), pitch: 12))
            mesh.AddSphere(default, radii: new(.20f, .14f, .05f), detail: 4);
        mesh.Paint = Palette.Milk.WithGloss(.6f);
        mesh.AddSphere(PointOnFace(0, -.33f, distance: .10f), radius: .07f, detail: 3);
    }));

    /// <summary>Creates the shape of a beard that covers the chin and cheeks.</summary>
    /// <param name="blendDistance">Roundness of the upper edge.</param>
    /// <param name="top">Height of the upper edge, relative to the centre of the head.</param>
    static Shape CreateBeard(float thickness, float blendDistance, float top)
    {
        var belowCheeks = Sdf.HalfSpace(new(0, .84f, .10f), top);
        var inFrontOfEars = Sdf.HalfSpace(new(0, .1f, -1), height: .02f);
        return HeadBuilder.Skull.Inflated(thickness)
            .IntersectedWith(blendDistance, belowCheeks)
            .IntersectedWith(blendDistance: .10f, inFrontOfEars);
    }

    static FaceAccessory CreateFacialHair(Shape hair) =>
        new(ShapeMesher.Build(hair.At(0, HeadBuilder.CentreHeight, 0), Paint.Tinted.WithGloss(.5f)));

    static void DrawGoggles(MeshBuilder mesh)
    {
        mesh.Paint = Paint.Tinted.WithGloss(.6f);
        mesh.AddTube(radius: .07f, segments: 8, [.. RingOnFace(0, .03f, new(.66f, .30f), distance: .06f, mesh.GetStepCount(22, min: 12))]);
        foreach (float side in Drawing.BothSides)
            mesh.AddTube(radius: .05f, segments: 6, PointOnFace(side * .66f, .05f, distance: .05f), new(side * .94f, .10f, .16f),
                new(side * .90f, .12f, -.30f));
    }
}
