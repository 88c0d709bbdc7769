namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a plane's nose propeller. It rotates around the z axis.</summary>
static class Propeller
{
    public static void Draw(MeshBuilder mesh, float radius)
    {
        mesh.Paint = Palette.Honey;
        using (mesh.PushTransform(Vector3.Zero, pitch: 90))
            mesh.AddRevolved(segments: 20, Outline.SmoothOpen(new(.4f, -.15f), new(.36f, .2f), new(.2f, .45f), new(0, .55f)));
        mesh.Paint = Palette.Milk;
        foreach (float side in stackalloc[] { -1f, 1f })
            using (mesh.PushTransform(new Vector3(0, side * radius * .55f, .12f), yaw: side * 18))
                mesh.AddSphere(default, radii: new(.2f, radius * .5f, .07f), detail: 6);
    }
}
