using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Tools;

/// <summary>3D model of a push button.</summary>
static class PushButtonModel
{
    /// <summary>Creates a push button. It is pressed repeatedly while the animator parameter "IsWorking" is set.</summary>
    public static Toy Create(Colour colour)
    {
        const Joint Knob = Joint.Stick;
        var model = ToyRig.Create(DrawHousing);
        model.AddMovingPart(Knob, new(0, .28f, 0), DrawKnob);
        return new()
        {
            Name = "Push button",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(Loop("Push button", seconds: .6f,
                Move(Knob, y: Keyframes((0, 0), (.08f, -.19f), (.24f, -.19f), (.36f, .023f), (.5f, 0))))),
        };

        static void DrawHousing(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddTaperedCylinder(bottomRadius: .75f, topRadius: .66f, height: .28f, edgeRadius: .07f, segments: 32);
            mesh.Paint = Materials.BlackPlastic;
            mesh.AddTaperedCylinder(new(0, .26f, 0), bottomRadius: .54f, topRadius: .52f, height: .05f, edgeRadius: .02f, segments: 28);
        }

        void DrawKnob(MeshBuilder mesh)
        {
            mesh.Paint = colour;
            var profile = mesh.CreateSmoothProfile(new(.46f, 0), new(.47f, .2f), new(.4f, .34f), new(.2f, .42f), new(0, .44f));
            mesh.AddRevolved(30, profile);
        }
    }
}
