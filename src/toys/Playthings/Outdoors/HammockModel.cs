using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>Model of a hammock between two posts.</summary>
static class HammockModel
{
    const Joint Cloth = Joint.Turret;

    /// <summary>Creates a hammock that swings while "IsWorking" is true.</summary>
    public static Toy Create(Colour colour, Colour secondColour)
    {
        var model = Bodywork.CreateStandingRig(mesh => DrawFrame(mesh.SetPaint(Materials.VarnishedPine)));
        model.AddMovingPart(Cloth, new(0, 2.1f, 0), mesh => DrawCloth(mesh, colour, secondColour));
        return new()
        {
            Name = "Hammock",
            RiggedModel = model,
            Sockets = [new(SocketKind.Seat, new(0, -1.2f, -.05f), new(0, 180, 0), Cloth)],
            Controller = WorkControllers.CreateWorking(Loop("Hammock", seconds: 3, Rotate(Cloth, x: Swing(16)))),
        };
    }

    static void DrawFrame(MeshBuilder mesh)
    {
        const float HalfWidth = 2.6f;
        mesh.ForBothSides(HalfWidth, x =>
        {
            mesh.AddTube(radius: .11f, segments: 10, new(x * .72f, .11f, 0), new(x * 1.04f, 2.2f, 0));
            mesh.AddTube(radius: .1f, segments: 9, new(x * .6f, .1f, -.75f), new(x * .6f, .1f, .75f));
        });
        mesh.AddTube(radius: .1f, segments: 9, new(-HalfWidth * .72f, .12f, 0), new(HalfWidth * .72f, .12f, 0));
    }

    static void DrawCloth(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        const float HalfLength = 1.9f, EndY = -.55f, StripWidth = .22f;
        for (int i = -3; i <= 3; i++)
        {
            float z = i * StripWidth;
            bool hasFirstColour = i % 2 != 0;
            mesh.Paint = (hasFirstColour ? colour : secondColour).WithGloss(.1f);
            using (mesh.PushScale(z: 2)) mesh.AddTube(radius: .06f, segments: 6, GetSaggingStrip(z));
            mesh.SetPaint(Palette.Milk).ForBothSides(HalfLength, x => DrawCord(x, z));
        }

        void DrawCord(float x, float z) =>
            mesh.AddTube(radius: .02f, segments: 4, new(x, EndY, z * .72f), new(x * 1.38f, .02f, 0));

        // The middle of the cloth sags more than its edges.
        static Vector3[] GetSaggingStrip(float z)
        {
            float sideY = -1.12f + MathF.Abs(z) * .25f;
            float middleY = -1.3f + MathF.Abs(z) * .3f;
            return
            [
                new(-HalfLength, EndY, z * .36f), new(-1, sideY, z * .5f), new(0, middleY, z * .5f), new(1, sideY, z * .5f),
                new(HalfLength, EndY, z * .36f),
            ];
        }
    }
}
