using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Tools;

/// <summary>Model of a push button.</summary>
static class PushButtonModel
{
    /// <summary>Creates a push button that is pressed and released while "IsWorking" is true.</summary>
    public static Toy Create(Colour colour)
    {
        const Joint Knob = Joint.Stick;
        var model = Bodywork.CreateStandingRig(DrawHousing);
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
            mesh.AddRevolved(segments: 32, edgeRadius: .07f, new(0, 0), new(.75f, 0), new(.66f, .28f), new(0, .28f));
            mesh.Paint = Materials.BlackPlastic;
            mesh.AddRevolved(new(0, .26f, 0), segments: 28, edgeRadius: .02f, new(0, 0), new(.54f, 0), new(.52f, .05f), new(0, .05f));
        }

        void DrawKnob(MeshBuilder mesh)
        {
            mesh.Paint = colour;
            var profile = mesh.CreateSmoothProfile(new(.46f, 0), new(.47f, .2f), new(.4f, .34f), new(.2f, .42f), new(0, .44f));
            mesh.AddRevolved(30, profile);
        }
    }
}
