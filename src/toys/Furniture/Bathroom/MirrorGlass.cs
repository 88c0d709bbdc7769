namespace Toybox.Toys.Furniture;

/// <summary>3D model of mirror glass.</summary>
static class MirrorGlass
{
    public static void Draw(MeshBuilder mesh, Outline outline, float thickness) =>
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .62f)).AddExtruded(outline, thickness, edgeRadius: .02f);

    /// <summary>Adds a slanting white streak to the mirror glass, to make it look reflective.</summary>
    public static void DrawReflection(MeshBuilder mesh, Vector3 centre, Vector3 size)
    {
        using var transform = mesh.PushTransform(centre, roll: -35);
        mesh.SetPaint(Palette.Milk.WithGloss(.3f)).AddBox(size, edgeRadius: .4f * size.Z, steps: 1);
    }
}
