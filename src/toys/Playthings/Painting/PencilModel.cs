namespace Toybox.Toys.Playthings;

/// <summary>3D model of a pencil with a rubber at its end.</summary>
static class PencilModel
{
    /// <summary>Draws a pencil that stands on its rubber.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        Vector2[] sharpenedWood = [new(0, 0), new(.09f, 0), new(.035f, .17f), new(0, .17f)];
        Vector2[] lead = [new(0, 0), new(.038f, 0), new(.008f, .08f), new(0, .08f)];
        mesh.SetPaint(Palette.Blossom).AddCylinder(radius: .08f, height: .12f, edgeRadius: .03f, segments: 14);
        mesh.SetPaint(Materials.Steel).AddCylinder(new(0, .1f, 0), radius: .09f, height: .09f, edgeRadius: .01f, segments: 14);
        mesh.SetPaint(colour).AddCylinder(new(0, .18f, 0), radius: .095f, height: .9f, edgeRadius: .01f, segments: 6);
        mesh.SetPaint(Palette.Straw).AddRevolved(new(0, 1.07f, 0), segments: 14, edgeRadius: .01f, sharpenedWood);
        mesh.SetPaint(colour).AddRevolved(new(0, 1.22f, 0), segments: 10, edgeRadius: .01f, lead);
    }
}
