namespace Toybox.Toys.Vehicles;

/// <summary>3D models of the main rotor and tail rotor of a helicopter. Each rotor has its own joint.</summary>
static class HelicopterRotors
{
    /// <summary>Draws the main rotor: two crossed blades with red tips.</summary>
    public static void DrawRotor(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(new(0, .08f, 0), radii: new(.34f, .2f, .34f), detail: 5);
        foreach (float yaw in stackalloc[] { 25f, 115 })
            using (mesh.PushTransform(new Vector3(0, .05f, 0), yaw: yaw))
            {
                mesh.Paint = Palette.Milk;
                mesh.AddBox(new(6.6f, .09f, .46f), edgeRadius: .04f);
                mesh.Paint = Palette.Poppy;
                mesh.ForBothSides(3.05f, end => mesh.AddBox(end, 0, 0, size: new(.5f, .11f, .48f), edgeRadius: .05f, steps: 1));
            }
    }

    public static void DrawTailRotor(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(default, radius: .14f, detail: 4);
        mesh.Paint = Palette.Milk;
        foreach (float angle in stackalloc[] { 20f, 110 })
            using (mesh.PushTransform(new Vector3(.08f, 0, 0), pitch: angle))
                mesh.AddBox(new(.07f, 1.7f, .24f), edgeRadius: .03f, steps: 1);
    }
}
