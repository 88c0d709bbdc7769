namespace Toybox.Toys.Playthings;

/// <summary>3D model of a flower pot.</summary>
static class FlowerPotModel
{
    /// <summary>Draws a flower pot filled with soil.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        Vector2[] pot = [new(0, 0), new(.36f, 0), new(.48f, .62f), new(.55f, .64f), new(.55f, .82f), new(.44f, .82f), new(.42f, .7f)];
        Vector2[] soil = [new(.46f, 0), new(.2f, .06f), new(0, .07f)];
        mesh.SetPaint(colour).AddRevolved(segments: 26, edgeRadius: .05f, pot);
        mesh.SetPaint(Materials.Soil).AddRevolved(new(0, .68f, 0), segments: 22, edgeRadius: .02f, soil);
    }
}
