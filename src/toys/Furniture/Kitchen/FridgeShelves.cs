namespace Toybox.Toys.Furniture;

/// <summary>3D model of the shelves inside a fridge, stocked with food.</summary>
static class FridgeShelves
{
    /// <summary>Height of the top surface of the lowest shelf, in units.</summary>
    public const float LowHeight = .35f;

    /// <summary>Height of the top surface of the middle shelf, in units.</summary>
    public const float MiddleHeight = 1.24f;

    /// <summary>Height of the top surface of the highest shelf, in units.</summary>
    public const float HighHeight = 2.19f;

    /// <summary>
    /// Adds the middle and the highest shelf to the mesh, and food on all three shelves. The floor of the fridge serves as the lowest
    /// shelf.
    /// </summary>
    public static void Draw(MeshBuilder mesh, float width, float depth)
    {
        mesh.Paint = Materials.StainlessSteel;
        DrawShelf(MiddleHeight);
        DrawShelf(HighHeight);
        DrawFood(mesh);

        void DrawShelf(float y) => mesh.AddBox(0, y - .04f, .05f, size: new(width, .07f, depth), edgeRadius: .03f, steps: 1);
    }

    /// <summary>Adds the food in the fridge to the mesh: milk, a melon, cheese, juice and apples.</summary>
    static void DrawFood(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddRevolved(new(-.65f, MiddleHeight, -.1f), segments: 14, edgeRadius: .05f,
            new(0, 0), new(.2f, 0), new(.2f, .45f), new(.1f, .62f), new(0, .62f));
        mesh.SetPaint(Palette.Leaf).AddSphere(new(.25f, MiddleHeight + .31f, 0), radius: .32f, detail: 5);
        mesh.SetPaint(Palette.Honey).AddStandingBox(-.45f, HighHeight, 0, size: new(.6f, .35f, .5f), edgeRadius: .07f);
        mesh.SetPaint(Palette.Carrot).AddCylinder(new(.4f, HighHeight, 0), radius: .18f, height: .52f, edgeRadius: .05f, segments: 14);
        mesh.SetPaint(Palette.Poppy);
        foreach (var (x, z) in new[] { (-.6f, -.2f), (-.2f, 0), (.2f, -.2f), (.6f, 0) })
            mesh.AddSphere(new(x, .52f, z), radius: .2f, detail: 4);
    }
}
