namespace Toybox.Toys.Furniture;

/// <summary>3D model of a potty.</summary>
static class PottyModel
{
    /// <summary>Adds a potty to the mesh, with a heart-shaped hole in its backrest.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 30, edgeRadius: .07f,
            new(0, 0), new(.62f, 0), new(.52f, .2f), new(.56f, .5f), new(.68f, .6f), new(.64f, .68f), new(.44f, .62f),
            new(.4f, .2f), new(0, .16f));
        var backrest = mesh.CreateSymmetricOutline(radius: .25f, new(.5f, 0), new(.4f, .62f));
        var heart = Symbols.CreateHeart(mesh, radius: .14f).At(0, .36f);
        using (mesh.PushTransform(new Vector3(0, .55f, .55f), pitch: 14))
            mesh.AddExtruded(backrest, thickness: .16f, edgeRadius: .07f, heart);
    }
}
