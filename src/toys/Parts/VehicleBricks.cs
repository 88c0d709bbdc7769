namespace Toybox.Toys.Parts;

/// <summary>3D models of wheel and propeller bricks, for building vehicles.</summary>
static class VehicleBricks
{
    public static Toy CreateWheels(Colour colour, Colour rims)
    {
        const float Radius = .42f;
        var model = ToyRig.Create(DrawPlate);
        model.AddAxles(sideOffset: .86f, Radius, thickness: .3f, rims, .95f, -.95f);
        return new()
        {
            Name = "Wheel brick", RiggedModel = model, IdleClip = RideClips.Still,
            Sockets = [.. Pegs.CreateGrid(width: 2, depth: 4, new(0, .3f + Grid.LayerHeight, 0), Joint.Body)],
        };

        void DrawPlate(MeshBuilder mesh)
        {
            using var _ = mesh.PushTransform(0, .3f, 0);
            mesh.SetPaint(colour).AddPlate(width: 2, depth: 4);
        }
    }

    public static void DrawPropeller(MeshBuilder mesh, Colour blades)
    {
        mesh.SetPaint(blades);
        for (int i = 0; i < 3; i++)
            using (mesh.PushTransform(Vector3.Zero, roll: i * 120))
            using (mesh.PushTransform(new Vector3(0, .42f, -.12f), yaw: 22))
                mesh.AddSphere(default, radii: new(.17f, .4f, .06f), detail: 5);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.12f), radii: new(.17f, .17f, .2f), detail: 5);
    }
}
