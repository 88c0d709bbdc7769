using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>3D model of a compass with a swinging needle.</summary>
static class CompassModel
{
    /// <summary>Creates a compass whose needle swings while the animator parameter "IsWorking" is set.</summary>
    public static Toy Create(Colour colour)
    {
        const Joint Needle = Joint.Boom;
        var model = ToyRig.Create(mesh => DrawCase(mesh, colour));
        model.AddMovingPart(Needle, new(0, .22f, 0), DrawNeedle, angles: new(0, 28, 0));
        return new()
        {
            Name = "Compass",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(Loop("Compass", seconds: 3, Rotate(Needle, y: Swing(55)),
                Rotate(Needle, y: Swing(14, cycles: 3)))),
        };
    }

    static void DrawCase(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 34, edgeRadius: .06f,
            new(0, 0), new(.6f, 0), new(.6f, .2f), new(.5f, .24f), new(.48f, .16f), new(0, .15f));
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddCylinder(new(0, .14f, 0), radius: .48f, height: .03f, edgeRadius: .01f, segments: 30);
        mesh.SetPaint(Palette.Night);
        foreach (var position in GroundPlan.PointsOnCircle(4, radius: .38f, y: .175f))
            mesh.AddSphere(position, radii: new(.045f, .02f, .045f), detail: 3);
        mesh.SetPaint(colour);
        using (mesh.PushTransform(0, .12f, .72f)) mesh.AddFlatRing(radius: .13f, thickness: .04f, segments: 14);
    }

    static void DrawNeedle(MeshBuilder mesh)
    {
        DrawNeedleHalf(mesh, Palette.Poppy, tipY: .4f);
        DrawNeedleHalf(mesh, Palette.Ocean, tipY: -.4f);
        mesh.SetPaint(Materials.Gold).AddSphere(default, radius: .055f, detail: 3);
    }

    static void DrawNeedleHalf(MeshBuilder mesh, Colour colour, float tipY)
    {
        mesh.SetPaint(colour);
        using (mesh.PushTransform(Vector3.Zero, pitch: 90))
            mesh.AddExtruded(mesh.RoundedOutline(radius: .015f, new(-.07f, 0), new(.07f, 0), new(0, tipY)), thickness: .05f,
                edgeRadius: .015f);
    }
}
