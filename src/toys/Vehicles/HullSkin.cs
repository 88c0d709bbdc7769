namespace Toybox.Toys.Vehicles;

/// <summary>Outer or inner surface of a boat's hull.</summary>
/// <param name="Inset">Distance inwards from the outer surface.</param>
/// <param name="IsInside">Whether the surface faces the inside of the boat.</param>
readonly record struct HullSkin(HullShape Hull, float Inset, bool IsInside)
{
    public void Draw(MeshBuilder mesh)
    {
        int stationCount = mesh.GetStepCount(18, min: 8);
        int angleCount = mesh.GetStepCount(10, min: 6);
        var grid = AddVertices(mesh, stationCount, angleCount);
        for (int i = 0; i < stationCount; i++)
            for (int j = 0; j < angleCount; j++) mesh.AddQuad(grid[i, j], grid[i + 1, j], grid[i + 1, j + 1], grid[i, j + 1]);
        if (Hull.HasFlatStern) DrawSternBoard(mesh, angleCount);
    }

    /// <summary>Adds a grid of vertices to the mesh, from stern to bow and from rim to rim. Returns their indices.</summary>
    uint[,] AddVertices(MeshBuilder mesh, int stationCount, int angleCount)
    {
        var grid = new uint[stationCount + 1, angleCount + 1];
        for (int i = 0; i <= stationCount; i++)
            for (int j = 0; j <= angleCount; j++)
            {
                float station = 2f * i / stationCount - 1;
                float angle = j / (float)angleCount;
                grid[i, j] = mesh.AddVertex(Hull.GetPoint(station, angle, Inset), Hull.GetNormal(station, angle, Inset, IsInside));
            }
        return grid;
    }

    void DrawSternBoard(MeshBuilder mesh, int angleCount)
    {
        Vector3 normal = new(IsInside ? 1 : -1, 0, 0);
        var board = new uint[angleCount + 1];
        for (int j = 0; j <= angleCount; j++) board[j] = mesh.AddVertex(Hull.GetPoint(-1, j / (float)angleCount, Inset), normal);
        for (int j = 1; j < angleCount; j++) mesh.AddTriangle(board[0], board[j], board[j + 1]);
    }
}
