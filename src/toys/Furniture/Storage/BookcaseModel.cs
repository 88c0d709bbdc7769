namespace Toybox.Toys.Furniture;

/// <summary>3D model of a bookcase.</summary>
static class BookcaseModel
{
    /// <summary>Adds a bookcase to the mesh.</summary>
    /// <param name="shelves">Number of shelves.</param>
    public static void Draw(MeshBuilder mesh, float width, int shelves, Colour wood)
    {
        const float ShelfHeight = 1.85f, Depth = 1.3f;
        float height = shelves * ShelfHeight + .3f;
        mesh.Paint = wood;
        mesh.ForBothSides(width / 2, x => mesh.AddStandingBox(x, 0, 0, size: new(.22f, height + .1f, Depth), edgeRadius: .09f));
        mesh.AddStandingBox(0, 0, Depth / 2 - .08f, size: new(width, height, .14f), edgeRadius: .05f);
        mesh.AddStandingBox(0, height - .08f, 0, size: new(width + .4f, .24f, Depth + .12f), edgeRadius: .1f);
        for (int i = 0; i < shelves; i++)
            using (mesh.PushTransform(0, .12f + i * ShelfHeight, -.02f)) mesh.AddBookShelf(width - .15f, wood, i + 2);
    }
}
