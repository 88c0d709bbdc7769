namespace Toybox.Toys.Furniture;

/// <summary>3D models of a cushion and a bean bag.</summary>
static class CushionModels
{
    static readonly Model pillow = ShapeMesher.Build(
        Sdf.Ellipsoid(1.35f, .5f, 1.35f).IntersectedWith(blendDistance: .35f, Sdf.Box(.95f, .8f, .95f, cornerRadius: .3f)),
        Paint.Tinted.WithGloss(.12f));

    /// <summary>Adds a square cushion to the mesh, lying flat.</summary>
    /// <param name="size">Scale factor. At 1, the cushion is two units wide.</param>
    public static void DrawCushion(MeshBuilder mesh, Colour colour, float size)
    {
        using (mesh.PushTransform(Vector3.Zero, scale: size)) mesh.AddModel(pillow, colour);
    }

    /// <summary>Adds a bean bag to the mesh, for a figure to sit on.</summary>
    public static void DrawBeanBag(MeshBuilder mesh, Colour cloth)
    {
        Vector4 middle = new(0, .35f, 0, .95f);
        Vector4 backrest = new(0, .95f, .42f, .68f);
        Vector4 rightSide = new(.55f, .3f, -.15f, .68f);
        Vector4 leftSide = rightSide with { X = -rightSide.X };
        Vector4 front = new(0, .2f, -.4f, .7f);
        mesh.Paint = cloth.WithGloss(.15f);
        mesh.AddMetaballs([middle, backrest, leftSide, rightSide, front], blendDistance: .28f, detail: 11, floor: -.02f);
        mesh.SetPaint(cloth.Mix(Palette.Milk, .35f).WithGloss(.2f)).AddSphere(new(0, 1.62f, .45f), radii: new(.17f, .1f, .17f), detail: 4);
    }
}
