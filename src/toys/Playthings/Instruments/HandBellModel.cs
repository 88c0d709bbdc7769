using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>Model of a hand bell.</summary>
static class HandBellModel
{
    /// <summary>Creates a hand bell that rings while "IsWorking" is true.</summary>
    public static Toy Create(Colour handle)
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddMovingPart(Joint.Body, new(0, 1.05f, 0), mesh => DrawBell(mesh, handle), Joint.Root);
        model.AddMovingPart(Joint.Tail, new(0, -.4f, 0), mesh =>
        {
            mesh.SetPaint(Materials.Steel).AddTube(radius: .025f, segments: 5, default, new(0, -.5f, 0));
            mesh.AddSphere(new(0, -.55f, 0), radius: .1f, detail: 4);
        });
        return Toy.CreateWorkingToy("Bell", model, seconds: 1,
        [
            Rotate(Joint.Body, z: Swing(24, cycles: 2)),
            Rotate(Joint.Tail, z: Swing(30, cycles: 2, phase: -.2f)),
        ]);
    }

    static void DrawBell(MeshBuilder mesh, Colour handle)
    {
        using var _ = mesh.PushTransform(0, -1.05f, 0);
        mesh.SetPaint(Materials.Brass).AddRevolved(segments: 28, mesh.CreateSmoothProfile(
            new(.3f, .12f), new(.46f, .1f), new(.42f, .2f), new(.28f, .42f), new(.22f, .66f), new(.1f, .8f), new(0, .81f)));
        mesh.SetPaint(handle).AddRevolved(new(0, .76f, 0), segments: 16, mesh.CreateSmoothProfile(
            new(0, 0), new(.08f, .02f), new(.065f, .12f), new(.1f, .32f), new(.06f, .44f), new(0, .46f)));
    }
}
