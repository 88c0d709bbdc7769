namespace Mobbi.RacingCars;

/// <summary>3D model of the finish line with its arch.</summary>
static class FinishArch
{
    /// <summary>3D model of the finish line with an arch across the road.</summary>
    public static readonly Model Model = Model.Create(static mesh =>
    {
        foreach (float x in stackalloc[] { -13.7f, 13.7f }) AddPillar(mesh, x);
        AddBanner(mesh);
        AddFinishLine(mesh);
    });

    /// <summary>
    /// Adds a chequered pillar of the finish arch to the mesh. The pattern makes the finish recognisable even while the row of stars on
    /// screen covers the banner.
    /// </summary>
    static void AddPillar(MeshBuilder mesh, float x)
    {
        const int Rows = 7;
        const float BlockSize = 1.5f;
        for (int row = 0; row < Rows; row++)
            for (int side = -1; side <= 1; side += 2)
            {
                bool isDark = (row % 2 == 0) == (side < 0);
                mesh.SetPaint(isDark ? Palette.Night : Palette.Milk)
                    .AddStandingBox(x + side * BlockSize / 2, row * BlockSize, 0, new(BlockSize), edgeRadius: .1f);
            }
    }

    /// <summary>Adds the chequered banner of the finish arch to the mesh, with a star in the middle.</summary>
    static void AddBanner(MeshBuilder mesh)
    {
        const int Columns = 20;
        const float SquareWidth = 1.5f;
        const float SquareHeight = .9f;
        mesh.SetPaint(Palette.Night).AddBox(0, 11.7f, 0, new(30.6f, 3, .8f), edgeRadius: .2f);
        mesh.SetPaint(Palette.Milk);
        foreach (var (column, row, isEven) in Chequers.GetSquares(Columns, rowCount: 3))
        {
            if (!isEven) continue;
            mesh.AddBox((column - (Columns - 1) / 2f) * SquareWidth, 10.8f + row * SquareHeight, -.42f,
                new(SquareWidth, SquareHeight, .12f), edgeRadius: .02f, steps: 1);
        }
        mesh.SetPaint(Palette.Honey);
        using (mesh.PushTransform(0, 11.7f, -.62f))
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: 2.1f), thickness: .4f, edgeRadius: .14f);
    }

    /// <summary>Adds the finish line on the road to the mesh: two rows of black and white squares.</summary>
    static void AddFinishLine(MeshBuilder mesh)
    {
        const int Columns = 22;
        const float SquareSize = 1.06f;
        foreach (var (column, row, isEven) in Chequers.GetSquares(Columns, rowCount: 2))
        {
            mesh.SetPaint(isEven ? Palette.Milk : Palette.Night);
            mesh.AddBox((column - (Columns - 1) / 2f) * SquareSize, .08f, row * SquareSize, new(SquareSize, .06f, SquareSize),
                edgeRadius: .01f, steps: 1);
        }
    }
}
