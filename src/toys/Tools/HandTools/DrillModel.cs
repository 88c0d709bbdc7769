using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Tools;

/// <summary>3D model of a cordless drill.</summary>
static class DrillModel
{
    const Joint Chuck = Joint.Rotor;

    /// <summary>Creates a cordless drill that points to the left. Its bit spins while the animator parameter "IsWorking" is set.</summary>
    public static Toy Create(Colour colour)
    {
        var model = ToyRig.Create(mesh =>
        {
            DrawGrip(mesh, colour);
            DrawMotor(mesh.SetPaint(colour));
            DrawTriggerAndVents(mesh.SetPaint(Palette.Night));
        });
        model.AddMovingPart(Chuck, new(-.3f, .78f, 0), mesh =>
        {
            using (mesh.PushTransform(Vector3.Zero, roll: 90)) DrawChuckAndBit(mesh);
        });
        return new()
        {
            Name = "Drill",
            RiggedModel = model,
            Sockets = [Socket.Hold("Grip", new(.1f, .42f, 0))],
            Controller = WorkControllers.CreateWorking(Loop("Drill", seconds: 1,
                Rotate(Chuck, x: Spin(turns: 4)),
                Squash(Joint.Body, Swing(.01f, cycles: 9)))),
        };
    }

    static void DrawGrip(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(Palette.Night).AddStandingBox(.12f, 0, 0, size: new(.42f, .2f, .34f), edgeRadius: .06f);
        mesh.SetPaint(colour).AddTube(segments: 10, t => .14f - .01f * t, new(.13f, .22f, 0), new(.08f, .6f, 0));
    }

    static void DrawMotor(MeshBuilder mesh)
    {
        Vector2[] profile = [new(0, 0), new(.22f, 0), new(.25f, .3f), new(.24f, .62f), new(.15f, .72f), new(0, .72f)];
        using (mesh.PushTransform(new Vector3(.42f, .78f, 0), roll: 90)) mesh.AddRevolved(segments: 24, edgeRadius: .07f, profile);
    }

    static void DrawTriggerAndVents(MeshBuilder mesh)
    {
        mesh.AddBox(-.07f, .52f, 0, size: new(.08f, .16f, .1f), edgeRadius: .03f);
        foreach (float x in stackalloc[] { .25f, .35f }) mesh.AddBox(x, .78f, 0, size: new(.035f, .3f, .49f), edgeRadius: .015f, steps: 1);
    }

    static void DrawChuckAndBit(MeshBuilder mesh)
    {
        Vector2[] chuck = [new(0, -.02f), new(.13f, -.02f), new(.09f, .16f), new(0, .16f)];
        Vector2[] bit = [new(0, .1f), new(.045f, .1f), new(.045f, .45f), new(0, .55f)];
        mesh.SetPaint(Palette.Night).AddRevolved(segments: 16, edgeRadius: .03f, chuck);
        mesh.SetPaint(Materials.Steel).AddRevolved(segments: 12, edgeRadius: .02f, bit);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .018f, segments: 4, [.. Enumerable.Range(0, 13).Select(GetThreadPoint)]);

        static Vector3 GetThreadPoint(int i)
        {
            float angle = i * .9f;
            return new(.045f * MathF.Cos(angle), .16f + i * .025f, .045f * MathF.Sin(angle));
        }
    }
}
