namespace Toybox.Toys.Tools;

/// <summary>3D model of a cone collar, which stops a pet from licking its wounds.</summary>
static class ConeCollarModel
{
    /// <summary>Draws a cone collar, which stops a pet from licking its wounds.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour.Mix(Palette.Milk, .5f).WithGloss(.8f);
        mesh.AddRevolved(segments: 30, edgeRadius: .02f, new(.3f, 0), new(.34f, 0), new(.78f, .62f), new(.74f, .62f), new(.3f, .04f));
        mesh.Paint = colour;
        mesh.AddBand(innerRadius: .29f, outerRadius: .37f, height: .12f, edgeRadius: .03f, segments: 28);
    }
}
