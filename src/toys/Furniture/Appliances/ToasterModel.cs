using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Furniture;

/// <summary>3D model of a toaster.</summary>
static class ToasterModel
{
    // Z coordinates of the two slots and their slices of bread.
    static readonly float[] slotPositions = [-.18f, .18f];

    /// <summary>
    /// Creates a toaster. While the animator parameter "IsWorking" is true, two slices of bread are lowered into it and pop up after two
    /// seconds.
    /// </summary>
    public static Toy Create(Colour colour)
    {
        const Joint Toast = Joint.Stick;
        const float Lowered = .3f, PoppedUp = 2, TopOfJump = 2.12f, Landed = 2.4f, Settled = 2.6f;
        const float LoweredY = -.38f;
        var model = ToyRig.Create(mesh => DrawBody(mesh, colour));
        model.AddMovingPart(Toast, new(0, .55f, 0), DrawToast);
        return new()
        {
            Name = "Toaster",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(Loop("Toaster", seconds: 3,
                Move(Toast, y: Keyframes((0, 0), (Lowered, LoweredY), (PoppedUp, LoweredY), (TopOfJump, .75f),
                    (Landed, -.05f), (Landed + .1f, .06f), (Settled, 0))))),
        };
    }

    static void DrawBody(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(0, .06f, 0, size: new(1.35f, .85f, .85f), edgeRadius: .2f, steps: 4);
        mesh.SetPaint(Materials.BlackPlastic);
        foreach (float z in slotPositions) mesh.AddBox(0, .91f, z, size: new(1, .04f, .2f), edgeRadius: .015f, steps: 1);
        mesh.AddStandingBox(0, 0, 0, size: new(1.15f, .1f, .7f), edgeRadius: .04f, steps: 1);
        using (mesh.PushTransform(.3f, .35f, -.42f))
            mesh.SetPaint(Palette.Honey).AddUprightDisc(radius: .12f, thickness: .08f, edgeRadius: .03f, segments: 16);
    }

    /// <summary>Adds two slices of toast to the mesh, and the toaster's lever, which moves with them.</summary>
    static void DrawToast(MeshBuilder mesh)
    {
        foreach (float z in slotPositions)
            using (mesh.PushTransform(new Vector3(0, 0, z), scale: .42f))
                BreadSliceModel.Draw(mesh, FoodColours.Crust, FoodColours.Toast);
        mesh.SetPaint(Palette.Milk).AddBox(-.72f, .12f, 0, size: new(.16f, .1f, .26f), edgeRadius: .04f);
    }
}
