namespace Toybox.Toys.Tools;

/// <summary>3D model of a magnifying glass.</summary>
static class MagnifyingGlassModel
{
    /// <summary>Draws the handle and rim of a magnifying glass. For the lens, see <see cref="DrawLens"/>.</summary>
    public static void Draw(MeshBuilder mesh, Colour rim)
    {
        ToolHandle.Draw(mesh, rim, height: .55f, radius: .085f);
        mesh.Paint = rim.Mix(Palette.Milk, .2f);
        using (mesh.PushTransform(0, .95f, 0)) mesh.AddUprightRing(radius: .4f, thickness: .07f, segments: 28);
    }

    /// <summary>Adds the lens of a magnifying glass to the mesh.</summary>
    public static void DrawLens(MeshBuilder mesh) => mesh.AddSphere(new(0, .95f, 0), radii: new(.38f, .38f, .07f), detail: 8);
}
