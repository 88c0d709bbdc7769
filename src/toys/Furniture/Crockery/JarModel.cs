namespace Toybox.Toys.Furniture;

/// <summary>3D model of a jar with a label.</summary>
static class JarModel
{
    /// <summary>Adds a jar with a label to the mesh.</summary>
    /// <param name="inside">Colour of the contents.</param>
    public static void Draw(MeshBuilder mesh, Colour inside, Colour lid)
    {
        mesh.SetPaint(inside.WithGloss(.8f))
            .AddRevolved(segments: 24, edgeRadius: .1f, new(0, .03f), new(.38f, .03f), new(.38f, .62f), new(0, .62f));
        mesh.SetPaint(Palette.Milk).AddBox(0, .32f, -.37f, size: new(.4f, .28f, .06f), edgeRadius: .025f);
        mesh.SetPaint(inside)
            .AddExtruded(new Vector3(0, .32f, -.41f), Symbols.CreateHeart(mesh, radius: .1f), thickness: .03f, edgeRadius: .01f);
        mesh.SetPaint(lid)
            .AddCylinder(new(0, .58f, 0), radius: .37f, height: .17f, edgeRadius: .04f, segments: 24);
    }
}
