namespace Toybox.Toys.Playthings;

/// <summary>3D model of a key.</summary>
static class KeyModel
{
    /// <summary>Adds an upright key with a trefoil bow (handle) to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour.Mix(Palette.Carrot, .08f);
        DrawBow(mesh);
        mesh.AddPole(radius: .07f, bottom: .07f, top: 1, segments: 9);
        mesh.AddCylinder(new(0, .86f, 0), radius: .12f, height: .07f, edgeRadius: .02f, segments: 16);
        DrawTeeth(mesh);
    }

    static void DrawBow(MeshBuilder mesh)
    {
        var clover = Garden.CreatePetals(mesh, 3, inner: .22f, outer: .42f);
        var hole = Outline.Circle(new(0, .02f), radius: .1f, mesh.GetStepCount(16, min: 8));
        mesh.AddExtruded(new(0, 1.2f, 0), clover, thickness: .15f, edgeRadius: .05f, hole);
    }

    static void DrawTeeth(MeshBuilder mesh)
    {
        mesh.AddBox(.15f, .14f, 0, size: new(.26f, .13f, .11f), edgeRadius: .04f);
        mesh.AddBox(.12f, .34f, 0, size: new(.2f, .11f, .11f), edgeRadius: .04f);
    }
}
