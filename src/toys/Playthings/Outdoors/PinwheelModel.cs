using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>3D model of a pinwheel that turns in the wind.</summary>
static class PinwheelModel
{
    const int SailCount = 6;

    /// <summary>Creates a pinwheel on a stick, with blades in two alternating colours.</summary>
    public static Toy Create(Colour colour, Colour secondColour)
    {
        var model = ToyRig.Create(DrawStick);
        model.AddMovingPart(Joint.Rotor, new(0, 1.45f, -.1f), mesh => DrawSails(mesh, colour, secondColour));
        return new()
        {
            Name = "Pinwheel",
            RiggedModel = model,
            IdleClip = Loop("Pinwheel", seconds: 3, Rotate(Joint.Rotor, z: Spin(turns: -2))),
        };
    }

    static void DrawStick(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Milk).AddPole(radius: .045f, bottom: .05f, top: 1.5f, segments: 7);

    static void DrawSails(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        var sail = mesh.RoundedOutline(radius: .05f, new(0, 0), new(.32f, .2f), new(.3f, .58f), new(0, .64f));
        for (int i = 0; i < SailCount; i++)
        {
            mesh.Paint = (i % 2 == 0 ? colour : secondColour).WithGloss(.4f);
            using var direction = mesh.PushTransform(Vector3.Zero, roll: i * 360 / SailCount);
            using var tilt = mesh.PushTransform(0, 0, -.02f, yaw: 16);
            mesh.AddExtruded(sail, thickness: .05f, edgeRadius: .02f);
        }
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.07f), radius: .1f, detail: 4);
    }
}
