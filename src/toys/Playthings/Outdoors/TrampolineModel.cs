using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>Model of a trampoline whose mat moves while "IsWorking" is true.</summary>
static class TrampolineModel
{
    /// <summary>Creates a trampoline whose mat moves while "IsWorking" is true.</summary>
    public static Toy Create(Colour rim, Colour legs)
    {
        const Joint Mat = Joint.Turret;
        var model = Bodywork.CreateStandingRig(mesh => DrawFrame(mesh, rim, legs));
        model.AddMovingPart(Mat, new(0, .84f, 0), DrawMat);
        return new()
        {
            Name = "Trampoline", RiggedModel = model, Sockets = [new(SocketKind.Stand, new(0, .03f, 0), new(0, 180, 0), Mat)],
            Controller = WorkControllers.CreateWorking(Loop("Trampoline", seconds: 1, Move(Mat, y: Beat(-.3f)))),
        };
    }

    static void DrawFrame(MeshBuilder mesh, Colour rim, Colour legs)
    {
        mesh.SetPaint(legs);
        foreach (var direction in Angle.Directions(6, startAngle: 30))
            mesh.AddTube(radius: .07f, segments: 8,
                direction.AtRadius(1.75f, .07f), direction.AtRadius(1.6f, .78f));
        using (mesh.PushTransform(0, .84f, 0))
        using (mesh.PushScale(y: .55f))
            mesh.SetPaint(rim.WithGloss(.3f)).AddFlatRing(radius: 1.72f, thickness: .22f, segments: 36);
    }

    static void DrawMat(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.WithGloss(.15f)).AddRevolved(segments: 34, edgeRadius: .01f, new(0, -.03f), new(1.6f, 0), new(0, .03f));
        using (mesh.PushTransform(new Vector3(0, .035f, 0), pitch: 90))
            mesh.SetPaint(Palette.Honey.WithGloss(.2f))
                .AddExtruded(Symbols.CreateStar(mesh, radius: .6f), thickness: .02f, edgeRadius: .006f);
    }
}
