using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>Model of a hammock between two posts that swings while "IsWorking" is true.</summary>
static class HammockModel
{
    /// <summary>Creates a hammock between two posts that swings while "IsWorking" is true.</summary>
    public static Toy Create(Colour colour, Colour secondColour)
    {
        const float HalfWidth = 2.6f;
        var model = Bodywork.CreateStandingRig(DrawFrame);
        model.AddMovingPart(Joint.Turret, new(0, 2.1f, 0), mesh => DrawCloth(mesh, colour, secondColour));
        return new()
        {
            Name = "Hammock", RiggedModel = model, Sockets = [new(SocketKind.Seat, new(0, -1.2f, -.05f), new(0, 180, 0), Joint.Turret)],
            Controller = WorkControllers.CreateWorking(Loop("Hammock", seconds: 3, Rotate(Joint.Turret, x: Swing(16)))),
        };

        static void DrawFrame(MeshBuilder mesh)
        {
            mesh.SetPaint(Materials.VarnishedPine).ForBothSides(HalfWidth, x =>
            {
                mesh.AddTube(radius: .11f, segments: 10, new(x * .72f, .11f, 0), new(x * 1.04f, 2.2f, 0));
                mesh.AddTube(radius: .1f, segments: 9, new(x * .6f, .1f, -.75f), new(x * .6f, .1f, .75f));
            });
            mesh.AddTube(radius: .1f, segments: 9, new(-HalfWidth * .72f, .12f, 0), new(HalfWidth * .72f, .12f, 0));
        }
    }

    static void DrawCloth(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        const float HalfWidth = 1.9f, EndY = -.55f;
        for (int i = 0; i < 7; i++)
        {
            float z = (i - 3) * .22f;
            mesh.SetPaint((i % 2 == 0 ? colour : secondColour).WithGloss(.1f));
            using (mesh.PushScale(z: 2)) mesh.AddTube(radius: .06f, segments: 6, GetSaggingStrip(z));
            mesh.SetPaint(Palette.Milk).ForBothSides(HalfWidth,
                x => mesh.AddTube(radius: .02f, segments: 4, new(x, EndY, z * .72f), new(x * 1.38f, .02f, 0)));
        }

        // The middle of the cloth sags more than its edges.
        static Vector3[] GetSaggingStrip(float z)
        {
            float sideY = -1.12f + MathF.Abs(z) * .25f;
            float middleY = -1.3f + MathF.Abs(z) * .3f;
            return
            [
                new(-HalfWidth, EndY, z * .36f), new(-1, sideY, z * .5f), new(0, middleY, z * .5f), new(1, sideY, z * .5f),
                new(HalfWidth, EndY, z * .36f),
            ];
        }
    }
}
