namespace Toybox.Toys.Furniture;

/// <summary>3D model of a wall shelf with a row of books.</summary>
public static class BookShelfModel
{
    static readonly Colour[] bookCovers =
        [Palette.Poppy, Palette.Sky, Palette.Honey, Palette.Leaf, Palette.Plum, Palette.Carrot, Palette.Ocean, Palette.Blossom];

    /// <summary>Adds a wall shelf with a row of books.</summary>
    /// <param name="seed">Seed for the sizes and colours of the books.</param>
    public static void AddBookShelf(this MeshBuilder mesh, float width, Colour wood, int seed = 1)
    {
        // Index of the book that leans against the previous one.
        const int LeaningBook = 5;
        mesh.SetPaint(wood).AddStandingBox(new(width, .24f, 1.1f), edgeRadius: .1f);
        var random = new Random(seed);
        float x = -width / 2 + .3f;
        for (int i = 0; x < width / 2 - 1.4f; i++)
        {
            bool isLeaning = i == LeaningBook;
            float thickness = .26f + random.NextSingle() * .2f;
            float height = 1.05f + random.NextSingle() * .5f;
            mesh.Paint = bookCovers[(i + seed) % bookCovers.Length];
            using (mesh.PushTransform(new Vector3(x + thickness / 2, .22f, 0), roll: isLeaning ? -9 : 0))
                mesh.AddStandingBox(new(thickness - .03f, height, .85f), edgeRadius: .06f);
            x += thickness + (isLeaning ? .2f : 0);
        }
    }
}
