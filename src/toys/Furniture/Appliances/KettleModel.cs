using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Furniture;

/// <summary>3D model of a kettle.</summary>
static class KettleModel
{
    /// <summary>Creates a kettle. It boils with a rattling lid while the animator parameter "IsWorking" is true.</summary>
    public static Toy Create(Colour colour)
    {
        var model = ToyRig.Create(mesh => DrawBody(mesh, colour));
        model.AddMovingPart(Joint.Lid, new(0, .93f, 0), mesh => DrawLid(mesh, colour));
        var boiling = Loop("Kettle", seconds: 1,
            Move(Joint.Lid, y: Bounce(.05f, count: 8)),
            Rotate(Joint.Lid, z: Swing(5, cycles: 4)),
            Rotate(Joint.Body, z: Swing(1.2f, cycles: 7)));
        return new()
        {
            Name = "Kettle",
            RiggedModel = model,
            Sockets = [Socket.Hold("Grip", new(.1f, 1.48f, 0))],
            Controller = WorkControllers.CreateWorking(boiling).WithOpening(seconds: .7f, (pose, open) =>
            {
                pose.Move(Joint.Lid, .2f * open, .35f * open);
                pose.Rotate(Joint.Lid, z: -60 * open);
            }),
        };
    }

    static void DrawBody(MeshBuilder mesh, Colour colour)
    {
        const float BaseHeight = .1f;
        Vector2[] pot = [new(0, 0), new(.62f, 0), new(.58f, .35f), new(.36f, .84f), new(0, .84f)];
        Vector3[] spout = [new(-.45f, .48f, 0), new(-.72f, .62f, 0), new(-.84f, .86f, 0)];
        Vector3[] handle = [new(.38f, .82f, 0), new(.55f, 1.25f, 0), new(.1f, 1.5f, 0), new(-.38f, 1.32f, 0), new(-.36f, .88f, 0)];
        mesh.SetPaint(Palette.Night).AddCylinder(radius: .6f, BaseHeight, edgeRadius: .03f, segments: 26);
        mesh.SetPaint(colour).AddRevolved(new(0, BaseHeight, 0), segments: 30, edgeRadius: .09f, pot);
        mesh.AddTaperedTube(startRadius: .15f, endRadius: .1f, segments: 10, spout);
        mesh.SetPaint(Palette.Night).AddTube(radius: .085f, segments: 9, handle);
    }

    static void DrawLid(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.Mix(Palette.Milk, .2f))
            .AddRevolved(segments: 24, edgeRadius: .04f, new(0, 0), new(.33f, 0), new(.28f, .1f), new(0, .12f));
        mesh.SetPaint(Palette.Night).AddSphere(new(0, .16f, 0), radius: .085f, detail: 4);
    }
}
