using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>3D model of a trampoline.</summary>
static class TrampolineModel
{
    const Joint Mat = Joint.Turret;
    const float MatHeight = .84f;

    /// <summary>Creates a trampoline whose mat bounces while the animator parameter "IsWorking" is set.</summary>
    public static Toy Create(Colour rim, Colour legs)
    {
        var model = ToyRig.Create(mesh =>
        {
            DrawLegs(mesh.SetPaint(legs));
            DrawRim(mesh.SetPaint(rim.WithGloss(.3f)));
        });
        model.AddMovingPart(Mat, new(0, MatHeight, 0), DrawMat);
        return new()
        {
            Name = "Trampoline",
            RiggedModel = model,
            Sockets = [new(SocketKind.Stand, new(0, .03f, 0), new(0, 180, 0), Mat)],
            Controller = WorkControllers.CreateWorking(Loop("Trampoline", seconds: 1, Move(Mat, y: Beat(-.3f)))),
        };
    }

    static void DrawLegs(MeshBuilder mesh)
    {
        foreach (var direction in Angle.Directions(6, startAngle: 30))
            mesh.AddTube(radius: .07f, segments: 8, direction.AtRadius(1.75f, .07f), direction.AtRadius(1.6f, .78f));
    }

    static void DrawRim(MeshBuilder mesh)
    {
        using var position = mesh.PushTransform(0, MatHeight, 0);
        using var flatness = mesh.PushScale(y: .55f);
        mesh.AddFlatRing(radius: 1.72f, thickness: .22f, segments: 36);
    }

    static void DrawMat(MeshBuilder mesh)
    {
        Vector2[] mat = [new(0, -.03f), new(1.6f, 0), new(0, .03f)];
        mesh.SetPaint(Palette.Night.WithGloss(.15f)).AddRevolved(segments: 34, edgeRadius: .01f, mat);
        var star = Symbols.CreateStar(mesh, radius: .6f);
        mesh.SetPaint(Palette.Honey.WithGloss(.2f)).AddFlatPlate(new(0, .035f, 0), star, thickness: .02f, edgeRadius: .006f);
    }
}
