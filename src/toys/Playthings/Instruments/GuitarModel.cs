namespace Toybox.Toys.Playthings;

/// <summary>3D model of an upright guitar.</summary>
static class GuitarModel
{
    /// <summary>Adds an upright guitar to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(0, .47f, 0, yaw: 180);
        using (mesh.PushTransform(Vector3.Zero, roll: -90)) People.Props.AddGuitar(mesh, colour);
    }
}
