using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>3D model of a hand bell with a clapper.</summary>
static class HandBellModel
{
    const Joint Clapper = Joint.Tail;

    // Height of the pivot on the handle about which the bell swings, in units.
    const float PivotHeight = 1.05f;

    /// <summary>Creates a hand bell that rings while the animator parameter "IsWorking" is set.</summary>
    public static Toy Create(Colour handle)
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddMovingPart(Joint.Body, new(0, PivotHeight, 0), mesh => DrawBell(mesh, handle), parent: Joint.Root);
        model.AddMovingPart(Clapper, new(0, -.4f, 0), mesh => DrawClapper(mesh.SetPaint(Materials.Steel)));
        return Toy.CreateWorkingToy("Bell", model, seconds: 1,
        [
            Rotate(Joint.Body, z: Swing(24, cycles: 2)),
            Rotate(Clapper, z: Swing(30, cycles: 2, phase: -.2f)),
        ]);
    }

    static void DrawBell(MeshBuilder mesh, Colour handle)
    {
        var bellProfile = mesh.CreateSmoothProfile(
            new(.3f, .12f), new(.46f, .1f), new(.42f, .2f), new(.28f, .42f), new(.22f, .66f), new(.1f, .8f), new(0, .81f));
        var handleProfile = mesh.CreateSmoothProfile(
            new(0, 0), new(.08f, .02f), new(.065f, .12f), new(.1f, .32f), new(.06f, .44f), new(0, .46f));
        using var _ = mesh.PushTransform(0, -PivotHeight, 0);
        mesh.SetPaint(Materials.Brass).AddRevolved(segments: 28, bellProfile);
        mesh.SetPaint(handle).AddRevolved(new(0, .76f, 0), segments: 16, handleProfile);
    }

    static void DrawClapper(MeshBuilder mesh)
    {
        mesh.AddTube(radius: .025f, segments: 5, default, new(0, -.5f, 0));
        mesh.AddSphere(new(0, -.55f, 0), radius: .1f, detail: 4);
    }
}
