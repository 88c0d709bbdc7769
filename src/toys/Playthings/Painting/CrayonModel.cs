namespace Toybox.Toys.Playthings;

/// <summary>3D model of a wax crayon.</summary>
static class CrayonModel
{
    /// <summary>Adds an upright crayon with a paper label to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        Vector2[] crayon = [new(0, 0), new(.1f, 0), new(.1f, .92f), new(.07f, .95f), new(.03f, 1.14f), new(0, 1.15f)];
        Vector2[] label = [new(.07f, 0), new(.112f, 0), new(.112f, .68f), new(.07f, .68f)];
        Vector2[] stripe = [new(.08f, 0), new(.118f, 0), new(.118f, .04f), new(.08f, .04f)];
        mesh.SetPaint(colour.WithGloss(.3f)).AddRevolved(segments: 18, edgeRadius: .02f, crayon);
        mesh.SetPaint(colour.Mix(Palette.Milk, .45f).WithGloss(.1f)).AddRevolved(new(0, .12f, 0), segments: 18, edgeRadius: .01f, label);
        mesh.Paint = colour.WithGloss(.1f);
        mesh.AddRevolved(new(0, .18f, 0), segments: 18, edgeRadius: .005f, stripe);
        mesh.AddRevolved(new(0, .7f, 0), segments: 18, edgeRadius: .005f, stripe);
    }
}
