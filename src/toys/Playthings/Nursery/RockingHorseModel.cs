using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>Model of a rocking horse.</summary>
static class RockingHorseModel
{
    /// <summary>Creates a horse that faces along the z axis, and rocks while the animator parameter "IsWorking" is set.</summary>
    public static Toy Create(Colour coat, Colour mane, Colour saddle)
    {
        var model = ToyRig.Create();
        model.AddPart(Joint.Body, SideViewModel.Create(mesh =>
        {
            DrawRockerAndLegs(mesh, z: -.42f, coat, saddle);
            DrawRockerAndLegs(mesh, z: .42f, coat, saddle);
            DrawBody(mesh.SetPaint(coat.WithGloss(.4f)));
            DrawMuzzleAndEyes(mesh);
            DrawManeAndTail(mesh.SetPaint(mane.WithGloss(.2f)));
            DrawSaddleAndHandle(mesh.SetPaint(saddle.WithGloss(.3f)));
        }));
        return new()
        {
            Name = "Rocking horse",
            RiggedModel = model,
            Sockets = [new(SocketKind.Seat, new(0, 1.82f, -.08f), ParentJoint: Joint.Body)],
            Controller = WorkControllers.CreateWorking(Loop("Rocking horse", seconds: 1.6f,
                Rotate(Joint.Body, x: Swing(13)),
                Move(Joint.Body, z: Swing(.12f)))),
        };
    }

    static void DrawRockerAndLegs(MeshBuilder mesh, float z, Colour coat, Colour rocker)
    {
        const float Radius = 2.1f, CentreY = 2.2f, HipY = 1.2f, HoofX = .85f;
        var arc = Angle.DirectionsBetween(-128, -52, steps: 8)
            .Select(direction => new Vector3(direction.X * Radius, CentreY + direction.Y * Radius, z));
        mesh.SetPaint(rocker).AddTube(radius: .09f, segments: 9, [.. arc]);
        mesh.Paint = coat.WithGloss(.4f);
        DrawLeg(new(-.55f, HipY, z * .6f), new(-HoofX, .3f, z));
        DrawLeg(new(.5f, HipY, z * .6f), new(HoofX, .3f, z));

        void DrawLeg(Vector3 hip, Vector3 hoof) => mesh.AddTaperedTube(startRadius: .13f, endRadius: .11f, segments: 9, hip, hoof);
    }

    static void DrawBody(MeshBuilder mesh)
    {
        mesh.AddMetaballs([new(-.45f, 1.4f, 0, .42f), new(0, 1.36f, 0, .38f), new(.45f, 1.42f, 0, .4f)], blendDistance: .3f, detail: 9);
        mesh.AddTaperedTube(startRadius: .32f, endRadius: .22f, segments: 14, new(.55f, 1.5f, 0), new(.85f, 2, 0), new(1, 2.3f, 0));
        mesh.AddTaperedTube(startRadius: .24f, endRadius: .19f, segments: 14, new(.95f, 2.35f, 0), new(1.4f, 2.12f, 0));
        mesh.ForBothSides(.12f, z => mesh.AddSphere(new(.88f, 2.6f, z), radii: new(.08f, .16f, .07f), detail: 4));
    }

    static void DrawMuzzleAndEyes(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddSphere(new(1.5f, 2.08f, 0), radii: new(.14f, .17f, .18f), detail: 5);
        mesh.SetPaint(Palette.Night)
            .ForBothSides(.2f, z => mesh.AddSphere(new(1.1f, 2.38f, z), radii: new(.05f, .06f, .035f), detail: 3));
    }

    static void DrawManeAndTail(MeshBuilder mesh)
    {
        for (int i = 0; i < 6; i++)
            mesh.AddSphere(new(.95f - i * .1f, 2.55f - i * .2f, 0), radii: new(.15f, .17f, .12f), detail: 4);
        mesh.AddTaperedTube(startRadius: .14f, endRadius: .09f, segments: 9, new(-.8f, 1.5f, 0), new(-1.15f, 1.45f, 0), new(-1.3f, 1, 0));
    }

    static void DrawSaddleAndHandle(MeshBuilder mesh)
    {
        mesh.AddSphere(new(-.05f, 1.7f, 0), radii: new(.42f, .13f, .4f), detail: 6);
        mesh.AddTube(radius: .055f, segments: 8, new(.72f, 2.12f, -.45f), new(.72f, 2.12f, .45f));
    }
}
