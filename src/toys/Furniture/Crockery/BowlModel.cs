namespace Toybox.Toys.Furniture;

/// <summary>3D model of a bowl.</summary>
static class BowlModel
{
    /// <summary>Adds a bowl to the mesh.</summary>
    /// <param name="inside">Colour of the inner surface.</param>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour inside, float radius = .55f)
    {
        const float Height = .86f;
        Vector2[] outerSurface = [new(0, 0), new(.5f, 0), new(.52f, .08f), new(.88f, .4f), new(1, .82f), new(.93f, Height)];
        Vector2[] innerSurface = [new(.94f, Height), new(.88f, .82f), new(.76f, .42f), new(.4f, .2f), new(0, .18f)];
        using var _ = mesh.PushTransform(Vector3.Zero, scale: radius);
        mesh.SetPaint(colour).AddRevolved(segments: 30, edgeRadius: .05f, outerSurface);
        mesh.SetPaint(inside).AddRevolved(segments: 30, edgeRadius: .05f, innerSurface);
    }
}
