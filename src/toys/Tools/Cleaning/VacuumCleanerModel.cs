using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Tools;

/// <summary>3D model of a vacuum cleaner with eyes and a hose like an elephant's trunk.</summary>
static class VacuumCleanerModel
{
    // Z coordinate of the front part of the hose, in the coordinates of its joint.
    const float HoseZ = -.25f;

    /// <summary>
    /// Creates a vacuum cleaner with eyes and a hose like an elephant's trunk. The hose swings while the animator parameter "IsWorking" is
    /// set.
    /// </summary>
    public static Toy Create(Colour colour, Colour trim)
    {
        Vector3 grip = new(-1.4f, .62f, HoseZ);
        var model = ToyRig.Create(mesh => DrawBody(mesh, colour, trim));
        model.AddMovingPart(Joint.Neck, new(-.68f, .6f, 0), mesh => DrawHose(mesh, trim));
        return new()
        {
            Name = "Hoover",
            RiggedModel = model,
            Sockets = [Socket.Hold("Grip", grip, Joint.Neck)],
            Controller = WorkControllers.CreateWorking(Loop("Hoover", seconds: 1,
                Rotate(Joint.Neck, y: Swing(14)),
                Squash(Joint.Body, Swing(.03f, cycles: 4)))),
        };
    }

    static void DrawBody(MeshBuilder mesh, Colour colour, Colour trim)
    {
        mesh.Paint = colour;
        mesh.AddMetaballs([new(-.15f, .62f, 0, .58f), new(.35f, .6f, 0, .52f), new(.05f, .7f, 0, .6f)], blendDistance: .3f,
            detail: 11, floor: .14f);
        mesh.Paint = trim;
        mesh.AddTube(radius: .07f, segments: 8, new(-.3f, 1.15f, 0), new(-.2f, 1.42f, 0), new(.3f, 1.42f, 0), new(.42f, 1.08f, 0));
        foreach (float z in stackalloc[] { -.56f, .56f }) DrawWheels(z);
        foreach (float z in stackalloc[] { -.26f, .26f }) DrawEye(z);
        mesh.Paint = trim;
        mesh.AddCylinder(new(-.7f, .5f, 0), radius: .13f, height: .14f, edgeRadius: .02f, segments: 16);

        void DrawWheels(float z)
        {
            const float Radius = .3f, AxleX = .4f;
            mesh.Paint = Palette.Night;
            using (mesh.PushTransform(new Vector3(AxleX, Radius, z), pitch: 90))
                mesh.AddCentredDisc(Radius, halfThickness: .07f, edgeRadius: .05f, segments: 22);
            mesh.AddSphere(new(-.42f, .13f, z * .6f), radius: .13f, detail: 4);
            mesh.Paint = trim;
            using (mesh.PushTransform(new Vector3(AxleX, Radius, z + MathF.Sign(z) * .06f), pitch: 90))
                mesh.AddCentredDisc(radius: .14f, halfThickness: .05f, edgeRadius: .03f, segments: 16);
        }

        void DrawEye(float z)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddSphere(new(-.5f, .94f, z), radius: .17f, detail: 5);
            mesh.Paint = Palette.Night;
            mesh.AddSphere(new(-.635f, .95f, z - .02f), radius: .08f, detail: 4);
        }
    }

    static void DrawHose(MeshBuilder mesh, Colour trim)
    {
        mesh.Paint = Palette.Night.Mix(Palette.Sky, .2f).WithGloss(.3f);
        mesh.AddTube(radius: .095f, segments: 10, new(0, 0, 0), new(-.35f, -.05f, -.05f), new(-.62f, .35f, -.2f), new(-.8f, .95f, HoseZ),
            new(-1.15f, 1.05f, HoseZ), new(-1.4f, .6f, HoseZ));
        mesh.Paint = trim;
        mesh.AddTube(radius: .075f, segments: 9, new(-1.38f, .62f, HoseZ), new(-1.75f, -.38f, HoseZ));
        var nozzle = mesh.RoundedOutline(radius: .08f, new(-2.15f, -.6f), new(-1.35f, -.6f), new(-1.55f, -.38f), new(-1.95f, -.38f));
        mesh.AddExtruded(new(0, 0, HoseZ), nozzle, thickness: .75f, edgeRadius: .08f);
    }
}
