using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a waffle.</summary>
static class WaffleModel
{
    const float Width = 2;

    // Dimensions of the grid of ribs on top of the waffle.
    const int CellsPerSide = 4;
    const float CellSize = .47f;
    const float RibWidth = .14f;
    const float RibHeight = .24f;
    const float RibY = .2f;

    /// <summary>Adds a waffle to the mesh, topped with syrup, cream and a cherry.</summary>
    public static void Draw(MeshBuilder mesh, Colour syrup)
    {
        mesh.SetPaint(GoldenCrust.Mix(Crust, .25f).WithGloss(.3f)).AddStandingBox(new(Width, .18f, Width), edgeRadius: .08f);
        DrawRibs(mesh.SetPaint(GoldenCrust.WithGloss(.3f)));
        FillCells(mesh.SetPaint(syrup));
        DrawCreamAndCherry(mesh);
    }

    static void DrawRibs(MeshBuilder mesh)
    {
        for (int i = 0; i <= CellsPerSide; i++)
        {
            float offset = (i - CellsPerSide / 2f) * CellSize;
            mesh.AddBox(offset, RibY, 0, size: new(RibWidth, RibHeight, Width), edgeRadius: .06f);
            mesh.AddBox(0, RibY, offset, size: new(Width, RibHeight, RibWidth), edgeRadius: .06f);
        }
    }

    /// <summary>Fills some of the waffle's cells with syrup.</summary>
    static void FillCells(MeshBuilder mesh)
    {
        (int Column, int Row)[] filledCells = [(1, 1), (2, 1), (1, 2), (2, 3), (0, 2), (3, 2)];
        foreach (var (column, row) in filledCells)
            mesh.AddBox(GetCentre(column), RibY, GetCentre(row), size: new(.36f, .14f, .36f), edgeRadius: .05f, steps: 1);

        static float GetCentre(int cell) => (cell - (CellsPerSide - 1) / 2f) * CellSize;
    }

    static void DrawCreamAndCherry(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddMetaballs(
            [new(.05f, .45f, .1f, .24f), new(.2f, .42f, -.05f, .2f), new(-.12f, .42f, -.02f, .2f), new(.05f, .62f, .05f, .14f)],
            blendDistance: .08f, detail: 6);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(.05f, .82f, .05f), radius: .13f, detail: 4);
    }
}
