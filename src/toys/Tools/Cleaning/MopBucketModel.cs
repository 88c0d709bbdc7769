namespace Toybox.Toys.Tools;

/// <summary>3D model of a mop bucket full of foam.</summary>
static class MopBucketModel
{
    /// <summary>Adds a mop bucket full of foam to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.AddBucket(colour, Palette.Milk);
        SoapModels.DrawFoam(mesh,
            (0, 1.02f, 0, .3f),
            (.28f, 1, .1f, .22f),
            (-.28f, 1, .08f, .23f),
            (.05f, 1, -.28f, .22f),
            (-.1f, 1.02f, .3f, .2f),
            (-.3f, 1, -.18f, .16f),
            (.3f, 1.02f, -.2f, .16f),
            (.5f, .85f, -.3f, .1f));
    }
}
