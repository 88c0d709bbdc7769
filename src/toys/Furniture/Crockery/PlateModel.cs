namespace Toybox.Toys.Furniture;

/// <summary>3D model of a plate.</summary>
static class PlateModel
{
    /// <summary>Adds a plate to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour rim, float radius = .85f)
    {
        Vector2[] underside = [new(0, 0), new(radius * .6f, 0), new(radius, .13f)];
        Vector2[] top = [new(radius, .18f), new(radius * .62f, .08f), new(0, .08f)];
        var colouredRim =
            Outline.SmoothOpen(new(radius * .98f, .165f), new(radius * .9f, .185f), new(radius * .82f, .145f), new(radius * .8f, .12f));
        mesh.SetPaint(colour).AddRevolved(segments: 36, edgeRadius: .035f, [.. underside, .. top]);
        mesh.SetPaint(rim).AddRevolved(segments: 36, colouredRim);
    }
}
