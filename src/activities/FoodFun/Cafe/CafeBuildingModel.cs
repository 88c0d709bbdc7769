namespace Mobbi.FoodFun;

/// <summary>3D model of the café building with its open front and awning, in toy units. The back wall is at z = 0.</summary>
static class CafeBuildingModel
{
    const float Width = 13;
    const float WallHeight = 6.4f;
    const float ShelfHeight = 3.5f;
    const float ShelfThickness = .14f;

    /// <summary>Height of the shelf's top surface, relative to the building.</summary>
    public const float ShelfTop = ShelfHeight + ShelfThickness;

    public static readonly Toy Toy = new()
    {
        Name = "Café",
        CollisionShapes = [],
        Model = Model.Create(static mesh =>
        {
            DrawBackWall(mesh);
            DrawTiles(mesh);
            DrawFrontFrame(mesh);
            using (mesh.PushTransform(0, WallHeight - .1f, -.85f))
                mesh.AddAwning(Width + .4f, depth: 1.5f, stripeCount: 17, Palette.Poppy);
            using (mesh.PushTransform(3.6f, ShelfHeight, -.3f)) DrawShelf(mesh);
            using (mesh.PushTransform(new Vector3(0, WallHeight + .35f, 0), scale: 1.1f)) CakeSign.DrawCake(mesh);
        }),
    };

    static void DrawBackWall(MeshBuilder mesh) => mesh.SetPaint(new Colour(0xF8C888).WithGloss(.1f).WithGlow(.3f, coloured: true))
        .AddStandingBox(0, 0, .6f, new(Width, WallHeight, 1.2f), edgeRadius: .1f);

    /// <summary>Adds chequered tiles to the lower part of the back wall.</summary>
    static void DrawTiles(MeshBuilder mesh)
    {
        const float Spacing = .82f;
        const float Joint = .03f;
        const int RowCount = 3;
        Vector3 size = new(Spacing - Joint, Spacing - Joint, .14f);
        mesh.DrawInRow(15, Spacing, column =>
        {
            for (int row = 0; row < RowCount; row++)
            {
                Colour glaze = (column + row) % 2 == 0 ? new(0xF08868) : new(0xC03850);
                mesh.SetPaint(glaze.WithGlow(.25f, coloured: true)).AddStandingBox(0, row * Spacing, 0, size, edgeRadius: .05f, steps: 1);
            }
        });
    }

    /// <summary>Adds the frame of the open front to the mesh: two posts and a crossbeam.</summary>
    static void DrawFrontFrame(MeshBuilder mesh)
    {
        const float PostWidth = .6f;
        mesh.SetPaint(Palette.Berry).ForBothSides((Width - .1f) / 2, x =>
            mesh.AddStandingBox(x, 0, -.1f, new(PostWidth, WallHeight, 1.6f), edgeRadius: .12f));
        mesh.AddStandingBox(0, WallHeight - .2f, .2f, new(Width + .8f, .6f, 2.2f), edgeRadius: .16f);
    }

    static void DrawShelf(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Cocoa.WithGloss(.3f)).AddStandingBox(new(4.2f, ShelfThickness, .7f), edgeRadius: .05f);
}
