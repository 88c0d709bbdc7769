using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>Model of a rocking horse.</summary>
static class RockingHorseModel
{
    /// <summary>Creates a rocking horse that rocks while "IsWorking" is true. It faces along the z axis.</summary>
    public static Toy Create(Colour coat, Colour mane, Colour saddle)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Bodywork.CreateSideViewModel(mesh => DrawHorse(mesh, coat, mane, saddle)));
        return new()
        {
            Name = "Rocking horse", RiggedModel = model, Sockets = [new(SocketKind.Seat, new(0, 1.82f, -.08f), ParentJoint: Joint.Body)],
            Controller = WorkControllers.CreateWorking(Loop("Rocking horse", seconds: 1.6f,
                Rotate(Joint.Body, x: Swing(13)),
                Move(Joint.Body, z: Swing(.12f)))),
        };
    }

    static void DrawHorse(MeshBuilder mesh, Colour coat, Colour mane, Colour saddle)
    {
        DrawRockersAndLegs(mesh, coat, saddle);
        DrawBody(mesh, coat);
        DrawManeAndTail(mesh, mane);
        DrawSaddle(mesh, saddle);
    }

    static void DrawRockersAndLegs(MeshBuilder mesh, Colour coat, Colour saddle)
    {
        foreach (float z in stackalloc[] { -.42f, .42f })
        {
            mesh.SetPaint(saddle).AddTube(radius: .09f, segments: 9,
                [.. Angle.DirectionsBetween(-128, -52, steps: 8)
                    .Select(direction => new Vector3(direction.X * 2.1f, 2.2f + direction.Y * 2.1f, z))]);
            mesh.SetPaint(coat.WithGloss(.4f)).AddTaperedTube(startRadius: .13f, endRadius: .11f, segments: 9,
                new(-.55f, 1.2f, z * .6f), new(-.85f, .3f, z));
            mesh.AddTaperedTube(startRadius: .13f, endRadius: .11f, segments: 9, new(.5f, 1.2f, z * .6f), new(.85f, .3f, z));
        }
    }

    static void DrawBody(MeshBuilder mesh, Colour coat)
    {
        mesh.SetPaint(coat.WithGloss(.4f))
            .AddMetaballs([new(-.45f, 1.4f, 0, .42f), new(0, 1.36f, 0, .38f), new(.45f, 1.42f, 0, .4f)], blendDistance: .3f, detail: 9);
        mesh.AddTaperedTube(startRadius: .32f, endRadius: .22f, segments: 14, new(.55f, 1.5f, 0), new(.85f, 2, 0), new(1, 2.3f, 0));
        mesh.AddTaperedTube(startRadius: .24f, endRadius: .19f, segments: 14, new(.95f, 2.35f, 0), new(1.4f, 2.12f, 0));
        foreach (float z in stackalloc[] { -.12f, .12f })
            mesh.AddSphere(new(.88f, 2.6f, z), new Vector3(.08f, .16f, .07f), detail: 4);
        mesh.SetPaint(Palette.Milk).AddSphere(new(1.5f, 2.08f, 0), new Vector3(.14f, .17f, .18f), detail: 5);
        mesh.SetPaint(Palette.Night);
        foreach (float z in stackalloc[] { -.2f, .2f })
            mesh.AddSphere(new(1.1f, 2.38f, z), new Vector3(.05f, .06f, .035f), detail: 3);
    }

    static void DrawManeAndTail(MeshBuilder mesh, Colour mane)
    {
        mesh.SetPaint(mane.WithGloss(.2f));
        for (int i = 0; i < 6; i++)
            mesh.AddSphere(new(.95f - i * .1f, 2.55f - i * .2f, 0), new Vector3(.15f, .17f, .12f), detail: 4);
        mesh.AddTaperedTube(startRadius: .14f, endRadius: .09f, segments: 9, new(-.8f, 1.5f, 0), new(-1.15f, 1.45f, 0), new(-1.3f, 1, 0));
    }

    static void DrawSaddle(MeshBuilder mesh, Colour saddle)
    {
        mesh.SetPaint(saddle.WithGloss(.3f)).AddSphere(new(-.05f, 1.7f, 0), new Vector3(.42f, .13f, .4f), detail: 6);
        mesh.AddTube(radius: .055f, segments: 8, new(.72f, 2.12f, -.45f), new(.72f, 2.12f, .45f));
    }
}
