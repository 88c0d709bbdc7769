using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Tools;

/// <summary>Model of a drill with a bit that rotates while "IsWorking" is true.</summary>
static class DrillModel
{
    /// <summary>Creates a drill with a bit that rotates while "IsWorking" is true.</summary>
    public static Toy Create(Colour colour)
    {
        var model = Bodywork.CreateStandingRig(DrawBody);
        model.AddMovingPart(Joint.Rotor, new(-.3f, .78f, 0), mesh =>
        {
            using (mesh.PushTransform(Vector3.Zero, roll: 90)) DrawBit(mesh);
        });
        return new()
        {
            Name = "Drill",
            RiggedModel = model,
            Sockets = [new(SocketKind.Hold, new(.1f, .42f, 0), ParentJoint: Joint.Body, CustomName: "Grip")],
            Controller = WorkControllers.CreateWorking(Loop("Drill", seconds: 1,
                Rotate(Joint.Rotor, x: Spin(turns: 4)),
                Squash(Joint.Body, Swing(.01f, cycles: 9)))),
        };

        void DrawBody(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Night;
            mesh.AddStandingBox(.12f, 0, 0, new(.42f, .2f, .34f), edgeRadius: .06f);
            mesh.Paint = colour;
            mesh.AddTube(segments: 10, t => .14f - .01f * t, new(.13f, .22f, 0), new(.08f, .6f, 0));
            using (mesh.PushTransform(new Vector3(.42f, .78f, 0), roll: 90))
                mesh.AddRevolved(segments: 24, edgeRadius: .07f, new(0, 0), new(.22f, 0), new(.25f, .3f), new(.24f, .62f),
                    new(.15f, .72f), new(0, .72f));
            mesh.Paint = Palette.Night;
            mesh.AddBox(-.07f, .52f, 0, new(.08f, .16f, .1f), edgeRadius: .03f);
            foreach (float x in stackalloc[] { .25f, .35f }) mesh.AddBox(x, .78f, 0, new(.035f, .3f, .49f), edgeRadius: .015f, steps: 1);
        }

        static void DrawBit(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Night;
            mesh.AddRevolved(segments: 16, edgeRadius: .03f, new(0, -.02f), new(.13f, -.02f), new(.09f, .16f), new(0, .16f));
            mesh.Paint = Materials.Steel;
            mesh.AddRevolved(segments: 12, edgeRadius: .02f, new(0, .1f), new(.045f, .1f), new(.045f, .45f), new(0, .55f));
            mesh.Paint = Palette.Milk;
            var thread = Enumerable.Range(0, 13)
                .Select(i => new Vector3(.045f * MathF.Cos(i * .9f), .16f + i * .025f, .045f * MathF.Sin(i * .9f)));
            mesh.AddTube(radius: .018f, segments: 4, [.. thread]);
        }
    }
}
