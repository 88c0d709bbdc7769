namespace Toybox.Toys.Tools;

/// <summary>3D model of a lever.</summary>
static class LeverModel
{
    /// <summary>Creates a lever. It is pulled while the animator parameter "IsOpen" is set.</summary>
    public static Toy Create(Colour colour)
    {
        var model = ToyRig.Create(DrawHousing);
        model.AddMovingPart(Joint.Stick, new(0, .25f, 0), DrawStick, angles: new(0, 0, 32));
        return new()
        {
            Name = "Lever",
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(seconds: .5f, (pose, pulled) => pose.Rotate(Joint.Stick, z: -64 * pulled)),
        };

        static void DrawHousing(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddStandingBox(new(1.1f, .4f, .8f), edgeRadius: .12f, steps: 3);
            mesh.Paint = Materials.BlackPlastic;
            mesh.AddBox(0, .4f, 0, size: new(.75f, .04f, .2f), edgeRadius: .015f, steps: 1);
        }

        void DrawStick(MeshBuilder mesh)
        {
            mesh.Paint = Materials.Steel;
            mesh.AddTube(radius: .07f, segments: 8, default, new(0, 1.15f, 0));
            mesh.Paint = colour;
            mesh.AddSphere(new(0, 1.25f, 0), radius: .21f, detail: 6);
        }
    }
}
