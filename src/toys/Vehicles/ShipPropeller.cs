namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a ship's propeller. It rotates around the z axis.</summary>
static class ShipPropeller
{
    public static void Draw(MeshBuilder mesh, float radius, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddSphere(default, radii: new(.2f, .2f, .3f), detail: 5);
        for (int i = 0; i < 3; i++)
            using (mesh.PushTransform(Vector3.Zero, roll: i * 120))
            using (mesh.PushTransform(new Vector3(0, radius * .55f, 0), yaw: 25))
                mesh.AddSphere(default, radii: new(radius * .3f, radius * .5f, .07f), detail: 5);
    }
}
