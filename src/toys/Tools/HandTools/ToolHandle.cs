namespace Toybox.Toys.Tools;

/// <summary>3D model of a hand tool's handle.</summary>
static class ToolHandle
{
    /// <summary>Adds the upright handle of a hand tool to the mesh. It is decorated with a bright ring.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, float height, float radius = .1f)
    {
        mesh.Paint = colour;
        mesh.AddRevolved(segments: 16, mesh.CreateSmoothProfile(
            new(0, 0),
            new(radius * .8f, .01f),
            new(radius * 1.15f, .1f),
            new(radius * .85f, height * .4f),
            new(radius * .95f, height * .8f),
            new(radius * .7f, height)));
        mesh.Paint = Palette.Milk.Mix(colour, .15f);
        mesh.AddRevolved(new(0, height * .12f, 0), segments: 16, edgeRadius: .01f,
            new(radius * .9f, 0), new(radius * 1.17f, 0), new(radius * 1.12f, .04f), new(radius * .9f, .04f));
    }
}
